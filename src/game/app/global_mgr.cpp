/*
 * Creates the application's services by class name, updates the timers and the guild controller
 * each frame, and turns the host's pause, resume, quit and memory signals into game actions.
 * Created hooks up the host signals and picks the language. Started then makes the services in two
 * batches, with the resource version and LoginHelper's Boot in between, because Boot already needs
 * the first batch. `_services` keeps them in creation order, and Destroyed releases them from the
 * back.
 */
#include "game/app/global_mgr.h"

#include "base/accurate_timer_mgr.h"
#include "base/clock.h"
#include "base/files.h"
#include "base/log.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "data/version_mgr.h"
#include "engine/engine.h"
#include "engine/host.h"
#include "engine/input.h"
#include "game/account/channel_sdk.h"
#include "game/account/main_ui_controller.h"
#include "game/account/quick_event_listener.h"
#include "game/app/game_state_controller.h"
#include "game/app/load_ui.h"
#include "game/app/login_helper.h"
#include "game/app/states/login_state.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/core/device/memory_helper.h"
#include "game/core/dialogs/quit_game_confirm_ui.h"
#include "game/core/settings/setting_controller.h"
#include "game/guild/consortia_controller.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {
namespace {

bool IsAndroid() { return engine::Host::Current().platform() == "Android"; }

}  // namespace

GlobalMgr* GlobalMgr::instance = nullptr;

void GlobalMgr::Created() {
    channel = Channel::QK;
    ZQLogger::Log(LogModule::Debug, "files of this player: ", PersistentPath());
    engine::Host& host = engine::Host::Current();
    host.Call({"Screen", "StayAwake", {}});
    host.paused.Add(this, &GlobalMgr::OnPaused);
    host.resumed.Add(this, &GlobalMgr::OnResumed);
    host.quitting.Add(this, &GlobalMgr::OnQuit);
    host.memoryWarning.Add(this, &GlobalMgr::OnMemoryWarning);
    IDSHelper::curLanguage = LanguageOf(host.systemLanguage());
    if (IDSHelper::curLanguage == Language::Other)
        EngineLog("the setting language is none of en, zh-CN and zh-TW: ", host.systemLanguage());
    instance = this;
    // A resume without an earlier pause thus measures from here and not from the field's initial
    // 0.
    pausedTime = DeviceNow();
    SetTargetFrame(45);
}

// A name that nobody registered gives an empty Service, which is dropped without a message. The
// gap shows only when something uses that class's `instance`.
void GlobalMgr::Make(std::string_view className) {
    if (Service service = MakeService(className)) _services.push_back(std::move(service));
}

void GlobalMgr::Started() {
    Make("SettingController");
    // The 45 set in Created holds until the settings can be read here; without a SettingController
    // it simply stays.
    if (const auto& settings = SettingController::instance)
        SetTargetFrame(settings->settingModel().framemax() ? 45 : 30);
    Make("NetHost");
    Make("HttpHelper");
    // Must come before Boot below, which calls SetIPConfig on IPMgr's instance.
    Make("IPMgr");

    const SDConstant* resVersion = SDConstant::GetElement("RES_VERSION");
    ZQLogger::Log(LogModule::Debug, resVersion ? "sdconstant is not null" : "sdconstant is null");
    // Without this row res_version keeps the value it had. The assignment has to come before
    // InitVersion, which runs in either case.
    if (resVersion) {
        ZQLogger::Log(LogModule::Debug, "res version is  ", resVersion->Value);
        VersionConfig::res_version = resVersion->Value;
    }
    VersionMgr::instance->InitVersion();
    LoginHelper::instance->Boot();

    // These names must match the ones used at registration. Frame uses AccurateTimerMgr and
    // QuitGameConfirmUIController without a null check, so both have to stay in this list.
    for (const char* className :
         {"AccurateTimerMgr", "EffectMgr", "ErrorInfoBoxController", "RandomUIHelper", "BoxSceneMgr", "HotUpdateMgr",
          "ThreadMgr", "ScenePomeloClientHelper", "SceneServerTimeMgr", "QuitGameConfirmUIController", "EventMgr"})
        Make(className);
    ChannelSDK::Init();
}

void GlobalMgr::Frame() {
    AccurateTimerMgr::instance->Update();
    if (const auto guild = ConsortiaController::instance) guild->Update();
    if (!engine::Input::backKey() || !IsAndroid()) return;
    // The channel's own exit dialog takes precedence; the game asks for confirmation itself only
    // when the channel has none.
    if (ChannelSDK::IsShowExitDialog()) return ChannelSDK::Exit();
    QuitGameConfirmUIController::instance->OpenQuitGameConfirmUI(Constant::QUIT_GAME_CONFIRM_TITLE,
                                                                 Constant::QUIT_GAME_CONFIRM_HELP);
}

// Popping one at a time releases the service made last first, so a service can still rely on
// earlier ones while it ends. Clearing the vector in one go would not guarantee that order.
void GlobalMgr::Destroyed() {
    PomeloStatueMgr::Clear();
    while (!_services.empty()) _services.pop_back();
    if (instance == this) instance = nullptr;
}

void GlobalMgr::SetTargetFrame(int frame) { engine::Engine::TargetRate(frame); }

void GlobalMgr::BackToLogin() {
    if (LoadUI::instance) LoadUI::instance->DesotryUI();
    // Has to be set before the login state starts its work: BeginAfterIntro there reads the flag
    // and would otherwise log the player straight in again.
    LoginState::SetNotAutoLogin();
    GameStateController::instance->SetNextState(GameStateType::Login);
    if (loginWay == LoginWay::QQ) LoginHelper::instance->HelpQQSwitch();
    if (QuickEventListener::instance) QuickEventListener::instance->QkNeedLoadFromDisk(false);
    ChannelSDK::Logout();
}

void GlobalMgr::DidMemeoryWarning(const std::string& /*text*/) {
    EngineLog("Receieve Memory warning from ios");
    if (MemoryHelper::instance) MemoryHelper::instance->ClearPool();
}

void GlobalMgr::OnPaused() { pausedTime = DeviceNow(); }

void GlobalMgr::OnResumed() {
    // Device time is in milliseconds and reLoginTime in seconds. With 7200, a pause of 7,201,000
    // ms gives 7201 and leads to the login, while exactly 7,200,000 ms does not.
    if (static_cast<double>(DeviceNow() - pausedTime) / 1000 > reLoginTime)
        GameStateController::instance->SetNextState(GameStateType::Login, true);
}

// What else goes out later, or when its window closes, is sent first.
void GlobalMgr::OnQuit() {
    if (const auto guild = ConsortiaController::instance) guild->giveCardTempStorage.OnTallyStopCallback();
    if (const auto decks = BattleGroupController::instance; decks && decks->isInBattleArrayUI) decks->SaveEditedDeck();
    // Comes last, since closing the connections first would cut off what the two calls above send.
    PomeloStatueMgr::DisconnectAll("ApplicationQuit");
}

}  // namespace ZQ
