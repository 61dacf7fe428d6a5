/*
 * Fills the stronghold windows and passes their clicks on. A cell's click goes to the castle
 * controller, which opens the detail window, and that window's battle button leads to the battle
 * state.
 */
#include "game/guild/war/union_war_castle_info.h"

#include <algorithm>

#include "game/app/game_state_controller.h"
#include "game/app/states/union_war_states.h"
#include "game/guild/war/union_war_castle_controller.h"

namespace ZQ {

void UnionWarStrongHoldCell::Created() {
    confirm->clicked.Add(this, [this] {
        // Until InitData has given the cell a stronghold, a click does nothing.
        if (data) UnionWarCastleController::instance->AttemptOpenCastleDetailInfo(*data);
    });
}

void UnionWarStrongHoldCell::InitData(const UnionStrongHoldData& stronghold) {
    data = stronghold;
    icon->spriteName(stronghold.spriteName);
}

void UnionWarCastleInfo::InitData(const CastleInfoData& castleInfo) {
    const auto& strongholds = castleInfo.strongHoldDataList;
    for (const auto& cell : strongHoldsList) {
        // Matched by seat and not by place in the list, so the cells may stand in any order; a
        // cell whose seat is not found is left as it was.
        const auto stronghold = std::ranges::find(strongholds, cell->seat, &UnionStrongHoldData::seat);
        if (stronghold != strongholds.end()) cell->InitData(*stronghold);
    }
}

void UnionWarStrongHoldDetail::Created() {
    Init();
    close->clicked.Add(this, &UnionWarStrongHoldDetail::HideUI);
    battle->clicked.Add(this, &UnionWarStrongHoldDetail::EnterBattle);
}

void UnionWarStrongHoldDetail::InitData(const UnionStrongDetailData& detail) {
    detailData = detail;
    // The detail carries no sprite name, so it is looked up by id; if none is found the icon stays
    // unchanged.
    if (const auto* stronghold = UnionWarCastleController::instance->GetStrongHoldData(detail.strongHoldID))
        icon->spriteName(stronghold->spriteName);
}

void UnionWarStrongHoldDetail::EnterBattle() {
    // Handed over before the change of state is requested, so the id is in place when the battle
    // state begins.
    UnionWarBattleState::SetStrongHoldID(detailData.strongHoldID);
    GameStateController::instance->SetNextState(GameStateType::UnionWarBattleState);
}

}  // namespace ZQ
