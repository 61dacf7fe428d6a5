/*
 * Declares the window that lists the cards a grade pack's box can give. It joins a BoxPreview with
 * a scrolling grid of cells, which Init fills anew.
 */
#pragma once
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"
#include "game/shop/window/box_preview.h"

namespace ZQ {

class BattlePressedBtns;
class GradePackCardCell;
class ShopGradePackModel;

// What the box of the grade pack holds.
class GradePackBoxInfoUI : public UIBaseWindow {
public:
    static constexpr const char* GRADE_PACK_BOXINFO_PREFAB_NAME = "GradePackBoxInfoPanel";

    // Uses the preview and grid at once, so the window must have been created before.
    void Init(const ShopGradePackModel* data);  // none: it stays empty

protected:
    void Created() override;

private:
    void CreateGradePackCells(const std::vector<int>& cardList);
    void OnShowGradeCardInfo(BattlePressedBtns* btn, bool isVisible);

    engine::Ref<BoxPreview> preview;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<ZQGrid> grid;
    engine::Ref<engine::Button> closeBtn;
    engine::Ref<engine::Node> allCardsObj;
    // Shared by all cells and filled for the one being held.
    engine::Ref<DetaiInfoUI> cardInfoObj;
    PooledCells<GradePackCardCell> _list;

    BOOST_DESCRIBE_CLASS(GradePackBoxInfoUI, (UIBaseWindow), (), (),
                         (preview, scrollView, grid, closeBtn, allCardsObj, cardInfoObj))
};

}  // namespace ZQ
