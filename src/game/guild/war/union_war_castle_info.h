/*
 * Declares the cell for one stronghold and the two windows around it: the castle's window with its
 * list of cells, and the detail window from which a battle starts. Each gets its data through
 * InitData after it has been created, and Created only connects what does not depend on that data.
 */
#pragma once
#include <optional>
#include <vector>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/guild/war/union_war_data.h"

namespace ZQ {

class UnionWarStrongHoldCell : public engine::Component {
public:
    void InitData(const UnionStrongHoldData& stronghold);
    // Leaves the icon as it is but makes the button do nothing until the next InitData.
    void Clear() { data.reset(); }

    // Compared with the seat of the data, which counts from 0.
    int seat = 0;

private:
    void Created() override;

    engine::Ref<engine::Sprite> icon;
    engine::Ref<engine::Button> confirm;
    std::optional<UnionStrongHoldData> data;

    BOOST_DESCRIBE_CLASS(UnionWarStrongHoldCell, (), (seat), (), (icon, confirm))
};

// The strongholds of a castle.
class UnionWarCastleInfo : public UIBaseWindow {
public:
    static constexpr const char* FOUR_STRONGHOLDS_NAME = "CastleInfoPanel";
    static constexpr const char* TEN_STRONGHOLDS_NAME = "CastleInfoPanel";

    void InitData(const CastleInfoData& castleInfo);

private:
    void Created() override { Init(); }
    void OnCloseClick() { DestroyUIAfterAnimation(); }  // only a new window is filled

    std::vector<engine::Ref<UnionWarStrongHoldCell>> strongHoldsList;

    BOOST_DESCRIBE_CLASS(UnionWarCastleInfo, (UIBaseWindow), (), (), (strongHoldsList, OnCloseClick))
};

// One of them, with the button to attack it.
class UnionWarStrongHoldDetail : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "StrongholdInfo";

    void InitData(const UnionStrongDetailData& detail);

private:
    void Created() override;
    void EnterBattle();

    engine::Ref<engine::Sprite> icon;
    engine::Ref<engine::Button> close, battle;
    // A copy, because EnterBattle needs the id long after InitData has returned.
    UnionStrongDetailData detailData;

    BOOST_DESCRIBE_CLASS(UnionWarStrongHoldDetail, (UIBaseWindow), (), (), (icon, close, battle))
};

}  // namespace ZQ
