#pragma once
#include <memory>
#include <string>
#include <vector>

namespace ZQ {

// The tutorial of a battle.
class BattleGuideMgr {
public:
    static inline std::shared_ptr<BattleGuideMgr> instance;

    void LoadAllBattleGuide(const std::vector<std::string>& /*battleGuideIDList*/) {}  // rows of SDBattleGuide
};

}  // namespace ZQ
