#pragma once
#include <optional>

#include "engine/node.h"

namespace ZQ {

class CharacterComponent;
class SubStrateComponent;

// Turns a tap on the board into a selection: an own slot, a unit, the own castle, or nothing.
class InputMgr : public engine::Component {
protected:
    void Frame() override;

private:
    void OnTap(engine::Vec2 at);
    bool PickSlot(engine::Vec2 at);  // each: whether the tap was meant for such a thing
    bool PickCharacter(engine::Vec2 at);
    bool PickHomeBase(engine::Vec2 at);
    void OnSubstrateSelected(SubStrateComponent* slot);
    void ForgetCharacter();

    std::optional<engine::Vec2> lastClickPos;  // none for a press that began on a widget
    engine::Ref<CharacterComponent> _lastCharacter;

    BOOST_DESCRIBE_CLASS(InputMgr, (), (), (), ())
};

}  // namespace ZQ
