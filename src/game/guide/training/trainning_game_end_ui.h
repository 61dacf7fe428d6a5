/*
 * Declares the end window of a training battle: whoever opens it calls InitResult once to fill the
 * widgets, and the confirm button then acts on the cards remembered from that call.
 */
#pragma once
#include <vector>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

struct GameResultModel;

// How a battle of the old training list ended.
class TrainningGameEndUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "TrainningGameEnd";

    void InitResult(const GameResultModel& result);

protected:
    void Created() override;

private:
    void OnConfirmClick();

    engine::Ref<engine::Sprite> lightSprite;
    engine::Ref<engine::TextureWidget> tex;
    engine::Ref<engine::Label> gold, diamond;
    engine::Ref<engine::Node> goldSprite, diamondSprite;
    engine::Ref<engine::Button> confirm;
    // Ids of the cards won, empty until InitResult; they choose the way out on confirm.
    std::vector<int> _newCards;

    BOOST_DESCRIBE_CLASS(TrainningGameEndUI, (UIBaseWindow), (), (),
                         (lightSprite, tex, gold, diamond, goldSprite, diamondSprite, confirm))
};

}  // namespace ZQ
