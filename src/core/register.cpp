#include "core/register.h"

// One function a folder, in its register.cpp.

namespace ZQ {

void RegisterApp();
void RegisterDialogs();
void RegisterSettings();
void RegisterUI();

void RegisterGame() {
    RegisterApp();
    RegisterDialogs();
    RegisterSettings();
    RegisterUI();
}

}  // namespace ZQ
