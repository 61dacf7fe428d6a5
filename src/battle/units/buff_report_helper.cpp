// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/units/buff_report_helper.h"

namespace ZQ {

void BuffReportHelper::SetSkillHealVal(int skillHealVal, Character* character, const std::string& sourceCardID,
                                       int sourceNumberID) {}

void BuffReportHelper::SetSkillHealValPercent(int skillHealValPercent, Character* character,
                                              const std::string& sourceCardID, int sourceNumberID) {}

void BuffReportHelper::SetSkillDamagePerSecond(int skillDamagePerSecond, Character* character,
                                               const std::string& sourceCardID, int sourceNumberID) {}

void BuffReportHelper::Report(FixedNum amount, Character* character, const std::string& sourceCardID,
                              int sourceNumberID) {}

}  // namespace ZQ
