/*
 * Declares one half of the versus screen and the plain data that fills it, so both sides can share
 * one class.
 */
#pragma once
#include <string>

#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

struct VSPlayerData {
    std::string playerName;
    int playerIntergral = 0;  // in a championship: the wins
    std::string playerIcon;
};

// One half of the versus screen.
class VSPlayerUI : public engine::Component {
public:
    void InitData(const VSPlayerData& data);

private:
    // Two pairs of alternatives: InitData writes one of the two name labels and one of the two
    // number labels.
    engine::Ref<engine::Label> playerName, recordPlayerName, playerIngtergral, winCount;
    engine::Ref<engine::Sprite> playerIcon;
    engine::Ref<engine::Node> championshipObj, battleObj, playerScore;

    BOOST_DESCRIBE_CLASS(VSPlayerUI, (), (), (),
                         (playerName, recordPlayerName, playerIngtergral, winCount, playerIcon, championshipObj,
                          battleObj, playerScore))
};

}  // namespace ZQ
