#pragma once
#include <string>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

// One line of a private chat in its bubble. Text and bubble have their pivots on the side of the portrait.
class ChatCell : public ZQCell {
public:
    static constexpr const char* CHAT_CELL_NAME = "ChatCell";
    static constexpr const char* SELF_CELL_NAME = "ChatSelf";

    void SetMsg(const std::string& name, const std::string& portrait, const std::string& text, bool isOwn);
    float GetLowerLimb() const;  // the bubble's bottom edge, in the space of the grid

protected:
    void Created() override;

private:
    engine::Ref<engine::Label> msg, nickName;
    engine::Ref<engine::Sprite> icon, bubble;
    engine::Ref<engine::Node> standardTran;  // the bubble's top
    float heightenX = 10, heightenY = 12;    // around the text
    int _widest = 0;                         // longer texts wrap

    BOOST_DESCRIBE_CLASS(ChatCell, (ZQCell), (), (), (msg, nickName, icon, bubble, standardTran, heightenX))
};

// Stacks bubbles of any height, in the order in which they came.
class ChatGrid : public ZQGrid {
protected:
    float Height(const engine::Node* cell, const engine::Node* above, int row) const override;

private:
    float bubbleSpace = 75;

    BOOST_DESCRIBE_CLASS(ChatGrid, (ZQGrid), (), (), (bubbleSpace))
};

}  // namespace ZQ
