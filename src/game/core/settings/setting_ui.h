/*
 * Declares the settings window, which keeps its own copy of the switches and the network choice
 * beside the controller's model. ShowConfig fills that copy from the model, and the button
 * handlers change both together.
 */
#pragma once
#include "engine/animation.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class SettingController;

class SettingUI : public UIBaseWindow {
public:
    static constexpr const char* SETTING_PANEL_NAME = "SettingPanel";

    void Init(SettingController* controller);
    void SnapSwitches();  // to what they stand for, without a slide
    void OnFeedback() { --_leftFeedbackTimes; }

protected:
    void Enabled() override;
    void Disabled() override;  // closed, left or cut off: what was changed is kept

private:
    void ShowConfig();
    void ShowSwitch(engine::Animator* animator, bool on, float speed);
    void OnMusic();
    void OnAudio();
    void OnShadow();
    void OnFrameLimit();
    void OnClose();
    void OnLogout();
    void OnNewbies();
    void OnFeedbackForm();
    void OnGiftPackage();
    void OnLineChanged();

    // Described by name in the macro below, so a widget renamed here has to be renamed there, too.
    engine::Ref<engine::Button> musicBtn, audioBtn, shadowBtn, frameLimitBtn;
    engine::Ref<engine::Button> logoutBtn, closeBtn, newbiesBtn, feedback, giftPackageBtn, shareBtn;
    engine::Ref<engine::Toggle> networkLine1, networkLine2;
    // Null until Init looks them up on the buttons' nodes; ShowSwitch passes over a null one.
    engine::Ref<engine::Animator> _musicTranAnim, _audioTranAnim, _shadowTranwAnim, _frameLimitAnim;
    // Not owned; set by Init and used by the handlers without a test.
    SettingController* _controller = nullptr;
    int _leftFeedbackTimes = 0;  // messages to the makers, today
    bool _musicOn = true, _audioOn = true, _shadowOn = true, _frameMax = true;
    // 0 stands for networkLine1, 1 for networkLine2; with a higher value ShowConfig sets neither.
    int _chooseNetwork = 0;

    BOOST_DESCRIBE_CLASS(SettingUI, (UIBaseWindow), (), (),
                         (musicBtn, audioBtn, shadowBtn, frameLimitBtn, logoutBtn, closeBtn, newbiesBtn, feedback,
                          giftPackageBtn, shareBtn, networkLine1, networkLine2))
};

}  // namespace ZQ
