#pragma once
#include <vector>

#include "engine/node.h"

namespace ZQ {

// A row of things of which only the first few show: stars, lives.
class UIList : public engine::Component {
public:
    std::vector<engine::Ref<engine::Node>> children;

    void ShowChildren(int showNum) {
        for (int i = 0; i < static_cast<int>(children.size()); ++i)
            if (children[i]) children[i]->active(i < showNum);
    }

    BOOST_DESCRIBE_CLASS(UIList, (), (children), (), ())
};

}  // namespace ZQ
