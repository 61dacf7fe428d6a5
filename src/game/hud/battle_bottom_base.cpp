/*
 * Turns a bottom window on or off and records it in BattleUIMgr as current or last; repeated calls
 * change nothing.
 */
#include "game/hud/battle_bottom_base.h"

#include "game/hud/battle_ui_mgr.h"

namespace ZQ {

void BattleBottomBase::Show() {
    if (_isShow) return;
    _isShow = true;
    node()->active(true);
    BattleUIMgr::instance->curBottomWindow = this;
}

void BattleBottomBase::Hide() {
    if (!_isShow) return;
    _isShow = false;
    node()->active(false);
    BattleUIMgr::instance->lastBottomWindow = this;
}

}  // namespace ZQ
