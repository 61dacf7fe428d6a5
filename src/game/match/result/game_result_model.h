#pragma once
#include <memory>
#include <optional>
#include <vector>

#include "battle/match/battle_result.h"
#include "battle/match/battle_type.h"
#include "game/cards/box_card.h"
#include "game/rewards/awards/award_limit.h"

namespace ZQ {

class Box;

// How a battle ended for the own player, and what it brought.
struct GameResultModel {
    BattleResult result = BattleResult::Lose;
    int gold = 0;
    std::shared_ptr<Box> box{};  // none: none was won
    int changeIntergral = 0;
    int finalIntergral = -1;  // -1: unknown
    int diamond = 0;
    bool isHandleIntegral = false;  // the server left the points as they were
    bool isCancelPerfectWinAddition = false;
    BattleType battleType = BattleType::friendMatch;  // oneVersusOne for all that count for the ladder
    int opponentNumberID = -1;
    bool isDoubleGold = false;
    std::vector<int> cardsCid{};  // new cards, which are shown one by one
    std::optional<AwardLimit> boxLimit{}, goldLimit{};
    std::vector<BoxCard> cardList{};  // in the box

    // Of a stage of the academy
    int stars = 0, timeKeys = 0;
    bool isFirstClearance = false;
    int chapter = 0;
};

}  // namespace ZQ
