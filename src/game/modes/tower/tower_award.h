#pragma once
#include <vector>

#include "engine/node.h"

namespace ZQ {

// What waits at the top of one tower.
class TowerAward : public engine::Component {
public:
    void SetGetFlagActive(bool active) {
        for (engine::Node* flag : getFlagList) flag->active(active);
    }

private:
    std::vector<engine::Ref<engine::Node>> getFlagList;  // say that it was gained

    BOOST_DESCRIBE_CLASS(TowerAward, (), (), (), (getFlagList))
};

}  // namespace ZQ
