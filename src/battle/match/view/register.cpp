/*
 * Registers the battle's view components with the engine in a single call; a further component has
 * to join the template list to be registered here.
 */
#include "battle/match/view/battle_show.h"
#include "battle/match/view/chain_lighting.h"
#include "battle/match/view/character_component.h"
#include "battle/match/view/sub_strate_component.h"
#include "battle/match/view/sub_strate_group.h"
#include "battle/match/view/sub_strate_home_base.h"

namespace ZQ {

void RegisterBattleView() {
    engine::RegisterComponents<BattleShow, CharacterComponent, ChainLighting, SubStrateComponent, SubStrateGroup,
                               SubStrateHomeBase>();
}

}  // namespace ZQ
