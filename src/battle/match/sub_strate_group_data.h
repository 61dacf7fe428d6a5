#pragma once
#include <memory>
#include <vector>

#include "battle/frame/battle_singleton.h"
#include "battle/match/sub_strate.h"

namespace ZQ {

// The building slots of the running battle, in the order of the map's cells.
class SubStrateGroupData : public BattleSingleton<SubStrateGroupData> {
public:
    using Slots = std::vector<std::unique_ptr<SubStrate>>;

    static const Slots& allSubStrate();
    static SubStrate* Find(int id);  // or none
    static void Add(std::unique_ptr<SubStrate> slot);
    static void ClearData();

private:
    Slots _allSubStrate;
};

}  // namespace ZQ
