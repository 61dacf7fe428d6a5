/*
 * Declares the portrait picker and its cells. The window owns the choice: it remembers one marked
 * cell, and a cell only reports clicks and shows or hides its mark. The opener supplies
 * confirmCallback to receive the result.
 */
#pragma once
#include <functional>
#include <vector>

#include "engine/node.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class ConsortiaLogoCell;

class ConsortiaLogoUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "UnionLogoPanel";

    void CreateCells();
    void SetDefaultSelectAndUnSelectCell(int defaultPortrait);
    void SwitchSelectAndUnSelectCell(ConsortiaLogoCell* cell);

    // Gets the marked cell's portrait number on confirming; cancelling does not call it.
    std::function<void(int portrait)> confirmCallback;

protected:
    void Created() override;

private:
    void OnConfirmClick();

    // These numbers go both to LogoSprite and to the callback.
    static constexpr int portraits[] = {1, 2, 3, 4, 5};
    engine::Ref<engine::Grid> portraitGrid;
    engine::Ref<engine::Button> confirmBtn, cancleBtn;
    std::vector<engine::Ref<ConsortiaLogoCell>> cellList;
    // Empty until a first cell is marked.
    engine::Ref<ConsortiaLogoCell> lastSelectCell;

    BOOST_DESCRIBE_CLASS(ConsortiaLogoUI, (UIBaseWindow), (), (), (portraitGrid, confirmBtn, cancleBtn))
};

class ConsortiaLogoCell : public ZQCell {
public:
    static constexpr const char* CELL_NAME = "UnionLogoCell";

    void Init(int portrait, ConsortiaLogoUI* picker);
    int portrait() const { return _portrait; }
    void SetSelectObjVisible(bool isVal) { selectObj->active(isVal); }

protected:
    void Created() override;

private:
    engine::Ref<engine::Sprite> portraitSprite;
    engine::Ref<engine::Node> selectObj;
    engine::Ref<engine::Button> selectBtn;
    // Set by Init, which must run before the cell can be clicked.
    engine::Ref<ConsortiaLogoUI> consortiaLogoUI;
    int _portrait = 0;

    BOOST_DESCRIBE_CLASS(ConsortiaLogoCell, (ZQCell), (), (), (portraitSprite, selectObj, selectBtn))
};

}  // namespace ZQ
