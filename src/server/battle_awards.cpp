/*
 * Works out the gold and boxes of one finished battle from its result, the player's grade and his
 * wins of the day, and books them through HandOver. The caller must have set gameResult in told;
 * the rest of the awards is written there.
 */
#include "server/battle_awards.h"

#include <algorithm>

#include "base/text.h"
#include "battle/match/battle_result.h"
#include "data/tables/general.h"
#include "server/awards.h"
#include "server/daily.h"
#include "server/holdings.h"

namespace ZQ::Server {
namespace {

constexpr int winsWithBox = 3, winsWithGold = 20;  // a day
constexpr int boxOfWins = 1;
constexpr int goldDescription = 1, boxDescription = 11;  // SDAwardDescription

struct Wins {
    static constexpr std::string_view keptAs = "ladderWins";
    int count = 0;  // on the ladder
    int friendly = 0;
};
BOOST_DESCRIBE_STRUCT(Wins, (), (count, friendly))

}  // namespace

int AwardBattle(Account& account, int grade, GAME_MODE_CLIENT gameMode,
                Protocol::ServerPushInterface::OnGameOver::PlayerResult& told) {
    const bool isWon = IsWin(static_cast<BattleResult>(told.gameResult));
    const SDGrade* row = SDGrade::GetElement(Str(grade));
    int gold = isWon && row ? row->GoldAward : 0;
    told.goldMultiple = isWon && HoldsTimeCard(account, PropsType::GoldCard) ? 2 : 1;
    if (gameMode == GAME_MODE_CLIENT::ONE_VERSUS_ONE) {
        // A loss adds 0, so the count is also right for the limits told below.
        const int wins = account.Of<Daily<Wins>>().Today(account.world).count += isWon;
        // Set, not multiplied: the first win with a gold card still brings twice the gold, not
        // four times.
        if (isWon && wins == 1) told.goldMultiple = 2;  // with a gold card no more than that
        if (wins > winsWithGold) gold = 0;
        if (isWon && wins <= winsWithBox)
            told.awardList.push_back({static_cast<int>(AwardType::Box), boxOfWins, boxDescription, {}, {}, {}});
        // Capped for display: after five wins it reads 3 of 3.
        told.awardLimitList.push_back({static_cast<int>(AwardType::Box), std::min(wins, winsWithBox), winsWithBox});
        told.awardLimitList.push_back({static_cast<int>(AwardType::Gold), std::min(wins, winsWithGold), winsWithGold});
    } else if (gameMode < GAME_MODE_CLIENT::CHAMPIONSHIP_RANDOM) {
        if ((account.Of<Daily<Wins>>().Today(account.world).friendly += isWon) > winsWithGold) gold = 0;
    }
    // Comes after the limits, so a 21st win stays at 0.
    gold *= told.goldMultiple;
    if (gold) told.awardList.push_back({static_cast<int>(AwardType::Gold), gold, goldDescription, {}, {}, {}});
    told.awardList = HandOver(account, std::move(told.awardList));
    // Gold of the battle alone, without what a box held.
    return gold;
}

}  // namespace ZQ::Server
