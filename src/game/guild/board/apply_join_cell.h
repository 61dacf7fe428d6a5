/*
 * Declares the board cell for a request to join, whose two buttons share Answer and are disabled
 * together while the base holds the cell locked.
 */
#pragma once
#include "game/guild/board/consortia_message_cell.h"

namespace ZQ {

class ApplyJoinCell : public ConsortiaMessageCell {
public:
    static constexpr const char* CELL_NAME = "JoinRequest";

private:
    void Created() override;
    void Refresh() override;
    void RefreshButtons() override;
    void Answer(int isAgree);

    engine::Ref<engine::Label> nameLabel;
    engine::Ref<engine::Button> refuseBtn, recvBtn;

    BOOST_DESCRIBE_CLASS(ApplyJoinCell, (ConsortiaMessageCell), (), (), (nameLabel, refuseBtn, recvBtn))
};

}  // namespace ZQ
