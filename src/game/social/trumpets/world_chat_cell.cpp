/*
 * Sizes a chat line to its text and stacks the lines by their actual heights.
 */
#include "game/social/trumpets/world_chat_cell.h"

#include "engine/collider.h"
#include "engine/node.h"

namespace ZQ {

void WorldChatCell::SetMsg(const std::string& name, const std::string& text, int lineIndex) {
    index = lineIndex;
    nickName->text(name);
    msg->text(text);
    ResetView();
}

// The touch area covers the bubble and half of the gap on either side.
void WorldChatCell::ResetView() {
    bubble->height(msg->height() + nickName->height() + 2 * heightenBorder);
    auto* area = node()->Get<engine::BoxCollider>();
    const auto covered = static_cast<float>(offset + height());
    // For a bubble of 100, covered is 130 and the centre -50, so the area reaches from 15 down to
    // -115.
    area->centre({area->centre().x, offset / 2 - covered / 2, 0});
    area->size({area->size().x, covered, 0});
}

float WorldChatGrid::Height(const engine::Node* cell, const engine::Node* above, int row) const {
    // The line above must have its height already: at -100 and 80 high, it puts this one at -210.
    const auto* previous = above ? above->Get<WorldChatCell>() : nullptr;
    if (!previous) return ZQGrid::Height(cell, above, row);
    return above->localPosition().y - static_cast<float>(previous->height() + WorldChatCell::offset);
}

}  // namespace ZQ
