/*
 * Queues events under one mutex and takes them out one at a time, so that none runs with the lock
 * held. While a holder is set, events from other threads gather in _held. LetIn appends those
 * behind what already waits, in their order.
 */
#include "net/msg_recver.h"

namespace ZQ {

PomeloMsgRecver::PomeloMsgRecver() { instance = this; }

PomeloMsgRecver::~PomeloMsgRecver() {
    if (instance == this) instance = nullptr;
}

void PomeloMsgRecver::RecvMsg(std::unique_ptr<IMsgHandler> msg) {
    const std::scoped_lock guard(_sync);
    // A default thread id means that nobody holds back; the holder's own events are not delayed.
    const bool isHeld = _holder != std::thread::id() && _holder != std::this_thread::get_id();
    (isHeld ? _held : _msgs).push_back(std::move(msg));
}

void PomeloMsgRecver::HoldBack() {
    const std::scoped_lock guard(_sync);
    _holder = std::this_thread::get_id();
}

void PomeloMsgRecver::LetIn() {
    const std::scoped_lock guard(_sync);
    _holder = {};
    for (auto& msg : std::exchange(_held, {})) _msgs.push_back(std::move(msg));
}

std::unique_ptr<IMsgHandler> PomeloMsgRecver::TakeMsg() {
    const std::scoped_lock guard(_sync);
    if (_msgs.empty()) return nullptr;
    auto msg = std::move(_msgs.front());
    _msgs.pop_front();
    return msg;
}

void PomeloMsgRecver::ExecuteAllMsg() {
    while (const auto msg = TakeMsg()) msg->ExecuteMsg();  // unlocked: it may add events, and the network goes on
}

void PomeloMsgRecver::Clear() {
    // First brings the held events into _msgs, so that the loop drops them too.
    LetIn();
    while (TakeMsg()) {
    }
}

}  // namespace ZQ
