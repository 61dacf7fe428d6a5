#pragma once

namespace ZQ {

class PlayerReport;

// The two reports of the battle that stands. None: nothing was counted for that side.
struct ReportSides {
    static ReportSides OfTheBattle();

    const PlayerReport* own = nullptr;
    const PlayerReport* opponent = nullptr;
};

}  // namespace ZQ
