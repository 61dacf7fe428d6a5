#pragma once
#include "engine/widget.h"

namespace ZQ {

class Character;

// The bare values of a unit, on a panel that slides in from the side.
class UIInfoPanel : public engine::Component {
public:
    static inline engine::Ref<UIInfoPanel> instance;

    void UpdateCharacte(const Character& character);
    void PlayIn() { Slide(true); }
    void PlayOut() { Slide(false); }

protected:
    void Started() override { instance = this; }

private:
    void Slide(bool in);
    void OnFolderClick() { PlayOut(); }

    engine::Ref<engine::Label> characterName, hpLabel, mpLabel, atkType, armorType, atk, armor;
    bool _isOut = true;

    BOOST_DESCRIBE_CLASS(UIInfoPanel, (), (), (),
                         (characterName, hpLabel, mpLabel, atkType, armorType, atk, armor, OnFolderClick))
};

}  // namespace ZQ
