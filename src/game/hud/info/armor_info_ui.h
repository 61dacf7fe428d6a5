#pragma once
#include <string>

#include "base/fixed_num.h"
#include "battle/units/atk_type.h"
#include "engine/widget.h"

namespace ZQ {

// How hard each type of attack hits a type of armour, and how much its value takes off.
class ArmorInfoUI : public engine::Component {
public:
    void SetData(ArmorType armorType, FixedNum armorVal);

private:
    engine::Ref<engine::Label> normalAtkVal, puncture, magic, holy, thump, currentDecrease, desc;
    std::string descIDS;  // a text that names the type at {0}

    BOOST_DESCRIBE_CLASS(ArmorInfoUI, (), (), (),
                         (normalAtkVal, puncture, magic, holy, thump, currentDecrease, desc, descIDS))
};

}  // namespace ZQ
