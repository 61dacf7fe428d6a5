#pragma once
#include "game/guide/pause_window.h"

namespace engine {
class Button;
}

namespace ZQ {

// Asks whether the rest of a lesson is to be skipped, which counts as a win.
class SkipTutotrialWindowUI : public PauseWindow {
public:
    static constexpr const char* UI_NAME = "SkipTutorialWindow";

protected:
    void Created() override;

private:
    void OnConfirmClick();

    engine::Ref<engine::Button> confirm, cancel;

    BOOST_DESCRIBE_CLASS(SkipTutotrialWindowUI, (PauseWindow), (), (), (confirm, cancel))
};

}  // namespace ZQ
