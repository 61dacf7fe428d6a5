#pragma once
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

// A word of advice above the hand, and a finger on the card that it means.
class BattleCharacterHelpTips : public engine::Component {
public:
    engine::Ref<engine::Label> tips;
    engine::Ref<engine::Node> finger;

    BOOST_DESCRIBE_CLASS(BattleCharacterHelpTips, (), (tips, finger), (), ())
};

}  // namespace ZQ
