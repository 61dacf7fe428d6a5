#pragma once
#include "game/activities/missions/mission_model.h"
#include "game/core/ui/zq_cell.h"
#include "game/core/widgets/battle_pressed_btns.h"

namespace ZQ {

struct SDAwardDescription;
struct SDMission;

// A daily task as a box on the main window. Its index is the kind of the task.
class EveryDayBoxCell : public ZQCell {
public:
    engine::Ref<BattlePressedBtns> bpBtns;

    void Init(std::shared_ptr<const MissionModel::Task> task);
    void Init(const SDMission* claimed);
    const SDAwardDescription* award() const { return _award; }  // or none

protected:
    void Created() override;

private:
    void Show(int current, int goal, bool isClaimed);
    void OnFinishClick();

    engine::Ref<engine::Label> detailLabelText;
    engine::Ref<engine::Sprite> processSprite, boxSprite;
    engine::Ref<engine::Node> boxOpenObj, alreadyGottenObj;
    engine::Ref<engine::Button> finishBtn;
    std::shared_ptr<const MissionModel::Task> _taskData;
    const SDAwardDescription* _award = nullptr;

    BOOST_DESCRIBE_CLASS(EveryDayBoxCell, (ZQCell), (bpBtns), (),
                         (detailLabelText, processSprite, boxSprite, boxOpenObj, alreadyGottenObj, finishBtn))
};

}  // namespace ZQ
