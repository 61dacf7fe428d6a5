#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

struct SingleAward;

// Tells what a single award is, while its stop is held.
class SingleAwardInfoUI : public UIBaseWindow {
public:
    void Refresh(const SingleAward& single);

protected:
    void Created() override { _defaultStr = winCntLabel->text(); }

private:
    engine::Ref<engine::Sprite> iconSprite1;
    engine::Ref<engine::Label> numLabel1, winCntLabel, nameLable;
    std::string _defaultStr;  // of winCntLabel

    BOOST_DESCRIBE_CLASS(SingleAwardInfoUI, (UIBaseWindow), (), (), (iconSprite1, numLabel1, winCntLabel, nameLable))
};

}  // namespace ZQ
