// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/card_data_mgr.h"

namespace ZQ {

void CardDataMgr::RecvCardFromServer(int numberID, const List<std::string>& cards,
                                     const List<std::string>& battleCardsDefault) {}

void CardDataMgr::LoadUserCard(const std::string& battleID) {}

void CardDataMgr::LoadOtherUserCard(int numberID, const std::string& battleID) {}

void CardDataMgr::LoadAIGuiderCard(const std::string& guiderID) {}

void CardDataMgr::InitPlayerCards() {}

void CardDataMgr::RefreshCardSeat(int numberID) {}

CardDataMgr::Cards CardDataMgr::GetCardList(int numberID) const { return {}; }

const std::vector<SeatCard>& CardDataMgr::GetCardDic(int numberID) const {
    static std::vector<SeatCard> none;
    return none;
}

const SDCard* CardDataMgr::GetSeatCard(int numberID, int seat) const { return {}; }

const CardDataMgr::Cards& CardDataMgr::GetSkillCardList(int numberID) const {
    static CardDataMgr::Cards none;
    return none;
}

const CardDataMgr::Cards& CardDataMgr::GetMercenaryCard(int numberID) const {
    static CardDataMgr::Cards none;
    return none;
}

const CardDataMgr::Cards& CardDataMgr::GetCrystalCards(int numberID) const {
    static CardDataMgr::Cards none;
    return none;
}

bool CardDataMgr::IsHeroCard(const std::string& cardID) { return {}; }

bool CardDataMgr::IsCrystalCard(const std::string& cardID) { return {}; }

int CardDataMgr::GetCardCost(const std::string& cardID) { return {}; }

bool CardDataMgr::CheckPlayerHasMercenaryCards(int numberID, const std::string& cardID) const { return {}; }

void CardDataMgr::AddTo(StateHash& hash) const {}

CardDataMgr::PlayerCards& CardDataMgr::InitCardLists(int numberID) {
    static CardDataMgr::PlayerCards none;
    return none;
}

const CardDataMgr::PlayerCards& CardDataMgr::Find(int numberID) const {
    static CardDataMgr::PlayerCards none;
    return none;
}

void CardDataMgr::InitCardByType(PlayerCards& player, const SDCard& card) {}

void CardDataMgr::InitMercenaryCardsInPanel(PlayerCards& player) {}

void CardDataMgr::InitDefaultCardSeat(PlayerCards& player) {}

void CardDataMgr::RandomAllCards(PlayerCards& player) {}

}  // namespace ZQ
