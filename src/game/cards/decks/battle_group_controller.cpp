/*
 * Fetches the player's decks, opens the list, the rename window and the editor, and sends changes
 * to the server. Choosing, unlocking, renaming and saving reach the model only in the reply
 * callbacks, which then call RefreshWindows. A new deck is the exception: it enters the model at
 * once and stays marked in _isCreateBattleGroup until the server has its cards. The editor's
 * choices gather in the two tempSelected tables, and TogetherHeroAndSkillCards must join them into
 * tempSendTotalCardIDs before they are compared and sent.
 */
#include "game/cards/decks/battle_group_controller.h"

#include <algorithm>

#include "base/names.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/decks/battle_array_panel.h"
#include "game/cards/decks/battle_card_group_rename_ui.h"
#include "game/cards/decks/battle_card_group_ui.h"
#include "game/core/on_reply.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/ui_manager.h"
#include "net/messages/card.h"

namespace ZQ {
namespace {

CardsModel& DeckModel() { return MakeController<CardUIController>().cardsModel(); }

}  // namespace

// The save comes first because it reads _editedGroupID, which is reset further down. With
// clearInstance set, nothing is saved.
void BattleGroupController::Clear(bool clearInstance) {
    // A battle has taken the editor away, and its scene with it.
    if (std::exchange(isInBattleArrayUI, false) && !clearInstance) SaveEditedDeck();
    if (_battleCardGroupUI) _battleCardGroupUI->DestroyUI();
    _battleCardGroupLastWindow = nullptr;
    if (_battleCardGroupRenameUI) _battleCardGroupRenameUI->DestroyUI();
    if (_battleArrayPanel) _battleArrayPanel->Clear();
    // No deck has this number, so the next OpenBattleArrayUI is sure to call Init on its panel.
    _editedGroupID = -1;
    // Last, because no member should be touched once the instance is given up.
    if (clearInstance) ClearInstance(instance);
}

// ---- Fetching the decks

void BattleGroupController::AttempOpenBattleCardGroupUI(UIBaseWindow* lastWindow) {
    _battleCardGroupLastWindow = lastWindow;
    GetBattleDebutAndCardData([this] { OpenBattleCardGroupUI(); });
}

// Runs the callback at once when the decks are there, otherwise after the reply. Only one callback
// can wait: a second call before the reply replaces the first.
void BattleGroupController::GetBattleDebutAndCardData(std::function<void()> callback) {
    if (getBattleDataSuccess()) return callback();
    _getBattleAndCardDataCallback = std::move(callback);
    _opening = AwaitedOpening::Here();
    if (!DeckModel().getCardDataSuccess()) DeckModel().GetCardFromServer();  // decks are made of cards
    SendGetBattleCardGroup();
}

// An empty table counts as not yet fetched; there is no separate flag.
bool BattleGroupController::getBattleDataSuccess() { return !DeckModel().allBattleCardGroupDic().empty(); }

const ServerCardsByNumber& BattleGroupController::debutTotalDic() { return DeckModel().debutTotalDic(); }

void BattleGroupController::SendGetBattleCardGroup() {
    PomeloMsgSender::SendGetBattleCardGroup(
        OnReply(this, &BattleGroupController::SendGetBattleCardGroupCallback, [this] {
            // This handler drops the waiting opening, so that a later fetch does not run it.
            _getBattleAndCardDataCallback = nullptr;
            _opening = {};
        }));
}

void BattleGroupController::SendGetBattleCardGroupCallback(const CardReply::GetAllBattleCardGroupList& reply) {
    // Both are taken out before the reply is examined, so a reply that the model refuses leaves no
    // opening behind.
    const auto callback = std::exchange(_getBattleAndCardDataCallback, nullptr);
    const bool isDue = std::exchange(_opening, {}).IsDue();
    if (!DeckModel().GetBattleCardGroupSuccess(reply)) return;
    // A deck that comes with cards is known to the server and loses its mark as new. One without
    // cards is sent again, but not while the editor is open, since SaveAgain would overwrite
    // tempSendTotalCardIDs.
    for (const auto& group : reply.openCardsGroupList)
        if (group.cardsList.present())
            _isCreateBattleGroup.erase(group.groupID);
        else if (!isInBattleArrayUI)
            SaveAgain(group.groupID);
    // Forgetting the deck makes the next opening call Init, so the editor starts from the records
    // just fetched.
    if (!isInBattleArrayUI) _editedGroupID = -1;
    RefreshWindows();
    if (callback && isDue) callback();
}

void BattleGroupController::RefreshWindows() {
    if (_battleCardGroupUI) _battleCardGroupUI->DataChanged();
    if (_battleArrayPanel) _battleArrayPanel->DataChanged();
}

// ---- The list

void BattleGroupController::OpenBattleCardGroupUI() {
    // Must be read before OpenOrShow, which fills the reference. A window that already existed has
    // been kept up to date by RefreshWindows.
    const bool isNew = !_battleCardGroupUI;
    const std::string path = Str(Constant::UI_BATTLEARRAY_PATH, BattleCardGroupUI::BATTLE_CARD_GROUP_PREFAB);
    if (!UIManager::OpenOrShow(_battleCardGroupUI, path)) return;
    if (isNew) _battleCardGroupUI->RefreshUI();
    if (UIBaseWindow* lastWindow = std::exchange(_battleCardGroupLastWindow, nullptr))
        _battleCardGroupUI->SetBackWindow(lastWindow, nullptr);
}

void BattleGroupController::SendChooseDebutBattleCardGroup(int groupID) {
    // If this is a new deck whose cards have not been accepted, they are sent ahead of the request
    // to use it.
    SaveAgain(groupID);
    PomeloMsgSender::SendSetDebutCardGroup(
        groupID, OnReply(this, &BattleGroupController::SendChooseDebutBattleCardGroupCallback));
}

void BattleGroupController::SendChooseDebutBattleCardGroupCallback(const Reply&, int newGroupID) {
    DeckModel().SetDebutCardGroup(newGroupID);
    RefreshWindows();
}

bool BattleGroupController::CheckIsLeastLimitGradeGroup(int groupID) {
    return DeckModel().CheckIsLeastLimitGradeGroup(groupID);
}

// Gives the text of the first obstacle, or null when the deck can be bought. For a deck of grade 3
// and 100 diamonds, a player with grade 2 and 50 diamonds is told of the grade; grade 3 and
// exactly 100 diamonds pass.
const char* BattleGroupController::UnlockObstacle(const LockBattleCardGroupData& group) {
    if (!CheckIsLeastLimitGradeGroup(group.groupID())) return Constant::Low_Level_Not_Yet_Unlock;
    if (Accout::vipGrade() < group.levelLimit()) return Constant::IDS_User_LevelIsNotEnough;
    if (Accout::diamond() < group.costJewel()) return Constant::IDS_Common_UserJewelNotEnough;
    return nullptr;
}

void BattleGroupController::SendUnlockBattleCardGroup(int groupID) {
    PomeloMsgSender::SendUnlockBattleCardGroup(
        groupID, OnReply(this, &BattleGroupController::SendUnlockBattleCardGroupCallback));
}

void BattleGroupController::SendUnlockBattleCardGroupCallback(const Reply&, int groupID) {
    DeckModel().UnlockBattleCardGroup(groupID);
    RefreshWindows();
}

// The server hears of it when the editor is left.
void BattleGroupController::CreateBattleCardGroup(UIBaseWindow* lastWindow, int groupID) {
    // The empty list marks the deck as new with no save tried yet. The mark alone makes
    // CheckWhetherSendSetBattleCardGroup answer true, while SaveAgain skips the deck as long as
    // the list is empty.
    _isCreateBattleGroup[groupID] = {};
    // Has to precede the opening, because OpenBattleArrayUI turns away a deck that has no created
    // record.
    DeckModel().CreateBattleCardGroup(groupID);
    OpenBattleArrayUI(lastWindow, CardType::HeroCard, groupID);
}

// ---- Names

void BattleGroupController::OpenBattleCardGroupRenameUI(const BattleCardGroupData& data) {
    const std::string path =
        Str(Constant::UI_BATTLEARRAY_PATH, BattleCardGroupRenameUI::BATTLE_CARD_GROUP_RENAME_PREFAB_NAME);
    if (UIManager::OpenOrShow(_battleCardGroupRenameUI, path)) _battleCardGroupRenameUI->Init(data);
}

const char* BattleGroupController::NameObstacle(const std::string& name) {
    if (IsName(name, longestDeckName)) return nullptr;
    // The name has already failed here, so if its length is right, something else about it is
    // wrong and the general text is given.
    return HasNameLength(name, longestDeckName) ? Constant::REGISTER_ERROR : Constant::BATTLE_GROUP_NAME_LENGTH;
}

void BattleGroupController::SendRenameBattleGroup(int groupID, const std::string& name,
                                                  std::function<void()> callback) {
    // When the model sees no need to send the name, the callback still runs, so the rename window
    // closes just as after a reply.
    if (!DeckModel().CheckIfNeedSendSetGroupName(groupID, name)) return callback();
    // Name and callback are captured by value, since the reply comes after this call's parameters
    // are gone.
    const auto onReply = [this, groupID, name, callback](const auto&) {
        SendRenameBattleGroupCallback(groupID, name, callback);
    };
    PomeloMsgSender::SendRenameBattleGroup(groupID, name, OnReply(this, onReply));
}

void BattleGroupController::SendRenameBattleGroupCallback(int groupID, const std::string& name,
                                                          const std::function<void()>& renameCallback) {
    DeckModel().RenameBattleGroup(groupID, name);
    renameCallback();
    RefreshWindows();
}

// ---- The editor

void BattleGroupController::OpenBattleArrayUI(UIBaseWindow* lastWindow, CardType cardType, int groupID) {
    const std::string path = Str(Constant::UI_BATTLEARRAY_PATH, BattleArrayPanel::BATTLE_ARRAY_PANEL);
    if (!DeckModel().CreatedGroup(groupID) || !UIManager::OpenOrShow(_battleArrayPanel, path)) return;
    isInBattleArrayUI = true;
    // The panel is set up only for a different deck. After -1, opening deck 2 calls Init; opening
    // deck 2 again does not, and cardType then has no effect.
    if (std::exchange(_editedGroupID, groupID) != groupID) _battleArrayPanel->Init(cardType, groupID);
    _battleArrayPanel->SetBackUI(lastWindow);
    if (lastWindow) lastWindow->HideUI();
}

void BattleGroupController::SwitchBattleArrayCell(PortraitCell* cell) {
    if (!_battleArrayPanel) return;
    _battleArrayPanel->SwitchCharacterDebut(*cell);
    _battleArrayPanel->SetSameSeatOtherCardBlueFocus(*cell);
}

void BattleGroupController::SetUnSelectedSkillCellGray(bool isOtherGray) {
    if (_battleArrayPanel) _battleArrayPanel->SetUnSelectedSkillCellGray(isOtherGray);
}

void BattleGroupController::OnShowFirstRechargeAwardInfo(BattlePressedBtns* button, bool pressed) {
    if (_battleArrayPanel) _battleArrayPanel->OnShowFirstRechargeAwardInfo(button, pressed);
}

// The order matters: SendSetBattleCardGroup compares and sends the joined list, which would
// otherwise still be that of an earlier save.
void BattleGroupController::SaveEditedDeck() {
    TogetherHeroAndSkillCards();
    SendSetBattleCardGroup(_editedGroupID);
}

void BattleGroupController::TogetherHeroAndSkillCards() {
    tempSendTotalCardIDs.clear();
    for (const auto& [seat, cardID] : tempSelectedHeroCardsDic) tempSendTotalCardIDs.push_back(cardID);
    for (const int cardID : tempSelectedSkillCardsDic) tempSendTotalCardIDs.push_back(cardID);
}

// Compares without regard to order. With {4, 7, 9} stored, {9, 4, 7} needs no sending, {4, 7}
// differs in size, and {4, 7, 8} has the same size but 8 is not stored. A new deck is sent in any
// case, and one without a stored table never.
bool BattleGroupController::CheckWhetherSendSetBattleCardGroup(int groupID) const {
    const ServerCardsByNumber* stored = DeckModel().getGroupTotalDic(groupID);
    if (!stored) return false;
    if (_isCreateBattleGroup.contains(groupID) || stored->size() != tempSendTotalCardIDs.size()) return true;
    return !std::ranges::all_of(tempSendTotalCardIDs, [&](int cardID) { return stored->contains(cardID); });
}

// A new deck whose first save was refused.
void BattleGroupController::SaveAgain(int groupID) {
    const auto created = _isCreateBattleGroup.find(groupID);
    // Does nothing for a deck that is not new, or whose cards were never sent.
    if (created == _isCreateBattleGroup.end() || created->second.empty()) return;
    tempSendTotalCardIDs = created->second;
    SendSetBattleCardGroup(groupID);
}

void BattleGroupController::SendSetBattleCardGroup(int groupID) {
    if (!CheckWhetherSendSetBattleCardGroup(groupID)) return;
    // Too many heroes or skill cards stop the save without a message, before the list is noted
    // below.
    if (tempSelectedHeroCardsDic.size() > maxHeroes || tempSelectedSkillCardsDic.size() > maxSkillCards) return;
    // Kept until the server accepts it, so that SaveAgain can send the same cards later. The test
    // keeps a deck that is not new from gaining a mark.
    if (_isCreateBattleGroup.contains(groupID)) _isCreateBattleGroup[groupID] = tempSendTotalCardIDs;
    // The list is copied because another save may refill tempSendTotalCardIDs before this reply
    // arrives.
    const auto onReply = [this, sent = tempSendTotalCardIDs](const auto&, int saved) {
        SendSetBattleCardGroupCallback(saved, sent);
    };
    PomeloMsgSender::SendSetBattleCardGroup(groupID, tempSendTotalCardIDs, OnReply(this, onReply));
}

// The deck is no longer new, and its record is rebuilt from the cards that were sent, without
// fetching the decks again.
void BattleGroupController::SendSetBattleCardGroupCallback(int groupID, const std::vector<int>& cardIDs) {
    _isCreateBattleGroup.erase(groupID);
    if (auto* group = DeckModel().CreatedGroup(groupID)) group->AnalysisCard(cardIDs);
    RefreshWindows();
}

}  // namespace ZQ
