/*
 * Declares a cell of the window for begging, which fills it through Init and switches its
 * selection from outside.
 */
#pragma once
#include "engine/node.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class BegCardUI;
class UpgradeProgress;

class BegCardCell : public ZQCell {
public:
    static constexpr const char* CELL_NAME = "BegCardCell";

    void Init(int cid, BegCardUI* window);
    int cid() const { return _cid; }
    // The marker's visibility is the selection itself; there is no second flag to keep in step.
    bool isSelected() const { return selectedObj->active(); }
    void SetSelectedObjVisible(bool isVal) { selectedObj->active(isVal); }

protected:
    void Created() override;

private:
    void Refresh();
    void OnRequestClick();

    engine::Ref<engine::Sprite> iconSprite, frameSprite, topFrame;
    engine::Ref<engine::Label> cardNameLabel, levelLabel;
    engine::Ref<UpgradeProgress> progress;
    engine::Ref<engine::Node> selectedObj;
    engine::Ref<engine::Button> requestBtn, detailBtn, selectBtn;
    // Handed over by Init, unlike the widgets, and therefore not in the description below.
    engine::Ref<BegCardUI> parent;
    int _cid = 0;

    BOOST_DESCRIBE_CLASS(BegCardCell, (ZQCell), (), (),
                         (iconSprite, frameSprite, topFrame, cardNameLabel, levelLabel, progress, selectedObj,
                          requestBtn, detailBtn, selectBtn))
};

}  // namespace ZQ
