/*
 * Links five question marks to the buttons they explain. A tap on a marker shows its tip and plays
 * the effect on the real button; a click on the real button shows the same tip and lets the marker
 * disappear. Both ways meet in OnBattleTipBtnClick, which fills the shared tip label.
 */
#include "game/hud/info/battle_tips_group.h"

#include "data/ids_helper.h"
#include "engine/animation.h"
#include "game/hud/hud_helper.h"
#include "game/hud/info/battle_tip_btn.h"

namespace ZQ {

void BattleTipsGroup::Created() {
    for (engine::Button* marker : {switchBtn, refreshBtn, skillBtn, waitBtn, rushBtn}) {
        marker->clicked.Add(this, &BattleTipsGroup::OnBtnClick);
        battletipBtns.emplace_back(marker->node()->Get<BattleTipBtn>());
        if (HudHelper::isRecord()) marker->node()->active(false);  // its button does nothing there
    }
}

void BattleTipsGroup::OnBtnClick() {
    // One handler serves all five markers, so the button being clicked tells which one it was.
    auto* marker = engine::Button::current()->node()->Get<BattleTipBtn>();
    OnBattleTipBtnClick(*marker);
    marker->PlayActualEffect();
}

void BattleTipsGroup::OnActualBtnClick() {
    for (BattleTipBtn* marker : battletipBtns) {
        // A marker already hidden is passed over, so its button no longer brings up the tip.
        if (marker->actualBtn != engine::Button::current() || !marker->node()->active()) continue;
        OnBattleTipBtnClick(*marker);
        return marker->Disappear();
    }
}

void BattleTipsGroup::OnBattleTipBtnClick(const BattleTipBtn& marker) {
    // Activated before its animator is told to play.
    tipsLabel->active(true);
    tipsLabel->Below<engine::Label>()->text(IDSHelper::GetText(marker.tip));
    tipsLabel->Get<engine::Animator>()->Play("shadeout");
}

}  // namespace ZQ
