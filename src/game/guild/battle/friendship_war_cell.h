/*
 * Declares the board cell for a friendly battle invitation. The base calls Refresh and then
 * RefreshButtons when a message is given, and RefreshButtons alone when the lock changes; both
 * read the message as FriendshipWarMessageData.
 */
#pragma once
#include "game/guild/board/consortia_message_cell.h"

namespace ZQ {

// An invitation to a friendly battle, on the board.
class FriendshipWarCell : public ConsortiaMessageCell {
public:
    static constexpr const char* CELL_NAME = "FriendshipWarCell";

private:
    void Created() override;
    void Refresh() override;
    void RefreshButtons() override;

    engine::Ref<engine::Label> nameLabel, sloganLabel, gameModeLabel, sceneNameLabel;
    engine::Ref<engine::Button> cancleBtn, recvBtn;
    engine::Ref<engine::Node> gamingObj;

    BOOST_DESCRIBE_CLASS(FriendshipWarCell, (ConsortiaMessageCell), (), (),
                         (nameLabel, sloganLabel, gameModeLabel, sceneNameLabel, cancleBtn, recvBtn, gamingObj))
};

}  // namespace ZQ
