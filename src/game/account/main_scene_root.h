#pragma once
#include "engine/component.h"

namespace ZQ {

// In the main scene: brings up the main screen whenever that scene is loaded.
class MainSceneRoot : public engine::Component {
public:
    static inline MainSceneRoot* instance = nullptr;

    BOOST_DESCRIBE_CLASS(MainSceneRoot, (), (), (), ())
};

}  // namespace ZQ
