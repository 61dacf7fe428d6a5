#pragma once
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

class PortraitChangeUI;
struct SDPortrait;

// A portrait that can be chosen.
class IconCell : public engine::Component {
public:
    static constexpr const char* ICON_CELL_NAME = "PortraitCell";

    void Init(const SDPortrait& row, PortraitChangeUI* window);  // the account's own is chosen at once
    void OnClick();
    void SetBHSpriteVisible(bool isVisible);
    const SDPortrait* model() const { return _model; }

private:
    engine::Ref<engine::Sprite> iconSprite;
    engine::Ref<engine::Node> bhObj, duigouObj;  // frame and tick of the chosen one
    const SDPortrait* _model = nullptr;
    engine::Ref<PortraitChangeUI> lastWindow;

    BOOST_DESCRIBE_CLASS(IconCell, (), (OnClick), (), (iconSprite, bhObj, duigouObj))
};

}  // namespace ZQ
