#pragma once

namespace ZQ {

// From the own player's view. Perfect: the winner's side lost no life. Peers know the numbers.
enum class BattleResult { Lose, Win, Draw, PerfectWin, PerfectLose, Unbelievable, Default };

}  // namespace ZQ
