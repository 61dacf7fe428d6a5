#pragma once
#include <vector>

#include "engine/node.h"
#include "engine/widget.h"
#include "game/rewards/talents/talent_cell.h"

namespace ZQ {

// The talents that one level opens: the left one, then the right one.
struct TalentLevelGroupModel {
    int level = 0;
    std::vector<const SDTalentTree*> talentTree;
};

// One floor of a tree. Between its two talents stands the level that it waits for, the button that opens the choice,
// or the sign that they can be exchanged.
class TalentLevelGroup : public engine::Component {
public:
    void InitTalentGroup(const TalentLevelGroupModel& model);
    void HideTalentTips();

protected:
    void Created() override;

private:
    void ShowAddOrLevel(const TalentLevelGroupModel& model);
    void ShowTalentTips();
    void OnAddBtnClick();

    engine::Ref<engine::Label> level;
    engine::Ref<TalentCell> leftCell, rightCell;
    engine::Ref<engine::Button> add;
    std::vector<engine::Ref<engine::Node>> switchFlag;
    engine::Ref<engine::Node> addTalentTips;
    int _choosingFor = 0;  // the card for which the choice is open, or none

    BOOST_DESCRIBE_CLASS(TalentLevelGroup, (), (), (), (level, leftCell, rightCell, add, switchFlag, addTalentTips))
};

}  // namespace ZQ
