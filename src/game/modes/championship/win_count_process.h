#pragma once
#include <vector>

#include "engine/node.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Lights the road as far as the player has come.
class WinCountProcess : public UIBaseWindow {
public:
    void SetWinCountProcess(int winCount) {
        if (winCount >= std::ssize(winProcessList)) return;
        for (int i = 0; i < std::ssize(winProcessList); ++i) winProcessList[i]->active(i <= winCount);
    }

private:
    std::vector<engine::Ref<engine::Node>> winProcessList;  // from 0

    BOOST_DESCRIBE_CLASS(WinCountProcess, (UIBaseWindow), (), (), (winProcessList))
};

}  // namespace ZQ
