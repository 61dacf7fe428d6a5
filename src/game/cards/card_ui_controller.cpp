// The collection: lookups, gains and the marks of new cards. Windows and upgrades have files of their own.
#include "game/cards/card_ui_controller.h"

#include <algorithm>

#include "base/convert_helper.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/cards/card_rows.h"
#include "game/cards/collection/cards_panel_ui.h"
#include "net/network_helper.h"

namespace ZQ {
namespace {

// Books the cards a player gains, answers lookups about held cards and table rows, and tracks the
// new cards he has not looked at. Cards live in _cardsModel and talents in _talentCardsModel; the
// lookups ask these or search their lists. UpdateCards takes in gains: it marks them, books them
// through the held card or AddNewCard, then redraws with RefresCardhUI. _savedNoCheckedList holds
// the numbers of unseen cards, which AddNewCard adds and DeleteCardFromNewList removes. Several
// lookups report a miss as null, -1 or an empty text, so callers must test for it.
const List<int>* CardsOfRarity(const SDGradeCard& grade, int rarity) {
    switch (static_cast<RarityType>(rarity)) {
        case RarityType::Normal:
            return &grade.NormalCards;
        case RarityType::Rare:
            return &grade.RareCards;
        case RarityType::epic:
            return &grade.EpicCards;
        case RarityType::legend:
            return &grade.LegendCards;
    }
    return nullptr;
}

// A card may have no table row, so the row is tested before its name is read. A miss gives the end
// of the list that was passed in.
ServerCards::const_iterator FindByIconName(const ServerCards& cards, const std::string& iconName) {
    return std::ranges::find_if(cards, [&](const auto& card) {
        const SDCard* row = card->sdCard();
        return row && row->IconName == iconName;
    });
}

void RefreshCardMarkOfMainUI() {
    if (MainUIController::instance) MainUIController::instance->RefreshMainUI();
}

}  // namespace

CardUIController::CardUIController() {
    // Rarity and level share one key: rarity 2 at level 5 is stored under 2005. NextLevelExpText
    // must build its key the same way.
    for (const SDVipExpCard& row : SDVipExpCard::GetDataList()) rarityExp[row.Rare * 1000 + row.Level] = row.VipExp;
}

void CardUIController::ShowCardUI(const NetworkMsgResponse& response) {
    // The waiting opening is taken out before the result is checked, so a failed request uses it
    // up too and a later reply does not open the window.
    const bool opens = std::exchange(_opening, {}).IsDue();
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(response.code)) return ShowGetMsgFailed(response);
    if (opens) OpenCardUI();
    RefresCardhUI();
}

// ---- Gains

std::vector<BoxCard> CardUIController::UpdateCards(std::vector<BoxCard> cards) {
    if (cards.empty()) return cards;
    for (BoxCard& gain : cards) gain.isNew = CheckIfCardIsNew(gain.cardId);  // before any is booked: one may come twice
    // The second pass books. If a new card comes twice, with counts 1 and 2, the first entry adds
    // it and the second finds it held and adds 2 to its count; both keep isNew. A number in
    // neither list is not booked.
    for (const BoxCard& gain : cards) {
        if (const auto held = GetCollectedCardElement(gain.cardId))
            held->UpdateCard(gain.cardId, held->cardCnt() + gain.count, held->level());
        else if (FindCard(unCollectedCards(), gain.cardId))
            AddNewCard(gain);
    }
    SaveNoCheckedList(_savedNoCheckedList);
    RefresCardhUI();
    return cards;
}

void CardUIController::AddNewCard(const BoxCard& gain) {
    // The model goes first: the tile test below searches the held lists, where a new card appears
    // once the model has added it.
    _cardsModel.AddNewCard(gain.cardId, gain.count);
    // A mercenary has no tile, so nothing would clear its mark.
    const bool hasTile = FindCard(heroCollectedCards(), gain.cardId) || FindCard(skillCollectedCards(), gain.cardId);
    if (hasTile && !std::ranges::count(_savedNoCheckedList, gain.cardId)) _savedNoCheckedList.push_back(gain.cardId);
}

// ---- Lookups

BattleCardGroupData* CardUIController::GetBattleCardGroupDataByGroupID(int groupID) const {
    return _cardsModel.GetBattleCardGroupDataByGroupID(groupID);
}

