#pragma once
#include "engine/widget.h"

namespace ZQ {

// A small button that says what the selected building would sell for.
class BattleCardSold : public engine::Component {
public:
    enum class State { Normal, Hover, Pressed, Disabled };
    void SetState(State state);

protected:
    void Enabled() override;

private:
    engine::Ref<engine::Label> cost;

    BOOST_DESCRIBE_CLASS(BattleCardSold, (), (), (), (cost))
};

}  // namespace ZQ
