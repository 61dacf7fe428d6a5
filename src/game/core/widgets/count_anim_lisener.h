#pragma once
#include "engine/component.h"

namespace ZQ {

// Hears from the clips that move a card's number of copies when they have ended.
class CountAnimLisener : public engine::Component {
public:
    void fadedoutFinished();
    void fadedinFinished();

    BOOST_DESCRIBE_CLASS(CountAnimLisener, (), (fadedoutFinished, fadedinFinished), (), ())
};

}  // namespace ZQ
