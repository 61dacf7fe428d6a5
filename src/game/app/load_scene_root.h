#pragma once
#include "engine/component.h"

namespace ZQ {

// In the scene "Load": shows the loading screen.
class LoadSceneRoot : public engine::Component {
public:
    static LoadSceneRoot* instance;

protected:
    void Created() override;
    void Destroyed() override;

    BOOST_DESCRIBE_CLASS(LoadSceneRoot, (), (), (), ())
};

}  // namespace ZQ
