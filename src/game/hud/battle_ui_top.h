#pragma once
#include <string>

#include "engine/animation.h"
#include "engine/widget.h"

namespace ZQ {

// The middle of the top bar and the own stores: the clock of the waves, population and crystal.
class BattleUITop : public engine::Component {
public:
    void UpdateBattleUITop();

    bool tellsWave() const { return RoundTip->active(); }

    static int Countdown(int frames);                        // the seconds that the clock shows
    static std::string RoundTipText(int wave, int maxWave);  // what announces a wave

protected:
    void Created() override;

private:
    void UpdateClock();
    void ShowLastSeconds(int countdown);
    void UpdateTurn();
    void PlayRoundTip(int wave);
    void OnRoundTipPlayOver();
    void UpdatePopulation();
    void UpdateCrystal();

    engine::Ref<engine::Label> leftTime, clock, turn, population, crystal;
    engine::Ref<engine::Sprite> clockSprite;
    engine::Ref<engine::Animator> clockAnimator;
    engine::Ref<engine::Node> rightTime, RoundTip, threeSecondLeft, twoSecondLeft, oneSecondLeft;
    std::string _turnLabel;  // the format of the wave
    int _lastCountDown = 0, _curWave = -1, _lastPopulation = -1, _lastMaxPopulation = -1, _lastCrystal = -1;

    BOOST_DESCRIBE_CLASS(BattleUITop, (), (), (),
                         (leftTime, clock, turn, population, crystal, clockSprite, clockAnimator, rightTime, RoundTip,
                          threeSecondLeft, twoSecondLeft, oneSecondLeft))
};

}  // namespace ZQ
