/*
 * Fills one side of the top bar from pushed gold and life changes, or, in the tower, from the wave
 * count that Frame polls. InitData sets the fixed parts and the first gold value; InitTowerData
 * switches Frame's polling on.
 */
#include "game/hud/battle_player_info.h"

#include <algorithm>

#include "base/format.h"
#include "base/text.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/player.h"
#include "data/ids_helper.h"
#include "game/hud/hud_helper.h"

namespace ZQ {

void BattlePlayerInfo::InitData(const Player& player) {
    playerName->text(player.nickName());
    portrait->spriteName(Str(player.portraitID()));
    OnGoldChange(player.gold());
}

void BattlePlayerInfo::InitTowerData() {
    _isTowerData = true;
    gold->node()->parent()->active(false);
}

void BattlePlayerInfo::OnGoldChange(int value) {
    if (gold) gold->text(Str(value));
}

void BattlePlayerInfo::OnHpChanged(int hp, int hpMax) {
    hpText->text(Format("{0} / {1}", std::max(hp, 0), hpMax));
    hpSlider->value(HudHelper::Share(hp, hpMax));
}

void BattlePlayerInfo::Frame() {
    const BattleMgr* tower = _isTowerData ? BattleMgr::instance : nullptr;
    // _lastWave starts at -1, so the first wave number seen is painted. With wave 3 of 20 the text
    // gets 17 and 20.
    if (!tower || tower->curWave() == _lastWave) return;
    _lastWave = tower->curWave();
    const int allWave = tower->maxWave(), toCome = allWave - _lastWave;
    hpText->text(Format(IDSHelper::GetText("IDS_Tower_LastWave"), toCome, allWave));
    hpSlider->value(HudHelper::Share(toCome, allWave));
}

}  // namespace ZQ
