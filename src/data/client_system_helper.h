#pragma once
#include <string>
#include <string_view>

namespace ZQ {

// Seconds as short texts, and a search in a scene.
struct ClientSystemHelper {
    static std::string GetShowTime(long long second);                // its two largest units: 1 hour 2 minutes
    static std::string GetShowRoughTime(long long second);           // so long ago
    static std::string GetShowTimeWithoutChar(int second);           // 1:02 hours, 2:05 minutes, 0:5
    static std::string GetShowTimeClockWiseWithoutChar(int second);  // 01:02 hours, 02:05 minutes

    // The node of that name: `tran` itself, or the first one below it. None when that one is hidden, even where another
    // of the same name can be seen.
    template <class Node>
    static Node* FindTransform(std::string_view name, Node* tran) {
        if (tran->name() == name) return tran;
        Node* found = FirstBelow(name, tran);
        return found && found->activeInScene() ? found : nullptr;
    }

private:
    template <class Node>
    static Node* FirstBelow(std::string_view name, Node* tran) {
        for (Node* child : tran->children()) {
            if (child->name() == name) return child;
            if (Node* found = FirstBelow(name, child)) return found;
        }
        return nullptr;
    }
};

}  // namespace ZQ
