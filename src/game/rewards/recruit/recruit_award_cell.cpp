/*
 * Draws one milestone on the way through the wheel and opens its details when pressed. Only the
 * first award is pictured; the details window lists the rest.
 */
#include "game/rewards/recruit/recruit_award_cell.h"

#include "base/text.h"
#include "data/tables/rewards.h"
#include "engine/node.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/recruit/lucky_recruit_controller.h"

namespace ZQ {

void RecruitAwardCell::Created() { checkBtn->clicked.Add(this, &RecruitAwardCell::OnCheck); }

void RecruitAwardCell::Init(const LuckyRecruitExtraAward& data, int spinsMade) {
    // This is the milestone's spin count, not its position in the list, and OnCheck uses it to
    // name the milestone to the controller.
    index = data.recruitedCnt;
    if (!data.awardList.empty()) {
        const SDAward& first = *data.awardList.front();
        if (const auto look = AwardLook::Described(first.DescriptionId)) look->Draw(iconSprite, nullptr);
        cntLabel->text(Str("x", AmountOf(first)));
    }
    recruitCntLabel->text(Str(data.recruitedCnt));
    // At most one of the two marks is shown, and neither before the milestone is reached.
    const bool reached = spinsMade >= data.recruitedCnt;
    alreadyGottenObj->active(reached && data.acquired);
    toGetAwardObj->active(reached && !data.acquired);
}

void RecruitAwardCell::OnCheck() {
    if (const auto& recruit = LuckyRecruitController::instance)
        recruit->OpenLuckyRecruitExtraAwardUI(static_cast<int>(index));
}

}  // namespace ZQ
