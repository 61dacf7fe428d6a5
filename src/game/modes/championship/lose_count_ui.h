#pragma once
#include <vector>

#include "game/modes/championship/lose_count_iterm.h"

namespace ZQ {

// The lives of a run; the lost ones come first.
class LoseCountUI : public UIBaseWindow {
public:
    void SetLoseCount(int loseCount) {
        if (loseCount > std::ssize(numSpriteList)) return;
        for (int i = 0; i < std::ssize(numSpriteList); ++i) numSpriteList[i]->SetLosed(i < loseCount);
    }

private:
    std::vector<engine::Ref<LoseCountIterm>> numSpriteList;

    BOOST_DESCRIBE_CLASS(LoseCountUI, (UIBaseWindow), (), (), (numSpriteList))
};

}  // namespace ZQ
