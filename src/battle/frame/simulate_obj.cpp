/*
 * Queues an object through a shared pointer to itself, so a shared_ptr must own it already.
 */
#include "battle/frame/simulate_obj.h"

#include "battle/frame/simulate_mgr.h"

namespace ZQ {

void SimulateObj::Register() { SimulateMgr::RegisterSimulateObj(shared_from_this()); }
void SimulateObj::UnRegister() { SimulateMgr::UnRegisterSimulateObj(shared_from_this()); }

}  // namespace ZQ
