#pragma once
#include "engine/widget.h"

namespace ZQ {

// On the overlay's dialogue: tells whether it was clicked since it was shown.
class AutoDialogueUI : public engine::Component {
public:
    bool clicked() const { return _clicked; }

protected:
    void Created() override { bgBtn->clicked.Add(this, &AutoDialogueUI::OnBtnClick); }
    void Enabled() override { _clicked = false; }

private:
    void OnBtnClick() { _clicked = true; }

    engine::Ref<engine::Button> bgBtn;
    bool _clicked = false;

    BOOST_DESCRIBE_CLASS(AutoDialogueUI, (), (), (), (bgBtn))
};

}  // namespace ZQ
