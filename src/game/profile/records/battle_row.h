#pragma once
#include <string>

#include "engine/node.h"
#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"
#include "net/messages/history.h"

namespace ZQ {

// What the rows of all past battles show: two players, the battle's age, and the button to watch it. Layouts take it
// from the style "battle row".
class BattleRow : public ZQCell {
public:
    static std::string GetResult(int result);  // in the player's language; empty for an unknown one

protected:
    using Participant = Protocol::History1V1::Player;

    void ShowBattle(const Protocol::History1V1& entry, const Participant* left,
                    const Participant* right);  // may be none
    virtual void OnPlayCallback() = 0;
    void Created() override { view->clicked.Add(this, &BattleRow::OnPlayCallback); }
    static void SetUsable(engine::Button* button, bool isUsable);
    static void OpenProfileOf(const Participant& player);

private:
    engine::Ref<engine::Button> view;
    engine::Ref<engine::Sprite> leftUserPortrait, rightUserPortrait;
    engine::Ref<engine::Node> battleInfo, championshipInfo;  // a championship shows no points
    engine::Ref<engine::Label> leftUserNickName, leftUserScore, rightUserNickName, rightUserScore;
    engine::Ref<engine::Label> leftChampionshipPlayer, rightChampionshipPlayer, passTime;

    BOOST_DESCRIBE_CLASS(BattleRow, (ZQCell), (), (),
                         (view, leftUserPortrait, rightUserPortrait, battleInfo, championshipInfo, leftUserNickName,
                          leftUserScore, rightUserNickName, rightUserScore, leftChampionshipPlayer,
                          rightChampionshipPlayer, passTime))
};

}  // namespace ZQ
