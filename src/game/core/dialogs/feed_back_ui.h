/*
 * Declares a window with an input field, a button that submits it and one that hides the window.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// What the player wants to tell the makers.
class FeedBackUI : public UIBaseWindow {
public:
    static constexpr const char* NAME = "FeedBackPanel";
    // The window created last; null again once that one is destroyed.
    static FeedBackUI* instance;

protected:
    void Created() override;
    void Destroyed() override;

private:
    void OnSubmit();

    engine::Ref<engine::Button> submit, onClose;
    engine::Ref<engine::InputField> input;

    BOOST_DESCRIBE_CLASS(FeedBackUI, (UIBaseWindow), (), (), (submit, onClose, input))
};

}  // namespace ZQ
