/*
 * Calls the register function of each folder and gives the engine the lookup of texts by id. It
 * must run before the first layout is read, as layouts need the component classes.
 */
#include "game/core/register.h"

#include "data/ids_helper.h"
#include "engine/assets.h"
#include "game/app/start_game.h"
#include "game/core/pool/pool_mgr.h"

// One function a folder, in its register.cpp.

namespace ZQ {

// Declared here instead of in headers: a new folder needs a declaration and a call below. The
// names must match the definitions, or the program does not link.
void RegisterAccount();
void RegisterActivities();
void RegisterApp();
void RegisterAssets();
void RegisterAudio();
void RegisterBattleHud();
void RegisterBattleView();
void RegisterCards();
void RegisterDeveloper();
void RegisterDevice();
void RegisterDialogs();
void RegisterEffects();
void RegisterGuide();
void RegisterGuild();
void RegisterModes();
void RegisterProfile();
void RegisterRewards();
void RegisterSettings();
void RegisterShop();
void RegisterSocial();
void RegisterUI();
void RegisterWidgets();

void RegisterGame() {
    // Hands over the function for the end; nothing is cleared here.
    AfterEnd(PoolMgr::Clear);
    RegisterApp();  // first: at the end it clears what the others drop
    RegisterAccount();
    RegisterActivities();
    RegisterAssets();
    RegisterAudio();
    RegisterBattleHud();
    RegisterBattleView();
    RegisterCards();
    RegisterDeveloper();
    RegisterDevice();
    RegisterDialogs();
    RegisterEffects();
    RegisterGuide();
    RegisterGuild();
    RegisterModes();
    RegisterProfile();
    RegisterRewards();
    RegisterSettings();
    RegisterShop();
    RegisterSocial();
    RegisterUI();
    RegisterWidgets();
    engine::SetTextLookup(IDSHelper::GetText);
}

}  // namespace ZQ
