/*
 * Rebuilds the list of tiers from the model, one pooled cell for each tier, and puts a note in its
 * place when no cell came out of it.
 */
#include "game/activities/hub/accumulate_ui.h"

#include "base/text.h"

namespace ZQ {

void AccumulateUI::Refresh(const std::shared_ptr<AccumulateModel>& model, int count) {
    const std::string path = Str(Constant::UI_ACTIVITY_PATH, AccumulateActivityCell::UI_NAME);
    _accumulateActivityCellLists.Clear();
    for (const auto& tier : model->data.accumulateGrades)
        if (AccumulateActivityCell* cell = _accumulateActivityCellLists.Add(path, grid->node()))
            cell->Init(model, tier, count);
    emptyNote->active(_accumulateActivityCellLists.empty());
    grid->Reposition();
}

}  // namespace ZQ
