#pragma once
#include "engine/widget.h"

namespace ZQ {

// Lets a picture that fills the screen of the design cover one of any other shape, in its own proportions.
class BGScale : public engine::Component {
public:
    static void CoverScreen(engine::Widget* widget);

protected:
    void Started() override;

    BOOST_DESCRIBE_CLASS(BGScale, (), (), (), ())
};

}  // namespace ZQ
