#pragma once
#include <memory>
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class AccurateTimer;
struct GiveCardMessageData;

// The banner that tells of each gift to the player, one after the other.
class ConsortiaRecvedCardTipsUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ConsortiaRecvedCardTipsUI";

    void Refresh();  // shows the first gift of the model's queue

protected:
    void Created() override { defaultBegCardStr = begCardTipLabel->text(); }
    void Destroyed() override;

private:
    bool PlayBegCardTips(const GiveCardMessageData& gift);  // false: it cannot be told
    void PlayShowAnim();
    void PlayHideAnim();
    engine::Routine SwitchOffLater();

    engine::Ref<engine::Animator> unionAnimator;
    engine::Ref<engine::Label> begCardTipLabel;
    std::string defaultBegCardStr;
    std::shared_ptr<AccurateTimer> animTimer, logicTimer;

    BOOST_DESCRIBE_CLASS(ConsortiaRecvedCardTipsUI, (UIBaseWindow), (), (), (unionAnimator, begCardTipLabel))
};

}  // namespace ZQ
