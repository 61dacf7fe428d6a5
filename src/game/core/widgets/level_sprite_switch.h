#pragma once
#include <vector>

#include "engine/node.h"

namespace ZQ {

// In the card window: shows its nodes only for cards of a certain level or above.
class LevelSpriteSwitch : public engine::Component {
public:
    int level = 0;
    std::vector<engine::Ref<engine::Node>> sprites;

    void Refresh();

protected:
    void Enabled() override { Refresh(); }

    BOOST_DESCRIBE_CLASS(LevelSpriteSwitch, (), (level, sprites), (), ())
};

}  // namespace ZQ
