/*
 * Joins the trumpet channel, sorts its announcements into one queue per priority and hands them to
 * the banner one at a time. RequestFirstData opens the banner and joins; the join reply creates
 * the queues, so pushes that come before it find none and are logged and dropped. The player's own
 * trumpets go through a separate queue, filled when the server answers the send. PopScreenAnnounce
 * draws from both.
 */
#include "game/social/trumpets/screen_announce_controller.h"
#include "game/core/on_reply.h"

#include "base/accurate_timer_mgr.h"
#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/match/game_mgr.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/social/sensitive_msg_helper.h"
#include "game/social/social_helpers.h"
#include "game/social/trumpets/screen_announce_ui.h"
#include "net/messages/friend.h"

namespace ZQ {
namespace {

constexpr int playersTrumpet = static_cast<int>(ScreenAnnounceType::player);
// Runs from the reply to a send, not from the send itself.
constexpr long long trumpetCoolDown = 2000;  // ms
constexpr float rejoinDelay = 2;             // seconds

}  // namespace

void ScreenAnnounceController::RequestFirstData() {
    if (!screenAnnounceUI)
        screenAnnounceUI =
            UIManager::Open<ScreenAnnounceUI>(Str(Constant::SCREEN_ANNOUNCE_PATH, ScreenAnnounceUI::PATH), true);
    JoinChat();
}

void ScreenAnnounceController::Clear(bool clearInstance) {
    if (!clearInstance) return;
    // Stopped first, so that a pending retry does not join again after the clear.
    CoroutineHelper::StopCoroutineBehaviour(_rejoin);
    if (screenAnnounceUI) screenAnnounceUI->DestroyUI();
    ClearInstance(instance);
}

void ScreenAnnounceController::JoinChat() {
    PomeloMsgSender::SendJoinChat(WhileAlive(this, &ScreenAnnounceController::OnJoinChatCallback));
}

void ScreenAnnounceController::OnJoinChatCallback(const Joined& reply) {
    _inited = true;
    // This reply makes a waiting retry pointless; setting the id to 0 leaves room for the one that
    // a refusal starts below.
    CoroutineHelper::StopCoroutineBehaviour(std::exchange(_rejoin, 0));
    if (NoteIfRefused(reply)) {
        _rejoin = CoroutineHelper::StartCoroutineBehaviour(ReconnectDelay(WeakSelf<ScreenAnnounceController>()));
        return;
    }
    // After a rejoin try_emplace keeps a queue that already exists, with its waiting announcements
    // and its old limit.
    for (const auto& pool : reply.poolLimitList)
        screenPriorityAnnounceModels.try_emplace(pool.priority, pool.priority, pool.limit);
    if (const auto props = KnapsackController::instance) props->hornModel().SetTrumptCnt(reply.trumpetCount);
}

// Holds a weak pointer over the wait, so that the delay does not keep a discarded controller
// alive.
engine::Routine ScreenAnnounceController::ReconnectDelay(std::weak_ptr<ScreenAnnounceController> controller) {
    co_await engine::Seconds{rejoinDelay};
    if (const auto self = controller.lock()) self->JoinChat();
}

void ScreenAnnounceController::PushScreenAnnounce(int priority, int type, const std::vector<std::string>& paramsStr) {
    // The player's own trumpet is queued with its reply.
    if (type == playersTrumpet && !paramsStr.empty() && paramsStr[0] == Accout::nickName()) return;
    const auto selector = screenPriorityAnnounceModels.find(priority);
    if (selector == screenPriorityAnnounceModels.end())
        return ZQLogger::LogError(LogModule::Debug, "can not find priority annouce ", priority);
    selector->second.PushScreenAnnounce(type, paramsStr);
}

void ScreenAnnounceController::PushSelfAnnounce(const std::string& from, std::string content,
                                                const std::function<void()>& onLost) {
    // Blank text ends here, without a call of onLost.
    if (Trimmed(content).empty()) return;
    SensitiveMsgHelper::CheckStrIsSensitive(content);
    const auto onReply = [this, from, content](const auto&) { OnSendChat(from, content); };
    PomeloMsgSender::SendScreenAnnounce(from, content, OnReply(this, onReply, onLost)).OnLost(onLost);
}

void ScreenAnnounceController::OnSendChat(const std::string& from, const std::string& content) {
    if (const auto props = KnapsackController::instance) props->hornModel().ReduceTrump(1);
    // A second reply within the 2000 ms does not extend the running cool-down.
    if (!_sendTimer)
        _sendTimer =
            AccurateTimerMgr::instance->CreateTimer(trumpetCoolDown, WhileAlive(this, [this] { TimeComedCallback(); }));
    selfAnnounceModelSelector.PushScreenAnnounce(playersTrumpet, {from, content});
}

void ScreenAnnounceController::TimeComedCallback() {
    AccurateTimerMgr::instance->ReleaseTimer(std::exchange(_sendTimer, nullptr));
}

bool ScreenAnnounceController::isInBattle() { return static_cast<bool>(GameMgr::Instance); }

std::optional<ScreenAnnounceModel> ScreenAnnounceController::PopScreenAnnounce() {
    if (auto own = selfAnnounceModelSelector.PopScreenAnnounce(isInBattle())) return own;
    // Highest priority first: with queues 5, 2 and -1 the order is own, 5, 2, and the loop stops
    // at -1. A queue whose next entry may not show in a battle yields to the one after it.
    for (auto& [priority, selector] : screenPriorityAnnounceModels) {
        if (priority < 0) break;
        if (auto next = selector.PopScreenAnnounce(isInBattle())) return next;
    }
    return std::nullopt;
}

}  // namespace ZQ
