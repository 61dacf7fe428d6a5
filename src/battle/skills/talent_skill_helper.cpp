// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/skills/talent_skill_helper.h"

namespace ZQ {

std::string TalentSkillHelper::ReplaceSkillWithTalent(const std::string& cardID, const std::string& skillID,
                                                      TalentIDs talentID) {
    return {};
}

std::vector<std::string> TalentSkillHelper::GetTalentNewSkill(const std::string& cardID, TalentIDs talentID) {
    return {};
}

std::string TalentSkillHelper::ConvertOriginSkillToTargetSKill(const std::string& originSkill,
                                                               const std::vector<std::string>& origin_targetSkill) {
    return {};
}

std::string TalentSkillHelper::ConvertSkillToLevelOne(const std::string& skillID) { return {}; }

std::string TalentSkillHelper::GetNewTargetSkillIDWithLevel(const std::string& originSkill,
                                                            const std::string& targetSkill) {
    return {};
}

}  // namespace ZQ
