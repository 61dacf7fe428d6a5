/*
 * Ties a test scene's widgets to their handlers: the described members are found by name, and the
 * handlers are public so that they can be called from outside.
 */
#pragma once
#include "game/core/widgets/auto_select_scroll_view.h"
#include "game/core/widgets/paging_scroll_controller.h"
#include "game/core/widgets/scroll_view_helper.h"
#include "game/core/widgets/select_page.h"

namespace ZQ {

// A list of a thousand rows, pages with their dots, and a row of cards.
class ListTest : public engine::Component {
public:
    void ShowPage();
    void NextCard() { cards->MoveToNextIndex(); }
    void PreviousCard() { cards->MoveToPreviousIndex(); }

protected:
    void Started() override;

private:
    engine::Ref<ScrollViewHelper> list;
    engine::Ref<engine::Node> row;  // its template
    engine::Ref<PagingScrollController> pages;
    // Dot i stands for page i, so they must be in the order of the pages.
    std::vector<engine::Ref<SelectPage>> dots;
    engine::Ref<AutoSelectScrollView> cards;

    BOOST_DESCRIBE_CLASS(ListTest, (), (ShowPage, NextCard, PreviousCard), (), (list, row, pages, dots, cards))
};

// Labels one row of the list. ShowRow reads the index from a DragScrollViewHelper, which has to
// sit on the same node.
class ListTestRow : public engine::Component {
public:
    void ShowRow();

private:
    engine::Ref<engine::Label> label;

    BOOST_DESCRIBE_CLASS(ListTestRow, (), (ShowRow), (), (label))
};

}  // namespace ZQ
