#include "game/match/battle_show.h"
#include "game/match/chain_lighting.h"
#include "game/match/character_component.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_group.h"
#include "game/match/sub_strate_home_base.h"

namespace ZQ {

void RegisterBattleView() {
    engine::RegisterComponents<BattleShow, CharacterComponent, ChainLighting, SubStrateComponent, SubStrateGroup,
                               SubStrateHomeBase>();
}

}  // namespace ZQ
