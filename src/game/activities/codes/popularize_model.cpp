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
    const auto mission = std::ranges::find(virusList, recruiting, &Virus::virusType);
    if (isFinish == 1 && mission != virusList.end()) mission->isFinish = 1;
    virusCount = count;
}

std::optional<std::vector<Protocol::Award>> PopularizeModel::ClearVirus(int virusID, const FollowUp& next) {
    const auto mission = std::ranges::find(virusList, virusID, &Virus::virusId);
    if (mission == virusList.end()) return std::nullopt;
    std::vector<Protocol::Award> awards = mission->awardList;
    if (next.name || next.nextVirusId != -1)
        *mission = {next.nextVirusType, next.nextVirusId, next.name.value_or(""), next.description,
                    next.detail,        next.isFinish,    next.awardList};
    else
        virusList.erase(mission);
    return awards;
}

bool PopularizeModel::IsPopularizeAward() const { return std::ranges::count(virusList, 1, &Virus::isFinish) > 0; }

}  // namespace ZQ