std::shared_ptr<ServerCard> CardUIController::GetCollectedCardElement(int cid) const {
    return _cardsModel.GetCollectedCardElement(cid);
}

std::shared_ptr<ServerCard> CardUIController::GetServerCardByIconName(const std::string& iconName) const {
    const auto found = FindByIconName(collectedCards(), iconName);
    return found == collectedCards().end() ? nullptr : *found;
}

int CardUIController::GetCardIndexByIconName(const std::string& iconName) const {
    const ServerCards& heroes = heroCollectedCards();
    const auto found = FindByIconName(heroes, iconName);
    return found == heroes.end() ? -1 : static_cast<int>(found - heroes.begin());
}

bool CardUIController::CheckIsCollectedCardBySDCardId(const std::string& sdCardId) const {
    return _cardsModel.CheckIsCollectedCardBySDCardId(sdCardId);
}

const SDCard* CardUIController::GetSDCardElement(int cid, int level) {
    return CardHelper::GetSDCardElement(cid, level);
}

const SDCard* CardUIController::GetNextLevelSDCard(const SDCard& row) {
    return GetSDCardElement(CardNumberOf(row.Id), row.Level + 1);
}

int CardUIController::GetGradeBySDCardId(const SDCard& row) {
    // Grades are tried in table order and the first match wins, so the order of the table decides
    // the answer. A rarity outside the four cases has no list, so the loop runs out and gives -1.
    for (const SDGradeCard& grade : SDGradeCard::GetDataList()) {
        const List<int>* cards = CardsOfRarity(grade, row.Rarity);
        if (cards && std::ranges::count(*cards, CardNumberOf(row.Id))) return ConvertHelper::ConvertToInt(grade.Id);
    }
    return -1;
}

const SDCard* CardUIController::GetMasterSDCard(const SDCard& row) const {
    const auto master = GetServerCardByIconName(row.IconName);
    return master ? master->sdCard() : nullptr;
}

bool CardUIController::isCardCanLookup(const SDCard& row) const {
    // A card without an entry here cannot be looked up at any grade. With an entry of 4, grade 4
    // passes and grade 3 does not.
    const auto grade = cardsGrade().find(CardNumberOf(row.Id));
    return grade != cardsGrade().end() && Accout::grade() >= grade->second;
}

std::string CardUIController::NextLevelExpText(const SDCard& row, int level) const {
    // Looks one level ahead: rarity 3 at level 4 reads key 3005.
    const auto exp = rarityExp.find(row.Rarity * 1000 + level + 1);
    return exp == rarityExp.end() ? "" : Str(exp->second);
}

// ---- Talents

void CardUIController::AddNewTalent(const std::string& cardID, const std::string& talentID) {
    _talentCardsModel.AddNewTalent(cardID, talentID);
}

void CardUIController::ChangeTalent(const std::string& cardID, const std::string& originID,
                                    const std::string& targetID) {
    _talentCardsModel.ChangeTalent(cardID, originID, targetID);
}

const std::vector<std::string>* CardUIController::GetTalent(const std::string& cardID) const {
    return _talentCardsModel.GetTalents(cardID);
}

TalentProperty CardUIController::GetCardTalentProperty(const std::string& cardID) {
    return TalentCardsModel::GetCardTalentProperty(cardID);
}

// ---- New cards

bool CardUIController::HasNewCard(const ServerCards& cards) const {
    return std::ranges::any_of(_savedNoCheckedList, [&](int cid) { return FindCard(cards, cid) != nullptr; });
}

bool CardUIController::CheckCardWhetherShowNewTips(const std::string& sdCardId) const {
    return std::ranges::count(_savedNoCheckedList, CardNumberOf(sdCardId)) > 0;
}

void CardUIController::DeleteCardFromNewList(int cid) {
    // A card that is not listed causes no redraw. The main window is told when the last mark goes,
    // as that is when CheckCardUIWhetherHasRedDot turns false.
    if (std::erase(_savedNoCheckedList, cid) == 0) return;
    if (_savedNoCheckedList.empty()) RefreshCardMarkOfMainUI();
    if (_cardsPanelUI) _cardsPanelUI->DataChanged();
}

void CardUIController::SaveNoCheckedList(const std::vector<int>& list) {
    if (!list.empty()) RefreshCardMarkOfMainUI();
}

}  // namespace ZQ
