#pragma once
#include "game/modes/championship/awards/final_award_ui.h"

namespace ZQ {

class BattlePressedBtns;

// A final award that names its wins, and tells of its box while it is held.
class EvolutFinalAwardUI : public FinalAwardUI {
protected:
    void Created() override;
    void Refresh() override;

private:
    engine::Ref<BattlePressedBtns> helpBtn;
    engine::Ref<engine::Label> winCntLabel;
    std::string _defaultStr;  // of that label

    BOOST_DESCRIBE_CLASS(EvolutFinalAwardUI, (FinalAwardUI), (), (), (helpBtn, winCntLabel))
};

}  // namespace ZQ
