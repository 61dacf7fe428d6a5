#pragma once
#include <string_view>
#include <vector>

#include "engine/node.h"

namespace ZQ {

// On models: the nodes at which effects, shadows and bars are shown, by name.
class PrefabNodeBindingComponent : public engine::Component {
public:
    std::vector<engine::Ref<engine::Node>> nodes;

    engine::Node* FindNodeByName(std::string_view name) const {
        for (auto node = nodes.rbegin(); node != nodes.rend(); ++node)
            if (*node && (*node)->name() == name) return *node;
        return nullptr;
    }

    BOOST_DESCRIBE_CLASS(PrefabNodeBindingComponent, (), (nodes), (), ())
};

}  // namespace ZQ
