/*
 * Runs the end window from one stored result. InitResult shows the banner, then branches to the
 * tower's layout or to the normal one with points and awards. What was won and the change of
 * points wait in routines until GameEndAnimationCallback reports that the opening clip is done.
 * For the points, ShowIntegral prepares the start value and speed, ShowChange sets the count going
 * and Frame carries it to the end. The buttons hand the same stored result to the report, the
 * friend request or the won box.
 */
#include "game/match/result/game_end_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/player_mgr.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/core/ui/tools.h"
#include "game/core/ui/ui_manager.h"
#include "game/match/game_mgr.h"
#include "game/match/report/battle_report_ui.h"
#include "game/match/result/battle_result_effect.h"
#include "game/match/result/game_end_animation_callback.h"
#include "game/match/result/won_box.h"
#include "game/modes/tower/tower_climb_battle_mgr.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/social/requests/add_friend_ui.h"

namespace ZQ {
namespace {

constexpr Colour pointsGained{0.45f, 0.9f, 0.35f, 1}, pointsLost{1, 0.35f, 0.3f, 1};

struct TowerAwards {
    int gold = 0, diamond = 0;
    std::vector<int> cardNumbers;
};

// Called once for the sums and again for the cards after the opening clip, so each call reads the
// climb as it is at that moment. Without a current climb the awards are empty.
TowerAwards AwardsOfTheClimb() {
    const TowerClimbBattleMgr* climb = TowerClimbBattleMgr::Current();
    if (!climb) return {};
    TowerAwards awards{climb->awardGold(), climb->awardDiamond(), {}};
    for (const ProtocolCardData& card : climb->cardList()) awards.cardNumbers.push_back(card.cid);
    return awards;
}

void ShowTowerCard(int cardNumber, engine::Node* slot, engine::Label* name) {
    const SDCard* row = CardHelper::GetSDCardElement(cardNumber, 1);
    if (!row) return;
    slot->Get<engine::Sprite>()->spriteName(row->Portrait);
    name->text(IDSHelper::GetText(row->Name));
}

// The test is for equality: 5 of 5 is reached, 4 of 5 is not, and a missing limit is not either.
bool IsReached(const std::optional<AwardLimit>& limit) {
    return limit && limit->currentGetCount == limit->limitGetCount;
}

// A reached limit counts as something to show, because ShowBox and ShowGold then put a notice
// where the award would be.
bool HasAwards(const GameResultModel& result) {
    return result.box || result.gold > 0 || result.diamond > 0 || IsReached(result.boxLimit) ||
           IsReached(result.goldLimit);
}

}  // namespace

void GameEndUI::Created() {
    for (engine::Sprite* unused : {winSprite.get(), loseSprite.get(), drawSprite.get()}) unused->enabled(false);
    goldSprite->node()->active(false);
    boxGameobject->active(false);
    // The full-box notice is optional in a layout, hence the null tests here and in ShowBox.
    if (boxFullGo) boxFullGo->active(false);
    const bool isTowerClimb = GameMgr::Instance && GameMgr::Instance->isTowerClimb();
    towerEnd->active(isTowerClimb);
    normalEnd->active(!isTowerClimb);
    report->node()->active(!isTowerClimb);

    addFriendBtn->clicked.Add(this, &GameEndUI::OnAddFriend);
    report->clicked.Add(this, &GameEndUI::OnReport);
    confirm->clicked.Add(this, &GameEndUI::OnConfirm);
}

void GameEndUI::InitResult(const GameResultModel& result) {
    _result = result;
    BattleResultEffect::Present(result.result, tex);
    ShowIntegralTips();
    // The tower has its own layout, so the points and normal awards below are skipped.
    if (GameMgr::Instance->isTowerClimb()) return ShowTowerEnd();

    ShowIntegral();
    const bool showsAwards = !GameMgr::Instance->isRecord() && HasAwards(result);
    noAwardNote->active(!showsAwards);
    if (showsAwards) Start(ShowWhenOpened(&GameEndUI::ShowAwards));
    Start(ShowWhenOpened(&GameEndUI::ShowChange));
    timeKeysObj->active(false);
    timeKeysFullObj->active(false);
    const bool isLadder = result.battleType == BattleType::oneVersusOne;
    OfferFriendship(isLadder);
    if (isLadder && MainUIController::instance) MainUIController::instance->SetLastBattleResult(result.result);
}

// Takes the step as a member pointer, so that one waiting loop serves awards, points and tower
// cards. If the clip has already ended, the step runs without waiting. The callback component has
// to exist, as its flag is read on every pass.
engine::Routine GameEndUI::ShowWhenOpened(void (GameEndUI::*show)()) {
    while (!GameEndAnimationCallback::instance->isAnimationFinished) co_await engine::NextFrame{};
    (this->*show)();
}

// ---- Points

void GameEndUI::ShowIntegralTips() {
    // The three notes exclude each other: points left untouched, perfect bonus cancelled, perfect
    // bonus given. The last also needs a change other than 0.
    const bool counts = !_result.isHandleIntegral;
    const bool hasBonus = _result.result == BattleResult::PerfectWin && _result.changeIntergral != 0;
    intervalTipsObj->active(!counts);
    perpectAddObj->active(counts && _result.isCancelPerfectWinAddition);
    perfectWinExtraScoreLabel->node()->active(counts && !_result.isCancelPerfectWinAddition && hasBonus);
}

// Works out where the count starts: final points of 1020 and a change of 20 give 1000. A negative
// final value means unknown, and the account's points are used instead.
void GameEndUI::ShowIntegral() {
    const int change = _result.changeIntergral;
    // The account may have the new points already, from a login after the battle.
    const int former = _result.finalIntergral < 0 ? Accout::intergral() : _result.finalIntergral - change;
    _tempNum = static_cast<float>(former);
    // A replay shows the final points at once, since ShowChange starts no count for it.
    currentIntegral->text(Str(GameMgr::Instance->isRecord() ? _result.finalIntergral : former));
    changeIntegral->text(Str(change));
    changeIntegral->colour(change > 0 ? pointsGained : change < 0 ? pointsLost : Colour());
    BattleResultEffect::SetLight(_result, *lightSprite);
    // A change of 20 over 2 seconds gives 10 points a second. If the former points are below 1 the
    // speed is 0, so the number stands still and then jumps to the final value.
    dtSpeed = former < 1 ? 0 : change / _totalTime;
}

void GameEndUI::ShowChange() {
    const int change = _result.changeIntergral;
    // Only a gain needs its sign added; a negative number brings its own.
    changeIntegral->text(Str(change > 0 ? "+" : "", change));
    _numAnimBegan = change != 0 && !GameMgr::Instance->isRecord();
}

void GameEndUI::Frame() {
    if (!_numAnimBegan) return;
    _tempNum += engine::Time().frame * dtSpeed;
    _tempTime += engine::Time().frame;
    _numAnimBegan = _tempTime < _totalTime;
    // The last step writes the final points themselves, so the result does not depend on how the
    // frame times added up.
    currentIntegral->text(Str(_numAnimBegan ? static_cast<int>(_tempNum) : _result.finalIntergral));
}

// ---- Awards

void GameEndUI::ShowAwards() {
    // ShowBox has to run first, because its answer decides where the gold goes.
    ShowGold(ShowBox());
    diamondSprite->node()->active(_result.diamond > 0);
    diamondNum->text(Str(_result.diamond));
    awardGrid->Reposition();
}

// Returns true for a won box and also for a reached box limit, since the notice then stands in the
// box's place.
bool GameEndUI::ShowBox() {
    if (!_result.box) {
        if (boxFullGo) boxFullGo->active(IsReached(_result.boxLimit));
        return IsReached(_result.boxLimit);
    }
    ZQLogger::Log(LogModule::Debug, "Show box texture");
    boxGameobject->active(true);
    if (BoxSceneMgr::instance)
        boxTexture->texture(BoxSceneMgr::instance->CreateTemporaryBoxScene(_result.box, BoxAnimType::spawn));
    boxName->text(_result.box->name());
    if (const auto& limit = _result.boxLimit) {
        // Reads like "3/5" and is put into the translated text.
        const std::string taken = Str(limit->currentGetCount, "/", limit->limitGetCount);
        boxProgres->text(Format(IDSHelper::GetText("IDS_Box_LimitCount"), taken));
    }
    return true;
}

void GameEndUI::ShowGold(bool haveBox) {
    const bool isWon = _result.gold > 0;
    // With neither gold nor a reached limit, the sprite stays hidden as Created left it.
    if (!isWon && !IsReached(_result.goldLimit)) return;
    engine::Node* place = haveBox ? haveBoxTransform : noBoxTransform;
    place->active(true);
    Tools::SetParentAndReposition(goldSprite->node(), place);
    goldSprite->node()->active(true);
    // The same label carries either the amount or the limit notice; the double mark appears only
    // beside an amount.
    goldNum->text(isWon ? Str(_result.gold) : IDSHelper::GetText("IDS_Gold_Limit"));
    doubleGold->active(isWon && _result.isDoubleGold);
}

// ---- The tower

void GameEndUI::ShowTowerEnd() {
    const TowerAwards awards = AwardsOfTheClimb();
    towerGoldNum->text(Str("x", awards.gold));
    towerDiamondNum->text(Str("x", awards.diamond));
    const bool isWon = IsWin(_result.result);
    lightSprite->spriteName(isWon ? Constant::WIN_LIGHT : Constant::LOSE_LIGHT);
    towerWin->active(isWon);
    towerLose->active(!isWon);
    faileWave->text(Str(BattleMgr::instance->curWave()));
    // Iterates by reference, so that the climb's own credits are changed and not copies.
    if (TowerClimbBattleMgr* climb = TowerClimbBattleMgr::Current())
        for (Credit& credit : climb->awardCredits) credit.LeaveToMainScreen();
    OfferFriendship(false);
    Start(ShowWhenOpened(&GameEndUI::ShowTowerCards));
}

void GameEndUI::ShowTowerCards() {
    const std::vector<int> cards = AwardsOfTheClimb().cardNumbers;
    // The layout has slots for one or two cards. Three or more give 0 here and are shown as if
    // there were none.
    const std::size_t shown = cards.size() <= 2 ? cards.size() : 0;
    Tools::SetParentAndReposition(towerAwardObj, shown == 2 ? twoCard : shown == 1 ? oneCard : noCard);
    towerOneCardObj->active(shown >= 1);
    towerTwoCardObj->active(shown == 2);
    if (shown >= 1) ShowTowerCard(cards[0], towerOneCardObj, towerOneCardName);
    if (shown == 2) ShowTowerCard(cards[1], towerTwoCardObj, towerTwoCardName);
    towerAwardObj->active(true);
}

// ---- Buttons

void GameEndUI::OfferFriendship(bool isOffered) {
    addFriendObj->active(isOffered);
    // Laid out again after the button is shown or hidden, so that the remaining ones close up.
    buttonGrid->Reposition();
}

void GameEndUI::OpenAddFriend(const GameResultModel& result) {
    const Player* opponent = PlayerMgr::instance->GetPlayerByNumberID(result.opponentNumberID);
    // An opponent number that matches no player opens nothing.
    if (!opponent) return;
    if (auto* window = UIManager::Open<AddFriendUI>(Str(Constant::UI_ADD_FRIEND_UI, AddFriendUI::PATH), true))
        window->Init(opponent->numberID(), opponent->nickName());
}

void GameEndUI::OpenReport(const GameResultModel& result, engine::Node* endWindow) {
    auto* window = UIManager::Open<BattleReportUI>(Str(Constant::BATTLE_UI_PATH, BattleReportUI::UI_NAME), true);
    if (!window) return;
    window->SetResult(result);
    // Hidden only after the report has opened; if that fails, the end window stays in view.
    endWindow->active(false);
}

void GameEndUI::OnConfirm() {
    // The callback depends on the manager and not on this window, and does nothing if the manager
    // is gone by then.
    OpenWonBoxAndLeave(_result, this, [manager = engine::Ref<GameMgr>(GameMgr::Instance)] {
        if (manager) manager->OnGameEndClose();
    });
}

}  // namespace ZQ
