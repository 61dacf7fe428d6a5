#pragma once
#include "game/match/report/battle_report_grid.h"

namespace ZQ {

class BattleReportUI;

// The report's second page: every card of both sides. A column's first press puts its highest values first, and each
// further one turns the order round.
class BattleReportCharacterInfoUI : public engine::Component {
public:
    void InitBattleInfoPanel(BattleReportUI* window);

protected:
    void Started() override;

private:
    using Cell = BattleReportCharacterInfoCell;

    void SortByDamage() { SortBy(&Cell::damageVal, sortByDamageBtn); }
    void SortByRecvDamage() { SortBy(&Cell::recvDamageVal, sortByRecvDamageBtn); }
    void SortByHeal() { SortBy(&Cell::healVal, sortByHealBtn); }
    void SortBy(BattleReportGrid::Column column, engine::Button* head);

    engine::Ref<BattleReportGrid> leftGrid, rightGrid;
    engine::Ref<engine::Button> playerReport, backGame, sortByDamageBtn, sortByRecvDamageBtn, sortByHealBtn;
    BattleReportGrid::Column _decreasing = nullptr;  // the column whose highest values stand first, if any

    BOOST_DESCRIBE_CLASS(BattleReportCharacterInfoUI, (), (), (),
                         (leftGrid, rightGrid, playerReport, backGame, sortByDamageBtn, sortByRecvDamageBtn,
                          sortByHealBtn))
};

}  // namespace ZQ
