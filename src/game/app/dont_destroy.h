#pragma once
#include "engine/node.h"

namespace ZQ {

// Keeps its node when the scene changes.
class DontDestroy : public engine::Component {
protected:
    void Created() override { node()->KeepAcrossScenes(); }

    BOOST_DESCRIBE_CLASS(DontDestroy, (), (), (), ())
};

}  // namespace ZQ
