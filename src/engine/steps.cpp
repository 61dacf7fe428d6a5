#include "engine/steps.h"

// Whoever writes one of these steps takes it out of here.
namespace engine {
void RegisterStage() {}
void ResetStage() {}
void RunAnimations() {}
void RunCameras() {}
}  // namespace engine
