/*
 * Fills one calendar cell with its day, first award, VIP mark and signed state. Created stores the
 * label patterns that Init later formats, so it has to run first. After a signature PlayAnimation
 * changes the cell in place, without a new Init.
 */
#include "game/activities/sign_in/sign_cell.h"

#include "base/format.h"
#include "data/card_helper.h"
#include "engine/animation.h"
#include "engine/node.h"
#include "game/activities/sign_in/sign_activity_controller.h"
#include "game/rewards/awards/award_info.h"
#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

void SignCell::Created() {
    UIBaseWindow::Init();
    pressBtn->OnBtnPress = TellThrough(&SignActivityController::OnShowSignRewardInfo);
    _numberOfDaysStr = numberOfDays->text();
    _countStr = count->text();
    _vipStr = vipLabel->text();
}

void SignCell::Init(const SignActivityModel::SignInData& data, bool isDue) {
    numberOfDays->text(Format(_numberOfDaysStr, data.day));
    // Just the first award of the day is drawn; a day without awards gets a default-constructed
    // one.
    ShowAward(data.awardList.empty() ? Protocol::Award{} : data.awardList.front());
    viplvl->active(data.doubleVipLevel != 0);
    vipLabel->text(Format(_vipStr, data.doubleVipLevel));
    mask->active(data.signInFlag == 1);
    checkedSprite->active(data.signInFlag == 1);
    ShowTodayCellHighLightVisible(isDue);
}

void SignCell::ShowAward(const Protocol::Award& award) {
    const auto type = static_cast<AwardType>(award.awardType);
    // A card award without any card falls through to the description, since front() needs a
    // non-empty list.
    if (type == AwardType::Card && !award.cardList.empty())
        _look = AwardLook::OfCard(CardHelper::GetSDCardElement(award.cardList.front().cid, 1));
    else
        _look = AwardLook::Described(award.awardDescriptionId);
    if (_look) _look->Draw(icon, frame);
    // A box shows no amount.
    count->text(type == AwardType::Box ? "" : Format(_countStr, AmountOf(ProtocolAwardData(award))));
}

void SignCell::ShowTodayCellHighLightVisible(bool isVisible) {
    hightLight->active(isVisible);
    effect->active(isVisible);
    normalLight->active(!isVisible);
}

void SignCell::PlayAnimation() {
    // The tick is made visible before the animation starts, and the highlight goes because the day
    // is no longer due.
    checkedSprite->active(true);
    _animator->Play("SignIn");
    ShowTodayCellHighLightVisible(false);
}

}  // namespace ZQ
