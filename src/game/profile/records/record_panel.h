/*
 * Declares a window that draws from the model of RecordController and keeps no battle list of its
 * own. Its rows live in two pooled lists, of which a refresh fills at most one.
 */
#pragma once
#include "engine/lists.h"
#include "engine/widget.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class RecordCell;
class TVCell;
namespace Protocol {
struct TVHistory;
}

// Past battles on two tabs: the player's own, and the featured ones of each grade.
class RecordPanel : public UIBaseWindow {
public:
    static constexpr const char* PANEL_NAME = "RecordPanel";

    void RefreshUI() override;  // the list that is chosen
    void OnRecordBtnClick();
    // Does nothing unless the TV tab is on and the model has a list for its current grade.
    void RefreshTv();
    void RefreshVote(int recordId);

protected:
    void Created() override;

private:
    void Refresh();
    void RefreshTVList(const std::vector<Protocol::TVHistory>& entries);
    void ClearRows();
    void OnBackClick();
    void OnTvBtnClick();
    void ShowTvOf(int grade);
    void OnNextGradBtnClick();
    void OnPreviousGradBtnClick();

    engine::Ref<engine::Label> windowLable, titleLable;
    engine::Ref<engine::Grid> tvGrid, recordGrid;
    engine::Ref<engine::ScrollView> tvScrollView, recordScrollView;
    engine::Ref<engine::Button> back, recordBtn, tvBtn, nextGrad, previousGrad;
    engine::Ref<engine::Toggle> recordTg, tvTg;
    engine::Ref<engine::Node> noBattleLogObj, noTVObj;
    PooledCells<RecordCell> _ownRows;
    PooledCells<TVCell> _tvRows;

    // Boost.Describe makes these fields known by name, so a new widget must be added here to be
    // found that way.
    BOOST_DESCRIBE_CLASS(RecordPanel, (UIBaseWindow), (), (),
                         (windowLable, titleLable, tvGrid, recordGrid, tvScrollView, recordScrollView, back, recordBtn,
                          tvBtn, nextGrad, previousGrad, recordTg, tvTg, noBattleLogObj, noTVObj))
};

}  // namespace ZQ
