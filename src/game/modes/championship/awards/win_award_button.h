#pragma once
#include "engine/widget.h"

namespace ZQ {

// A stop on the road of wins. Its single award glows while it can be claimed.
class WinAwardButton : public engine::Component {
public:
    int winCount = 0;

    void Refresh();

protected:
    void Created() override;

private:
    void OnClick();

    engine::Ref<engine::Button> winBtn;
    engine::Ref<engine::Node> alreadyGetAwardSprite, awardObj, lightObj;
    engine::Ref<engine::Sprite> iconSprite;

    BOOST_DESCRIBE_CLASS(WinAwardButton, (), (winCount), (),
                         (winBtn, alreadyGetAwardSprite, awardObj, iconSprite, lightObj))
};

}  // namespace ZQ
