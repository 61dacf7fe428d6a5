#pragma once
#include "engine/component.h"

namespace ZQ {

// Marks the map of a chapter.
class WarChapterUI : public engine::Component {
    BOOST_DESCRIBE_CLASS(WarChapterUI, (), (), (), ())
};

}  // namespace ZQ
