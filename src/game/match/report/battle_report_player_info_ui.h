/*
 * Declares the first page, which is supplied in separate steps: InitBattleInfoPanel connects the
 * buttons to the window, SetResult takes the outcome, and Started fetches the figures itself.
 */
#pragma once
#include "battle/match/battle_result.h"
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

class BattleReportUI;
class PlayerReport;

// The report's first page: both players' totals, the own ones on the left.
class BattleReportPlayerInfoUI : public engine::Component {
public:
    void InitBattleInfoPanel(BattleReportUI* window);
    // Touches only the two win marks, which Started leaves alone, so the two may run in either
    // order.
    void SetResult(BattleResult result);

protected:
    void Started() override;

private:
    // Pointers to the widgets of one half, put together just for a call of Show. Started fills it
    // by position, so a change in the order of the members has to be made there too.
    struct Side {
        engine::Sprite* portrait;
        engine::Label *nickName, *breakDamage, *killCount, *goldCount, *crystalCount;
    };
    static void Show(const PlayerReport* report, const Side& side);
    void OnLeftPortrait();
    void OnRightPortrait();

    engine::Ref<engine::Sprite> leftSprite, rigthSprite;
    engine::Ref<engine::Label> leftNickName, leftBreakDamage, leftKillCount, leftGoldCount, leftCrystalCount;
    engine::Ref<engine::Label> rightNickName, rightBreakDamage, rightKillCount, rightGoldCount, rightCrystalCount;
    engine::Ref<engine::Label> battleTime;
    engine::Ref<engine::Button> confirm, share;  // the first turns the page, the second leaves
    engine::Ref<engine::Button> leftPortrait, rightPortrait;
    // Seen from the own side: the left mark stands for a win, the right one for a loss.
    engine::Ref<engine::Node> teamLeftWin, teamRightWin;

    BOOST_DESCRIBE_CLASS(BattleReportPlayerInfoUI, (), (), (),
                         (leftSprite, rigthSprite, leftNickName, leftBreakDamage, leftKillCount, leftGoldCount,
                          leftCrystalCount, rightNickName, rightBreakDamage, rightKillCount, rightGoldCount,
                          rightCrystalCount, battleTime, confirm, share, leftPortrait, rightPortrait, teamLeftWin,
                          teamRightWin))
};

}  // namespace ZQ
