#pragma once
#include <string>
#include <vector>

#include "base/notification.h"

namespace ZQ {

enum class AwardType;
namespace Protocol {
struct LoginData;
}

// The player who is logged in. A log-out leaves all of it in place until the next login writes over it.
class Accout {
public:
    static inline Notification<> OnDiamondChanged, OnGoldChanged, OnFlyGoldEffect, OnFlyDiamondEffect;

    static void SetUserGameInfo(const Protocol::LoginData& data);  // tells nobody
    static void Forget();                                          // as at the start of the program

    // Who the player is
    static const std::string& token() { return _state.token; }
    static int numberID() { return _state.numberID; }
    static const std::string& nickName() { return _state.nickName; }
    static int portrait() { return _state.portrait; }
    static int vipGrade();
    static const std::string& registerTime() { return _state.registerTime; }
    static const std::string& ChannelName() { return _state.channelName; }
    static int ChannelType() { return _state.channelType; }
    static void SetToken(const std::string& token) { _state.token = token; }
    static void Rename(const std::string& nickName) { _state.nickName = nickName; }
    static void SetGoldPortrait(int portrait) { _state.portrait = portrait; }
    static void SetChannelName(const std::string& name) { _state.channelName = name; }
    static void SetChannelType(int type) { _state.channelType = type; }

    // Balances
    static int gold() { return _state.gold.shown; }
    static int diamond() { return _state.diamond.shown; }
    static void RaiseGold(int gold);
    static void RaiseGoldNoFlyAnim(int gold);
    static void ReduceGold(int gold);  // to 0 at the least
    static void RaiseDiamond(int count);
    static void ReduceDiamond(int count);  // below 0, too
    static bool CheckIsGoldEnough(int amount) { return gold() >= amount; }
    static bool CheckIsDiamondEnough(int amount) { return diamond() >= amount; }
    static std::string FormatGold();  // "99999", then in ten thousands: "10.00w"
    static std::string FormatDiamond();

    // Changes whenever a login brings the server's balances, which hold all that was still on its way to the counters
    // (credit.h).
    static int statementNumber() { return _state.statementNumber; }

    // Won, but not yet credited: whoever lets it fly into the counter takes all of it, and the flight credits it.
    static int prepareRaiseGold() { return _state.gold.prepared; }
    static int prepareRaiseDiamond() { return _state.diamond.prepared; }
    static void PrepareRaiseGold(int gold) { _state.gold.prepared += gold; }
    static void PrepareRaiseDiamond(int count) { _state.diamond.prepared += count; }
    static void ActullayRaiseGold() { _state.gold.prepared = 0; }
    static void ActullayRaiseDiamond() { _state.diamond.prepared = 0; }
    static bool areBalancesAtRest();  // nothing waits for that, flies or is held by a Credit

    // What was spent, as the activities count it
    static int consumGold() { return _state.consumGold; }
    static int consumDiamond() { return _state.consumDiamond; }
    static int consumRMB() { return _state.consumRMB; }
    static void consumGold(int value) { _state.consumGold = value; }
    static void consumDiamond(int value) { _state.consumDiamond = value; }
    static void consumRMB(int value) { _state.consumRMB = value; }
    static void AddConsumRMB(int amount) { _state.consumRMB += amount; }

    // The ladder
    static int grade() { return _state.grade; }
    static int lastGrade() { return _state.lastGrade; }  // before the change that the main screen has not shown yet
    static int intergral() { return _state.intergral; }
    static int battleCnt() { return _state.battleCnt; }
    static int failTimes() { return _state.failTimes; }  // how often advice was given after a defeat
    static void SetGrade(int grade);
    static void ResetLastGrade() { _state.lastGrade = _state.grade; }
    static void SetIntergral(int points) { _state.intergral = points; }
    static void AddBattleCnt() { ++_state.battleCnt; }
    static void SetFailTimes(int times) { _state.failTimes = times; }

    // The guide
    static bool lockUI() { return _state.lockUI; }                      // buttons open with the grade
    static const std::string& guideStep() { return _state.guideStep; }  // the next one, a row of SDGuide
    static std::string guideName();                                     // empty when the guide is over
    static int nextTraining() { return _state.nextTraining; }
    static void SetGuideStep(const std::string& step) { _state.guideStep = step; }
    static void SetNextTraining(int step) { _state.nextTraining = step; }
    static bool isGuideStepFinish();
    static bool isLevelOneGuideFinish();  // the step that leads to the ladder lies behind
    static int GetSDGuideRankModeStep();  // 0 when there is no such step
    static bool isForthBattleFinish();
    static bool iSNewComerGuideFinsih();
    static bool shouldBackMainUI();

private:
    friend class Credit;
    struct Purse {
        int shown = 0, prepared = 0;
        int open = 0;                // in Credits
        std::vector<int> surpluses;  // of each login's balance over these three: replies that were lost have booked it

        bool isAtRest() const { return prepared == 0 && open == 0; }
        void Restate(int balance);
        int Unstated(int amount, int since);  // what no login since that statement has brought of a late reply
    };
    static Purse* PurseOf(AwardType type);  // none: it is no currency

    struct State {
        std::string token, nickName = "...", registerTime, guideStep = "-1", channelName = "-1";
        int numberID = 0, portrait = 1, vipGrade = 0, channelType = 0;
        Purse diamond, gold;
        int statementNumber = 0;
        int consumGold = 0, consumDiamond = 0, consumRMB = 0;
        int grade = 0, lastGrade = 0, intergral = 0, battleCnt = 0, failTimes = 0;
        int nextTraining = 1, maxLevelOneGuideStep = 0;
        bool lockUI = false;
    };
    static State _state;
};

}  // namespace ZQ
