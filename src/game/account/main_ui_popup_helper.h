#pragma once
#include "engine/component.h"

namespace ZQ {

// Opens the pop-ups of the main screen, each when the one before it has been closed. It goes with the last of them, or
// with the main scene.
class MainUIPopupHelper : public engine::Component {
public:
    static constexpr const char* MAINUI_POPUP_HELPER = "MainUIPopupHelper";
    static inline engine::Ref<MainUIPopupHelper> instance;

protected:
    void Created() override { instance = this; }
    void Started() override { Start(ShowPopups()); }

private:
    engine::Routine ShowPopups();
    void ShowGuideOrAdvice();

    bool isShowAnyPanel = false;

    BOOST_DESCRIBE_CLASS(MainUIPopupHelper, (), (), (), ())
};

}  // namespace ZQ
