/*
 * Keeps a chain of bound listeners for each event name. Add, Remove and Find all go through
 * Living, which first drops listeners whose object is gone; the front one then decides which
 * argument types the chain accepts. A new manager clears the former one and takes its place in
 * instance.
 */
#include "base/event_mgr.h"

#include <algorithm>

#include "base/log.h"
#include "base/reflect.h"
#include "base/zq_logger.h"

namespace ZQ {
namespace {
void LogMismatch(EventName name) {
    EngineLog("can not convert event ", EnumName(name), " to correct callck,please check event name and params type ");
}
}  // namespace

EventMgr::EventMgr() {
    if (instance) instance->Clear();
    instance = this;
}

EventMgr::~EventMgr() {
    if (instance == this) instance = nullptr;
}

void EventMgr::Clear() { _events.clear(); }

EventMgr::Chain& EventMgr::Living(EventName name) {
    Chain& chain = _events[name];
    std::erase_if(chain, [](const auto& action) { return !action->isAlive(); });
    return chain;
}

void EventMgr::Add(EventName name, std::shared_ptr<const Action> action) {
    Chain& chain = Living(name);
    if (!chain.empty() && chain.front()->signature() != action->signature()) return LogMismatch(name);
    chain.push_back(std::move(action));
}

void EventMgr::Remove(EventName name, const Action& action) {
    Chain& chain = Living(name);
    if (chain.empty()) return ZQLogger::LogWarning(LogModule::Event, EnumName(name), " already unregistered");
    if (chain.front()->signature() != action.signature()) return LogMismatch(name);
    // Searched from the back: of a listener registered twice, the later registration goes. A
    // reverse iterator's base() lies one past its element, hence the step by next.
    const auto found = std::find_if(chain.rbegin(), chain.rend(), [&](const auto& one) { return one->Equals(action); });
    if (found != chain.rend()) chain.erase(std::next(found).base());
}

EventMgr::Chain EventMgr::Find(EventName name, const std::type_info& signature) {
    const Chain& chain = Living(name);
    if (chain.empty()) {
        ZQLogger::LogError(LogModule::Event, "Can not find event ", EnumName(name));
    } else if (chain.front()->signature() != signature) {
        LogMismatch(name);
        return {};
    }
    // Returned as a copy, so the caller's loop survives handlers that change or clear the chain.
    return chain;
}

}  // namespace ZQ
