/*
 * Tells of received gifts one at a time in a banner that flies in and out. Refresh shows the front
 * of the model's queue; after each tip a timer asks the model to move on, which calls Refresh
 * again if gifts remain. A second, longer timer hides the banner and is restarted by each tip.
 * Destroying the banner empties the queue.
 */
#include "game/guild/cards/consortia_recved_card_tips_ui.h"

#include <utility>

#include "base/accurate_timer_mgr.h"
#include "base/format.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/animation.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/cards/held_card.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {
namespace {

// The tip ends before the banner does, so a waiting gift replaces the text at 2000 ms and restarts
// the 3000 ms. The banner therefore stays out between gifts and leaves 3000 ms after the last.
constexpr long long tipTime = 2000, bannerTime = 3000;  // ms after a gift was shown
constexpr float flyOutTime = 1;                         // seconds

void Release(std::shared_ptr<AccurateTimer>& timer) {
    // The exchange empties the member as well, which matters for animTimer: PlayShowAnim reads
    // null as a banner that is away or leaving.
    if (AccurateTimerMgr::instance) AccurateTimerMgr::instance->ReleaseTimer(std::exchange(timer, nullptr));
}

}  // namespace

void ConsortiaRecvedCardTipsUI::Destroyed() {
    Release(animTimer);
    Release(logicTimer);
    // Clears the showing flag too, so the next gift can open a new banner.
    if (ConsortiaController::instance) Consortia().consortiaModel.ClearRecvedCardTips();
}

void ConsortiaRecvedCardTipsUI::Refresh() {
    ConsortiaModel& model = Consortia().consortiaModel;
    if (model.recvedGiveCardMsgList.empty()) return;
    // A gift that cannot be told is skipped at once. The model removes it and calls back here for
    // the next, so each round has one gift fewer and the chain ends.
    if (!PlayBegCardTips(*model.recvedGiveCardMsgList.front())) model.CheckIfContinueShowRecvedCardTipsUI();
}

bool ConsortiaRecvedCardTipsUI::PlayBegCardTips(const GiveCardMessageData& gift) {
    const ConsortiaMemberData* giver = Consortia().consortiaModel.FindMember(gift.sendNumberID);
    const auto card = HeldCard(gift.cid);
    if (!giver || !card || !card->sdCard()) return false;
    begCardTipLabel->text(
        Format(defaultBegCardStr, giver->nickname, gift.donatCount, IDSHelper::GetText(card->sdCard()->Name)));
    PlayShowAnim();
    return true;
}

void ConsortiaRecvedCardTipsUI::PlayShowAnim() {
    // Cancels a pending SwitchOffLater, which would otherwise switch off the banner in the middle
    // of the new tip.
    StopAll();
    unionAnimator->node()->active(true);
    // Has to be tested before the release below, which sets animTimer to null.
    if (!animTimer) unionAnimator->Play("flyin");  // it was away, or on its way out
    Release(animTimer);
    Release(logicTimer);
    animTimer = AccurateTimerMgr::instance->CreateTimer(bannerTime, [this] { PlayHideAnim(); });
    logicTimer = AccurateTimerMgr::instance->CreateTimer(tipTime, [this] {
        // Released before moving on, because the next tip stores its own timer in logicTimer and a
        // later release would stop that one.
        Release(logicTimer);
        Consortia().consortiaModel.CheckIfContinueShowRecvedCardTipsUI();
    });
}

void ConsortiaRecvedCardTipsUI::PlayHideAnim() {
    Release(animTimer);
    unionAnimator->Play("flyout");
    Start(SwitchOffLater());
}

engine::Routine ConsortiaRecvedCardTipsUI::SwitchOffLater() {
    // The node stays active until the flight out is over.
    co_await engine::Seconds{flyOutTime};
    unionAnimator->node()->active(false);
}

}  // namespace ZQ
