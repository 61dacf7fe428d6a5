#pragma once
#include "engine/widget.h"

namespace ZQ {

// The picture on the main window's button for the daily gifts: "Prefab/UI/NestedBoxUI/NestedTimeHelper". The main
// window shows the button and its red dot.
class NestedTimeHelper : public engine::Component {
public:
    static inline engine::Ref<NestedTimeHelper> instance;
    engine::Ref<engine::Sprite> boxSprite;

protected:
    void Created() override { instance = this; }

    BOOST_DESCRIBE_CLASS(NestedTimeHelper, (), (boxSprite), (), ())
};

}  // namespace ZQ
