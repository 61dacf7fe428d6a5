#pragma once
#include <string>

#include "engine/object.h"

namespace engine {
class Node;
}

namespace ZQ {

// The shine that a cell borrows from the pool of effects.
class AwardEffect {
public:
    // In place of the former one. An empty name is none.
    void Show(const std::string& name, engine::Node* parent, float scale);
    void Clear();
    engine::Node* node() const { return _node; }

private:
    engine::Ref<engine::Node> _node;
};

}  // namespace ZQ
