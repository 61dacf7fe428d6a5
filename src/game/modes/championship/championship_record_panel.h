#pragma once
#include "engine/lists.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class TVCell;

// Recorded battles of the championship's mode. It lies inside the window of the run.
class ChampionshipRecordPanel : public UIBaseWindow {
public:
    static constexpr const char* CHAMPIONSHIP_RECORDPANEL_NAME = "ChampionshipRecordPanel";

    void Refresh();
    void RefreshVote(int recordId);

protected:
    void Created() override;

private:
    void OnBackClick();

    engine::Ref<engine::Grid> recordGrid;
    engine::Ref<engine::Button> back;
    engine::Ref<engine::Node> noBattleLogObj;
    PooledCells<TVCell> cellList;

    BOOST_DESCRIBE_CLASS(ChampionshipRecordPanel, (UIBaseWindow), (), (), (recordGrid, back, noBattleLogObj))
};

}  // namespace ZQ
