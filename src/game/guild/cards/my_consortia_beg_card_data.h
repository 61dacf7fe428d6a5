#pragma once
#include <map>
#include <memory>
#include <string>

namespace ZQ {

enum class RarityType;
namespace Protocol::ServerResponseInterFace::Scene::UnionHandler {
struct GetBegCardInfo;
}

struct BegCardLimit {
    RarityType rarity{};
    int maxBegCount = 0;                  // below 1: such cards cannot be begged
    int maxGiveCountPerMsg = 0;           // by the player
    int expPerCard = 0, goldPerCard = 0;  // what a copy takes of the day's budget, and what it earns
};

// What the player may beg and give at one grade.
class MyConsortiaBegCardData {
public:
    using Reply = Protocol::ServerResponseInterFace::Scene::UnionHandler::GetBegCardInfo;

    explicit MyConsortiaBegCardData(const Reply& reply);

    long long begCardLeftTime() const;  // ms until the next beg; -1: now
    long long giveCardLeftTime();       // seconds that a new member has to wait; -1: none
    void StartBegCardCDRun();
    long long timeUntilRefresh() const;             // ms; then the server has a new budget
    BegCardLimit LimitOf(RarityType rarity) const;  // allows nothing where the server named none

    const int grade;  // the player's
    int todayGiveCardExp, todayMaxGiveExp;
    long long todayGiveCardCountRefreshCD;  // seconds
    std::map<RarityType, BegCardLimit> begCardLimitDic;
    long long begCardStandardCD;           // ms between two begs, and before a new member's first gift
    std::string labelStr, detailLabelStr;  // text ids of notices, or empty
    long long needRefreshBegCardInfoTime;  // ms since 1970
    bool canAcquireCards;                  // gifts wait on the server

private:
    long long _nextBeg;  // ms since 1970
    long long tempJoinTime = -1;
};

}  // namespace ZQ
