/*
 * Shows one mission with its awards, and asks the controller to clear it when the button is
 * pressed. The cell changes nothing itself: the controller updates the model after the reply and
 * has the panel rebuild its cells.
 */
#include "game/activities/codes/popularize_cell.h"

#include "base/format.h"
#include "data/ids_helper.h"
#include "game/activities/codes/popularize_controller.h"
#include "game/core/widgets/tint.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void PopularizeCell::Created() { getAward->clicked.Add(this, &PopularizeCell::OnBtnClick); }

void PopularizeCell::Init(const PopularizeModel::Virus& data) {
    // A copy, as the model may erase or overwrite its entry while the click still needs the type
    // and the id.
    _data = data;
    index = data.virusType;
    FillAwardList(*awardList, data.awardList, TellThrough(&PopularizeController::OnShowPopularizeAwardInfo));
    virusDesc->text(Format(IDSHelper::GetText(data.description), data.detail));
    SetTouchable(getAward, data.isFinish == 1);
}

void PopularizeCell::OnBtnClick() {
    if (const auto invitations = PopularizeController::instance)
        invitations->SendClearVirus(_data.virusType, _data.virusId);
}

}  // namespace ZQ
