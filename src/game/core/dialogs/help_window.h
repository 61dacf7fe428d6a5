#pragma once
#include <string>

#include "engine/lists.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Explains a feature: what its help button opens.
class HelpWindow : public UIBaseWindow {
public:
    static constexpr const char* HELP_WINDOW_NAME = "HelpWindow";

    void SetText(const std::string& title, const std::string& content);

protected:
    void Created() override;

private:
    void FitToText();

    engine::Ref<engine::Label> contentLabel, titleLabel;
    engine::Ref<engine::Button> close;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Sprite> board;
    engine::Ref<engine::Node> head;  // the title and the close button
    float leastRoom = 0;             // for the picture beside the text

    float _fullRoom = 0, _fullHeight = 0;  // of the text and of the board, as the layout has them

    BOOST_DESCRIBE_CLASS(HelpWindow, (UIBaseWindow), (), (),
                         (contentLabel, close, titleLabel, scrollView, board, head, leastRoom))
};

class HelpWindowController : public BaseUIController {
public:
    static std::shared_ptr<HelpWindowController> instance;

    void OpenHelpWindow(const std::string& title, const std::string& text);  // text ids
    void Clear(bool clearInstance) override;

private:
    engine::Ref<HelpWindow> _ui;
};

}  // namespace ZQ
