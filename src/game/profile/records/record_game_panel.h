#pragma once
#include "battle/frame/lock_step_engine.h"
#include "engine/widget.h"

namespace ZQ {

// Speed, pause and stop of a replay. The buttons come with a touch, and leave again.
class RecordGamePanel : public engine::Component {
public:
    static constexpr const char* recordGamePanelName = "RecordGamePanel";

    void OnSpeedClick();
    void OnPauseClick();
    void OnStopClick();

protected:
    void Started() override { HideBtn(); }
    void Frame() override;

private:
    static constexpr int buttonHideTime = 6;  // seconds of game time

    void SetTimeScale();
    void HideBtn() { Slide(false); }
    void ShowBtn() { Slide(true); }
    void Slide(bool in);

    engine::Ref<engine::Button> TimeScale, Pause, Close;
    LockStepSpeedType playSpeed = LockStepSpeedType::One;
    float _fingerReleaseTime = 0;
    bool _btnHide = false, _paused = false;

    BOOST_DESCRIBE_CLASS(RecordGamePanel, (), (OnSpeedClick, OnPauseClick, OnStopClick), (), (TimeScale, Pause, Close))
};

}  // namespace ZQ
