/*
 * Runs the main screen from the first requests to the clearing: it makes the feature controllers,
 * waits for their data, opens the window and keeps it up to date. RequestFirstData leads through
 * Init to a waiting routine, which ends in OnFirstData, where the pools and the window are made.
 * Later FollowServer decides whether a lost connection, a new server day or a refused request
 * calls for asking everything again. Clear takes it all down in a fixed order and, when told to,
 * gives up the hub as well.
 */
#include "game/account/main_ui_controller.h"

#include "base/accurate_timer_mgr.h"
#include "base/event_mgr.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/tables/general.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/account/controller_orders.h"
#include "game/account/main_scene_root.h"
#include "game/account/quick_event_listener.h"
#include "game/app/coroutine_helper.h"
#include "game/app/game_state_controller.h"
#include "game/app/states/main_ui_state.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/settings/setting_controller.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/refusal.h"
#include "game/core/ui/ui_manager.h"
#include "game/guide/guide_ui_controller.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/guild/consortia_controller.h"
#include "game/match/matching/match_state.h"
#include "game/modes/championship/championship_controller.h"
#include "game/profile/arena_controller.h"
#include "game/profile/ladder/arena_ui.h"
#include "game/profile/ladder/arena_upgrade_ui.h"
#include "game/profile/name/rename_ui.h"
#include "game/rewards/boxes/box_info_ui.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/shop/offers/sale_promotion_controller.h"
#include "game/shop/shop_model.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/trumpets/screen_announce_controller.h"
#include "net/custom_pomelo_client.h"
#include "net/pomelo_statue_mgr.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

// Seconds with a standing connection after which a first reply counts as lost. Its feature asks again when it is
// opened.
constexpr float firstDataPatience = 10;
constexpr int ladderGameMode = 1;

using ControllerNames = std::span<const std::string_view>;

// Null both for a name that is not registered and for a controller that has not been made, so
// callers have to test the result.
BaseUIController* ControllerNamed(std::string_view className) {
    const ControllerClass* registered = FindController(className);
    return registered ? registered->instance() : nullptr;
}

// An absent controller does not count as awaited; otherwise the first wait would use up its whole
// patience on it.
bool AwaitsFirstData(std::string_view className) {
    const BaseUIController* controller = ControllerNamed(className);
    return controller && !controller->inited();
}

void ClearNamed(ControllerNames classNames, bool clearInstance) {
    for (const std::string_view className : classNames)
        if (BaseUIController* controller = ControllerNamed(className)) controller->Clear(clearInstance);
}

// Belongs to each OnFirstData and not to the making of the hub, because Clear also clears the
// pools.
void CreateMainPools() {
    PoolMgr& pools = PoolMgr::Create();
    pools.CreatePool(Constant::UI_POOL, 0);
    pools.CreatePool(Constant::AUDIO_POOL, 2);
    pools.CreatePool(Constant::CHARACTER_POOL, 0);
    pools.CreatePool(Constant::EFFECT_POOL, 0);
}

}  // namespace

void MainUIController::RequestFirstData() {
    for (const std::string_view className : ControllersOfHub(ControllerOrders::made))
        if (const ControllerClass* registered = FindController(className)) registered->make();
    // The day and the count of refusals are noted before the replies can come. FollowServer
    // compares with them, so a refusal of one of these very requests is noticed later.
    _askedOnDay = SceneServerTimeMgr::instance->day();
    _refusals = refusals;
    GetBoxList();
    Init();
}

void MainUIController::Init() {
    // An earlier wait is stopped first; two running side by side would each open the window.
    CoroutineHelper::StopCoroutineBehaviour(_wait);
    _wait = CoroutineHelper::StartCoroutineBehaviour(WaitInitDataFromServer(WeakSelf<MainUIController>()));
}

engine::Routine MainUIController::WaitInitDataFromServer(std::weak_ptr<MainUIController> hub) {
    // A hub that has been through OnFirstData starts with the patience used up, so the loops below
    // are skipped and the window opens at once.
    float waited = hub.lock()->_inited ? firstDataPatience : 0;  // nobody waits twice for what was lost
    for (const std::string_view className : ControllersOfHub(ControllerOrders::made)) {
        // The patience is shared by the whole list: if the first controller takes 4 seconds, 6 are
        // left for all the others. When it runs out, the rest are passed over and the screen opens
        // without their data.
        while (AwaitsFirstData(className) && waited < firstDataPatience) {
            ZQLogger::Log(LogModule::UI, "WaitFor ", className, " inited");
            co_await engine::NextFrame{};
            // Time without a connection does not count, and a break starts the count again from
            // zero.
            waited = PomeloStatueMgr::IsServerConnected() ? waited + engine::Time().frame : 0;
        }
    }
    // Many frames may have passed. Nothing is opened if the hub has died or been replaced, or if
    // the main scene is no longer there.
    if (const auto self = hub.lock(); self && self == instance && MainSceneRoot::instance) self->OnFirstData();
}

