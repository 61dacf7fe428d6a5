#pragma once
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// What the player reads and presses during a battle.
class BattleUIMgr : public UIBaseWindow {
public:
    static inline BattleUIMgr* instance = nullptr;

    void HideAll() {}
    void ShowPopulationNotEnoughAnim() {}

    BOOST_DESCRIBE_CLASS(BattleUIMgr, (UIBaseWindow), (), (), ())
};

}  // namespace ZQ
