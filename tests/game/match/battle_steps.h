#pragma once
// Into a battle and out of it, for every journey that needs one.
//
//     LogIn();
//     StartLadderBattle();
//     EndBattle(BattleResult::Win);
//     LeaveBattle();

#include "battle/match/battle_result.h"

namespace ZQ::Hand {

void BeginLadderMatch();   // from the main screen or the ladder, until the matching window shows
void AwaitBattle();        // until the versus screen is gone, the HUD stands and the battle runs
void StartLadderBattle();  // both: against the server's own player, or a second game that is matching already

// Without the HUD: orders up to so many of the hand's cards, and waits until they stand. Answers how many it could pay.
int BuildTroops(int count);

// At once, by taking a side's life, and on until the end window of the ladder shows its awards. Only against the
// server's own player: a second game would compute another end.
void EndBattle(BattleResult result);
void DecideBattle(BattleResult result);  // the same in any mode, without waiting for a window
void PlayToTheEnd();                     // by the rules, in long frames; whoever does nothing loses in some minutes

void OpenWonBox();   // turns all cards of the box that is opening, and closes it
void LeaveBattle();  // from the end window, by way of a won box, to the main window; its pop-ups stay

}  // namespace ZQ::Hand
