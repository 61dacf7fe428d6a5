#pragma once
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// A window during which nothing of the battle moves: neither its clock nor game time.
class PauseWindow : public UIBaseWindow {
public:
    void ShowUI(bool setCurrent) override;

protected:
    void Created() override { Init(); }
    void Enabled() override { Pause(); }
    void OnCancelClick();  // all goes on as it was

private:
    void Pause();

    float _pausedTimeScale = 1;
    bool _pausing = false;

    BOOST_DESCRIBE_CLASS(PauseWindow, (UIBaseWindow), (), (), ())
};

}  // namespace ZQ
