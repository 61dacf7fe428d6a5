/*
 * Runs the waiting window: creation wires the buttons, RefreshUI restarts the count at zero, and
 * each frame turns the time since then into whole seconds. An accepted cancel switches its button
 * off until the next RefreshUI.
 */
#include "game/match/matching/matching_panel.h"

#include "base/text.h"
#include "data/client_system_helper.h"
#include "data/ids_helper.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "game/app/game_state_controller.h"
#include "net/messages/fight.h"

namespace ZQ {

void MatchingPanel::Created() {
    Init();
    cancelBtn->clicked.Add(this, &MatchingPanel::OnCancel);
    getNext->clicked.Add(matchTips.get(), &MatchTips::GetNext);
    getPrevious->clicked.Add(matchTips.get(), &MatchTips::GetPrevious);
}

void MatchingPanel::RefreshUI() {
    _startTime = engine::Time().now;
    _isCanceling = false;
    cancelBtn->enabled(true);
    ShowWaited(0);
}

void MatchingPanel::SetEsTimeAndInterValTips(int expectedMilliseconds, bool countsNoIntegral) {
    // Integer division drops the rest, so 15900 ms is shown as 15.
    expectTimeLabel->text(Str(expectedMilliseconds / 1000, IDSHelper::GetText("IDS_Second")));
    intervalTipsObj->active(countsNoIntegral);
}

void MatchingPanel::Frame() {
    const int waited = static_cast<int>(engine::Time().now - _startTime);
    // The label is rewritten only when the whole second grows: 3.9 seconds gives 3, which is
    // skipped if 3 already stands there.
    if (waited > _lastSecond) ShowWaited(waited);
}

void MatchingPanel::ShowWaited(int seconds) {
    _lastSecond = seconds;
    timeLabel->text(ClientSystemHelper::GetShowTimeClockWiseWithoutChar(seconds));
}

// The server answers by closing the connection, which leads back.
void MatchingPanel::OnCancel() {
    if (GameStateController::instance->curStateType() != GameStateType::Match || _isCanceling) return;
    _isCanceling = true;
    cancelBtn->enabled(false);
    PomeloMsgSender::SendCancelMatch();
}

}  // namespace ZQ
