#pragma once
#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/talent_tag.h"

namespace ZQ {

enum class CountAnimType { fadedout, fadein, numIdle };

// The window with all about one card.
class CardInfoPanel : public engine::Component {
public:
    engine::Ref<TalentTag> talentTag;

    BOOST_DESCRIBE_CLASS(CardInfoPanel, (), (talentTag), (), ())
};

// The player's cards and their windows.
class CardUIController : public BaseUIController {
public:
    static inline std::shared_ptr<CardUIController> instance;

    CardInfoPanel* cardInfoUI() const { return _cardInfoUI; }  // none until it is first opened
    void cardInfoUI(CardInfoPanel* value) { _cardInfoUI = value; }

    // Which clip moves the number of copies, and which have ended.
    CountAnimType countAnimType = CountAnimType::numIdle;
    bool fadedoutAnimFinish = false, fadedinAnimFinish = false;

private:
    engine::Ref<CardInfoPanel> _cardInfoUI;
};

}  // namespace ZQ
