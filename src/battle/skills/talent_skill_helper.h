#pragma once
#include <string>
#include <vector>

namespace ZQ {

enum class TalentSkillType { ChangeProperty = 1, ReplaceSkill = 2, AddSkill = 3 };

// What the talents chosen for a card do to its skills.
class TalentSkillHelper {
public:
    using TalentIDs = const std::vector<std::string>*;  // none: no talents

    static std::string ReplaceSkillWithTalent(const std::string& cardID, const std::string& skillID,
                                              TalentIDs talentID);
    static std::vector<std::string> GetTalentNewSkill(const std::string& cardID, TalentIDs talentID);

    // Pairs "old-new" are written at level one; the new skill has the old one's level.
    static std::string ConvertOriginSkillToTargetSKill(const std::string& originSkill,
                                                       const std::vector<std::string>& origin_targetSkill);
    static std::string ConvertSkillToLevelOne(const std::string& skillID);
    static std::string GetNewTargetSkillIDWithLevel(const std::string& originSkill, const std::string& targetSkill);
};

}  // namespace ZQ
