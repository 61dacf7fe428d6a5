#include "net/message.h"

#include "net/msg_recver.h"
#include "net/pomelo_msg.h"

namespace ZQ {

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
