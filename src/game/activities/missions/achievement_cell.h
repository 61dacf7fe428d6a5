/*
 * Declares the achievement row, which adds name, description and icon to the common goal row and
 * claims through AchievementController.
 */
#pragma once
#include "game/activities/missions/achievement_model.h"
#include "game/activities/missions/goal_cell.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

class AchievementCell : public GoalCell {
public:
    static constexpr const char* ACHIEVEMENT_CELL = "AchievementCell";

    void InitData(std::shared_ptr<const AchievementModel::Achieve> data, const HoldHandler& onHold);

private:
    void OnGetAwardClick() override;
    // A place added to EnterBtnType later counts as one that can be led to, unless it is excluded
    // here.
    bool LeadsTo(EnterBtnType place) const override {
        return place != EnterBtnType::HeroTest_Mode && place != EnterBtnType::MoonCard;
    }

    engine::Ref<engine::Label> achieveName, achieveDesc;
    engine::Ref<engine::Sprite> achievetIcon;
    // Shared with the model, so the stage stays readable here after the model has replaced it.
    std::shared_ptr<const AchievementModel::Achieve> _data;

    BOOST_DESCRIBE_CLASS(AchievementCell, (GoalCell), (), (), (achieveName, achieveDesc, achievetIcon))
};

}  // namespace ZQ
