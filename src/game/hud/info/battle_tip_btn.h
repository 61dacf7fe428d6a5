#pragma once
#include <string>

#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

class EffectHelper;

// The question mark on a button that has not been used yet.
class BattleTipBtn : public engine::Component {
public:
    std::string tip;  // text id
    engine::Ref<engine::Button> actualBtn;

    void PlayActualEffect();
    void Disappear();

protected:
    void Created() override;
    void Disabled() override;

private:
    static engine::Routine HideLater(engine::Ref<engine::Node> marker, float seconds);

    engine::Ref<EffectHelper> actualBtnEffect, disapperEffect;

    BOOST_DESCRIBE_CLASS(BattleTipBtn, (), (tip, actualBtn), (), (actualBtnEffect, disapperEffect))
};

}  // namespace ZQ
