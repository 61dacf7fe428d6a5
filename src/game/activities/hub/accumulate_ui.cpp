#include "game/activities/hub/accumulate_ui.h"

#include "base/text.h"

namespace ZQ {

void AccumulateUI::Init(const std::shared_ptr<AccumulateModel>& model) {
    const std::string path = Str(Constant::UI_ACTIVITY_PATH, AccumulateActivityCell::UI_NAME);
    for (std::size_t tier = 0; tier < model->data.accumulateGrades.size(); ++tier)
        if (AccumulateActivityCell* cell = _accumulateActivityCellLists.Add(path, grid->node()))
            cell->Init(model, tier);
    emptyNote->active(_accumulateActivityCellLists.empty());
    grid->Reposition();
    scrollView->ToStart();
}

void AccumulateUI::RefreshConsumInfo(int count) {
    for (AccumulateActivityCell* cell : _accumulateActivityCellLists) cell->RefreshInfo(count);
}

}  // namespace ZQ
