/*
 * Shows health bars that come from a pool and follow their units across the screen. HpBarPanel has
 * to exist before Create, since it becomes the parent of the bars. UpdateHP moves only the
 * coloured filling, and Frame then lets the white one catch up.
 */
#include "game/hud/hp_bar.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "engine/clock.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/ui/ui_root_manager.h"

namespace ZQ {

HpBarPanel* HpBarPanel::instance = nullptr;

void HpBarPanel::Open() {
    if (!instance) UIManager::OpenUI(std::string(Constant::BATTLE_UI_PATH) + HP_BAR_PANEL, false);
}

HPBar* HPBar::Create(bool isSelf, int level, engine::Node* node) {
    if (!HpBarPanel::instance || !PoolMgr::instance) return nullptr;
    engine::Node* made = PoolMgr::instance->Spawn(std::string(Constant::BATTLE_UI_PATH) + "HPBar", Constant::UI_POOL);
    auto* bar = made ? made->Get<HPBar>() : nullptr;
    if (!bar) return nullptr;
    made->parent(HpBarPanel::instance->node());
    made->localScale(engine::Vec3(1));
    bar->Hide();
    bar->Init(isSelf, level);
    bar->SetHpBarNode(node);
    return bar;
}

void HPBar::Despawn() {
    // A bar lying in the pool must not go on following its old unit.
    _hpBarNode = nullptr;
    if (PoolMgr::instance) PoolMgr::instance->Despawn(node(), Constant::UI_POOL, true);
}

void HPBar::Init(bool isSelf, int newLevel) {
    selfSlider->node()->active(isSelf);
    enemySlider->node()->active(!isSelf);
    // UpdateHP and SetHpDirectly write to this slider, so Init has to come before them.
    _hpSlider = isSelf ? selfSlider : enemySlider;
    SetHpDirectly(1);
    level->text(Str(newLevel));
}

void HPBar::SetHpBarNode(engine::Node* node) {
    _hpBarNode = node;
    FollowUnit();
}

void HPBar::Hide() {
    _isHide = true;
    hpContainer->active(false);
}

void HPBar::Show() {
    if (!_isHide) return;
    _isHide = false;
    // A hidden bar isn't moved by Frame, so it is put in place before it is seen.
    FollowUnit();
    hpContainer->active(true);
}

void HPBar::UpdateHP(float part) { _hpSlider->value(part); }

void HPBar::SetHpDirectly(float part) {
    _hpSlider->value(part);
    hpWhite->value(part);
}

void HPBar::Frame() {
    if (!_hpSlider) return;
    if (const float now = _hpSlider->value(), white = hpWhite->value(); white != now) {
        // Falls by a part of the gap but at least 0.01 a frame. From 1.0 towards 0.5, with a frame
        // time of 0.02, Lerp gives 0.97. From 0.505 the step would reach 0.495, and the max below
        // stops it at 0.5. After healing the same max lifts white to the new value at once.
        const float next = std::min(engine::Lerp(white, now, engine::Time().frame * 3), white - 0.01f);
        hpWhite->value(std::max(next, now));
    }
    if (!_isHide) FollowUnit();
}

void HPBar::FollowUnit() {
    if (_hpBarNode) node()->position(UIRootManager::ConvertWorldPosToUICameraPos(_hpBarNode->position()));
}

}  // namespace ZQ
