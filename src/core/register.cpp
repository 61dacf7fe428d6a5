/*
 * Collects the folders' registration functions into one call, RegisterGame, which ends by giving
 * the engine the game's own text lookup.
 */
#include "core/register.h"

#include "core/base/ids_helper.h"
#include "engine/assets.h"

// One function a folder, in its register.cpp.

namespace ZQ {

// Each must match the definition in its folder by name and parameters; a mismatch shows only when
// linking.
void RegisterApp();
void RegisterAssets();
void RegisterAudio();
void RegisterBattleHud();
void RegisterBattleView();
void RegisterDeveloper();
void RegisterDevice();
void RegisterDialogs();
void RegisterEffects();
void RegisterSettings();
void RegisterUI();
void RegisterWidgets();

void RegisterGame() {
    RegisterApp();
    RegisterAssets();
    RegisterAudio();
    RegisterBattleHud();
    RegisterBattleView();
    RegisterDeveloper();
    RegisterDevice();
    RegisterDialogs();
    RegisterEffects();
    RegisterSettings();
    RegisterUI();
    RegisterWidgets();
    engine::SetTextLookup(IDSHelper::GetText);
}

}  // namespace ZQ
