#include "core/register.h"

// One function a folder, in its register.cpp.

namespace ZQ {

void RegisterApp();
void RegisterAudio();
void RegisterDialogs();
void RegisterEffects();
void RegisterSettings();
void RegisterUI();

void RegisterGame() {
    RegisterApp();
    RegisterAudio();
    RegisterDialogs();
    RegisterEffects();
    RegisterSettings();
    RegisterUI();
}

}  // namespace ZQ
