#pragma once
#include "engine/widget.h"

namespace ZQ {

// Keeps a button silent while sounds are switched off.
class UISoundHelper : public engine::Component {
protected:
    void Started() override;
    void Frame() override;

private:
    engine::Ref<engine::Button> _button;

    BOOST_DESCRIBE_CLASS(UISoundHelper, (), (), (), ())
};

}  // namespace ZQ
