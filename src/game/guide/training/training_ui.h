#pragma once
#include "engine/lists.h"
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// The old list of training battles, which slides in up to the player's next one.
class TrainingUI : public UIBaseWindow {
public:
    static constexpr const char* TRAINING_PANEL_NAME = "TrainingPanel";

protected:
    void Created() override;
    void Enabled() override { Start(SlideIn()); }
    void Disabled() override { PutListAside(); }

private:
    void OnBtnClick();
    void PutListAside();
    engine::Routine SlideIn();

    engine::Ref<engine::Button> close, help;
    engine::Ref<engine::ScrollView> scrollView;
    int _traingingCnt = 0;

    BOOST_DESCRIBE_CLASS(TrainingUI, (UIBaseWindow), (), (), (close, help, scrollView))
};

}  // namespace ZQ
