/*
 * Enters the requests of the activity family in the registry with a single call.
 */
#include "net/messages/activity.h"

#include "net/registry.h"

namespace ZQ {

void RegisterActivityMessages() {
    using namespace Protocol::ServerInterFace::SceneConnector;
    // These names mean the request structs, not the replies that share them, because the directive
    // above opens only the request namespace. A request added to activity.h has to be listed here
    // too.
    Register<ActivityHandler::GetActivityList, ActivityHandler::GetFirstRechargeAward,
             ActivityHandler::BuyActivityPacks, ActivityHandler::GetLimitActivity, ActivityHandler::BuyLimitActivity,
             ActivityHandler::GetGradeFundInfo, ActivityHandler::BuyGradeFund, ActivityHandler::AcquireGradeFundReturn,
             ActivityHandler::GetAllFundAwardInfo, ActivityHandler::AcquireAllFundAward,
             ActivityHandler::GetNewRechargeInfo, ActivityHandler::GetNewRechargeAward,
             ActivityHandler::GetNestedBoxList, ActivityHandler::GetCurrentNestedBoxAward,
             ActivityHandler::GetDynamicActivityTypes, ActivityHandler::GetAccumulateActivity,
             ActivityHandler::AcquireAccumulateActivityAward>();
}

}  // namespace ZQ
