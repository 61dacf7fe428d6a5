#pragma once
#include <deque>
#include <string>
#include <vector>

#include "base/list.h"
#include "battle/frame/battle_singleton.h"

namespace ZQ {

class StateHash;
struct SDCard;

// The card that a seat of the hand offers.
struct SeatCard {
    int seat;
    const SDCard* card;
};

// What each player of the battle brought, sorted by what it does. Players are named by their number.
class CardDataMgr : public BattleSingleton<CardDataMgr> {
public:
    using Cards = std::vector<const SDCard*>;
    static constexpr int HERO_CARD_SEAT = 7;  // the hero's, and the last one

    // Takes a player's cards. Default cards are those of the deck: they fill skill panel and first hand.
    void RecvCardFromServer(int numberID, const List<std::string>& cards, const List<std::string>& battleCardsDefault);
    void LoadUserCard(const std::string& battleID);  // the own player's, of the battle row
    void LoadOtherUserCard(int numberID, const std::string& battleID);
    void LoadAIGuiderCard(const std::string& guiderID);  // of the scripted opponent whose number that is
    void InitPlayerCards();                              // every player's first hand
    void RefreshCardSeat(int numberID);                  // draws the hand anew

    Cards GetCardList(int numberID) const;                        // the hand, by seat
    const std::vector<SeatCard>& GetCardDic(int numberID) const;  // the same, in the order that seats were first named
    const SDCard* GetSeatCard(int numberID, int seat) const;
    const Cards& GetSkillCardList(int numberID) const;  // of the panel
    const Cards& GetMercenaryCard(int numberID) const;  // of the panel
    const Cards& GetCrystalCards(int numberID) const;

    static bool IsHeroCard(const std::string& cardID);
    static bool IsCrystalCard(const std::string& cardID);
    static int GetCardCost(const std::string& cardID);  // 0 without a row
    bool CheckPlayerHasMercenaryCards(int numberID, const std::string& cardID) const;

    void AddTo(StateHash& hash) const;

private:
    struct SeatCandidates {
        int seat;
        Cards cards;
    };
    struct PlayerCards {
        int numberID;
        Cards all, skills, skillsInPanel, mercenaries, mercenariesInPanel, crystals, defaultHeroes;
        std::vector<SeatCandidates> candidates;  // in the order that the player's cards name the seats
        std::vector<SeatCard> hand;
    };

    PlayerCards& InitCardLists(int numberID);  // empty ones
    PlayerCards* Find(int numberID);
    const PlayerCards& CardsOf(int numberID) const;  // none for a player who brought none
    static void AddCards(PlayerCards& player, const List<std::string>& cards);
    static void InitCardByType(PlayerCards& player, const SDCard& card);
    static void InitMercenaryCardsInPanel(PlayerCards& player);
    static void InitDefaultCardSeat(PlayerCards& player);
    static void RandomAllCards(PlayerCards& player);
    static void RefreshCardSeat(PlayerCards& player);

    std::deque<PlayerCards> _players;
};

}  // namespace ZQ
