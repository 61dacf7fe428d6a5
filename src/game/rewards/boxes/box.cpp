/*
 * Tracks the state of a chest and the time until it opens. A countdown is the seconds given at its
 * start less what a timer has measured since; no callback ends it, so the state moves to CouldOpen
 * only when restTime() is asked. The price in diamonds is worked out from the same rest.
 */
#include "game/rewards/boxes/box.h"

#include "base/accurate_timer_mgr.h"
#include "data/card_helper.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"

namespace ZQ {
namespace {

constexpr int secondsPerDiamond = 600;

const SDBox* BoxRow(int grade, int bid) {
    return SDBox::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(grade, bid));
}

}  // namespace

Box::Box(int bid, int restTime, int boxLockState, int seat, int grade) : bid(bid), seat(seat), grade(grade) {
    Set(restTime, boxLockState);
}

void Box::Set(int restTime, int state) {
    _restTime = restTime;
    boxLockState = static_cast<BoxLockState>(state);
    if (boxLockState == BoxLockState::LockingCountDown) SetLockingCountDownState();
}

// The row of grade 1 decides: if its OpenBoxOption is not 0, it serves players of every grade.
// Otherwise, or if there is no such row, the row of the player's own grade is taken.
const SDBox* Box::RowOfAward(int bid, int playerGrade) {
    const SDBox* first = BoxRow(1, bid);
    return first && first->OpenBoxOption != 0 ? first : BoxRow(playerGrade, bid);
}

int Box::restTime() {
    if (boxLockState == BoxLockState::Lock) return _restTime;
    if (boxLockState != BoxLockState::LockingCountDown) return 0;
    // The timer counts in milliseconds: of 100 seconds, 60 are left after 40000. Without a timer
    // nothing is deducted.
    const long long rest = _restTime - (_timer ? _timer->passedTime() / 1000 : 0);
    // A rest of 1 already counts as over.
    if (rest > 1) return static_cast<int>(rest);
    boxLockState = BoxLockState::CouldOpen;
    return 0;
}

int Box::costDiamond() {
    const int rest = restTime();
    // Rounded up to whole diamonds: 600 seconds cost 1, 601 cost 2, and no rest costs nothing.
    return rest / secondsPerDiamond + (rest % secondsPerDiamond != 0 ? 1 : 0);
}

void Box::ResetRestTime(int seconds) {
    // The timer starts again as well, or the time already passed would be taken off the new
    // seconds.
    if (_timer && AccurateTimerMgr::instance) AccurateTimerMgr::instance->ResetTimer(_timer);
    _restTime = seconds;
}

void Box::SetLockingCountDownState() {
    // The former timer is released first, since the field is about to be overwritten.
    Clear();
    boxLockState = BoxLockState::LockingCountDown;
    if (AccurateTimerMgr::instance) _timer = AccurateTimerMgr::instance->CreateTimer(-1, nullptr);
}

void Box::Clear() {
    if (_timer && AccurateTimerMgr::instance) AccurateTimerMgr::instance->ReleaseTimer(_timer);
}

const SDBox* Box::row() const { return BoxRow(grade, bid); }

std::string Box::name() const {
    const SDBox* box = row();
    return box ? IDSHelper::GetText(box->Name) : "";
}

}  // namespace ZQ
