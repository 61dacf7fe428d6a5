/*
 * Gives static access to one component that runs routines, and does nothing while there is none.
 */
#include "game/app/coroutine_helper.h"

namespace ZQ {

CoroutineHelper* CoroutineHelper::instance = nullptr;

void CoroutineHelper::Created() { instance = this; }

void CoroutineHelper::Destroyed() {
    // A host that goes after a newer one has taken over must not clear the newer one's pointer.
    if (instance == this) instance = nullptr;
}

engine::RoutineId CoroutineHelper::StartCoroutineBehaviour(engine::Routine routine) {
    return instance ? instance->Start(std::move(routine)) : 0;
}

void CoroutineHelper::StopCoroutineBehaviour(engine::RoutineId id) {
    if (instance) instance->Stop(id);
}

}  // namespace ZQ
