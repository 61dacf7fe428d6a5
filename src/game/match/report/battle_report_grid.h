#pragma once
#include "engine/lists.h"
#include "game/match/report/battle_report_character_info_cell.h"

namespace ZQ {

// The cards of one side, in the order of a column.
class BattleReportGrid : public engine::Grid {
public:
    using Column = int BattleReportCharacterInfoCell::*;

    void Fill(const PlayerReport* report, const char* cellName);  // none: the side has done nothing
    void SortBy(Column column, bool isIncreasing);

protected:
    void Sort(std::vector<engine::Node*>& cells) const override;

private:
    engine::Ref<engine::Node> emptyNote;
    Column _column = &BattleReportCharacterInfoCell::damageVal;
    bool _isIncreasing = false;

    BOOST_DESCRIBE_CLASS(BattleReportGrid, (engine::Grid), (), (), (emptyNote))
};

}  // namespace ZQ
