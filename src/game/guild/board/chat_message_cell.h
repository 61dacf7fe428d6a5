/*
 * Declares the chat cell, which has two cell names for one class. It overrides Frame for the
 * running age and Refresh for the content, and leaves RefreshButtons alone, as it declares no
 * buttons.
 */
#pragma once
#include "game/guild/board/consortia_message_cell.h"

namespace ZQ {

class ChatMessageCell : public ConsortiaMessageCell {
public:
    static constexpr const char* CELL_NAME = "ChatMessageCell";
    static constexpr const char* MY_CELL_NAME = "MyChatMessageCell";

private:
    void Frame() override;
    void Refresh() override;
    void AdaptChatMsgLayout();

    engine::Ref<engine::Label> nickNameLabel, positionLabel, messageLabel, timeLabel;
    engine::Ref<engine::Sprite> bubble;

    BOOST_DESCRIBE_CLASS(ChatMessageCell, (ConsortiaMessageCell), (), (),
                         (nickNameLabel, positionLabel, messageLabel, timeLabel, bubble))
};

}  // namespace ZQ
