#pragma once
#include <vector>

#include "battle/frame/battle_singleton.h"
#include "battle/frame/simulate_obj.h"

namespace ZQ {
inline namespace LockStep {

// The objects of the simulation, in the order of their registration.
class SimulateMgr : public BattleSingleton<SimulateMgr> {
public:
    static void RegisterSimulateObj(std::shared_ptr<SimulateObj> obj);
    static void UnRegisterSimulateObj(std::shared_ptr<SimulateObj> obj);
    static void UpdateSimulateObjList();  // removes those that left, then adds the new ones

    static void BeforeUpdate(int frame);
    static void Update(int frame);
    static void LateUpdate(int frame);
    static void FrameUpdate();
    static void AddTo(StateHash& hash);

private:
    template <class Phase>
    static void ForEach(Phase phase);

    std::vector<std::shared_ptr<SimulateObj>> _simulateObjList, _readyAddObjList, _readyRemoveObjList;
};

}  // namespace LockStep
}  // namespace ZQ
