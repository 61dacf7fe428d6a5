/*
 * Fits a bubble around a chat text and stacks the bubbles by their real heights. Created measures
 * the untouched label, SetMsg uses those measures for each text, and ChatGrid asks the cell above
 * for its bottom edge.
 */
#include "game/social/chat/chat_cell.h"

#include "engine/node.h"

namespace ZQ {
namespace {

constexpr float bubbleLead = 14;  // from its edge to the text

}  // namespace

void ChatCell::Created() {
    _widest = msg->width();
    const float iconHeight = static_cast<float>(icon->height()) * icon->node()->localScale().y;
    // With a portrait of 60 and a text line of 20 this gives 20, and the bubble becomes 20 + 2 *
    // 20 = 60.
    heightenY = (iconHeight - static_cast<float>(msg->height())) / 2;  // one line is as high as the portrait
}

void ChatCell::SetMsg(const std::string& name, const std::string& portrait, const std::string& text, bool isOwn) {
    nickName->text(name);
    icon->spriteName(portrait);
    msg->text(text);
    // Width 0 lets the label take the text's own width, which is then limited to _widest.
    msg->width(0);
    if (msg->width() > _widest) msg->width(_widest);

    const auto height = static_cast<float>(msg->height());
    const auto spacing = static_cast<float>(msg->lineSpacing() / 2);
    const float x = msg->node()->localPosition().x;
    const float y = standardTran->localPosition().y - (heightenY + height / 2 + spacing);
    msg->node()->localPosition({x, y, 0});
    bubble->width(static_cast<int>(static_cast<float>(msg->width()) + heightenX * 2.05f));
    bubble->height(static_cast<int>(height + heightenY * 2));
    bubble->node()->localPosition({isOwn ? x + bubbleLead : x - bubbleLead, y + spacing, 0});
}

float ChatCell::GetLowerLimb() const {
    const engine::Vec3 bottom = bubble->node()->localPosition() - engine::Vec3(0, bubble->height() / 2.0f, 0);
    return node()->parent()->ToLocal(node()->ToWorld(bottom)).y;
}

float ChatGrid::Height(const engine::Node* cell, const engine::Node* above, int row) const {
    // The first cell has none above it and takes the height of ZQGrid.
    const auto* previous = above ? above->Get<ChatCell>() : nullptr;
    return previous ? previous->GetLowerLimb() - bubbleSpace : ZQGrid::Height(cell, above, row);
}

}  // namespace ZQ
