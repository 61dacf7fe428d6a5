/*
 * Works out how a card's chosen talents swap its skills or add new ones. Both public queries walk
 * the talents through ForEachTalentSkill, which filters by talent type and card and passes each
 * matching text to a visitor. Replacement texts are matched at level one, then rebuilt with the
 * level of the skill in hand. The functions keep no state, and an id that can't be parsed comes
 * back unchanged.
 */
#include "battle/skills/talent_skill_helper.h"

#include <optional>

#include "base/log.h"
#include "data/card_helper.h"
#include "data/tables/rewards.h"

namespace ZQ {

namespace {

// Views into the parsed text, which must outlive them.
struct SkillID {
    std::string_view kind, level, number;
};

std::optional<SkillID> ParseSkillID(std::string_view id) {
    const std::size_t kind = id.find('_');
    // At least three characters must follow the underscore. The last three are the number and what
    // lies between is the level: "AB_12003" gives "AB", "12" and "003", while "AB_003" passes with
    // an empty level.
    if (kind == id.npos || id.size() < kind + 4) return std::nullopt;
    return SkillID{id.substr(0, kind), id.substr(kind + 1, id.size() - kind - 4), id.substr(id.size() - 3)};
}

// Calls `visit` with what each talent of that type holds for the card, until it answers true.
template <class Visit>
void ForEachTalentSkill(const std::string& cardID, TalentSkillHelper::TalentIDs talents, TalentSkillType type,
                        Visit visit) {
    if (!talents) return;
    const std::string cid = CardHelper::ConvertCardToCid(cardID);
    for (const std::string& id : *talents) {
        const SDSkillTalent* talent = SDSkillTalent::GetElement(id);
        if (!talent) EngineLog("can not find talent with id ", id);
        if (!talent || static_cast<TalentSkillType>(talent->TalentType) != type) continue;
        // The two columns run in parallel, so the shorter one sets the bound. A visitor's true
        // ends the walk over all talents, not just this one.
        for (std::size_t i = 0; i < talent->CardCID.size() && i < talent->SkillID.size(); ++i)
            if (talent->CardCID[i] == cid && visit(talent->SkillID[i])) return;
    }
}

}  // namespace

std::string TalentSkillHelper::ReplaceSkillWithTalent(const std::string& cardID, const std::string& skillID,
                                                      TalentIDs talentID) {
    std::string replaced = skillID;
    ForEachTalentSkill(cardID, talentID, TalentSkillType::ReplaceSkill, [&](const std::string& pairs) {
        const auto split = Split(pairs, "|");
        // Starts from skillID on each visit, so replacements don't chain; the first one that
        // changes the id wins.
        replaced = ConvertOriginSkillToTargetSKill(skillID, {split.begin(), split.end()});
        return replaced != skillID;
    });
    return replaced;
}

std::vector<std::string> TalentSkillHelper::GetTalentNewSkill(const std::string& cardID, TalentIDs talentID) {
    std::vector<std::string> skills;
    ForEachTalentSkill(cardID, talentID, TalentSkillType::AddSkill, [&](const std::string& skill) {
        skills.push_back(skill);
        // Never stops the walk, so skills are gathered in talent order and duplicates stay.
        return false;
    });
    return skills;
}

std::string TalentSkillHelper::ConvertOriginSkillToTargetSKill(const std::string& originSkill,
                                                               const std::vector<std::string>& origin_targetSkill) {
    const std::string levelOne = ConvertSkillToLevelOne(originSkill);
    for (const std::string& pair : origin_targetSkill) {
        const auto skills = Split(pair, "-");
        // For "AB_12003" the key is "AB_1003", so the pair "AB_1003-CD_1007" matches and yields
        // "CD_12007". A pair without a second part is passed over.
        if (skills.size() > 1 && skills[0] == levelOne)
            return GetNewTargetSkillIDWithLevel(originSkill, std::string(skills[1]));
    }
    return originSkill;
}

std::string TalentSkillHelper::ConvertSkillToLevelOne(const std::string& skillID) {
    const auto id = ParseSkillID(skillID);
    return id ? Str(id->kind, "_1", id->number) : skillID;
}

std::string TalentSkillHelper::GetNewTargetSkillIDWithLevel(const std::string& originSkill,
                                                            const std::string& targetSkill) {
    const auto origin = ParseSkillID(originSkill), target = ParseSkillID(targetSkill);
    return origin && target ? Str(target->kind, "_", origin->level, target->number) : originSkill;
}

}  // namespace ZQ
