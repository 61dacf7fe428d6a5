#pragma once
#include <string>
#include <vector>

#include "engine/widget.h"

namespace ZQ {

// An entry of the old training list.
class TrainingGuideIndex : public engine::Component {
protected:
    void Enabled() override;

private:
    void OnClick();

    int battleGuideIndex = 0;  // its number, and its row of SDBattleGuideIndex
    std::string gameType;      // SDBattle
    engine::Ref<engine::Node> finished, award, unlocked, locked;
    std::vector<engine::Ref<engine::Sprite>> sprites;
    bool _locked = false;

    BOOST_DESCRIBE_CLASS(TrainingGuideIndex, (), (), (),
                         (battleGuideIndex, gameType, finished, award, unlocked, locked, sprites, OnClick))
};

}  // namespace ZQ
