/*
 * Starts a timer for requests on a fixed list of routes and ties it to the shared pointer that the
 * caller gets back. When the last copy of that pointer goes, the timer is released; when the timer
 * runs out first, the client is disconnected with the reason "NoReply". A route off the list gets
 * a null pointer, and so does a call made while there is no timer manager.
 */
#include "net/reply_deadline.h"

#include <algorithm>
#include <array>

#include "base/accurate_timer_mgr.h"
#include "net/messages/fight.h"
#include "net/messages/login.h"
#include "net/messages/look_up.h"
#include "net/messages/training.h"
#include "net/pomelo_client.h"

namespace ZQ {
namespace {

constexpr int replyPatience = 10'000;  // ms

bool IsWaitedFor(std::string_view route) {
    namespace To = Protocol::ServerInterFace;
    // Compared by exact name, so a new request that the player has to sit through gets a deadline
    // only once it is entered here.
    constexpr std::array routes{To::Version::VersionHandler::GetGateServer::InterfaceName,
                                To::Gate::GateHandler::GetSceneConnector::InterfaceName,
                                To::SceneConnector::QuickLoginHandler::CheckWhiteList::InterfaceName,
                                To::SceneConnector::QuickLoginHandler::VerifyDeviceVersion::InterfaceName,
                                To::SceneConnector::QuickLoginHandler::AppleLoginWithUniqueID::InterfaceName,
                                To::SceneConnector::QuickLoginHandler::ThirdPartyLogin::InterfaceName,
                                To::SceneConnector::UserHandler::Login::InterfaceName,
                                To::SceneConnector::UserHandler::Register::InterfaceName,
                                To::Gate::GateHandler::GetGameConnector::InterfaceName,
                                To::GameConnector::EntryHandler::EnterMatchQueue::InterfaceName,
                                To::GameConnector::EntryHandler::ReconnectFightArea::InterfaceName,
                                To::Fight::FightHandler::StartFight::InterfaceName,
                                To::Fight::FightHandler::RecallOnAllPlayersReadyMessage::InterfaceName,
                                To::Fight::FightHandler::GetActionsHistory::InterfaceName,
                                To::SceneConnector::TrainingHandler::FinishTrainingStep::InterfaceName,
                                To::SceneConnector::GuideHandler::FinishGuideStep::InterfaceName};
    return std::ranges::find(routes, route) != routes.end();
}

}  // namespace

std::shared_ptr<void> SetReplyDeadline(std::string_view route, std::weak_ptr<PomeloClient> connection) {
    // Null is a valid answer for the caller: it can be kept and dropped like a real deadline, and
    // does nothing.
    if (!AccurateTimerMgr::instance || !IsWaitedFor(route)) return nullptr;
    // The timer holds the client weakly. A strong reference would keep a dropped connection alive
    // until the ten seconds are over.
    const auto timer = AccurateTimerMgr::instance->CreateTimer(replyPatience, [connection] {
        if (const auto silent = connection.lock()) silent->Disconnect("NoReply");
    });
    // The deleter ignores the pointer it is given and works with its own copy of the timer, which
    // therefore lasts as long as the deadline does.
    const auto release = [timer](void*) {
        // Asked again because the manager may have gone between the request and its reply.
        if (AccurateTimerMgr::instance) AccurateTimerMgr::instance->ReleaseTimer(timer);
    };
    return {timer.get(), release};
}

}  // namespace ZQ
