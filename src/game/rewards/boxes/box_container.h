/*
 * Declares the slot widget, which shares its box and redraws it through Frame. A slot without a
 * box is a normal state, drawn as emptyBox.
 */
#pragma once
#include "engine/widget.h"
#include "game/rewards/boxes/box_scene_mgr.h"

namespace ZQ {

// One slot of the main screen.
class BoxContainer : public engine::Component {
public:
    int seat = 0;
    engine::Ref<engine::Button> uiButton;

    const std::shared_ptr<Box>& box() const { return _box; }  // or none
    void SetBox(std::shared_ptr<Box> box);
    void Show();
    void UpdateTime();
    void OnBoxClick();
    // Needs a box in the slot: it reads the seat of _box without a test, which OnBoxClick makes
    // first.
    void OpenBoxOpeningPanel();

protected:
    void Created() override;
    void Frame() override { UpdateTime(); }

private:
    void ShowScene(BoxAnimType animation);
    void ShowView(const engine::Node* view);

    engine::Ref<engine::TextureWidget> icon;
    engine::Ref<engine::Label> leftTime, boxName;
    engine::Ref<engine::Node> unlockedBox, lockingBox, lockedBox, emptyBox;
    // What ShowScene drew last; none makes the next call draw afresh.
    BoxAnimType _lastBoxAnimation = BoxAnimType::none;
    std::shared_ptr<Box> _box;

    BOOST_DESCRIBE_CLASS(BoxContainer, (), (seat), (),
                         (icon, leftTime, boxName, unlockedBox, lockingBox, lockedBox, emptyBox))
};

}  // namespace ZQ
