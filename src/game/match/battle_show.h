#pragma once
#include <memory>
#include <optional>

#include "battle/frame/record.h"
#include "battle/match/scripted_player.h"
#include "engine/node.h"
#include "game/app/services.h"

namespace ZQ {

class BattleShowPanel;
class SceneBattleView;
inline namespace Common {
class FightCommonMgr;
}

// Battles between two scripted players, one after the other, for those who watch: ./play scene=Show. With seed=7 it
// begins with the battle that `duel first=7` computes.
class BattleShow : public engine::Component {
public:
    BattleShow();
    ~BattleShow() override;

    void Pause();
    void Step();  // one frame of the simulation, then it stands
    void Faster();
    void Slower();

protected:
    void Created() override;
    void Started() override;
    void Frame() override;
    void Destroyed() override;

private:
    engine::Routine Play();
    void Begin();
    void End();
    void Think();
    void TakeKeys();
    void SetSpeed(float speed);
    void PlayDeadAnim() const;

    Service _effectMgr;
    std::unique_ptr<SceneBattleView> _view;
    std::unique_ptr<FightCommonMgr> _battle;
    Record _record;
    std::optional<ScriptedPlayer> _left, _right;
    engine::Ref<BattleShowPanel> _panel;
    int _seed = 0;
    double _time = 0;        // seconds of the battle
    float _speed = 1;        // also while it stands
    int _stoppedFrame = -1;  // a step is under way until another frame has run; -1: none is

    BOOST_DESCRIBE_CLASS(BattleShow, (), (Pause, Step, Faster, Slower), (), ())
};

}  // namespace ZQ
