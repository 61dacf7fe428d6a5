#include "game/guide/overlay/guide_small_window.h"

#include <utility>

#include "game/hud/battle_ui_mgr.h"

namespace ZQ {

void GuideSmallWindow::Show(bool hideBottomWindow, std::function<void()> callback) {
    node()->active(true);
    _hideBottomWindow = hideBottomWindow;
    _callback = std::move(callback);
    if (_hideBottomWindow && BattleUIMgr::instance) BattleUIMgr::instance->HideCurrentBottomWindow();
}

void GuideSmallWindow::OnBtnClick() {
    node()->active(false);
    if (_hideBottomWindow && BattleUIMgr::instance) BattleUIMgr::instance->ShowCurrentBottomWindow();
    // Last: the next step runs inside it, and may show a window or look for a card of the hand.
    if (const auto callback = std::exchange(_callback, nullptr)) callback();
}

}  // namespace ZQ
