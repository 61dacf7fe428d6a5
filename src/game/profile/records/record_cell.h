/*
 * Declares the row for an own battle, adding result, point change, mode and the profile and share
 * buttons to the common row.
 */
#pragma once
#include "game/profile/records/battle_row.h"

namespace ZQ {

// One of the player's own battles.
class RecordCell : public BattleRow {
public:
    static constexpr const char* RECORD_PANEL = "RecordCell";

    void InitData(const Protocol::History1V1& entry);

protected:
    void Created() override;
    // Called by the click handler that BattleRow connects.
    void OnPlayCallback() override;

private:
    void OnSelfPortraitBtnClick();
    void OnCompetitorPortraitBtnClick();
    void OnShareBtnClick();

    engine::Ref<engine::Label> result, changeIntergradeLabel, gameModeLable;
    engine::Ref<engine::Button> selfPortraitBtn, competitorBtn, shareBtn;
    // Source for the replay, share and opponent clicks; replaced by each InitData.
    Protocol::History1V1 _history;

    BOOST_DESCRIBE_CLASS(RecordCell, (BattleRow), (), (),
                         (result, changeIntergradeLabel, gameModeLable, selfPortraitBtn, competitorBtn, shareBtn))
};

}  // namespace ZQ
