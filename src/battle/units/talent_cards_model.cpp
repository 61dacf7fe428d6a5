/*
 * Keeps the ids of chosen talents in a map from card number to list, and reads a hero's starting
 * values from its table row. Adding and changing use the key as given, while the lookups convert
 * the card id first, so writers must pass the converted form.
 */
#include "battle/units/talent_cards_model.h"

#include <algorithm>

#include "battle/skills/talent_skill_helper.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/rewards.h"

namespace ZQ {

void TalentCardsModel::AddNewTalent(const std::string& cardID, const std::string& talentID) {
    // The first talent of a card creates its list. Duplicates are kept.
    _cardTalents[cardID].push_back(talentID);
}

void TalentCardsModel::ChangeTalent(const std::string& cardID, const std::string& originID,
                                    const std::string& targetID) {
    const auto found = _cardTalents.find(cardID);
    if (found == _cardTalents.end()) return;
    auto& talents = found->second;
    // Removes the first match and appends the new id at the end: changing a to c in [a, b] gives
    // [b, c]. If the old id is not there, the new one is added all the same.
    if (const auto origin = std::ranges::find(talents, originID); origin != talents.end()) talents.erase(origin);
    talents.push_back(targetID);
}

// The pointer leads into the map: Clear() makes it invalid, and later changes to the card's
// talents show through it.
const std::vector<std::string>* TalentCardsModel::GetTalents(const std::string& cardID) const {
    const auto found = _cardTalents.find(CardHelper::ConvertCardToCid(cardID));
    return found == _cardTalents.end() ? nullptr : &found->second;
}

std::vector<std::string> TalentCardsModel::GetChangePropertyTalents(const std::string& cardID) const {
    const auto* chosen = GetTalents(cardID);
    // Works on a copy, so the filter leaves the stored choice whole.
    std::vector<std::string> talents = chosen ? *chosen : std::vector<std::string>();
    std::erase_if(talents, [](const std::string& id) {
        const SDSkillTalent* talent = SDSkillTalent::GetElement(id);
        // Ids without a table row are dropped too.
        return !talent || static_cast<TalentSkillType>(talent->TalentType) != TalentSkillType::ChangeProperty;
    });
    return talents;
}

TalentProperty TalentCardsModel::GetCardTalentProperty(const std::string& cardID) {
    TalentProperty property;
    // Without a row the defaults stay. Fields not set here, such as atkSpeedRatio at 1, keep
    // theirs in either case.
    if (const SDHeroCard* row = SDHeroCard::GetElement(cardID)) {
        property.hpMax = row->HpFull;
        property.mpRecovery = row->ManaRecoveryRate;
        property.atk = row->AttackBase;
        property.def = row->ArmorValue;
        property.atkDisatance = row->AttackDistance;
    }
    return property;
}

}  // namespace ZQ
