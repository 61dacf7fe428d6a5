/*
 * Declares the cell that shows one box seat and opens its box on a click once InitBox has found it
 * ready.
 */
#pragma once
#include <memory>

#include "engine/widget.h"

namespace ZQ {

class Box;

// One seat in BoxPanel.
class BoxCell : public engine::Component {
public:
    int seat = 0;

    void InitBox(const std::shared_ptr<Box>& box);  // may be none
    void OnClick();

private:
    engine::Ref<engine::Node> empty, lockedObj, secondsLeft, readyObj;
    engine::Ref<engine::Label> boxName, restTime, diamondNeed;
    engine::Ref<engine::Sprite> icon;
    // Set by InitBox alone and not refreshed in between; OnClick does nothing while it is false.
    bool _couldOpen = false;

    BOOST_DESCRIBE_CLASS(BoxCell, (), (seat, OnClick), (),
                         (empty, lockedObj, secondsLeft, readyObj, boxName, restTime, diamondNeed, icon))
};

}  // namespace ZQ
