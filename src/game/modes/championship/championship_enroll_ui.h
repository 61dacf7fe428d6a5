/*
 * Declares the enrolment window, whose labels and buttons are drawn from the championship model
 * and whose countdown runs in Frame.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class FinalAwardUI;
// A scoped enum declared without its values is still a complete type, so the window can hold one
// by value without including the model.
enum class ChampionEnrollState;

// The championship's poster, for a player who has not enrolled.
class ChampionshipEnrollUI : public UIBaseWindow {
public:
    void Init() { RefreshUI(); }
    void RefreshUI() override;

protected:
    void Created() override;
    void Frame() override;

private:
    void RefreshCommon();
    void SetCountDownTips();
    void SetEnrollBtnState();
    void OnEnrollClick();

    engine::Ref<engine::Label> countDownLabel, peopleNumLabel, openLabel, countDownTips, erollTipsLabel;
    engine::Ref<engine::Label> costDiamondLabel, modeNameLabel, modeDesLabel;
    engine::Ref<engine::Button> closeBtn, helpBtn, goldBtn, diamondBtn, erollBtn;
    engine::Ref<FinalAwardUI> maxFinalAward;
    std::string _defaultStr;                     // of openLabel
    ChampionEnrollState _championEnrollState{};  // as it is drawn

    // Describes the private widget references for reflection by name. The text pattern and the
    // drawn state are plain working data and stay out.
    BOOST_DESCRIBE_CLASS(ChampionshipEnrollUI, (UIBaseWindow), (), (),
                         (countDownLabel, peopleNumLabel, openLabel, countDownTips, erollTipsLabel, costDiamondLabel,
                          modeNameLabel, modeDesLabel, closeBtn, helpBtn, goldBtn, diamondBtn, erollBtn, maxFinalAward))
};

}  // namespace ZQ
