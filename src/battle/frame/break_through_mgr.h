#pragma once
#include <string>
#include <vector>

#include "battle/frame/battle_singleton.h"

namespace ZQ {

class Character;
struct SDFirstBlood;

enum class BreakThroughType { FirstBlood = 1, CountiousBreakThrough, CountiousDamage, ShutDown };

// One announcement.
struct BreakThroughEffect {
    std::string firstBloodID;   // SDFirstBlood
    std::string nickName;       // of who broke through
    std::string shutDownState;  // of a shut-down: text id of the title that ended
};

// Decides what a breakthrough earns. The first one's gold belongs to the rules; the announcements are only shown.
class BreakThroughMgr : public BattleSingleton<BreakThroughMgr> {
public:
    BreakThroughMgr();
    void CheckShutDown(const Character& unit);        // before the damage to the other side
    void DoBreakthroughCheck(const Character& unit);  // after it
    void SetFirstBloodDirty() { _canBeFristBlood = false; }

private:
    void DoFirstBloodCheck(const Character& unit);
    void CheckContiousBreakCount(const Character& unit);
    void CheckAllBreakCount(const Character& unit);
    const std::vector<const SDFirstBlood*>& Rows(BreakThroughType type) const {
        return _breakthroughData[static_cast<int>(type)];
    }

    std::vector<const SDFirstBlood*> _breakthroughData[5];  // by type, in the order of the table
    std::vector<std::string> _ignoreFirstBloodCardCid;
    int _shutDownMinDamage = 10000;
    bool _canBeFristBlood = true;
};

}  // namespace ZQ
