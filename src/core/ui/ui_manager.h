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

    static void SetCurrentUI(engine::Node* window);
    static engine::Node* currentUI();
    static void ChangeTopSide();
    static void CloseCurrentUI();

    // Two overlays that take all touches: waiting for the server, and a short lock.
    static void OpenWaitMsgUI(const std::string& text = "");
    static void CloseWaitMsg();
    static void OpenFakeLockUI();
    static void CloseFakeLock();
};

}  // namespace ZQ
