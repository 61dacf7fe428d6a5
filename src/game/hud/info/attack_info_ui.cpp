/*
 * Fills a panel that tells how strong one attack type is against five armour types. SetData does
 * it in one call: DamageHelper gives each ratio, BattleCardHelper makes it a percentage, and the
 * type's name goes into the description.
 */
#include "game/hud/info/attack_info_ui.h"

#include <boost/describe/enum_to_string.hpp>

#include "base/format.h"
#include "battle/units/damage_helper.h"
#include "data/ids_helper.h"
#include "game/hud/info/battle_card_helper.h"

namespace ZQ {

void AttackInfoUI::SetData(AtkType atkType) {
    const auto against = [atkType](ArmorType armor) {
        return BattleCardHelper::Percent(DamageHelper::GetArmorToAtkTypeRatio(armor, atkType));
    };
    cloth->text(against(ArmorType::cloth));
    leather->text(against(ArmorType::leather));
    wall->text(against(ArmorType::wall));
    hero->text(against(ArmorType::hero));
    iron->text(against(ArmorType::iron));
    // The enumerator's own spelling becomes part of the text id, so renaming an AtkType value
    // changes which text is looked up.
    const std::string name = IDSHelper::GetTextWithIDSPrefix(boost::describe::enum_to_string(atkType, ""));
    desc->text(Format(IDSHelper::GetText(descIDS), name));
}

}  // namespace ZQ
