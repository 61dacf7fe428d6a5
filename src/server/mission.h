#pragma once
#include "server/session.h"

namespace ZQ::Server {

// What the daily missions count. The file knows them by their number: new ones go to the end.
enum class Deed { UpgradeCard, FinishBattle, WinBattle, FriendBattle, ClimbTower };
void Count(Account& account, Deed deed);

// It may raise the VIP grade; the player hears of both by a push.
void GainVipExperience(Account& account, int experience);

}  // namespace ZQ::Server
