#pragma once
#include "engine/component.h"

namespace ZQ {

// On a label: it shows the player's gold, or diamonds, and follows them.
class BalanceLabel : public engine::Component {
public:
    bool diamonds = false;

protected:
    void Enabled() override;
    void Disabled() override;

private:
    void Show();

    BOOST_DESCRIBE_CLASS(BalanceLabel, (), (diamonds), (), ())
};

}  // namespace ZQ
