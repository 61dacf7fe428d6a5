/*
 * Lets the player step through two lists, the kind of admission and the points required. Only the
 * two indices are stored, and the values are looked up in JoinLimitHelper when asked for. Every
 * change goes through Step, which clamps and redraws.
 */
#include "game/guild/hub/join_limit_choice.h"

#include <algorithm>

#include "base/text.h"
#include "game/guild/consortia_controller.h"
#include "game/guild/hub/join_limit_helper.h"

namespace ZQ {
namespace {

// With 3 choices, 3 becomes 2 and -1 becomes 0. An empty list gives 0, as the cast to int comes
// before the subtraction.
int WithinChoices(int index, std::size_t count) { return std::max(0, std::min(index, static_cast<int>(count) - 1)); }

}  // namespace

void JoinLimitChoice::Created() {
    nextLimitBtn->clicked.Add(this, [this] { Step(1, 0); });
    lastLimitBtn->clicked.Add(this, [this] { Step(-1, 0); });
    nextIntergrationBtn->clicked.Add(this, [this] { Step(0, 1); });
    lastIntergrationBtn->clicked.Add(this, [this] { Step(0, -1); });
    Step(0, 0);
}

void JoinLimitChoice::Choose(ConsortiaJoinLimitType limit, int points) {
    joinLimitIndex = JoinLimitHelper::GetIndexByConsortiaJoinLimitType(limit);
    needInternalIndex = JoinLimitHelper::GetIntergrationIndexByIntergal(points);
    // Moves nothing, but clamps and redraws the labels.
    Step(0, 0);
}

ConsortiaJoinLimitType JoinLimitChoice::joinType() const { return JoinLimitHelper::requestLimitList()[joinLimitIndex]; }

int JoinLimitChoice::requestIntegral() const {
    const std::vector<int> scores = JoinLimitHelper::requestIntergrationList();
    // Clamped again, because the list is fetched anew and may have become shorter since the last
    // Step.
    return scores.empty() ? 0 : scores[WithinChoices(needInternalIndex, scores.size())];
}

void JoinLimitChoice::Step(int limits, int scores) {
    joinLimitIndex = WithinChoices(joinLimitIndex + limits, JoinLimitHelper::requestLimitList().size());
    needInternalIndex = WithinChoices(needInternalIndex + scores, JoinLimitHelper::requestIntergrationList().size());
    joinLimitLabel->text(ConsortiaController::GetJoinLimitStr(joinType()));
    internalLimitLabel->text(Str(requestIntegral()));
}

}  // namespace ZQ
