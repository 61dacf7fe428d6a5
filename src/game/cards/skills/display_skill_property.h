#pragma once
#include <string>

namespace ZQ {

// One of the numbers that a skill card shows.
struct DisplaySkillProperty {
    std::string PropertyStr;    // the skill's column
    std::string PropertyValue;  // what it holds at the card's level
    std::string IDS;            // the text id of its name, which also names its picture
};

}  // namespace ZQ
