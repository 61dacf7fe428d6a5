/*
 * Sorts the talents of a tree into rows by the level that unlocks them, and gives the rows to the
 * groups from first to fourth.
 */
#include "game/rewards/talents/talent_grid.h"

#include <algorithm>
#include <map>

#include "data/tables/rewards.h"

namespace ZQ {

void TalentGrid::Show(const SDTalentCards& tree) {
    std::map<int, std::vector<const SDTalentTree*>> byLevel;
    for (const std::string& id : tree.TanlentId)
        if (const SDTalentTree* talent = SDTalentTree::GetElement(id)) byLevel[talent->UnlockLevel].push_back(talent);

    // The map is ordered by level. With talents at levels 5 and 10, the first group gets 5, the
    // second 10, and the others are hidden.
    auto next = byLevel.begin();
    for (const auto& group : {firstTalentGroup, secondTalentGroup, thirdTalentGroup, fourthTalentGroup}) {
        if (!group) continue;
        group->node()->active(next != byLevel.end());
        if (next == byLevel.end()) continue;
        auto& [level, talents] = *next++;
        // Seat decides left and right; equal seats keep the order of the tree.
        std::ranges::stable_sort(talents, {}, &SDTalentTree::Seat);
        group->InitTalentGroup({level, talents});
    }
}

}  // namespace ZQ
