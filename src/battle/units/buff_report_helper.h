#pragma once
#include <string>

namespace ZQ {

class Character;

// Credits what a buff heals or hurts per second to the statistics, in every fourth frame.
class BuffReportHelper {
public:
    static void SetSkillHealVal(int skillHealVal, Character* character, const std::string& sourceCardID,
                                int sourceNumberID);
    static void SetSkillHealValPercent(int skillHealValPercent, Character* character, const std::string& sourceCardID,
                                       int sourceNumberID);
    static void SetSkillDamagePerSecond(int skillDamagePerSecond, Character* character, const std::string& sourceCardID,
                                        int sourceNumberID);
};

}  // namespace ZQ
