/*
 * Merges quick taps for one beggar and card into a sum, reporting each tap at once through one
 * callback and the sum once through the other. A tap for another pair, a pause of over two seconds
 * or a lost connection ends the tally.
 */
#include "game/guild/cards/give_card_temp_storage.h"

#include <utility>

#include "engine/clock.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {

int GiveCardTempStorage::tallyGiveCard(int beggar, int card, int count, const FakeCallback& fakeCallback,
                                       StopCallback onStop) {
    if (beggar != begCardNumberID || card != cid) OnTallyStopCallback();
    startRock = true;
    begCardNumberID = beggar;
    cid = card;
    lastTimePort = engine::Time().realNow;
    tallyStopCallback = std::move(onStop);
    const int sum = accumulateCnt += count;
    if (fakeCallback) fakeCallback(beggar, card, count);  // last: it may end the tally
    return sum;
}

bool GiveCardTempStorage::isTapping() const {
    constexpr double pause = 1;  // seconds
    return engine::Time().realNow - lastTimePort < pause;
}

void GiveCardTempStorage::Update() {
    const bool isOver = engine::Time().realNow - lastTimePort > timeInternal || !PomeloStatueMgr::IsServerConnected();
    if (startRock && isOver) OnTallyStopCallback();
}

void GiveCardTempStorage::OnTallyStopCallback() {
    // Emptied before the call, so that a callback that starts or ends a tally meets a fresh one
    // and the sum is reported once.
    const GiveCardTempStorage ended = std::exchange(*this, {});
    if (ended.tallyStopCallback) ended.tallyStopCallback(ended.begCardNumberID, ended.cid, ended.accumulateCnt);
}

}  // namespace ZQ
