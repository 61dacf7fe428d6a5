#pragma once
#include "engine/widget.h"

namespace ZQ {

class Player;

// A side in the top bar: who plays it, with gold and life. In the tower the waves still to come stand for the life.
class BattlePlayerInfo : public engine::Component {
public:
    void InitData(const Player& player);
    void InitTowerData();  // of the other side, whose gold buys nothing there
    void OnGoldChange(int value);
    void OnHpChanged(int hp, int hpMax);

protected:
    void Frame() override;

private:
    engine::Ref<engine::Label> playerName, hpText, gold;
    engine::Ref<engine::Slider> hpSlider;
    engine::Ref<engine::Sprite> portrait;
    bool _isTowerData = false;
    int _lastWave = -1;

    BOOST_DESCRIBE_CLASS(BattlePlayerInfo, (), (), (), (playerName, hpText, gold, hpSlider, portrait))
};

}  // namespace ZQ
