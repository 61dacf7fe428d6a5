/*
 * Fills a list with 1000 rows from one template and selects the dot of the current page.
 */
#include "game/core/developer/list_test.h"

#include "base/text.h"
#include "engine/node.h"

namespace ZQ {

void ListTest::Started() {
    list->Init(row, 1000);
    ShowPage();
}

void ListTest::ShowPage() {
    for (std::size_t i = 0; i < dots.size(); ++i) dots[i]->isSelected(static_cast<int>(i) == pages->pageIndex());
}

// The index counts from 0, so the first row reads "Row 1".
void ListTestRow::ShowRow() { label->text(Str("Row ", node()->Get<DragScrollViewHelper>()->index() + 1)); }

}  // namespace ZQ
