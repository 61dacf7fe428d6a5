#pragma once
#include "engine/widget.h"
#include "game/match/result/game_result_model.h"

namespace ZQ {

// The end of a battle of the championship, and what it means for the run.
class ChampionshipGameEnd : public engine::Component {
public:
    void InitResult(const GameResultModel& result);

protected:
    void Created() override;

private:
    engine::Ref<engine::Sprite> lightSprite;
    engine::Ref<engine::TextureWidget> tex;
    engine::Ref<engine::Button> confirm, addFriend, report;
    engine::Ref<engine::Node> winGo, loseGo, drawGO;
    GameResultModel _result;

    BOOST_DESCRIBE_CLASS(ChampionshipGameEnd, (), (), (),
                         (lightSprite, tex, confirm, addFriend, report, winGo, loseGo, drawGO))
};

}  // namespace ZQ
