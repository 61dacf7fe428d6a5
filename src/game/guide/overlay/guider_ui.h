#pragma once
#include "engine/widget.h"

namespace ZQ {

struct Guider;

// A place at the edge of the overlay where a guider speaks for a while.
class GuiderUI : public engine::Component {
public:
    void Begin(const Guider& guider);

private:
    engine::Routine EndAfter(float duration);

    engine::Ref<engine::Label> dialogue, npcName;
    engine::Ref<engine::Sprite> sprite;

    BOOST_DESCRIBE_CLASS(GuiderUI, (), (), (), (dialogue, npcName, sprite))
};

}  // namespace ZQ
