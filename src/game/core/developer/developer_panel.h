#pragma once
#include "engine/component.h"

namespace ZQ {

// Starts what no window starts.
class DeveloperPanel : public engine::Component {
protected:
    void Created() override;

    BOOST_DESCRIBE_CLASS(DeveloperPanel, (), (), (), ())
};

}  // namespace ZQ
