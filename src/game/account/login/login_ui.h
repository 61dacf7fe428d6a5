#pragma once
#include <string>

#include "engine/widget.h"
#include "game/account/login/login_btn_group_ctr.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class LoginController;
class LoginSceneMgr;
enum class LoginStateType;

// The ways to log in, or a bar in their place. After the login it stays as the loading screen of what follows.
class LoginUI : public UIBaseWindow {
public:
    bool isLoginFormThirdplatform = false;  // the channel's own sign-in is open: the bar rests

    void Init(LoginController* controller) { _loginController = controller; }
    void BeginAnew();  // for a login scene that has just been entered

    void SetVersionNum();
    void SetSlider(bool visible);
    bool isSliderVisible() const;
    void ToggleBtnGroup(bool show) { btnGroup->ShowLoginBtn(show); }
    void SetSliderAndButtonActive(bool sliderVisible);
    void SetTips(const std::string& text) { tipsLabel->text(text); }
    void OpenGameIllustrateObj();
    void CloseGameIllustrateObj();

    // One of these moves the bar at a time, as long as the controller is in its state.
    engine::Routine WaitForCheckVersion();
    engine::Routine SmallUpdate();
    engine::Routine Login();
    void StopProgress();
    void UpdateProgress();
    bool isProgressFull() const { return loginProgressBar->value() >= 0.99f; }

    void OnLoginFinish();

protected:
    void Created() override;
    void Enabled() override;
    void Disabled() override;

private:
    bool IsIn(LoginStateType state) const;
    void BeginBar(const char* tipID);
    void Advance(float perSecond);
    static engine::Routine ShowBackdrop(engine::Ref<LoginUI> window);
    static engine::Routine FillAndClose(engine::Ref<LoginUI> window);

    engine::Ref<engine::Sprite> loadBase, bg;
    engine::Ref<engine::Label> versionNum, percentage, tipsLabel;
    engine::Ref<LoginBtnGroupCtr> btnGroup;
    engine::Ref<engine::Node> effect, effectLeft, effectRight;  // a glow, and the ends of its way along the bar
    engine::Ref<engine::Node> gameIllustrateObj;
    engine::Ref<engine::TextureWidget> loginTex;
    engine::Ref<engine::Slider> loginProgressBar, smallUpdateProgressBar;

    LoginController* _loginController = nullptr;
    engine::Ref<LoginSceneMgr> _backdrop;  // whose picture loginTex shows
    engine::Vec3 _effectLeftPos{0}, _effectRightPos{0};
    bool _isHandleProgressBar = false, _isClosing = false;

    BOOST_DESCRIBE_CLASS(LoginUI, (UIBaseWindow), (), (),
                         (loadBase, bg, versionNum, percentage, tipsLabel, btnGroup, effect, effectLeft, effectRight,
                          gameIllustrateObj, loginTex, loginProgressBar, smallUpdateProgressBar))
};

}  // namespace ZQ
