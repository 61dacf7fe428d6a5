#pragma once
#include "engine/widget.h"

namespace ZQ {

// Puts the particles of an effect between the widgets of a window: a small placeholder among them says where.
class EffectLayer : public engine::Component {
public:
    engine::Ref<engine::Widget> repalceWidget;
    int renderQueue = 0;

protected:
    void Created() override;
    void LateFrame() override;
    void Disabled() override { _needRefresh = true; }

private:
    bool _needRefresh = true;

    BOOST_DESCRIBE_CLASS(EffectLayer, (), (repalceWidget, renderQueue), (), ())
};

}  // namespace ZQ
