/*
 * Shows the run of an enrolled player and starts its next match. RefreshUI draws everything from
 * the championship model, while Frame follows the hours and redraws the main button when the game
 * state changes. After a win the award display stays hidden until the shield animation has had its
 * turn, which the controller's win flag decides. Starting a match raises a mask over the window,
 * which is lowered on failure or when the window is shown again.
 */
#include "game/modes/championship/championship_game_ui.h"

#include "data/client_system_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/tint.h"
#include "game/match/matching/match_state.h"
#include "game/modes/championship/awards/current_award_ui.h"
#include "game/modes/championship/awards/single_award_info_ui.h"
#include "game/modes/championship/awards/win_award_button.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "game/modes/championship/lose_count_ui.h"
#include "game/modes/championship/win_count_process.h"
#include "game/modes/championship/win_count_ui.h"
#include "game/modes/shop_buttons.h"
#include "net/pomelo_statue_mgr.h"

namespace ZQ {

void ChampionshipGameUI::Created() {
    otherSingleAwardInfoUI->node()->active(false);
    turnTableAwardInfoUI->node()->active(false);
    closeBtn->clicked.Add(this, [this] {
        CloseUI();
        ShowLastWindow();
    });
    helpBtn->clicked.Add(this, [] {
        ChampionshipHelper::OpenHelp(Constant::IDS_CHAMPIONSHIP_GAME_TITLE, Constant::IDS_CHAMPIONSHIP_GAME_CONTENT);
    });
    matchBtn->clicked.Add(this, &ChampionshipGameUI::OnMatchBtnClick);
    getAwardBtn->clicked.Add(this, [] { ChampionshipController::instance->AcquireFinalAward(); });
    tvBtn->clicked.Add(this, [] { ChampionshipController::instance->AttempOpenChampionRecordPanel(); });
    LeadToShop(this, goldBtn, diamondBtn);
}

void ChampionshipGameUI::Init() {
    RefreshUI();
    CloseMask();
}

// Coming back to the window, for instance after a match, must not leave the touch mask up.
void ChampionshipGameUI::ShowUI(bool setCurrent) {
    UIBaseWindow::ShowUI(setCurrent);
    currentAwardUI->CloseNextAnim();
    CloseMask();
}

// SwitchGameState stores the game state for the button and the hours. The step for the final
// awards may finish later, when they have arrived.
void ChampionshipGameUI::RefreshUI() {
    const ChampionshipModel& model = ChampionshipHelper::Model();
    modeNameLabel->text(ChampionshipHelper::ModeName());
    winCountUI->SetWinCount(model.currentWinCount());
    loseCountUI->SetLoseCount(model.loseCount());
    winCountProcess->SetWinCountProcess(model.currentWinCount());
    SwitchGameState();
    ChampionshipController::instance->AttempOpenRelifeUI();
    AttempShowFinalNextAward();
    RefreshWinAwardButtons();
    RegisterWabPressCallback();
}

void ChampionshipGameUI::RefreshWinAwardButtons() {
    for (WinAwardButton* button : wabList) button->Refresh();
}

// The smaller refresh after lives have changed. The main button is redrawn too, since it depends
// on whether the run is over.
void ChampionshipGameUI::RefreshRelife() {
    loseCountUI->SetLoseCount(ChampionshipHelper::Model().loseCount());
    SwitchGameState();
}

// ---- Hours and the main button

void ChampionshipGameUI::Frame() {
    if (!ChampionshipController::instance) return;
    const ChampionshipModel& model = ChampionshipHelper::Model();
    // Redraws only on a change, such as the start or end of the playing hours; the remaining time
    // is written each frame until the championship is over.
    if (model.championshipGameState() != _championshipGameState) SwitchGameState();
    if (_championshipGameState != ChampionshipGameState::Over)
        gameTimeLabel->text(ClientSystemHelper::GetShowTime(model.gameLeftTime()));
}

void ChampionshipGameUI::SwitchGameState() {
    // Stored first, because both calls below draw from this field and not from the model.
    _championshipGameState = ChampionshipHelper::Model().championshipGameState();
    SetCountDownTips();
    SetGameBtnState();
}

void ChampionshipGameUI::SetCountDownTips() {
    const bool isGaming = _championshipGameState == ChampionshipGameState::Gaming;
    gameTimeTips->text(IDSHelper::GetText(isGaming ? Constant::IDS_CHAMPIONSHIP_FROM_END
                                                   : Constant::IDS_CHAMPIONSHIP_FROM_START_TIPS));
    gameTimeTips->node()->active(_championshipGameState != ChampionshipGameState::Over);
    gameTimeLabel->node()->active(_championshipGameState != ChampionshipGameState::Over);
}

// Shows either the match button or the award button, never both. While the run goes on it is the
// match button, grey outside playing hours. Once the run or the championship is over it is the
// award button, which can be pressed only while the final award is unclaimed.
void ChampionshipGameUI::SetGameBtnState() {
    const ChampionshipModel& model = ChampionshipHelper::Model();
    const bool goesOn = _championshipGameState != ChampionshipGameState::Over && !model.CheckMyChampionshipIfOver();
    matchBtn->node()->active(goesOn);
    SetGrey(matchBtn.get(), _championshipGameState != ChampionshipGameState::Gaming);

    const bool canClaim = model.needAcquireFinalAward();
    getAwardBtn->node()->active(!goesOn);
    getAwardBtn->enabled(canClaim);
    SetGrey(getAwardBtn.get(), !canClaim);
    getAwardTipsLabel->text(IDSHelper::GetText(canClaim ? Constant::IDS_CHAMPIONSHIP_AWARD_GET
                                                        : Constant::IDS_CHAMPIONSHIP_AWARD_ALREADY_GOTTEN));
}

void ChampionshipGameUI::OnMatchBtnClick() {
    const ChampionshipModel& model = ChampionshipHelper::Model();
    // The hours are checked here as well, so a click on the grey button gets a note.
    if (model.championshipGameState() != ChampionshipGameState::Gaming)
        return NoteController::ShowNote(Constant::IDS_CHAMPIONSHIP_GAME_NOT_START);
    if (!PomeloStatueMgr::IsServerConnected()) return;
    // Raised before the match state is entered, so that a second touch can't start another match.
    OpenMask();
    // Holds a reference that is tested before use, since the window may be gone by the time the
    // match fails.
    const auto failed = [window = engine::Ref<ChampionshipGameUI>(this)] {
        if (window) window->CloseMask();
    };
    // The mode, this window and the failure callback have to be in place before the switch to the
    // match state.
    MatchState::SetMatchData({static_cast<int>(model.mode()), this, failed});
    GameStateController::instance->SetNextState(GameStateType::Match);
}

void ChampionshipGameUI::OpenMask() { maskObj->active(true); }

void ChampionshipGameUI::CloseMask() { maskObj->active(false); }

// ---- Awards

void ChampionshipGameUI::AttempShowFinalNextAward() {
    ChampionshipHelper::WhenFinalAwardsArrive(this, [this] {
        // Reads and clears the flag in one step. Right after a win the awards are hidden for the
        // shield; the next refresh finds false and shows them at once.
        const bool awaitsShield = std::exchange(ChampionshipController::instance->isChampionshipWin, false);
        currentAwardUI->node()->active(!awaitsShield);
        currentAwardUI->Refresh();
        currentAwardUI->SetPositionByCurrent(GetCurrentPlayPosition(ChampionshipHelper::Model().currentWinCount()));
    });
}

// Finds the place of a win count on the road by the button that carries the same number; without
// such a button the result is 0.
float ChampionshipGameUI::GetCurrentPlayPosition(int winCount) const {
    for (const WinAwardButton* button : wabList)
        if (button->winCount == winCount) return button->node()->position().x;
    return 0;
}

void ChampionshipGameUI::PlayBattleResultAnim() {
    // A hidden window plays no clip, and its awards would wait for ever.
    if (!node()->active()) return currentAwardUI->node()->active(true);
    winCountUI->PlayWinAnim();
}

void ChampionshipGameUI::PlayShowAnim() {
    currentAwardUI->PlayCurAnim();
    currentAwardUI->PlayNextAnim();
}

// Runs with each full refresh; assigning the handler replaces the earlier one, so they don't pile
// up. Buttons without a detector or a single award are passed over.
void ChampionshipGameUI::RegisterWabPressCallback() {
    for (const WinAwardButton* button : wabList) {
        auto* detector = button->node()->Get<BattlePressedBtns>();
        if (!detector || !ChampionshipHelper::Model().SingleAwardFor(button->winCount)) continue;
        // The win count is copied into the handler, which runs long after this loop has ended.
        detector->OnBtnPress = [this, wins = button->winCount](BattlePressedBtns*, bool pressed) {
            OnShowChampionSingleInfoUI(wins, pressed);
        };
    }
}

// Hides both popups first, so that letting go of a button only closes them, and pressing another
// never leaves two open.
void ChampionshipGameUI::OnShowChampionSingleInfoUI(int winCount, bool pressed) {
    otherSingleAwardInfoUI->node()->active(false);
    turnTableAwardInfoUI->node()->active(false);
    const SingleAward* single = pressed ? ChampionshipHelper::Model().SingleAwardFor(winCount) : nullptr;
    if (!single) return;
    // A turn of the wheel has its own popup; the other award types share one.
    const bool isWheel = single->award.awardType == AwardType::Turntable;
    SingleAwardInfoUI* popup = isWheel ? turnTableAwardInfoUI : otherSingleAwardInfoUI;
    popup->Refresh(*single);
    engine::Node* box = popup->node();
    // Stands at the x of the pressed button and keeps its own depth. The height alternates along
    // the road: 4 wins take _twoHeight (about 0.07), 5 wins _oneHeight (about 0.35).
    box->position({GetCurrentPlayPosition(winCount), winCount % 2 == 0 ? _twoHeight : _oneHeight, box->position().z});
    box->active(true);
}

}  // namespace ZQ
