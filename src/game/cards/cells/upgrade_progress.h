#pragma once
#include "engine/widget.h"

namespace ZQ {

struct SDCard;

// A card's copies against those that its next level takes: a blue bar, a green one when they suffice, a red one at the
// top level. Layouts place it, in any width: <use template="Prefab/UI/CardUI/UpgradeProgress" field="progress"/>
class UpgradeProgress : public engine::Component {
public:
    // True when the copies suffice.
    bool Show(const SDCard& row, int copies);        // with the glow, when gold does, too
    bool ShowCopies(const SDCard& row, int copies);  // leaves the glow as it is
    void ShowGlowByGold(const SDCard& row);          // for the copies that are shown

    engine::Ref<engine::Node> redObj, greenObj, flowLightObj;
    engine::Ref<engine::Sprite> blueSprite;
    engine::Ref<engine::Label> countLabel;

protected:
    void Created() override;

private:
    engine::Vec2 drawnFor{0};  // the size that its parts have been laid out for

    BOOST_DESCRIBE_CLASS(UpgradeProgress, (), (redObj, greenObj, flowLightObj, blueSprite, countLabel), (), (drawnFor))
};

}  // namespace ZQ
