/*
 * Keeps the open stages as shared objects that are replaced and not changed, so a cell that still
 * holds an old stage is undisturbed.
 */
#include "game/activities/missions/achievement_model.h"

#include <algorithm>

namespace ZQ {

void AchievementModel::InitModelList(const Reply& reply) {
    _achievementList.clear();
    for (const Achieve& achieve : reply.achievementList) _achievementList.push_back(std::make_shared<Achieve>(achieve));
}

void AchievementModel::ReplaceOneAchievement(int type, int achieveId, const Claim& reply) {
    const auto place = std::ranges::find_if(
        _achievementList, [&](const auto& stage) { return stage->type == type && stage->achieveId == achieveId; });
    if (place == _achievementList.end()) return;
    // The next stage takes the same place, which keeps the list's order. Its awards come from
    // nextAwardList, its other values from the reply itself.
    if (reply.nextAwardList.present())
        *place = std::make_shared<Achieve>(Achieve{reply, reply.nextAwardList});
    else
        _achievementList.erase(place);
}

bool AchievementModel::GetIsNewAward() const {
    return std::ranges::any_of(_achievementList,
                               [](const auto& stage) { return stage->currentDetail >= stage->detail; });
}

int AchievementModel::GetCurLVAchievement() const {
    constexpr int ofVipGrades = 6;
    const auto found = std::ranges::find(_achievementList, ofVipGrades, &Achieve::type);
    // Reached progress is capped one below the goal: with a goal of 5, progress 5 or 8 gives 4,
    // while progress 3 gives 3.
    return found == _achievementList.end() ? -1 : std::min((*found)->currentDetail, (*found)->detail - 1);
}

}  // namespace ZQ
