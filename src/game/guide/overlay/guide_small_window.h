/*
 * Shows an explaining window until it is clicked, then runs the callback handed to Show.
 */
#pragma once
#include <functional>

#include "engine/widget.h"

namespace ZQ {

// Explains one thing in pictures, until a click.
class GuideSmallWindow : public engine::Component {
public:
    void Show(bool hideBottomWindow, std::function<void()> callback);

protected:
    void Created() override { bgBtn->clicked.Add(this, &GuideSmallWindow::OnBtnClick); }

private:
    void OnBtnClick();

    engine::Ref<engine::Button> bgBtn;
    // Remembered from Show, so that the click brings the HUD's bottom window back only if it was
    // to be hidden.
    bool _hideBottomWindow = false;
    std::function<void()> _callback;

    BOOST_DESCRIBE_CLASS(GuideSmallWindow, (), (), (), (bgBtn))
};

}  // namespace ZQ
