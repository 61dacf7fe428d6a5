#pragma once
#include <string>

#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// The banner. It outlasts scenes, and looks for the next announcement whenever one would have rolled by.
class ScreenAnnounceUI : public UIBaseWindow {
public:
    static constexpr const char* PATH = "ScreenAnnounceUI";

protected:
    void Created() override;
    void Frame() override;
    void LateFrame() override;

private:
    void Roll(const std::string& announcement);
    void HideBanner();

    engine::Ref<engine::Label> text;
    engine::Ref<engine::Panel> lane;  // through which the text rolls
    float rolled = 0;                 // the clip moves it: at 0 the text is about to enter, at 1 it has left
    float battleDrop = 0;             // how much lower it stands in a battle
    float showInterval = 7;           // seconds
    double lastShowTime = 0;
    bool isShow = false;

    BOOST_DESCRIBE_CLASS(ScreenAnnounceUI, (UIBaseWindow), (), (), (text, lane, rolled, battleDrop))
};

}  // namespace ZQ
