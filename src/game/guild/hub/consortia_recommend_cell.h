/*
 * Declares a cell for one guild in the list of AddConsortiaUI. Init supplies both the guild and
 * the window, which the click handler needs, so it must come before any click.
 */
#pragma once
#include <memory>

#include "engine/node.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class AddConsortiaUI;
class ConsortiaData;

class ConsortiaRecommendCell : public ZQCell {
public:
    static constexpr const char* CELL_NAME = "ConsortiaRecommendCell";

    void Init(const std::shared_ptr<ConsortiaData>& guild, AddConsortiaUI* window);
    // Init does not touch this mark; the caller decides it.
    void SetSelectObjectVisible(bool visible) { selectedObj->active(visible); }

protected:
    void Created() override;

private:
    engine::Ref<engine::Sprite> portraitSprite;
    engine::Ref<engine::Label> nameLabel, memberCountLabel, swordLabel;
    engine::Ref<engine::Node> canJoinObj, canotJoinObj, selectedObj;
    engine::Ref<engine::Button> checkInfoBtn;
    // Shared, so the guild outlives a list that is replaced meanwhile.
    std::shared_ptr<ConsortiaData> data;
    engine::Ref<AddConsortiaUI> list;

    BOOST_DESCRIBE_CLASS(ConsortiaRecommendCell, (ZQCell), (), (),
                         (portraitSprite, nameLabel, memberCountLabel, swordLabel, canJoinObj, canotJoinObj,
                          selectedObj, checkInfoBtn))
};

}  // namespace ZQ
