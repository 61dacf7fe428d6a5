#pragma once

namespace ZQ {

// From the own player's view. Perfect: the winner's side lost no life. Peers know the numbers.
enum class BattleResult { Lose, Win, Draw, PerfectWin, PerfectLose, Unbelievable, Default };

constexpr bool IsWin(BattleResult result) { return result == BattleResult::Win || result == BattleResult::PerfectWin; }
constexpr bool IsLoss(BattleResult result) {
    return result == BattleResult::Lose || result == BattleResult::PerfectLose;
}

}  // namespace ZQ