void MainUIController::OnFirstData() {
    // Has to come before OpenMainUI, since the window reads the training flag in Enabled.
    if (MainUIState::enterFromTraining()) {
        CheckTrainingFirst();
        MainUIState::ReSetEnterFromBattle();
    }
    CreateMainPools();
    _inited = true;
    OpenMainUI();
    if (const auto championship = ChampionshipController::instance) championship->ShowBattleResult(_mainUI);
    QuickEventListener::instance->SetUserInfo();
    ChannelSDK::EnterGame(QuickEventListener::instance->GetGameRoleInfo());
    EventMgr::instance->TriggerAction(EventName::OnMainUIOpened);
}

// Asks the controllers that exist and makes none, unlike RequestFirstData. Noting the day and the
// refusals anew is what keeps FollowServer from sending everything again at its next call.
void MainUIController::ReSendInitMsg() {
    _askedOnDay = SceneServerTimeMgr::instance->day();
    _refusals = refusals;
    if (const auto guild = ConsortiaController::instance) guild->giveCardTempStorage.OnTallyStopCallback();  // booked
    for (const std::string_view className : ControllersOfHub(ControllerOrders::made))
        if (BaseUIController* controller = ControllerNamed(className)) controller->RequestFirstData();
    GetBoxList();
}

void MainUIController::ReConnect() {
    // Cleared before the requests, so that FollowServer, which is called in every frame,
    // reconnects once.
    _needReconnect = false;
    ReSendInitMsg();
    if (!_mainUI) return;  // a window that is being made does the rest by itself
    RefreshAccountInfo();
    ShowGuide();
}

// Returns true only if it has asked for everything again. If the last request was on day 12 and
// the server is now on day 13, it asks; on the same day it does so only after a lost connection
// or, with isBack, after a refusal. Limiting refusals to a return keeps a request that is refused
// each time from being repeated in every frame.
bool MainUIController::FollowServer(bool isBack) {
    const CustomPomeloClient* server = PomeloStatueMgr::GetPomeloClient(PomeloClientType::SceneServer);
    if (!server || !server->isLoggedIn()) return false;  // after the login the hub is told to ask
    const bool wasRefused = isBack && _refusals != refusals;
    if (!_needReconnect && !wasRefused && _askedOnDay == SceneServerTimeMgr::instance->day()) return false;
    // ReConnect includes ReSendInitMsg, so one of the two is enough.
    _needReconnect ? ReConnect() : ReSendInitMsg();
    return true;
}

// Without clearInstance the hub survives and can open its window again through Init; with it the
// hub is given up too. The order matters: some controllers are cleared before the pools and others
// after them, as the two lists in ControllerOrders lay down.
void MainUIController::Clear(bool clearInstance) {
    // The handle is set to 0 in the same step, so a later Init or Clear does not stop a routine by
    // an old number.
    CoroutineHelper::StopCoroutineBehaviour(std::exchange(_wait, 0));
    _lastBattleResult = BattleResult::Default;
    _askedOnDay = 0;  // a battle changes much
    if (SettingController::instance) SettingController::instance->Clear(clearInstance);
    ClearNamed(ControllerOrders::clearedBeforePools, clearInstance);
    PoolMgr::Clear();
    if (BoxSceneMgr::instance) BoxSceneMgr::instance->Clear();
    ClearNamed(ControllerOrders::clearedAfterPools, clearInstance);
    const auto all = ControllersOfHub(ControllerOrders::made);
    // Skips as many names as made holds: with 20 there and 23 in the whole list, the last three
    // are cleared here. The whole list must therefore never be the shorter one.
    ClearNamed(ControllerNames(all).subspan(std::size(ControllerOrders::made)), clearInstance);

    if (_mainUI) _mainUI->DestroyUI();
    if (_boxInfoUI) _boxInfoUI->DestroyUI();
    if (_upgradeUI) _upgradeUI->DestroyUI();
    if (RenameUI::instance) RenameUI::instance->DestroyUI();
    if (const auto guide = UIGuideMgr::instance) guide->Clear();
    if (!clearInstance) return;
    AccurateTimerMgr::instance->Clear();
    // Gives the next wait its full patience again. After a partial clear the flag stays set, and
    // Init opens the window without waiting.
    _inited = false;
    // Stays last, since the lines above still work on members of this hub.
    ClearInstance(instance);
}

