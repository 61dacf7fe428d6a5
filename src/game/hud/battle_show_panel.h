#pragma once
#include <vector>

#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class Player;

// What those who watch a battle want to know: how far it has come, who is ahead, and why.
class BattleShowPanel : public UIBaseWindow {
public:
    void ShowResult();

protected:
    void Created() override { Frame(); }
    void Frame() override;

private:
    struct Balance {
        int own, foe;
    };
    void ShowPlayers();
    void ShowWave();
    void ShowBalance();
    void ShowState();
    static Balance Life();
    static Balance Army();  // the hit points of all units on the board
    static Balance Gold();  // earned

    engine::Ref<engine::Label> wave, clock, headline, state;
    engine::Ref<engine::Slider> clockBar;
    // The left player, then the right one.
    std::vector<engine::Ref<engine::Label>> names, golds, crystals;
    std::vector<engine::Ref<engine::Sprite>> portraits;
    // Life, army, gold.
    std::vector<engine::Ref<engine::Label>> ownValues, foeValues;
    std::vector<engine::Ref<engine::Slider>> balances;

    BOOST_DESCRIBE_CLASS(BattleShowPanel, (UIBaseWindow), (), (),
                         (wave, clock, headline, state, clockBar, names, golds, crystals, portraits, ownValues,
                          foeValues, balances))
};

}  // namespace ZQ
