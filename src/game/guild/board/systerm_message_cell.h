/*
 * Declares the cell for joining and leaving, which has a node and a label for each case.
 */
#pragma once
#include "game/guild/board/consortia_message_cell.h"

namespace ZQ {

// Somebody has joined, or left.
class SystermMessageCell : public ConsortiaMessageCell {
public:
    static constexpr const char* CELL_NAME = "SystermMessageCell";

private:
    void Refresh() override;

    // After a Refresh exactly one of the two is active.
    engine::Ref<engine::Node> joinObj, quitObj;
    engine::Ref<engine::Label> joinNameLabel, quitNameLabel;

    BOOST_DESCRIBE_CLASS(SystermMessageCell, (ConsortiaMessageCell), (), (),
                         (joinObj, quitObj, joinNameLabel, quitNameLabel))
};

}  // namespace ZQ
