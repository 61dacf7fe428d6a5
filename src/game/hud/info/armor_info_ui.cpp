/*
 * Fills the armour panel with one percentage for each of five attack types, the reduction from the
 * armour value, and a sentence naming the type.
 */
#include "game/hud/info/armor_info_ui.h"

#include <boost/describe/enum_to_string.hpp>

#include "base/format.h"
#include "battle/units/damage_helper.h"
#include "data/ids_helper.h"
#include "game/hud/info/battle_card_helper.h"

namespace ZQ {

void ArmorInfoUI::SetData(ArmorType armorType, FixedNum armorVal) {
    const auto from = [armorType](AtkType attack) {
        return BattleCardHelper::Percent(DamageHelper::GetArmorToAtkTypeRatio(armorType, attack));
    };
    normalAtkVal->text(from(AtkType::normal));
    puncture->text(from(AtkType::puncture));
    magic->text(from(AtkType::magic));
    holy->text(from(AtkType::holy));
    thump->text(from(AtkType::thump));
    // GetDefDecrease is subtracted from 1: a result of 0.75 is shown as a reduction of 0.25.
    currentDecrease->text(BattleCardHelper::Percent(1 - DamageHelper::GetDefDecrease(armorVal)));
    // The enumerator's own name serves as the text key, so renaming one changes the text looked
    // up. A value without a described name gives an empty key.
    const std::string name = IDSHelper::GetTextWithIDSPrefix(boost::describe::enum_to_string(armorType, ""));
    desc->text(Format(IDSHelper::GetText(descIDS), name));
}

}  // namespace ZQ
