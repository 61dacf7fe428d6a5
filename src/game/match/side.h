#pragma once

namespace engine {
class Node;
}

namespace ZQ {

// Pictures whose names end in "_own" or "_foe" come in the colours of both sides: shows those of one below a model.
void ShowSide(const engine::Node* model, bool own);

}  // namespace ZQ
