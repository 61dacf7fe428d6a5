/*
 * Runs each phase of the simulation over a list that changes only in UpdateSimulateObjList.
 * Registering and unregistering merely queue the object, so an object may do either from within a
 * phase without disturbing the loop in ForEach.
 */
#include "battle/frame/simulate_mgr.h"

#include <algorithm>

#include "base/log.h"

namespace ZQ {

void SimulateMgr::RegisterSimulateObj(std::shared_ptr<SimulateObj> obj) {
    if (!obj) return EngineLog("RegisterSimulateObj obj is null");
    if (instance) instance->_readyAddObjList.push_back(std::move(obj));
}

void SimulateMgr::UnRegisterSimulateObj(std::shared_ptr<SimulateObj> obj) {
    if (!obj) return EngineLog("UnRegisterSimulateObj obj is null");
    if (!instance) return;
    // Works at once: ForEach passes over the object from here on, although it stays listed until
    // the next UpdateSimulateObjList.
    obj->_leaving = true;
    instance->_readyRemoveObjList.push_back(std::move(obj));
}

void SimulateMgr::UpdateSimulateObjList() {
    auto& all = instance->_simulateObjList;
    // Removals come first, so a listed object that unregisters and then registers again is kept
    // and moves to the end. One queued twice for removal is simply not found the second time.
    for (const auto& obj : instance->_readyRemoveObjList) {
        obj->_leaving = false;
        const auto found = std::ranges::find(all, obj);
        if (found != all.end()) all.erase(found);
    }
    instance->_readyRemoveObjList.clear();
    std::ranges::move(instance->_readyAddObjList, std::back_inserter(all));
    instance->_readyAddObjList.clear();
}

template <class Phase>
void SimulateMgr::ForEach(Phase phase) {
    if (!instance) return;
    const auto& all = instance->_simulateObjList;
    for (std::size_t i = 0; i < all.size(); ++i)
        if (!all[i]->_leaving) phase(*all[i]);
}

void SimulateMgr::BeforeUpdate(int frame) {
    ForEach([frame](SimulateObj& obj) { obj.BeforeUpdate(frame); });
}

void SimulateMgr::Update(int frame) {
    ForEach([frame](SimulateObj& obj) { obj.Update(frame); });
}

void SimulateMgr::LateUpdate(int frame) {
    ForEach([frame](SimulateObj& obj) { obj.LateUpdate(frame); });
}

void SimulateMgr::FrameUpdate() {
    ForEach([](SimulateObj& obj) { obj.RenderFrameUpdate(); });
}

void SimulateMgr::AddTo(StateHash& hash) {
    ForEach([&hash](SimulateObj& obj) { obj.AddTo(hash); });
}

}  // namespace ZQ
