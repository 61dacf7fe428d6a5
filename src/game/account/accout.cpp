/*
 * Holds the logged-in player's data in one static state and tells listeners when balances or the
 * grade change. A login overwrites the server's values and restates both purses; between logins,
 * the raise and reduce methods move the shown balances. Each purse also remembers by how much
 * every login's balance exceeded what was known here, so that a reply arriving late is not
 * credited twice. The guide's questions are answered from the SDGuide table and the academy's
 * stages.
 */
#include "game/account/accout.h"

#include <algorithm>
#include <array>
#include <ranges>

#include "base/convert_helper.h"
#include "base/event_mgr.h"
#include "base/text.h"
#include "data/tables/guide.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/modes/academy/war_academy_controller.h"
#include "net/messages/award.h"
#include "net/messages/login.h"

namespace ZQ {
namespace {

constexpr int maxGuideTraningIndex = 5;  // the stage of the academy that ends the newcomers' guide
constexpr std::array backToUITrainingIndex{3, 4};

// Digits are cut off, not rounded: 123456 gives 12.34w. Hundredths below 10 need the extra zero,
// so 100500 gives 10.05w and not 10.5w.
std::string FormatBalance(int balance) {
    if (balance < 100000) return Str(balance);
    const int hundredths = balance / 100 % 100;
    return Str(balance / 10000, hundredths < 10 ? ".0" : ".", hundredths, "w");
}

bool IsFirstChapterStageFinished(int stage) {
    const auto academy = WarAcademyController::instance;
    return academy && academy->warAcademyModel()->CheckWarStageState(0, stage) == WarStageState::Finished;
}

}  // namespace

Accout::State Accout::_state;

void Accout::SetUserGameInfo(const Protocol::LoginData& data) {
    // The exchange hands back the former number, so this compares the old player with the new one
    // while storing the new.
    const bool isSamePlayer = std::exchange(_state.numberID, data.numberID) == data.numberID;
    _state.nickName = data.nickname;
    _state.portrait = data.portrait;
    _state.intergral = data.integral;
    _state.grade = data.grade;
    // For the same player the lower grade is kept, so a rise not yet shown survives a new login.
    // Another player starts with no change pending.
    _state.lastGrade = isSamePlayer ? std::min(_state.lastGrade, data.grade) : data.grade;
    _state.diamond.Restate(data.jewel);
    _state.gold.Restate(data.gold);
    _state.guideStep = Str(data.nextGuideStep);
    _state.nextTraining = data.nextTrainingStep;
    _state.battleCnt = data.totalBattleCount1v1;
    _state.lockUI = data.lockUI;
    _state.vipGrade = data.vipGrade;
    _state.registerTime = data.registerTime;
    ++_state.statementNumber;
}

void Accout::Forget() {
    _state = {};
    // The notifications are static members outside _state, so resetting the state does not reach
    // them.
    for (Notification<>* listeners : {&OnDiamondChanged, &OnGoldChanged, &OnFlyGoldEffect, &OnFlyDiamondEffect})
        listeners->Clear();
}

int Accout::vipGrade() {
    if (const auto& vip = AristocratGradeController::instance) return vip->aristocratGradeModel().aristocratGrade();
    return _state.vipGrade;
}

Accout::Purse* Accout::PurseOf(AwardType type) {
    return type == AwardType::Gold ? &_state.gold : type == AwardType::Diamond ? &_state.diamond : nullptr;
}

void Accout::Purse::Restate(int balance) {
    // Must be computed before the fields are overwritten. With 100 shown, 20 prepared and none
    // open, a balance of 150 leaves a surplus of 30.
    surpluses.push_back(balance - shown - prepared - open);
    shown = balance;
    prepared = open = 0;
}

int Accout::Purse::Unstated(int amount, int since) {
    // Every login adds one surplus and one to the statement number, so dropping since entries
    // leaves the logins after that statement.
    for (int& surplus : surpluses | std::views::drop(since)) {
        // Takes no more than the amount, and nothing from a surplus of the opposite sign. An
        // amount of 50 against a surplus of 30 uses it up and returns 20; what is used cannot
        // cover a second reply.
        const int stated = std::clamp(surplus, std::min(amount, 0), std::max(amount, 0));
        surplus -= stated;
        amount -= stated;
    }
    return amount;
}

bool Accout::areBalancesAtRest() { return _state.gold.isAtRest() && _state.diamond.isAtRest(); }

void Accout::RaiseGold(int gold) {
    _state.gold.shown += gold;
    OnFlyGoldEffect();
    OnGoldChanged();
}

void Accout::RaiseGoldNoFlyAnim(int gold) {
    _state.gold.shown += gold;
    OnGoldChanged();
}

void Accout::ReduceGold(int gold) {
    // The counter stops at 0, but the full amount counts as spent: 50 from 30 shows 0 and adds 50
    // to consumGold.
    _state.gold.shown = std::max(_state.gold.shown - gold, 0);
    OnGoldChanged();
    _state.consumGold += gold;
}

void Accout::RaiseDiamond(int count) {
    _state.diamond.shown += count;
    OnFlyDiamondEffect();
    OnDiamondChanged();
}

void Accout::ReduceDiamond(int count) {
    _state.diamond.shown -= count;
    OnDiamondChanged();
    _state.consumDiamond += count;
}

std::string Accout::FormatGold() { return FormatBalance(gold()); }

std::string Accout::FormatDiamond() { return FormatBalance(diamond()); }

void Accout::SetGrade(int grade) {
    const int former = std::exchange(_state.grade, grade);
    // Several changes before the main screen catches up keep the lowest starting point: from 5 to
    // 7 and then 8, lastGrade stays 5.
    _state.lastGrade = std::min(_state.lastGrade, former);
    if (former != grade && EventMgr::instance) EventMgr::instance->TriggerAction(EventName::GradeChange);
}

// The check comes first because GetElement returns null for a step without a row.
std::string Accout::guideName() { return isGuideStepFinish() ? "" : SDGuide::GetElement(guideStep())->GuideName; }

bool Accout::isGuideStepFinish() { return !SDGuide::GetElement(guideStep()); }

bool Accout::isLevelOneGuideFinish() { return ConvertHelper::ConvertToInt(guideStep()) > GetSDGuideRankModeStep(); }

int Accout::GetSDGuideRankModeStep() {
    // Zero means not found yet, so a table without the step is searched again on every call.
    if (_state.maxLevelOneGuideStep == 0) {
        const auto& steps = SDGuide::GetDataList();
        const auto step = std::ranges::find(steps, "rankmode", &SDGuide::GuideName);
        if (step != steps.end()) _state.maxLevelOneGuideStep = ConvertHelper::ConvertToInt(step->Id);
    }
    return _state.maxLevelOneGuideStep;
}

bool Accout::isForthBattleFinish() { return IsFirstChapterStageFinished(4); }

bool Accout::iSNewComerGuideFinsih() { return IsFirstChapterStageFinished(maxGuideTraningIndex); }

bool Accout::shouldBackMainUI() { return std::ranges::count(backToUITrainingIndex, nextTraining()) > 0; }

}  // namespace ZQ
