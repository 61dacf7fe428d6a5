#include "net/message.h"

#include <atomic>
#include <climits>
#include <random>

#include "net/msg_recver.h"
#include "net/pomelo_msg.h"

namespace ZQ {

// The next run of the program must not begin with the numbers of this one.
int Protocol::NewReportNumber() {
    static std::atomic<unsigned> last = std::random_device()();
    return static_cast<int>(++last & INT_MAX);
}

void SendHandle::OnLost(std::function<void()> action) const {
    if (_message->outcome == PomeloMsg::Outcome::Lost)
        PomeloMsgRecver::instance->RecvMsg(std::move(action));
    else
        _message->onLost = std::move(action);
}

void PomeloMsg::Lose() {
    if (outcome != Outcome::Open) return;
    outcome = Outcome::Lost;
    if (onLost) PomeloMsgRecver::instance->RecvMsg(std::exchange(onLost, nullptr));
}

}  // namespace ZQ
