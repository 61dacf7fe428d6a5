#pragma once
#include "game/guide/pause_window.h"

namespace engine {
class Button;
}

namespace ZQ {

// The pause of an academy battle: go on, begin again, or leave.
class GuideEndUI : public PauseWindow {
public:
    static constexpr const char* GUIDE_END_UI = "EndGameWindow";

protected:
    void Created() override;

private:
    void OnConfirmClick();
    void OnOnceAgainBtnClick();
    void GiveUpBattle();

    engine::Ref<engine::Button> confirm, cancel, onceAgainBtn;

    BOOST_DESCRIBE_CLASS(GuideEndUI, (PauseWindow), (), (), (confirm, cancel, onceAgainBtn))
};

}  // namespace ZQ
