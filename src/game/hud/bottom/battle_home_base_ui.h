#pragma once
#include "engine/lists.h"
#include "game/hud/battle_bottom_base.h"
#include "game/hud/battle_progress_data.h"

namespace ZQ {

class BattleCard;
struct SDCard;

// The own castle: what comes in each second, and the card that raises the crystal.
class BattleHomeBaseUI : public BattleBottomBase {
public:
    void Show() override;
    void Refresh();
    void Hide() override;
    void SetNeedRefresh() { _needRefresh = true; }

    void SetWaitForBuildingFinish(bool waitForFinish, int expectedFrame, int startFrame);
    bool IsWaiting() const;  // for an upgrade that may still come
    const BattleProgressData& order() const { return progressData; }

protected:
    void Created() override;
    void Enabled() override;
    void Frame() override;

private:
    static const SDCard* crystalRow();  // or none
    void ShowProgress();

    engine::Ref<engine::Label> goldSpeed, crystalSpeed, crystalLvlLabel;
    engine::Ref<engine::Sprite> icon;
    engine::Ref<engine::Grid> cardPanel;
    engine::Ref<engine::Node> atTop;  // in place of the card
    engine::Ref<engine::Node> hint;   // what the card is for
    engine::Ref<BattleCard> _crystalCard;
    BattleProgressData progressData;
    bool _needRefresh = false;

    BOOST_DESCRIBE_CLASS(BattleHomeBaseUI, (BattleBottomBase), (), (),
                         (goldSpeed, crystalSpeed, crystalLvlLabel, icon, cardPanel, atTop, hint))
};

}  // namespace ZQ
