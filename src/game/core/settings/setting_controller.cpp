/*
 * Links the settings window, the stored values and the parts that obey them. Setters change the
 * model first and then notify sound or frame rate. The file changes only with WriteConfig.
 */
#include "game/core/settings/setting_controller.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/app/global_mgr.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/settings/setting_ui.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

std::shared_ptr<SettingController> SettingController::instance;

void SettingController::OpenSettingUI(UIBaseWindow* lastWindow) {
    // Asked before OpenOrShow, which fills _settingUI; afterwards a new window could not be told
    // from one shown again, and Init is for new ones.
    const bool isNew = !_settingUI;
    if (!UIManager::OpenOrShow(_settingUI, Str(Constant::UI_MAINUI_PATH, SettingUI::SETTING_PANEL_NAME))) return;
    if (isNew) _settingUI->Init(this);
    _settingUI->SnapSwitches();
    _lastWindow = lastWindow;
}

void SettingController::SetMusicOn(bool on) {
    _settingModel.SetMusic(on);
    if (!AudioMgr::instance) return;
    const auto& mainUI = MainUIController::instance;
    // Without a main screen controller the music id is empty.
    AudioMgr::instance->OnMusicSettingChanged(mainUI ? mainUI->mainUIMusicID() : "");
}

void SettingController::SetAudioOn(bool on) {
    _settingModel.SetAudio(on);
    if (AudioMgr::instance) AudioMgr::instance->OnAudioSettingChanged();
}

void SettingController::SetFrameLimit(bool frameMax) {
    _settingModel.SetFrameLimit(frameMax);
    GlobalMgr::instance->SetTargetFrame(frameMax ? 45 : 30);
}

void SettingController::OnFeedback() {
    if (_settingUI) _settingUI->OnFeedback();
}

void SettingController::Clear(bool /*clearInstance*/) {
    // The model and the instance stay, whatever the flag says.
    if (_settingUI) _settingUI->DestroyUI();
}

}  // namespace ZQ
