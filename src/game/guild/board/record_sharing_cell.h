/*
 * Declares the cell for a shared battle, whose age is renewed each frame while names and scores
 * change only on a refresh.
 */
#pragma once
#include "game/guild/board/consortia_message_cell.h"

namespace ZQ {

// A battle that a member shows to the guild.
class RecordSharingCell : public ConsortiaMessageCell {
public:
    // The board appends this to its message path to spawn the cell.
    static constexpr const char* CELL_NAME = "RecordSharingCell";

private:
    void Created() override;
    void Frame() override;
    void Refresh() override;
    void RefreshButtons() override;
    void OnViewClick();

    engine::Ref<engine::Label> shareNameLabel, timeLabel;
    engine::Ref<engine::Label> leftNameLabel, leftIntegrationLabel, rightNameLabel, rightIntegrationLabel;
    engine::Ref<engine::Button> viewBtn;

    // Makes the widgets visible to reflection by name; one added above must be listed here as
    // well.
    BOOST_DESCRIBE_CLASS(RecordSharingCell, (ConsortiaMessageCell), (), (),
                         (shareNameLabel, timeLabel, leftNameLabel, leftIntegrationLabel, rightNameLabel,
                          rightIntegrationLabel, viewBtn))
};

}  // namespace ZQ
