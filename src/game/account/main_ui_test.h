#pragma once
#include "engine/component.h"

namespace ZQ {

// A developers' panel: gifts from the test routes of the HTTP server, and the forum.
class MainUITest : public engine::Component {
protected:
    void Started() override;

private:
    void Draw();

    bool _isShown = false;

    BOOST_DESCRIBE_CLASS(MainUITest, (), (), (), ())
};

}  // namespace ZQ
