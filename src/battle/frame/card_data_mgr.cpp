/*
 * Sorts the cards that each player brought into lists, deals hand and skill panel from them, and
 * answers questions by player number. A load starts with InitCardLists, goes through AddCards and
 * ends with InitMercenaryCardsInPanel, which searches what AddCards listed. InitPlayerCards deals
 * the first hand once the players are loaded, and RefreshCardSeat draws again from the same
 * candidates. The lists point to table rows, and their order decides which card a random number
 * picks.
 */
#include "battle/frame/card_data_mgr.h"

#include <algorithm>

#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/random_helper.h"
#include "battle/frame/state_hash.h"
#include "battle/match/player_mgr.h"
#include "data/card_helper.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/guide.h"

namespace ZQ {

namespace {

constexpr int HERO_CARD = 0, SKILL_CARD = 1;  // SDCard.CardType

// A reload of the tables gives the same card another row.
bool Contains(const CardDataMgr::Cards& cards, const std::string& cardID) {
    return std::ranges::find(cards, cardID, &SDCard::Id) != cards.end();
}

// Where the hand offers the card of a seat. Seats keep the order in which they were first filled.
const SDCard*& Place(std::vector<SeatCard>& hand, int seat) {
    // The reference points into the hand and goes stale when another seat is added, so write
    // through it before the next call.
    const auto found = std::ranges::find(hand, seat, &SeatCard::seat);
    return found != hand.end() ? found->card : hand.emplace_back(seat, nullptr).card;
}

// Needs at least one card; candidates have one, since a seat is listed only along with its first
// card.
const SDCard* Draw(const CardDataMgr::Cards& cards) {
    return cards[RandomHelper::RandomBattleInt(0, static_cast<int>(cards.size()) - 1)];
}

}  // namespace

// A second load replaces the player's record and puts it at the end. The erase can move other
// records, so no reference to one may be held across this call.
CardDataMgr::PlayerCards& CardDataMgr::InitCardLists(int numberID) {
    std::erase_if(_players, [=](const PlayerCards& player) { return player.numberID == numberID; });
    return _players.emplace_back(numberID);
}

CardDataMgr::PlayerCards* CardDataMgr::Find(int numberID) {
    const auto found = std::ranges::find(_players, numberID, &PlayerCards::numberID);
    return found != _players.end() ? &*found : nullptr;
}

const CardDataMgr::PlayerCards& CardDataMgr::CardsOf(int numberID) const {
    static const PlayerCards none{};
    const auto found = std::ranges::find(_players, numberID, &PlayerCards::numberID);
    return found != _players.end() ? *found : none;
}

void CardDataMgr::RecvCardFromServer(int numberID, const List<std::string>& cards,
                                     const List<std::string>& battleCardsDefault) {
    PlayerCards& player = InitCardLists(numberID);
    AddCards(player, cards);
    // Deck cards are taken whether or not the first list names them; ids without a row are
    // skipped.
    for (const std::string& id : battleCardsDefault) {
        const SDCard* card = SDCard::GetElement(id);
        if (card && card->CardType == SKILL_CARD) player.skillsInPanel.push_back(card);
        if (card && card->CardType == HERO_CARD) player.defaultHeroes.push_back(card);
    }
    InitMercenaryCardsInPanel(player);
}

void CardDataMgr::LoadUserCard(const std::string& battleID) {
    LoadOtherUserCard(PlayerMgr::instance->ownPlayer()->numberID(), battleID);
}

void CardDataMgr::LoadOtherUserCard(int numberID, const std::string& battleID) {
    PlayerCards& player = InitCardLists(numberID);
    if (const SDBattle* battle = SDBattle::GetElement(battleID)) AddCards(player, battle->UserCardId);
    // There is no deck here, so the panel shows all skills brought.
    player.skillsInPanel = player.skills;
    InitMercenaryCardsInPanel(player);
}

void CardDataMgr::LoadAIGuiderCard(const std::string& guiderID) {
    PlayerCards& player = InitCardLists(ParseNumber<int>(guiderID).value_or(0));
    if (const SDAIGuider* guider = SDAIGuider::GetElement(guiderID)) AddCards(player, guider->Cards1);
    InitMercenaryCardsInPanel(player);
}

void CardDataMgr::AddCards(PlayerCards& player, const List<std::string>& cards) {
    for (const std::string& id : cards) {
        const SDCard* card = SDCard::GetElement(id);
        if (!card) continue;
        player.all.push_back(card);
        InitCardByType(player, *card);
    }
}

void CardDataMgr::InitCardByType(PlayerCards& player, const SDCard& card) {
    if (card.CardType == SKILL_CARD) player.skills.push_back(&card);
    const SDHeroCard* hero = card.CardType == HERO_CARD ? SDHeroCard::GetElement(card.Id) : nullptr;
    // Mercenaries stay in `all` but are no candidates, so a draw never puts one in a seat.
    if (!hero || hero->Lansquenet) return;
    if (IsCrystalCard(card.Id)) return player.crystals.push_back(&card);
    auto seat = std::ranges::find(player.candidates, hero->Seat, &SeatCandidates::seat);
    // Seats keep the order of their first card, which is also the order in which a deal spends
    // random numbers on them.
    if (seat == player.candidates.end()) seat = player.candidates.insert(seat, {hero->Seat, {}});
    seat->cards.push_back(&card);
}

void CardDataMgr::InitMercenaryCardsInPanel(PlayerCards& player) {
    // Each listed card that has a row enters the panel, the same for every player; `mercenaries`
    // keeps only those that the player brought.
    for (const std::string& id : FightCommonMgr::instance->sdBattle()->LansquenetCardId) {
        const SDCard* card = SDCard::GetElement(id);
        if (!card) continue;
        player.mercenariesInPanel.push_back(card);
        // Of any level, for who brought the card itself.
        const int number = ParseNumber<int>(CardHelper::ConvertCardToCid(id)).value_or(0);
        // Looked up at level 1: who brought the level 1 card also gets its level 3 version if the
        // battle lists that one.
        if (Contains(player.all, SDStaticDataHelper::GetSDDataIDByLevelAndCid(1, number)))
            player.mercenaries.push_back(card);
    }
}

// Players are dealt to in the order of playerList, not of loading, and one without loaded cards is
// passed over. championshipsRandom draws even if there is a deck; the two types of onlyDefault
// deal nothing without default heroes.
void CardDataMgr::InitPlayerCards() {
    const BattleType type = FightCommonMgr::instance->battleType();
    const bool onlyDefault =
        type == BattleType::championshipsAllCardsRandom || type == BattleType::championshipsRaceRandom;
    for (const Player* player : PlayerMgr::instance->playerList()) {
        PlayerCards* cards = Find(player->numberID());
        if (!cards) continue;
        if (type == BattleType::championshipsRandom)
            RandomAllCards(*cards);
        else if (!cards->defaultHeroes.empty())
            InitDefaultCardSeat(*cards);
        else if (!onlyDefault)
            RefreshCardSeat(*cards);
    }
}

void CardDataMgr::InitDefaultCardSeat(PlayerCards& player) {
    player.hand.clear();
    // If two default heroes share a seat, the later one takes it.
    for (const SDCard* card : player.defaultHeroes)
        if (const SDHeroCard* hero = SDHeroCard::GetElement(card->Id)) Place(player.hand, hero->Seat) = card;
}

void CardDataMgr::RandomAllCards(PlayerCards& player) {
    for (const auto& [seat, cards] : player.candidates) Place(player.hand, seat) = Draw(cards);
    constexpr std::size_t PANEL = 7;
    if (player.skills.size() <= PANEL) {
        // A player without skills keeps the panel that the deck filled.
        if (!player.skills.empty()) player.skillsInPanel = player.skills;
        return;
    }
    player.skillsInPanel.clear();
    // Draws without putting back: of 9 skills the first draw picks from 0 to 8, the seventh from 0
    // to 2. Working on a copy keeps `skills` whole.
    for (Cards left = player.skills; player.skillsInPanel.size() < PANEL;) {
        const auto drawn = left.begin() + RandomHelper::RandomBattleInt(0, static_cast<int>(left.size()) - 1);
        player.skillsInPanel.push_back(*drawn);
        left.erase(drawn);
    }
}

void CardDataMgr::RefreshCardSeat(int numberID) {
    if (PlayerCards* player = Find(numberID)) RefreshCardSeat(*player);
}

void CardDataMgr::RefreshCardSeat(PlayerCards& player) {
    constexpr int DRAWS = 4;  // at most, to offer another card than now
    for (const auto& [seat, cards] : player.candidates) {
        const SDCard*& offered = Place(player.hand, seat);
        const SDCard* drawn = Draw(cards);
        // One draw and up to three more while the same card comes up, so the old one can still
        // stay. A seat with one card, or not filled before, takes a single draw.
        for (int draws = 1; draws < DRAWS && cards.size() > 1 && drawn == offered; ++draws) drawn = Draw(cards);
        offered = drawn;
    }
}

CardDataMgr::Cards CardDataMgr::GetCardList(int numberID) const {
    Cards cards;
    // Empty seats are left out, so a position in the result is not a seat number.
    for (int seat = 1; seat <= HERO_CARD_SEAT; ++seat)
        if (const SDCard* card = GetSeatCard(numberID, seat)) cards.push_back(card);
    return cards;
}

const SDCard* CardDataMgr::GetSeatCard(int numberID, int seat) const {
    const auto& hand = GetCardDic(numberID);
    const auto found = std::ranges::find(hand, seat, &SeatCard::seat);
    return found != hand.end() ? found->card : nullptr;
}

// The reference holds only until a player's cards are loaded again.
const std::vector<SeatCard>& CardDataMgr::GetCardDic(int numberID) const { return CardsOf(numberID).hand; }

const CardDataMgr::Cards& CardDataMgr::GetSkillCardList(int numberID) const { return CardsOf(numberID).skillsInPanel; }

const CardDataMgr::Cards& CardDataMgr::GetMercenaryCard(int numberID) const {
    return CardsOf(numberID).mercenariesInPanel;
}

const CardDataMgr::Cards& CardDataMgr::GetCrystalCards(int numberID) const { return CardsOf(numberID).crystals; }

bool CardDataMgr::IsHeroCard(const std::string& cardID) {
    const SDHeroCard* row = SDHeroCard::GetElement(cardID);
    // Goes by the seat: cards of CardType HERO_CARD in other seats give false.
    return row && row->Seat == HERO_CARD_SEAT;
}

bool CardDataMgr::IsCrystalCard(const std::string& cardID) {
    const SDHeroCard* row = SDHeroCard::GetElement(cardID);
    return row && row->CardType == "crystal";
}

int CardDataMgr::GetCardCost(const std::string& cardID) {
    const SDHeroCard* row = SDHeroCard::GetElement(cardID);
    return row ? row->Cost : 0;
}

bool CardDataMgr::CheckPlayerHasMercenaryCards(int numberID, const std::string& cardID) const {
    // Asks for those brought, not for the whole panel that GetMercenaryCard returns.
    return Contains(CardsOf(numberID).mercenaries, cardID);
}

void CardDataMgr::AddTo(StateHash& hash) const {
    for (const PlayerCards& player : _players)
        for (const auto& [seat, card] : player.hand) {
            hash.Add(seat);
            // Never null here, since each call of Place is followed by an assignment of a row. The
            // Id is hashed because a row's address can differ between clients.
            hash.Add(card->Id);
        }
}

}  // namespace ZQ
