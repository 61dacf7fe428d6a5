/*
 * Drives the login window's progress bar and closes the window when the game is ready. One routine
 * for each login state moves the bar while the controller stays in that state, and
 * `_isHandleProgressBar` lets only one of them at it. OnLoginFinish stops them and hands over to
 * FillAndClose. That one and ShowBackdrop are static and hold a reference, since the window may go
 * while they wait.
 */
#include "game/account/login/login_ui.h"

#include <cmath>

#include "base/event_mgr.h"
#include "base/format.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/clock.h"
#include "game/account/login_controller.h"
#include "game/account/login_scene_mgr.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/core/assets/zq_loader.h"

namespace ZQ {

void LoginUI::Created() {
    // The two ends of the effect's path, between which UpdateProgress places it.
    _effectLeftPos = effectLeft->localPosition();
    _effectRightPos = effectRight->localPosition();
    versionNum->text("");
    OpenGameIllustrateObj();
}

void LoginUI::Enabled() {
    loginProgressBar->value(0);
    smallUpdateProgressBar->value(0);
    UpdateProgress();
    // A login ends in the main screen or in a resumed battle; either event closes the window.
    for (const EventName end : {EventName::OnMainUIOpened, EventName::OnReconnectBattleFinish})
        EventMgr::instance->RegisterAction(end, this, &LoginUI::OnLoginFinish);
}

void LoginUI::Disabled() {
    _isHandleProgressBar = false;
    // The event manager may already be gone when the window is switched off.
    if (!EventMgr::instance) return;
    for (const EventName end : {EventName::OnMainUIOpened, EventName::OnReconnectBattleFinish})
        EventMgr::instance->UnRegisterAction(end, this, &LoginUI::OnLoginFinish);
}

void LoginUI::BeginAnew() {
    StopProgress();
    isLoginFormThirdplatform = false;
    CoroutineHelper::StartCoroutineBehaviour(ShowBackdrop(this));
}

engine::Routine LoginUI::ShowBackdrop(engine::Ref<LoginUI> window) {
    while (window && !LoginSceneMgr::instacne) co_await engine::NextFrame{};
    co_await engine::Seconds{0.2f};
    LoginSceneMgr* scene = LoginSceneMgr::instacne;
    // The waits may have outlived the window or the scene. A scene already shown keeps its texture
    // instead of getting another.
    if (!window || !scene || window->_backdrop == scene) co_return;
    window->_backdrop = scene;
    window->loginTex->texture(scene->CreateRenderTexture());
    window->loginTex->enabled(true);
    window->bg->enabled(true);
}

void LoginUI::SetVersionNum() {
    const std::string version = Str(Constant::APP_VERSION(), ".", Constant::RES_VERSION());
    versionNum->text(Format(IDSHelper::GetText("IDS_Version"), version));
}

void LoginUI::SetSlider(bool visible) {
    for (engine::Node* part :
         {loginProgressBar->node(), loadBase->node(), effect.get(), percentage->node(), tipsLabel->node()})
        part->active(visible);
}

bool LoginUI::isSliderVisible() const { return loginProgressBar->node()->active(); }

void LoginUI::SetSliderAndButtonActive(bool sliderVisible) {
    ToggleBtnGroup(!sliderVisible);
    SetSlider(sliderVisible);
}

void LoginUI::OpenGameIllustrateObj() { gameIllustrateObj->active(true); }

void LoginUI::CloseGameIllustrateObj() { gameIllustrateObj->active(false); }

bool LoginUI::IsIn(LoginStateType state) const { return _loginController->loginStateType() == state; }

void LoginUI::BeginBar(const char* tipID) {
    loginProgressBar->value(0);
    SetTips(IDSHelper::GetText(tipID));
    // Setting the value alone would leave the effect and the percentage where they were.
    UpdateProgress();
}

void LoginUI::Advance(float perSecond) {
    // Scaled by the frame's time, so the pace does not depend on the frame rate.
    loginProgressBar->value(loginProgressBar->value() + engine::Time().frame * perSecond);
    UpdateProgress();
}

void LoginUI::UpdateProgress() {
    const float progress = loginProgressBar->value();
    engine::Vec3 place = effect->localPosition();
    place.x = std::lerp(_effectLeftPos.x, _effectRightPos.x, progress);
    effect->localPosition(place);
    // The cast cuts off: 0.999 still shows 99%, and 100% appears only when the bar is full.
    percentage->text(Str(static_cast<int>(progress * 100), "%"));
}

engine::Routine LoginUI::WaitForCheckVersion() {
    ZQLogger::Log(LogModule::Login, "Check Version");
    // Takes the flag and leaves if another routine had it.
    if (std::exchange(_isHandleProgressBar, true)) co_return;
    BeginBar("IDS_WaitforChecKVersion");
    while (IsIn(LoginStateType::WaitCheckVersion)) {
        co_await engine::NextFrame{};
        // At 0.04 a second an empty bar needs 25 seconds to fill; the state, not the bar, ends the
        // loop.
        Advance(0.04f);
    }
    _isHandleProgressBar = false;
}

engine::Routine LoginUI::SmallUpdate() {
    co_await engine::NextFrame{};  // in which the former routine lets go
    if (std::exchange(_isHandleProgressBar, true)) co_return;
    BeginBar("IDS_WAIT_PATIENT_UPDATED");
    while (IsIn(LoginStateType::SmallUpdate)) {
        Advance(0.02f);
        co_await engine::NextFrame{};
    }
    _isHandleProgressBar = false;
}

engine::Routine LoginUI::Login() {
    co_await engine::NextFrame{};
    if (std::exchange(_isHandleProgressBar, true)) co_return;
    // First runs the former step's bar to its end: from 0.4 that takes 0.4 seconds. Only then does
    // the login's own bar start at 0.
    while (loginProgressBar->value() < 1) {
        Advance(1.5f);
        co_await engine::NextFrame{};
    }
    BeginBar("IDS_Login");
    while (IsIn(LoginStateType::Login)) {
        // With a login from a third platform the bar stands still, but the state is still watched.
        if (!isLoginFormThirdplatform) Advance(0.05f);
        co_await engine::NextFrame{};
    }
    _isHandleProgressBar = false;
}

void LoginUI::StopProgress() {
    StopAll();
    // A stopped routine never reaches its last line, so the flag is released here; otherwise later
    // ones would leave at once.
    _isHandleProgressBar = false;
}

void LoginUI::OnLoginFinish() {
    _loginController->loginStateType(LoginStateType::OnLoginFinish);
    // Both events may arrive, and only the first starts the closing.
    if (std::exchange(_isClosing, true)) return;
    StopProgress();
    CoroutineHelper::StartCoroutineBehaviour(FillAndClose(this));
}

engine::Routine LoginUI::FillAndClose(engine::Ref<LoginUI> window) {
    const auto isBackAtLogin = [] { return GameStateController::instance->curStateType() == GameStateType::Login; };
    // Ends when the bar is full, the window is gone or the game is back at the login.
    while (window && !isBackAtLogin() && !window->isProgressFull()) {
        window->Advance(1);
        co_await engine::NextFrame{};
    }
    if (!window) co_return;
    // Reset before either way out, so that a later login can close the window again.
    window->_isClosing = false;
    if (isBackAtLogin()) co_return;  // the window and the scene serve the new login

    LoginController& login = *window->_loginController;
    window->loginTex->texture(nullptr);
    // Emptied before it is called, so it runs once even if the call leads back here.
    if (const auto closed = std::exchange(login.LoadUIClosed, nullptr)) closed();
    login.ClearAll();
    // Comes after the texture is let go above, which belongs to this scene.
    if (LoginSceneMgr::instacne) LoginSceneMgr::instacne->ReleaseObj();
    ZQLoader::GC();
}

}  // namespace ZQ
