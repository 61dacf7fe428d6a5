/*
 * Shows the player's own profile in tabs, on top of the VIP page it derives from, whose steps it
 * extends with its own flags and buttons. The profile comes from PlayerInfoController's model,
 * while the portrait after a change comes from the account. Choosing a portrait sends a request;
 * the controller calls ShowAccountPortrait once the server has agreed. The shortcuts hide this
 * window and hand it to the one they open.
 */
#include "game/profile/players/player_info_ui.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/missions/achievement_controller.h"
#include "game/activities/missions/allmission_controller.h"
#include "game/activities/vip/aristocrat_grade_model.h"
#include "game/app/game_state_controller.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/tools.h"
#include "game/guide/guide_unlock_mgr.h"
#include "game/guild/consortia_controller.h"
#include "game/profile/player_info_controller.h"
#include "game/profile/players/icon_cell.h"
#include "game/profile/players/player_info_model.h"
#include "game/profile/rankings/rank_list_model.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void PlayerInfoUI::Created() {
    VipPage::Created();
    Init();
    SetHeader(currentLv, nextLv, vipExp);
    close_->clicked.Add(this, &PlayerInfoUI::OnBack);
    // Copies the label's text, so the clipboard gets exactly what is shown.
    copyBtn->clicked.Add(this, [this] { Tools::CopyTextToClipboard(numberIDLabel->text()); });
    changePortBtn->clicked.Add(this, [] { PlayerInfoController::instance->OpenPortraitChangeUI(); });
    confirmBtn->clicked.Add(this, &PlayerInfoUI::ConfirmPortrait);
    cancletBtn->clicked.Add(this, &PlayerInfoUI::CanclePortrait);
    upCardBtn->clicked.Add(this, &PlayerInfoUI::GotoCardPanel);
    finishMissionBtn->clicked.Add(this, &PlayerInfoUI::GotoMissionPanel);
    donationCardBtn->clicked.Add(this, &PlayerInfoUI::GotoPartyPanel);
    EventMgr::instance->RegisterAction(EventName::ChangePortrait, this, &PlayerInfoUI::ChangePortraitUICallBack);
}

void PlayerInfoUI::ToFirstPage() { playerInfoTg->on(true); }

void PlayerInfoUI::Enabled() {
    // A window that was left with the chooser open starts with the information again.
    ShowChooser(false);
    VipPage::Enabled();
}

// Each tab has its own list of nodes, so (false, true, false) shows those of the battle tab and
// hides the rest.
void PlayerInfoUI::SetToggleObjState(bool player, bool battle, bool vipGift) {
    for (const auto& [tab, isShown] :
         {std::pair(playerInfoTg, player), {battleInfoTg, battle}, {vipGiftInfoTg, vipGift}})
        for (const auto& shown : tab->shownWhenOn) shown->active(isShown);
}

void PlayerInfoUI::RefreshUI() {
    VipPage::RefreshUI();
    const PlayerInfoController& profiles = *PlayerInfoController::instance;
    const PlayerDetail* data = profiles.playerInfoModel().Find(Accout::numberID());
    // Until the own profile is stored, only the VIP part above is drawn.
    if (!data) return;
    ShowProfile(*data);
    rankNo->text(RankText(data->rank));
    numberIDLabel->text(Str(data->numberID));
    // A battle's report opens it too, and there is no main window for the other windows to lean on.
    const bool isOnMainScreen = GameStateController::instance->curStateType() == GameStateType::MainUI;
    // Also withheld when the profile was opened from a guild's member list.
    changePortBtn->node()->active(isOnMainScreen && !profiles.isConsortia());
    shortcutsObj->active(isOnMainScreen);
}

void PlayerInfoUI::RefreshBranch() {
    VipPage::RefreshBranch();
    const auto achievements = AchievementController::instance;
    // With 3 here, the pages 0 to 2 carry the flag and page 3 doesn't. The value -1, also used
    // when there is no controller, puts it on every page.
    const int takenUpTo = achievements ? achievements->GetCurLVAchievement() : -1;
    getOnceAwardFlag->active(takenUpTo == -1 || takenUpTo > showBranchGradeIndex);
}

void PlayerInfoUI::RefreshTimeClock() {
    VipPage::RefreshTimeClock();
    // Dot and flag belong to the page of the current grade alone and exclude each other there: the
    // dot while the award is due, the flag otherwise. Other pages show neither. A missing model
    // counts as not due.
    const bool isOwnPage = showBranchGradeIndex == curGradeIndex;
    const bool isDue = vipModel() && vipModel()->canGetAward();
    reddot->active(isOwnPage && isDue);
    getWeekAwardFlag->active(isOwnPage && !isDue);
}

void PlayerInfoUI::OnShowAwardInfo(BattlePressedBtns* held, bool isVisible) {
    ShowAwardInfo(awardInfo, held, isVisible);
}

void PlayerInfoUI::OnBack() {
    CloseUI();
    // Forgotten on leaving, so that a later confirmation can't send a portrait picked in an
    // earlier visit.
    _choice = nullptr;
    PlayerInfoController::instance->OnClose();
    // Comes after OnClose, which still needs to find the window that the profile leads back to.
    PlayerInfoController::instance->SetlastWindow(nullptr);
    MainUIController::instance->RefreshMainUI();
}

// ---- Shortcuts

void PlayerInfoUI::GotoCardPanel() {
    // Checked before hiding, here and in the other shortcuts, so that the profile stays when there
    // is nowhere to go.
    const auto cards = CardUIController::instance;
    if (!cards) return;
    HideUIDirctly();
    cards->AttemptOpenCardUI(this);
}

void PlayerInfoUI::GotoMissionPanel() {
    const auto missions = AllmissionController::instance;
    if (!missions) return;
    HideUIDirctly();
    missions->OpenUI(this);
}

void PlayerInfoUI::GotoPartyPanel() {
    const auto guild = ConsortiaController::instance;
    // The guild may exist and still be locked by the guide, which refuses in that case.
    if (!guild || GuideUnlockMgr::Refuses("UnionButton")) return;
    HideUIDirctly();
    guild->AttempOpenConsortiaUI(this);
}

// ---- The portrait. It changes when the server has agreed.

void PlayerInfoUI::ShowAccountPortrait() {
    // Drops the pending choice too, so a new confirmation needs a new pick.
    _choice = nullptr;
    portrait->spriteName(Str(Accout::portrait()));
}

void PlayerInfoUI::ChangePortraitUICallBack(IconCell* cell) {
    if (!cell) return;
    // Remembered besides being sent, because ConfirmPortrait tests it and sends it again.
    _choice = cell->model();
    PlayerInfoController::instance->SendChangePortrait(*_choice);
}

void PlayerInfoUI::ConfirmPortrait() {
    // Without a choice the chooser stays open and the note asks for one; with a choice it closes
    // before the reply has come.
    ShowChooser(!_choice);
    if (!_choice) return NoteController::ShowNote("IDS_Please_Select_Portrait");
    PlayerInfoController::instance->SendChangePortrait(*_choice);
}

void PlayerInfoUI::CanclePortrait() {
    ShowChooser(false);
    // Puts back the portrait the account has.
    ShowAccountPortrait();
}

void PlayerInfoUI::ShowChooser(bool isShown) {
    infoGameObj->active(!isShown);
    portraitGameObj->active(isShown);
}

}  // namespace ZQ
