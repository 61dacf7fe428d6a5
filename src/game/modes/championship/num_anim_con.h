#pragma once
#include "engine/animation.h"

namespace ZQ {

// A number of wins on the shield, and its echo.
class NumAnimCon : public engine::Component {
public:
    void PlayNumAnim() {
        for (engine::Animator* animator : {animator1.get(), animator2.get()})
            if (animator) animator->Play("UI_EFF_JinBiaoSai_ShuZi");
    }

private:
    engine::Ref<engine::Animator> animator1, animator2;

    BOOST_DESCRIBE_CLASS(NumAnimCon, (), (), (), (animator1, animator2))
};

}  // namespace ZQ
