/*
 * Declares the calendar cell, which takes a day's data in Init and holds on to its label patterns
 * rather than to that data.
 */
#pragma once
#include <string>

#include "game/activities/sign_in/sign_activity_model.h"
#include "game/core/ui/zq_cell.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/rewards/awards/award_look.h"

namespace ZQ {

// One day of the calendar. Its index is its place in the month, from 0.
class SignCell : public ZQCell, public AwardView {
public:
    static constexpr const char* SIGN_CELL_NAME = "SignInCell";

    // isDue means that this is today and it can still be signed; it switches the highlight, while
    // the tick follows the day's own signInFlag.
    void Init(const SignActivityModel::SignInData& data, bool isDue);
    void PlayAnimation();  // the tick comes down

protected:
    void Created() override;

private:
    void ShowAward(const Protocol::Award& award);
    void ShowTodayCellHighLightVisible(bool isVisible);

    engine::Ref<engine::Sprite> icon, frame;
    engine::Ref<engine::Label> numberOfDays, count, vipLabel;
    engine::Ref<engine::Node> mask, checkedSprite, effect, hightLight, normalLight, viplvl;
    engine::Ref<BattlePressedBtns> pressBtn;
    // Patterns read from the labels once, so that Init can format them again for another day.
    std::string _numberOfDaysStr, _countStr, _vipStr;

    BOOST_DESCRIBE_CLASS(SignCell, (ZQCell), (), (),
                         (icon, frame, numberOfDays, count, vipLabel, mask, checkedSprite, effect, hightLight,
                          normalLight, viplvl, pressBtn))
};

}  // namespace ZQ
