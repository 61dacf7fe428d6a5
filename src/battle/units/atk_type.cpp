/*
 * Turns table texts into enum members, with a fixed fallback for names that match none.
 */
#include "battle/units/atk_type.h"

#include "base/reflect.h"

namespace ZQ {

AtkType AtkTypeFromName(const std::string& name) { return EnumFromName<AtkType>(name).value_or(AtkType::normal); }
ArmorType ArmorTypeFromName(const std::string& name) { return EnumFromName<ArmorType>(name).value_or(ArmorType::iron); }

}  // namespace ZQ