void MainUIController::OpenMainUI() {
    _mainUI = UIManager::Open<MainUI>(Str(Constant::UI_MAINUI_PATH, MainUI::mainUIPrefabName), true);
    if (!_mainUI) return;
    _mainUI->Init(this);
    _mainUI->Refresh();
}

void MainUIController::ShowUI() {
    if (_mainUI) _mainUI->ShowUI(true);
}

void MainUIController::HideUI() {
    if (_mainUI) _mainUI->HideUI();
}

// A hidden window is not drawn. Whichever redraw was wanted, it gets one full Refresh at its next
// showing, so many changes in the meantime cost a single drawing.
void MainUIController::RedrawWhenShown(void (MainUI::*redraw)()) {
    if (!_mainUI) return;
    if (_mainUI->active())
        (_mainUI->*redraw)();
    else
        _mainUI->SetNeedRefresh();
}

void MainUIController::RefreshMainUI() { RedrawWhenShown(&MainUI::Refresh); }

void MainUIController::RefreshAristocratGrade() { RedrawWhenShown(&MainUI::RefreshAristocratGrade); }

// Draws at once even when the window is hidden, so nothing is left pending for these labels.
void MainUIController::RefreshAccountInfo() {
    if (_mainUI) _mainUI->RefreshAccountInfo();
}

void MainUIController::SetNewTaskAward(bool waiting) {
    // Stored before the redraw is asked for, and kept in the hub, so a window that is opened later
    // can still show it.
    _isNewTaskAward = waiting;
    RedrawWhenShown(&MainUI::RefreshAllMissionTips);
}

void MainUIController::SetNewAchievementAward(bool waiting) {
    _isNewAchievemetnAward = waiting;
    RedrawWhenShown(&MainUI::RefreshAllMissionTips);
}

bool MainUIController::CheckShopHasRedDot() const { return ShopModel::CheckNeedRequestNextRefreshTime(); }

// The first entry of the theme list, or an empty string when there is no configuration or the list
// is empty.
std::string MainUIController::mainUIMusicID() const {
    const SDUIConfig* config = sdUIConfig();
    return config && !config->MainTheme.empty() ? config->MainTheme[0] : "";
}

void MainUIController::BeginMatch() {
    // Without a connection the state does not change, and the player stays where he is.
    if (!PomeloStatueMgr::IsServerConnected()) return;
    MatchState::SetMatchData({.gameMode = ladderGameMode, .returnWindow = ArenaController::instance->arenaUI()});
    GameStateController::instance->SetNextState(GameStateType::Match);
}

// Reuses the window while it exists and only redraws it; otherwise a new one is opened.
ArenaUpgradeUI* MainUIController::OpenArenaUpgradeUI() {
    if (const auto sales = SalePromotionController::instance) sales->AttempReSendSalePromotion();
    if (_upgradeUI)
        _upgradeUI->Refresh();
    else
        _upgradeUI = UIManager::Open<ArenaUpgradeUI>(Str(Constant::UI_ARENA_PATH, ArenaUpgradeUI::UI_NAME), true);
    return _upgradeUI;
}

void MainUIController::ShowGuide() {
    ZQLogger::Log(LogModule::UI, "ShowGuide");
    if (Accout::isGuideStepFinish()) return;
    // Made when first needed, so an account that has finished the guide does not get one from
    // here.
    if (!UIGuideMgr::instance) UIGuideMgr::Create();
    GuideUIController::Get();
    UIGuideMgr::instance->DoGuide(Accout::guideStep());
}

void MainUIController::CheckTrainingFirst() {
    ZQLogger::Log(LogModule::UI, "check training first");
    const std::string step = Accout::guideName();
    // Only ever sets the flag. At these two steps it is left as it was, and OpenTrainingFirst is
    // what clears it.
    if (step != "gointobattle" && step != "rename") _checkTrainingFirst = true;
}

}  // namespace ZQ
