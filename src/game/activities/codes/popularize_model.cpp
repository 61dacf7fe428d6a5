/*
 * Keeps the missions in step with the server's replies and messages, and answers whether one can
 * be claimed. Positions in the list hold only until the next change, so callers look up a mission
 * by id right before they use its index.
 */
#include "game/activities/codes/popularize_model.h"

#include <algorithm>

namespace ZQ {

void PopularizeModel::SetMissions(const Missions& missions) {
    getVirusListSuccess = true;
    virusCount = missions.virusCount;
    virusList = missions.virusList;
}

void PopularizeModel::ReceiveFinishVirusRecruit(int isFinish, int count) {
    constexpr int recruiting = 1;
    // Only the first mission of this type is marked; the new count is stored even if none is
    // found.
    const auto mission = std::ranges::find(virusList, recruiting, &Virus::virusType);
    if (isFinish == 1 && mission != virusList.end()) mission->isFinish = 1;
    virusCount = count;
}

int PopularizeModel::GetVirusIndexAwardByVirusID(int virusID) const {
    const auto mission = std::ranges::find(virusList, virusID, &Virus::virusId);
    return mission == virusList.end() ? -1 : static_cast<int>(mission - virusList.begin());
}

void PopularizeModel::ClearVirus(int index, const FollowUp& next) {
    // With no name and a next id of -1 the mission is erased and later ones move down: clearing
    // index 1 of 3 puts the old index 2 there. The index must be valid.
    if (!next.name && next.nextVirusId == -1)
        virusList.erase(virusList.begin() + index);
    else
        virusList[index] = {next.nextVirusType, next.nextVirusId, next.name.value_or(""), next.description,
                            next.detail,        next.isFinish,    next.awardList};
}

bool PopularizeModel::IsPopularizeAward() const { return std::ranges::count(virusList, 1, &Virus::isFinish) > 0; }

}  // namespace ZQ
