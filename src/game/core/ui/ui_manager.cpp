/*
 * Opens windows from their prefabs and keeps track of which one is current. Every change of the
 * current window goes through SetCurrentUI, which also tells the old and the new top window. The
 * waiting panel and the fake lock are overlays: they are opened like windows, but the window below
 * is made current again afterwards.
 */
#include "game/core/ui/ui_manager.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/new_asset_bundle_load.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/ui/ui_base_window.h"
#include "game/core/ui/ui_root_manager.h"
#include "game/core/ui/waiting_panel.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Ref;

struct Current {
    Ref<Node> currentUI;
    // The last one told that it is on top; it can differ from currentUI when that has no
    // UIBaseWindow.
    Ref<UIBaseWindow> lastTopSideUI;
    Ref<Node> waitUI, fakeLockUI;
};
Current& Now() {
    static Current current;
    return current;
}

// Shows an overlay over the current window, which stays the current one.
void OpenOverlay(Ref<Node>& overlay, const char* name) {
    // Copied first, because OpenUI makes the overlay current.
    const Ref<Node> lastUI = Now().currentUI;
    if (overlay)
        overlay->active(true);
    else
        overlay = UIManager::OpenUI(Str(Constant::UI_MAINUI_PATH, name), true);
    UIManager::SetCurrentUI(lastUI);
}

// Once it is destroyed the Ref counts as empty, so the next OpenOverlay loads a new one.
void CloseOverlay(Ref<Node>& overlay) {
    if (!overlay) return;
    overlay->active(false);
    ZQLoader::DestroyGameObject(overlay);
}

}  // namespace

Node* UIManager::OpenUI(const std::string& path, bool setCurrentUI) {
    const auto original = ZQLoader::Load(path);
    // A failed load leaves the current window as it was.
    if (!original) return nullptr;
    // A kept prefab goes under the kept root if there is one, otherwise under the ordinary root.
    UIRootManager* root = original->kept() ? UIRootManager::kept() : nullptr;
    if (!root) root = UIRootManager::instance();
    // Under the root at once: what its Created handlers open lies above it.
    Node* window = Node::Copy(original.get(), root ? root->node() : nullptr);
    // Only after the copy has been made from the prefab.
    NewAssetBundleLoad::ReleaseLoadedAssetBundle(path);
    if (setCurrentUI) SetCurrentUI(window);
    return window;
}

void UIManager::SetCurrentUI(Node* window) {
    Now().currentUI = window;
    ChangeTopSide();
}

Node* UIManager::currentUI() { return Now().currentUI; }

void UIManager::ChangeTopSide() {
    Current& now = Now();
    // Setting the same window again calls OnDisTopSize and then OnTopSize on it, so handlers must
    // bear repeats.
    if (now.lastTopSideUI) now.lastTopSideUI->OnDisTopSize();
    UIBaseWindow* top = now.currentUI ? now.currentUI->Get<UIBaseWindow>() : nullptr;
    if (!top) return;  // an overlay: the window below it stays the top one
    top->OnTopSize();
    now.lastTopSideUI = top;
}

void UIManager::CloseCurrentUI() { ZQLoader::DestroyGameObject(Now().currentUI); }

void UIManager::OpenWaitMsgUI(const std::string& text) {
    Ref<Node>& overlay = Now().waitUI;
    OpenOverlay(overlay, WaitingPanel::WAITING_PANEL);
    WaitingPanel* panel = overlay ? overlay->Get<WaitingPanel>() : nullptr;
    if (!panel) return;
    // Also for a panel that was already open, so each request starts its time afresh; an empty
    // text keeps the one it shows.
    panel->ResetEnableTime();
    if (!text.empty()) panel->SetText(text);
}

void UIManager::CloseWaitMsg() { CloseOverlay(Now().waitUI); }

void UIManager::OpenFakeLockUI() { OpenOverlay(Now().fakeLockUI, FakeLockUI::FAKE_LOCK_PREFAB_NAME); }

void UIManager::CloseFakeLock() {
    ZQLogger::Log(LogModule::Debug, "CloseFakeLock");
    CloseOverlay(Now().fakeLockUI);
}

}  // namespace ZQ
