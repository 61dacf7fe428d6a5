#pragma once
#include <vector>

#include "engine/node.h"

namespace ZQ {

// A coin or diamond that flies into a counter and brings its share of an amount.
class GoldFlyEffect : public engine::Component {
public:
    std::vector<engine::Ref<engine::Node>> golds;  // its pictures; without any it arrives at once

    // For the routine host: the share arrives even when the icon is gone before.
    engine::Routine PlayFlyEffect(engine::Node* target, float spawnTime, float flyTime, int goldNum, bool isDiamond);

    BOOST_DESCRIBE_CLASS(GoldFlyEffect, (), (golds), (), ())
};

}  // namespace ZQ
