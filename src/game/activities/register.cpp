/*
 * Connects the activities to the rest of the game: RegisterActivities registers their components
 * and controllers, two developer buttons and the handlers for two server pushes. The handlers are
 * free functions that look up their controller when a push arrives, so they hold no pointer to one
 * that may since have been cleared. A push that finds no controller is dropped.
 */
#include "base/text.h"
#include "base/zq_logger.h"
#include "game/account/main_ui.h"
#include "game/activities/codes/gift_packag_ui.h"
#include "game/activities/codes/newbies_panel.h"
#include "game/activities/codes/popularize_controller.h"
#include "game/activities/codes/popularize_help_window.h"
#include "game/activities/codes/popularize_panel.h"
#include "game/activities/hub/accumulate_ui.h"
#include "game/activities/hub/wonderful_activity_btn.h"
#include "game/activities/hub/wonderful_activity_controller.h"
#include "game/activities/hub/wonderful_activity_ui.h"
#include "game/activities/missions/achievement_cell.h"
#include "game/activities/missions/achievement_controller.h"
#include "game/activities/missions/achievement_ui.h"
#include "game/activities/missions/all_mission_ui.h"
#include "game/activities/missions/allmission_controller.h"
#include "game/activities/missions/every_day_box_cell.h"
#include "game/activities/missions/mission_cell.h"
#include "game/activities/missions/mission_controller.h"
#include "game/activities/missions/mission_ui.h"
#include "game/activities/sign_in/sign_activity_controller.h"
#include "game/activities/sign_in/sign_activity_panel.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/activities/tavern/tavern_ui.h"
#include "game/activities/tavern/wine_ui.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/activities/vip/aristocrat_grade_ui.h"
#include "game/activities/vip/vip_grade_update_ui.h"
#include "game/core/developer/developer_buttons.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/effects/effect_mgr.h"
#include "game/core/ui/controllers.h"
#include "game/core/ui/ui_root_manager.h"
#include "net/messages/mission.h"
#include "net/messages/referral.h"
#include "net/registry.h"

namespace ZQ {
namespace {

// Passes the new grade and experience to the VIP controller and plays an effect that shows the
// difference.
void OnVipUpdateMsgHandler(const Protocol::ServerPushInterface::OnSendUpdateVipInfo& push) {
    constexpr const char* gainEffect = "1247";
    const auto vip = AristocratGradeController::instance;
    if (!vip) return;
    // Read before UpdateVipInfo, so that the log and the effect compare against the value from
    // before this push.
    const int before = vip->aristocratGradeModel().curExp();
    vip->UpdateVipInfo(push.vipGrade, push.vipExperience);
    ZQLogger::LogError(LogModule::Debug,
                       Str("vipUpdateInfo.vipExperience = ", push.vipExperience, ", lastVip = ", before));
    // The comparison is for inequality, so a fall counts too: from 120 to 150 the effect is given
    // "30", from 150 to 120 "-30". An unchanged value, as when only the grade moves, plays
    // nothing.
    if (push.vipExperience != before && EffectMgr::instance)
        EffectMgr::instance->PlayUIEffect(UIRootManager::screenMiddle(), gainEffect, Str(push.vipExperience - before));
    ZQLogger::LogError(LogModule::Debug, "OnVipUpdateMsgHandler");
}

// Hands the finish flag and the count on as they came; the controller decides what they change.
void OnFinishVirusRecruitMsgHandler(const Protocol::ServerPushInterface::OnReceiveFinishVirusRecruit& push) {
    if (const auto invitations = PopularizeController::instance)
        invitations->ReceiveFinishVirusRecruit(push.isFinish, push.virusCount);
}

}  // namespace

void RegisterActivities() {
    // The two window types and the cells they list are registered together, since FillGoalList
    // gets its cells from instantiated nodes by component type.
    engine::RegisterComponents<AchievementCell, AchievementUI, AllMissionUI, EveryDayBoxCell, MissionCell, MissionUI>();
    RegisterController<MissionController>();
    RegisterController<AchievementController>();
    RegisterController<AllmissionController>();
    // Passed with both buttons below. It looks at MainUI on each call, so the answer follows the
    // screen as it comes and goes.
    const auto isMainScreenOpen = [] { return MainUI::instance != nullptr; };
    // Opens the window through the controller, so a fresh list is requested as well.
    RegisterDeveloperButton(
        "Missions alone", [] { MissionController::instance->OpenUI(); }, isMainScreenOpen);
    RegisterDeveloperButton(
        "Achievements alone", [] { AchievementController::instance->OpenUI(); }, isMainScreenOpen);

    engine::RegisterComponents<AristocratGradeUI, VipGradeUpdateUI>();
    RegisterController<AristocratGradeController>();
    // The message type chooses the push and the handler's parameter, so the two must agree.
    OnPush<Protocol::ServerPushInterface::OnSendUpdateVipInfo>(PomeloClientType::SceneServer, OnVipUpdateMsgHandler);

    engine::RegisterComponents<TavernUI, WineUI>();
    RegisterController<TavernController>();

    // SignCell has no include of its own above; it comes in through another header.
    engine::RegisterComponents<SignActivityPanel, SignCell>();
    RegisterController<SignActivityController>();

    engine::RegisterComponents<GiftPackagUI, NewbiesPanel, PopularizeCell, PopularizeHelpWindow, PopularizePanel>();
    RegisterController<PopularizeController>();
    // Bound to the scene server's client, like the VIP push above.
    OnPush<Protocol::ServerPushInterface::OnReceiveFinishVirusRecruit>(PomeloClientType::SceneServer,
                                                                       OnFinishVirusRecruitMsgHandler);

    engine::RegisterComponents<AccumulateActivityCell, AccumulateUI, WonderfulActivityBtn, WonderfulActivityUI>();
    RegisterController<WonderfulActivityController>();
}

}  // namespace ZQ
