#pragma once
#include <memory>

#include "battle/match/battle_result.h"
#include "engine/node.h"

namespace engine {
class Sprite;
class Texture;
class TextureWidget;
}  // namespace engine

namespace ZQ {

struct GameResultModel;

// The banner of a battle's result: a small stage far from the board, which its own camera draws into a picture.
class BattleResultEffect : public engine::Component {
public:
    static constexpr const char* BATTLE_RESULT_EFFECT_NAME = "Result";

    // For all end windows: plays the result's sound and shows its banner on `tex`, as long as that lives. `tex` fills
    // the screen (style="result banner"); the banner takes its upper third.
    static BattleResultEffect* Present(BattleResult result, engine::TextureWidget* tex);

    // The light behind the banner.
    static void SetLight(const GameResultModel& result, engine::Sprite& light);

    std::shared_ptr<engine::Texture> ShowEffect(BattleResult result);

private:
    engine::Node* StageOf(BattleResult result) const;  // or none
    engine::Routine ShowResultEffect(engine::Ref<engine::TextureWidget> tex, BattleResult result);

    engine::Ref<engine::Node> win, lose, draw, perfect;

    BOOST_DESCRIBE_CLASS(BattleResultEffect, (), (), (), (win, lose, draw, perfect))
};

}  // namespace ZQ
