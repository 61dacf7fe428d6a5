/*
 * Describes a chat line whose height follows its text, and a grid that uses this height to place
 * the next line.
 */
#pragma once
#include <string>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

// One line of the world chat. It hangs from its origin.
class WorldChatCell : public ZQCell {
public:
    static constexpr const char* CHAT_CELL_NAME = "WorldChatCell";
    static constexpr const char* SELF_CELL_NAME = "WorldChatSelfCell";
    static constexpr int offset = 30;  // to the next one

    void SetMsg(const std::string& name, const std::string& text, int lineIndex);
    // Fits the text once SetMsg has sized the bubble.
    int height() const { return bubble->height(); }

private:
    // Counted twice: a name of 20 and a message of 30 make a bubble of 90.
    static constexpr int heightenBorder = 20;

    void ResetView();

    engine::Ref<engine::Label> msg, nickName;
    engine::Ref<engine::Sprite> bubble;

    BOOST_DESCRIBE_CLASS(WorldChatCell, (ZQCell), (), (), (msg, nickName, bubble))
};

class WorldChatGrid : public ZQGrid {
protected:
    float Height(const engine::Node* cell, const engine::Node* above, int row) const override;

    BOOST_DESCRIBE_CLASS(WorldChatGrid, (ZQGrid), (), (), ())
};

}  // namespace ZQ
