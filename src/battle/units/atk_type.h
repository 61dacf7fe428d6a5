#pragma once
#include <boost/describe/enum.hpp>
#include <string>

namespace ZQ {

// Tables name these by member.
BOOST_DEFINE_FIXED_ENUM_CLASS(ArmorType, int, iron, leather, cloth, wall, hero)
BOOST_DEFINE_FIXED_ENUM_CLASS(AtkType, int, normal, puncture, magic, thump, holy, skill)  // skill ignores armour

AtkType AtkTypeFromName(const std::string& name);      // normal where there is no such member
ArmorType ArmorTypeFromName(const std::string& name);  // iron

}  // namespace ZQ
