/*
 * Fills the versus screen in one call: the battle's two names go to its own labels, and each
 * player's data to the half on that side.
 */
#pragma once
#include "game/match/matching/vs_player_ui.h"

namespace ZQ {

struct VSPanelData {
    std::string battleGradeName, battleSceneName;
};

// The versus screen: who meets whom, and where.
class VSPanelController : public engine::Component {
public:
    static constexpr const char* name = "VSPanel";

    // GameMgr::Instance has to exist by now, because both halves read the battle type from it.
    void InitData(const VSPanelData& battle, const VSPlayerData& left, const VSPlayerData& right) {
        battleName->text(battle.battleGradeName);
        battleDesc->text(battle.battleSceneName);
        playerLeft->InitData(left);
        playerRight->InitData(right);
    }

private:
    engine::Ref<VSPlayerUI> playerLeft, playerRight;
    engine::Ref<engine::Label> battleName, battleDesc;

    BOOST_DESCRIBE_CLASS(VSPanelController, (), (), (), (playerLeft, playerRight, battleName, battleDesc))
};

}  // namespace ZQ
