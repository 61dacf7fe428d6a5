#include "engine/scene.h"

#include "engine/world.h"

namespace engine {
void SwitchScene() {}
void ForgetScene() {}
}  // namespace engine
