#pragma once
#include <string>

#include "engine/node.h"

namespace ZQ {

class UIBaseWindow;

// Opens windows and knows which one is current.
class UIManager {
public:
    // A new window from its template under the UI root; none when there is no such template. Its controller keeps it
    // and calls ShowUI on later opens.
    static engine::Node* OpenUI(const std::string& path, bool setCurrentUI);
    // The same, giving the window's component.
    template <class Window>
    static Window* Open(const std::string& path, bool setCurrentUI) {
        engine::Node* node = OpenUI(path, setCurrentUI);
        return node ? node->Get<Window>() : nullptr;
    }
    // For windows that are kept: opens it the first time, and again when it was destroyed; shows it otherwise. Only
    // showing calls its RefreshUI.
    template <class Window>
    static Window* OpenOrShow(engine::Ref<Window>& kept, const std::string& path) {
        if (kept)
            kept->ShowUI(true);
        else
            kept = Open<Window>(path, true);
        return kept;
    }

    static void SetCurrentUI(engine::Node* window);
    static engine::Node* currentUI();  // stays the closed one until another window is shown
    static void ChangeTopSide();
    static void CloseCurrentUI();

    // Two overlays that take all touches and leave the current window as it is: waiting for the server, and a short
    // lock. Without a text the first keeps the one it has.
    static void OpenWaitMsgUI(const std::string& text = "");
    static void CloseWaitMsg();
    static void OpenFakeLockUI();
    static void CloseFakeLock();
};

}  // namespace ZQ
