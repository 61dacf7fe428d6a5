/*
 * Registers CoroutineHelper as a component with the engine.
 */
#include "core/app/coroutine_helper.h"

namespace ZQ {

void RegisterApp() { engine::RegisterComponents<CoroutineHelper>(); }

}  // namespace ZQ
