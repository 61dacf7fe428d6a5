#pragma once
#include <string>

#include "battle/units/atk_type.h"
#include "engine/widget.h"

namespace ZQ {

// How hard a type of attack hits each type of armour.
class AttackInfoUI : public engine::Component {
public:
    void SetData(AtkType atkType);

private:
    engine::Ref<engine::Label> cloth, leather, wall, hero, iron, desc;
    std::string descIDS;  // a text that names the type at {0}

    BOOST_DESCRIBE_CLASS(AttackInfoUI, (), (), (), (cloth, leather, wall, hero, iron, desc, descIDS))
};

}  // namespace ZQ
