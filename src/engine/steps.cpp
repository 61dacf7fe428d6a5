#include "engine/steps.h"

// Whoever writes one of these steps takes it out of here.
namespace engine {
void RegisterWidgets() {}
void RegisterStage() {}
void ResetInput() {}
void ResetStage() {}
void RunPointer() {}
void RunAnimations() {}
void RunCameras() {}
}  // namespace engine
