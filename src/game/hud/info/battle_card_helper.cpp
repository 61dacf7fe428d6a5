/*
 * Turns the raw values of a card into what labels and icons show, for several windows that must
 * write them alike. The functions keep no state: they write to the widgets they are given or
 * return a string or a list. Skills is the one that gathers data, joining the hero table, the
 * talents and the skill table.
 */
#include "game/hud/info/battle_card_helper.h"

#include <cmath>

#include "base/format.h"
#include "base/text.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/talent_skill_helper.h"
#include "battle/units/character_mgr.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/widget.h"

namespace ZQ {

void BattleCardHelper::ShowType(engine::Sprite* icon, engine::Label* name, const std::string& type) {
    icon->spriteName(type);
    name->text(IDSHelper::GetTextWithIDSPrefix(type));
}

// Shows the value after talents, and colours it when it differs from the table, whether higher or
// lower.
void BattleCardHelper::ShowStat(engine::Label* label, int value, int ofTable) {
    label->text(Str(value));
    SetTalentColor(label, value != ofTable);
}

void BattleCardHelper::SetTalentColor(engine::Label* label, bool changedByTalent) {
    // The default colour is written back too, so a label used for one card after another does not
    // keep the talent colour.
    label->colour(changedByTalent ? Constant::talentColor : Colour{});
}

std::string BattleCardHelper::Interval(int attackCd, FixedNum atkSpeed, const char* unitID) {
    // The cooldown is in milliseconds and a higher speed shortens it: 1500 at speed 1 gives 1.50,
    // at speed 2 it gives 0.75. A speed of zero shows 0.00 instead of dividing by it.
    const float seconds = atkSpeed.IsZero() ? 0 : static_cast<float>(attackCd) / (1000 * atkSpeed.NormalizeToFloat());
    return Format("{0:N2}{1}", seconds, IDSHelper::GetText(unitID));
}

std::string BattleCardHelper::Percent(FixedNum factor) {
    constexpr double remainder = 0.01;  // of fixed-point arithmetic, which is no part of the value
    // The small remainder goes before the rounding up: 1.50005 becomes 149.995 and shows 150%, not
    // 151%, while 0.333 becomes 33.29 and shows 34%.
    return Str(static_cast<int>(std::ceil(factor.NormalizeToFloat() * 100.0 - remainder)), "%");
}

std::vector<const SkillBase*> BattleCardHelper::Skills(const SDCard& card) {
    const SDHeroCard* heroCard = SDHeroCard::GetElement(card.Id);
    if (!heroCard) return {};
    const auto* talents = CharacterMgr::GetSkillTalentByCardID(card.Id);
    std::vector<const SkillBase*> skills;
    // A talent may put another skill in place of the listed one, so the id is replaced before the
    // lookup. Ids without data are left out, and the result can be shorter than the hero's own
    // list.
    for (const std::string& id : SkillController::GetSkillID(heroCard->SkillId))
        if (auto* skill =
                SkillController::GetSkillData(TalentSkillHelper::ReplaceSkillWithTalent(card.Id, id, talents)))
            skills.push_back(skill);
    return skills;
}

}  // namespace ZQ
