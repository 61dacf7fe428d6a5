/*
 * Runs the settings window: it shows the stored settings and hands changes to the controller. Init
 * has to come first, since it stores the controller, copies the model into the window's own fields
 * and attaches the handlers. A press on a switch then flips the field, passes the new value on and
 * slides the switch to match. Disabled finally asks the controller to write the config.
 */
#include "game/core/settings/setting_ui.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/activities/codes/gift_packag_ui.h"
#include "game/activities/codes/popularize_controller.h"
#include "game/app/global_mgr.h"
#include "game/core/dialogs/common_confirm_ui.h"
#include "game/core/dialogs/feed_back_ui.h"
#include "game/core/settings/setting_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/ui/ui_manager.h"
#include "net/custom_pomelo_client.h"
#include "net/messages/user.h"
#include "net/network_helper.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {
namespace {

constexpr float snap = 5, slide = 1;  // speeds of the switches

}  // namespace

void SettingUI::Enabled() {
    // The window may be destroyed before the reply comes, so the callback holds a Ref and tests
    // it; a refusal is noted even then.
    PomeloMsgSender::SendGetSubmitTimes([window = engine::Ref<SettingUI>(this)](const auto& reply) {
        if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
            NoteController::ShowNote(reply.errorMsg);
        else if (window)
            window->_leftFeedbackTimes = reply.restCount;
    });
}

void SettingUI::Init(SettingController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
    // Comes before the handlers are added, so that setting the toggles here does not reach
    // OnLineChanged and bring up its notice.
    ShowConfig();

    musicBtn->clicked.Add(this, &SettingUI::OnMusic);
    audioBtn->clicked.Add(this, &SettingUI::OnAudio);
    shadowBtn->clicked.Add(this, &SettingUI::OnShadow);
    frameLimitBtn->clicked.Add(this, &SettingUI::OnFrameLimit);
    closeBtn->clicked.Add(this, &SettingUI::OnClose);
    logoutBtn->clicked.Add(this, &SettingUI::OnLogout);
    newbiesBtn->clicked.Add(this, &SettingUI::OnNewbies);
    feedback->clicked.Add(this, &SettingUI::OnFeedbackForm);
    giftPackageBtn->clicked.Add(this, &SettingUI::OnGiftPackage);
    networkLine1->changed.Add(this, &SettingUI::OnLineChanged);
    networkLine2->changed.Add(this, &SettingUI::OnLineChanged);

    _musicTranAnim = musicBtn->node()->Get<engine::Animator>();
    _audioTranAnim = audioBtn->node()->Get<engine::Animator>();
    _shadowTranwAnim = shadowBtn->node()->Get<engine::Animator>();
    _frameLimitAnim = frameLimitBtn->node()->Get<engine::Animator>();
}

void SettingUI::Disabled() {
    // Tests the static instance, because _controller is a raw pointer and cannot tell that its
    // controller is gone.
    if (SettingController::instance) SettingController::instance->WriteConfig();
}

void SettingUI::ShowConfig() {
    const SettingModel& model = _controller->settingModel();
    _musicOn = model.musicOn();
    _audioOn = model.audioOn();
    _shadowOn = model.realShdowOn();
    _frameMax = model.framemax();
    _chooseNetwork = model.networkChoose();
    // Above 1 neither toggle stands for the choice, so both are left alone; the value itself is
    // kept for OnLogout.
    if (_chooseNetwork > 1) return;  // the layout's
    networkLine1->on(_chooseNetwork == 0);
    networkLine2->on(_chooseNetwork == 1);
}

void SettingUI::SnapSwitches() {
    ShowSwitch(_musicTranAnim, _musicOn, snap);
    ShowSwitch(_audioTranAnim, _audioOn, snap);
    ShowSwitch(_shadowTranwAnim, _shadowOn, snap);
    ShowSwitch(_frameLimitAnim, _frameMax, snap);
}

// Starts the clip only when the animator is not in that state yet, so a repeated call does not
// restart it; the speed is set either way.
void SettingUI::ShowSwitch(engine::Animator* animator, bool on, float speed) {
    if (!animator) return;
    animator->speed(speed);
    const char* state = on ? "btnon" : "btnoff";
    if (animator->current() != state) animator->Play(state);
}

void SettingUI::OnMusic() {
    _musicOn = !_musicOn;
    _controller->SetMusicOn(_musicOn);
    ShowSwitch(_musicTranAnim, _musicOn, slide);
}

void SettingUI::OnAudio() {
    _audioOn = !_audioOn;
    _controller->SetAudioOn(_audioOn);
    ShowSwitch(_audioTranAnim, _audioOn, slide);
}

void SettingUI::OnShadow() {
    _shadowOn = !_shadowOn;
    _controller->SetShadowOn(_shadowOn);
    ShowSwitch(_shadowTranwAnim, _shadowOn, slide);
}

void SettingUI::OnFrameLimit() {
    _frameMax = !_frameMax;
    _controller->SetFrameLimit(_frameMax);
    ShowSwitch(_frameLimitAnim, _frameMax, slide);
}

void SettingUI::OnClose() {
    _controller->OnClose();
    CloseUI();
}

void SettingUI::OnLogout() {
    PomeloStatueMgr::ClearConnectorIP();
    // Must be set before the return to login; with networkLine2 chosen the index is 1.
    CustomPomeloClient::SetGateServerIndex(_chooseNetwork);
    GlobalMgr::instance->BackToLogin();
}

void SettingUI::OnNewbies() {
    if (PopularizeController::instance) PopularizeController::instance->AttempNewbiesUI();
}

// The count is 0 until the reply to Enabled arrives, so up to then a press only brings the note. A
// form that exists is shown again, not opened twice.
void SettingUI::OnFeedbackForm() {
    if (_leftFeedbackTimes < 1)
        NoteController::ShowNote("IDS_Feedback_Cnt_Zero");
    else if (FeedBackUI::instance)
        FeedBackUI::instance->ShowUI(true);
    else
        UIManager::OpenUI(Str(Constant::UI_MAINUI_PATH, FeedBackUI::NAME), true);
}

void SettingUI::OnGiftPackage() { UIManager::OpenUI(Str(Constant::UI_MAINUI_PATH, GiftPackagUI::PATH), true); }

void SettingUI::OnLineChanged() {
    if (!networkLine1->on() && !networkLine2->on()) return;  // between the two
    const int choice = networkLine1->on() ? 0 : 1;
    if (choice == _chooseNetwork) return;
    _chooseNetwork = choice;
    _controller->SetNetworkChoose(choice);
    const std::string path = Str(Constant::UI_COMMON_PATH, CommonConfirmUIOneBtn::NAME);
    if (auto* notice = UIManager::Open<CommonConfirmUIOneBtn>(path, true))
        notice->SetText(IDSHelper::GetText(Constant::IDS_COMMON_NETWORK_EFFECTIVE_TIPS));
}

}  // namespace ZQ
