/*
 * Joins the invitation windows to the server: requests fill the model, and the windows redraw from
 * it. An opening that needs data not yet loaded is remembered, and carried out by the reply if it
 * is still due then. Windows are created at their first opening and reused, so replies that touch
 * a panel check first whether it exists. Changes to the missions go through MissionsChanged, which
 * also refreshes the main screen.
 */
#include "game/activities/codes/popularize_controller.h"

#include "base/format.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/account/main_ui_controller.h"
#include "game/activities/codes/newbies_panel.h"
#include "game/activities/codes/popularize_help_window.h"
#include "game/activities/codes/popularize_panel.h"
#include "game/core/on_reply.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/mail/mail_controller.h"

namespace ZQ {

// Gives 0 while there is no friend controller. Nobody of grade 1 or more is then below the limit,
// so the newcomers' panel sends no code.
int PopularizeController::ReferralGrade() {
    return FriendUIController::instance ? FriendUIController::instance->virusRequiredGrade() : 0;
}

void PopularizeController::GetDataFromServer() {
    PomeloMsgSender::GetGetVirusListFromServer(OnReply(this, &PopularizeController::GetVirusListFromServerCallback,
                                                       _inited, [this] { _openingMissions = {}; }));
    // Loaded along with the missions, so that the newcomers' panel can usually open without
    // waiting.
    GetRecruitAward();
}

void PopularizeController::GetVirusListFromServerCallback(const PopularizeModel::Missions& reply) {
    // Taken out and reset in one step, so that one click opens the panel at most once and a later
    // reload does not open it again.
    const bool isAwaited = std::exchange(_openingMissions, {}).IsDue();
    _popularizeModel.SetMissions(reply);
    MissionsChanged();
    if (isAwaited) OpenPopularizeUI();
}

void PopularizeController::MissionsChanged() {
    // The panel does not exist before its first opening, but the main screen has to follow the
    // missions even then.
    if (_popularizePanel) _popularizePanel->DataChanged();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

void PopularizeController::AttemptOpenPopularizeUI(UIBaseWindow* lastWindow) {
    _lastWindow = lastWindow;
    if (_popularizeModel.getVirusListSuccess) return OpenPopularizeUI();
    // Set before the request, because the reply reads it to decide whether to open the panel.
    _openingMissions = AwaitedOpening::Here();
    GetDataFromServer();
}

void PopularizeController::OpenPopularizeUI() {
    // Has to be read before OpenOrShow, which fills the reference; afterwards a new panel could
    // not be told from a reused one, and only a new one needs Init.
    const bool isNew = !_popularizePanel;
    const std::string path = Str(Constant::UI_POPULARIZE_PATH, PopularizePanel::POPULARIZE_INFO_NAME);
    if (UIManager::OpenOrShow(_popularizePanel, path) && isNew) _popularizePanel->Init(this);
}

void PopularizeController::SendClearVirus(int virusType, int virusID) {
    // The id is captured because the reply handler needs it to find the mission that was cleared.
    PomeloMsgSender::SendClearVirus(virusType, virusID, OnReply(this, [this, virusID](const auto& reply) {
                                        SendClearVirusCallback(virusID, reply);
                                    }));
}

void PopularizeController::SendClearVirusCallback(int clearVirusID, const PopularizeModel::FollowUp& reply) {
    // Searched again by id, since the list may have changed while the request ran and an index
    // from then could point to another mission. If the mission is gone, the reply is dropped.
    const int index = _popularizeModel.GetVirusIndexAwardByVirusID(clearVirusID);
    if (index < 0) return;
    // Has to come before ClearVirus, which erases or overwrites the very entry whose awards are
    // read here.
    CommondAwardHelper::HandleCommondAward(_popularizeModel.virusList[index].awardList, _popularizePanel);
    _popularizeModel.ClearVirus(index, reply);
    MissionsChanged();
}

void PopularizeController::ReceiveFinishVirusRecruit(int isFinish, int virusCount) {
    _popularizeModel.ReceiveFinishVirusRecruit(isFinish, virusCount);
    MissionsChanged();
}

void PopularizeController::AttempOpenPopularizeWindow() {
    // The code is asked for only while the model has none; later openings use the stored one.
    if (!_popularizeModel.virusCode.empty()) return OpenPopularizeWindow();
    // This opening travels inside the lambda instead of in a member, so each request judges its
    // own.
    PomeloMsgSender::GetVirusCodeFromServer(OnReply(this, [this, opening = AwaitedOpening::Here()](const auto& reply) {
        _popularizeModel.virusCode = reply.virusCode;
        if (opening.IsDue()) OpenPopularizeWindow();
    }));
}

void PopularizeController::OpenPopularizeWindow() {
    OpenHelpWindow(Constant::POPULAR_TITLE,
                   Format(IDSHelper::GetText(Constant::POPULAR_ID), _popularizeModel.virusCode));
}

void PopularizeController::OpenHelpWindow(const std::string& title, const std::string& text) {
    const std::string path = Str(Constant::UI_POPULARIZE_PATH, PopularizeHelpWindow::POPULARIZE_HELP_WINDOW_NAME);
    if (UIManager::OpenOrShow(_popularizeHelpUI, path))
        _popularizeHelpUI->SetText(IDSHelper::GetText(title), IDSHelper::GetText(text));
}

void PopularizeController::AttempNewbiesUI() {
    if (_popularizeModel.getRecruitAwardSuccess) return OpenNewbiesUI();
    // Marks the opening before the request, as the shared reply handler in GetRecruitAward also
    // serves loads that nobody waits for.
    _openingNewbies = AwaitedOpening::Here();
    GetRecruitAward();
}

void PopularizeController::GetRecruitAward() {
    PomeloMsgSender::GetRecruitAwardFromServer(OnReply(
        this,
        [this](const auto& reply) {
            // The mark is used up first, but the window opens only at the end, when the flag and
            // the awards that it draws are in the model.
            const bool isAwaited = std::exchange(_openingNewbies, {}).IsDue();
            _popularizeModel.getRecruitAwardSuccess = true;
            _popularizeModel.isAlreadyInfectVirus = reply.isAlreadyGet == 1;
            _popularizeModel.recruitAwardList = reply.awardList;
            if (_newbiesPanel) _newbiesPanel->DataChanged();
            if (isAwaited) OpenNewbiesUI();
        },
        [this] { _openingNewbies = {}; }));
}

// The window lies over the one that opened it, which is therefore there again when it closes.
void PopularizeController::OpenNewbiesUI() {
    const bool isNew = !_newbiesPanel;
    if (!UIManager::OpenOrShow(_newbiesPanel, Str(Constant::UI_POPULARIZE_PATH, NewbiesPanel::NEWBIES_PANEL_NAME)))
        return;
    if (isNew) _newbiesPanel->Init(this);
}

void PopularizeController::SendGetNewbies(const std::string& virusCode) {
    PomeloMsgSender::SendGetNewbies(virusCode, OnReply(this, [this](const auto&) { GetNewbiesResponse(); }));
}

void PopularizeController::GetNewbiesResponse() {
    // Set here without loading the awards again. It must precede GetNewbiesCallback, whose redraw
    // reads it to switch the panel to the state after the claim.
    _popularizeModel.isAlreadyInfectVirus = true;
    NoteController::ShowNote("IDS_PopularizePanel_15");  // the gift is in the mail
    if (const auto mails = MailController::instance) mails->RequestFirstData();
    // The flag, the note and the request for mails are due even if the panel has gone; only the
    // redraw and the closing need it.
    if (!_newbiesPanel) return;
    _newbiesPanel->GetNewbiesCallback();
    _newbiesPanel->OnBackClick();
}

void PopularizeController::OnShowPopularizeAwardInfo(BattlePressedBtns* btn, bool isVisible) {
    if (_popularizePanel) _popularizePanel->OnShowAwardInfo(btn, isVisible);
}

void PopularizeController::OnShowNewbiesAwardInfo(BattlePressedBtns* btn, bool isVisible) {
    if (_newbiesPanel) _newbiesPanel->OnShowNewbiesAwardInfo(btn, isVisible);
}

void PopularizeController::Clear(bool clearInstance) {
    if (_popularizePanel) _popularizePanel->DestroyUI();
    if (_popularizeHelpUI) _popularizeHelpUI->DestroyUI();
    if (_newbiesPanel) _newbiesPanel->DestroyUI();
    // Comes last, as this object may not outlive its shared instance and the lines above still use
    // its members.
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
