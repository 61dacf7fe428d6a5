#pragma once
// What Engine calls in files that stand on their own. The steps' numbers are those of engine.h.

namespace engine {

// Called once, when the engine starts for the first time: RegisterComponents<…>() and RegisterElement(…).
void RegisterWidgets();  // widgets, lists, colliders
void RegisterStage();    // animation, cameras, renderers, sound

// At every start, so that each test finds a fresh engine.
void ResetInput();
void ResetStage();  // global material values, fog
void ResetAnimations();

void RunPointer();     // step 3: this frame's fingers and keys, and the widget events that they cause
void RunAnimations();  // step 8: tweens, springs, clips and their marks
void RunCameras();     // step 11, before the back end's Draw()

}  // namespace engine
