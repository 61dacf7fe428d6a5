#include "core/register.h"

#include "core/base/ids_helper.h"
#include "engine/assets.h"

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
    engine::SetTextLookup(IDSHelper::GetText);
}

}  // namespace ZQ
