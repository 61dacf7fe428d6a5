/*
 * Shows one deck of the list with the face for its state, and turns its buttons into calls on
 * BattleGroupController. Init stores the deck's number and draws the cell. Later steps look the
 * record up again by that number, since a change of state puts a record of another class in its
 * place. The class that is found decides what is drawn: a locked record gives price and grade, a
 * created one gives the cards and the mark of the deck in use.
 */
#include "game/cards/decks/battle_card_group_cell.h"

#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "game/account/accout.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/cards/decks/debut_card_cell.h"
#include "game/core/dialogs/common_confirm_ui.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/tint.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {
namespace {

// None when there is no such deck, or its record is of another class.
template <class Record = BattleCardGroupData>
const Record* DeckRecord(int groupID) {
    const auto& cards = CardUIController::instance;
    // Callers need only one null test: a missing controller, an unknown number and a record of
    // another class all give null. Asking for LockBattleCardGroupData on a created deck is such a
    // case.
    return cards ? dynamic_cast<const Record*>(cards->GetBattleCardGroupDataByGroupID(groupID)) : nullptr;
}

}  // namespace

void BattleCardGroupCell::Created() {
    for (const auto& button : {unLockBtn, createBtn, editBtn, debutBtn, changeNameBtn})
        button->clicked.Add(this, &BattleCardGroupCell::OnBtnClick);
    // Kept before the first fill, because ShowUnlockUI overwrites both labels and needs their
    // placeholders again each time.
    _defaultLevelTipsStr = levelTipsLabel->text();
    _defaultCostStr = costLabel->text();
}

void BattleCardGroupCell::RegisterListerner() {
    // A cell can be given a locked deck many times, and without this flag each time would add the
    // handlers again.
    if (std::exchange(_initRegister, true)) return;
    Accout::OnDiamondChanged.Add(this, [this] { OnLimitChange(); });
    if (const auto vip = AristocratGradeController::instance)
        vip->aristocratGradeModel().updateVipGradeCallback.Add(this, [this] { OnLimitChange(); });
}

void BattleCardGroupCell::Init(int groupID, UIBaseWindow* parent) {
    index = _groupID = groupID;
    _parent = parent;
    SwitchGroupState();
}

void BattleCardGroupCell::SwitchGroupState() {
    const auto* group = DeckRecord(_groupID);
    if (!group) return;
    lockObj->active(group->groupState() == BattleCardGroupState::Lock);
    openObj->active(group->groupState() == BattleCardGroupState::Opened);
    createdObj->active(group->groupState() == BattleCardGroupState::Created);
    if (lockObj->active()) RegisterListerner();
    ShowUnlockUI();
    CreateDebutCardCells();
}

void BattleCardGroupCell::CreateDebutCardCells() {
    // Cleared before the class is tested, so a cell that now stands for a locked or empty deck
    // keeps no cards of an earlier one.
    _debutCardList.Clear();
    if (const auto* group = DeckRecord<CreatedBattleCardGroupData>(_groupID)) {
        CreateCardCells(group->debutHeroDic(), *heroGrid);
        CreateCardCells(group->debutSkillDic(), *skillGrid);
    }
    RefreshDebutState();
    RefreshNameLabel();
}

void BattleCardGroupCell::CreateCardCells(const ServerCardsByNumber& cards, ZQGrid& grid) {
    const std::string path = Str(Constant::UI_BATTLEARRAY_PATH, DebutCardCell::DEBUT_CARD_CELL_NAME);
    for (const auto& [cardID, card] : cards)
        if (DebutCardCell* cell = _debutCardList.Add(path, grid.node())) cell->Init(card);
    grid.Reposition();
}

void BattleCardGroupCell::RefreshDebutState() {
    const auto* group = DeckRecord<CreatedBattleCardGroupData>(_groupID);
    if (!group) return;
    // The mark and the button exclude each other, so the deck in use offers no button to choose it
    // again.
    debutObj->active(group->isDebut());
    debutBtn->node()->active(!group->isDebut());
}

void BattleCardGroupCell::RefreshNameLabel() {
    if (const auto* group = DeckRecord(_groupID)) nameLabel->text(IDSHelper::GetText(group->groupNickname()));
}

void BattleCardGroupCell::ShowUnlockUI() {
    const auto* group = DeckRecord<LockBattleCardGroupData>(_groupID);
    if (!group) return;
    // Only the tint is set here; AskToUnlock asks for the obstacle again and tells the player what
    // it is.
    SetGrey(unLockBtn, BattleGroupController::UnlockObstacle(*group) != nullptr);
    levelTipsLabel->text(Format(_defaultLevelTipsStr, group->levelLimit()));
    costLabel->text(Format(_defaultCostStr, group->costJewel()));
}

void BattleCardGroupCell::OnLimitChange() { ShowUnlockUI(); }

void BattleCardGroupCell::OnBtnClick() {
    const engine::Button* clicked = engine::Button::current();
    // A copy, because Advance needs the name after the action, which may hide windows or replace
    // the deck's record.
    const std::string name = clicked->node()->name();
    const auto* group = DeckRecord(_groupID);
    if (!group || !UIGuideMgr::Allows(name)) return;
    BattleGroupController& decks = *BattleGroupController::instance;
    if (clicked == editBtn) decks.OpenBattleArrayUI(_parent, CardType::HeroCard, _groupID);
    if (clicked == debutBtn) decks.SendChooseDebutBattleCardGroup(_groupID);
    if (clicked == unLockBtn) AskToUnlock();
    if (clicked == createBtn) decks.CreateBattleCardGroup(_parent, _groupID);
    if (clicked == changeNameBtn) decks.OpenBattleCardGroupRenameUI(*group);
    UIGuideMgr::Advance(name);
}

void BattleCardGroupCell::AskToUnlock() {
    const auto* group = DeckRecord<LockBattleCardGroupData>(_groupID);
    if (!group) return;
    if (const char* obstacle = BattleGroupController::UnlockObstacle(*group)) return NoteController::ShowNote(obstacle);
    CommonConfirmUIHelper::OpenCommonConfirmUI(
        Constant::IDS_CONFIRM_UNLOCK_BATTLE_CARD_GROUP_TITLE,
        Format(IDSHelper::GetText(Constant::IDS_CONFIRM_UNLOCK_BATTLE_CARD_GROUP_CONTENT), group->costJewel()),
        [cell = engine::Ref(this)] {
            // The player may answer after the cell is gone, so the reference is tested before use.
            if (cell) cell->ConfirmUnlockCallback();
        });
}

// Nothing changes on the cell yet; the deck is unlocked in the model when the server's reply
// reaches the controller.
void BattleCardGroupCell::ConfirmUnlockCallback() {
    BattleGroupController::instance->SendUnlockBattleCardGroup(_groupID);
}

}  // namespace ZQ
