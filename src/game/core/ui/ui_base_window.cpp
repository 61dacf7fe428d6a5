/*
 * Carries the life of a window: shown with an opening clip, left with a closing one, then made
 * inactive or destroyed. Both ways out go through Leave, which starts a routine that calls the
 * given end once the clip's time is over. _showAgain links the two sides, so that a window shown
 * during its closing clip stays.
 */
#include "game/core/ui/ui_base_window.h"

#include <utility>

#include "base/system_helper.h"
#include "engine/animation.h"
#include "engine/clock.h"
#include "engine/lists.h"
#include "game/app/coroutine_helper.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {
namespace {

using engine::NextFrame;
using engine::Ref;
using engine::Routine;

// Holds a Ref across the frames, so a window destroyed meanwhile ends the wait and nothing is
// called on it.
Routine AfterClip(Ref<UIBaseWindow> window, float seconds, void (UIBaseWindow::*then)()) {
    const double end = engine::Time().windowNow + seconds;
    while (window && engine::Time().windowNow < end) co_await NextFrame{};
    if (window) (window->*then)();
}

Routine ShowNextFrame(Ref<UIBaseWindow> window) {
    co_await NextFrame{};
    if (window) window->ShowUI(true);
}

}  // namespace

void UIBaseWindow::Init() { _animator = node()->Get<engine::Animator>(); }

void UIBaseWindow::ShowUI(bool setCurrent) {
    _showAgain = true;
    _shownAt = engine::Time().windowNow;
    if (setCurrent) UIManager::SetCurrentUI(node());
    node()->active(true);
    if (_animator) _animator->Play("WindowUIAnim");
    // Comes last, when the node is already active.
    RefreshUI();
}

void UIBaseWindow::HideUI() {
    _showAgain = false;
    Leave(&UIBaseWindow::EndHiding);
}

void UIBaseWindow::Leave(void (UIBaseWindow::*end)()) {
    // Without an animator, as before Init, there is no clip to wait for, and the end is called at
    // once.
    if (!_animator) return (this->*end)();
    if (auto* panel = node()->Get<engine::Panel>()) panel->closesUntil = engine::Time().windowNow + _hideTime;
    _animator->Play("WindowCloseAnim");
    CoroutineHelper::StartCoroutineBehaviour(AfterClip(this, _hideTime, end));
}

// Hidden at 10.0 and shown again at 10.1, the window gets here at about 10.3, finds _showAgain
// true and stays active.
void UIBaseWindow::EndHiding() {
    if (!_showAgain) HideUIDirctly();
}

void UIBaseWindow::DataChanged() {
    // A hidden window needs nothing now, because ShowUI refreshes it.
    if (node()->activeInScene()) RefreshUI();
}

void UIBaseWindow::HideUIDirctly() { node()->active(false); }

// A hidden window stays in memory for its next showing; when memory is short it is destroyed
// instead, without a clip.
void UIBaseWindow::CloseUI() {
    if (SystemHelper::CheckMemoryIsEnough())
        HideUI();
    else
        DestroyUI();
}

void UIBaseWindow::DestroyUI() { ZQLoader::DestroyGameObject(node()); }

void UIBaseWindow::DestroyUIAfterAnimation() { Leave(&UIBaseWindow::DestroyUI); }

void UIBaseWindow::SetBackWindow(UIBaseWindow* lastWindow, UIBaseWindow* topWindow) {
    _lastWindow = lastWindow;
    _topWindow = topWindow;
    HideBackWindow();
}

void UIBaseWindow::HideBackWindow() {
    // The last window goes at once, the top one with its closing clip.
    if (_lastWindow) _lastWindow->HideUIDirctly();
    if (_topWindow) _topWindow->HideUI();
}

void UIBaseWindow::ShowLastWindow() {
    if (_lastWindow) _lastWindow->ShowUI(true);
    // One frame later, so that the top window ends up as the current one.
    CoroutineHelper::StartCoroutineBehaviour(ShowNextFrame(std::exchange(_topWindow, nullptr)));
}

}  // namespace ZQ
