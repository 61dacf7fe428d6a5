/*
 * Draws the ladder: the player's standing, a page for the selected grade and a strip of grade
 * buttons. Clicks pass through one gate that asks the guide and the game state, and the arrows
 * then go to the controller, which calls back to fly the page and glide the strip. The page is
 * moved by rankingCardCell, the strip by routines here, and the end of a glide frees the arrows
 * again.
 */
#include "game/profile/ladder/arena_ui.h"

#include <algorithm>

#include "base/system_helper.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/game_state_controller.h"
#include "game/cards/decks/battle_group_controller.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/profile/arena_controller.h"
#include "game/profile/ladder/ranking_battle_scene_cell.h"
#include "game/profile/ladder/ranking_card_cell.h"
#include "game/profile/ranking_controller.h"
#include "game/profile/rankings/rank_list_model.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

namespace {

// The strip shows three grades, the chosen one first.
float StripPosition(int grade) { return grade > 5 ? 1 : static_cast<float>(grade - 1) * 0.2f; }

std::string LeagueNameOr(const std::string& otherwise) {
    const auto rankings = RankingController::instance;
    // Relies on noTiers being below zero: without a RankingController the tier keeps that value,
    // and the fallback is returned before rankings is touched.
    int tier = RankingController::noTiers;
    if (rankings) rankings->GetPercentOfSeasonLeagueList(tier);
    return tier >= 0 ? rankings->rankListModel().seasonLeagueAwardList()[tier].name : otherwise;
}

}  // namespace

void ArenaUI::Created() {
    // Wraps each action so that no button of this window gets past the checks in OnBtnClick.
    const auto on = [this](engine::Button* button, std::function<void()> action) {
        button->clicked.Add(this, [button, action = std::move(action)] { OnBtnClick(*button, action); });
    };
    on(next, [] { ArenaController::instance->MoveToNext(); });
    on(previous, [] { ArenaController::instance->MoveToPrevious(); });
    on(back, [this] { OnBack(); });
    on(startBattle, [] { MainUIController::instance->BeginMatch(); });
    on(battleArrayBtn, [this] { BattleGroupController::instance->AttempOpenBattleCardGroupUI(this); });
}

void ArenaUI::Init() {
    UIBaseWindow::Init();
    // Works only once the controller holds this window, as it comes straight back to InitPosition,
    // RefreshHeightLightTip and MoveToGrade.
    ArenaController::instance->MoveToCurrentArena();
    InitBattleSceneCell();
    RefreshUI();
}

void ArenaUI::RefreshUI() {
    // A grade without a row leaves the labels as they were.
    if (const SDGrade* row = SDGrade::GetElement(Str(Accout::grade()))) ShowCurrentGrade(*row);
}

void ArenaUI::ShowCurrentGrade(const SDGrade& row) {
    const bool isHighest = Accout::grade() == ArenaController::instance->maxGrade();
    maxScore->node()->active(!isHighest);
    rightGrade->node()->active(!isHighest);
    maxScore->text(Str(row.MaxScore, "+"));
    // The highest grade has no row above it; the label then keeps its old text, but it has been
    // hidden already.
    if (const SDGrade* above = SDGrade::GetElement(Str(Accout::grade() + 1)))
        rightGrade->text(IDSHelper::GetText(above->GradeName));
    // A MaxScore of 0 counts as full, which also keeps it out of the division. Otherwise the bar
    // is measured from 0 and not from MinScore: 150 points of 600 fill 0.25.
    const bool isFull = isHighest || row.MaxScore == 0;
    progress->fill(isFull ? 1 : static_cast<float>(Accout::intergral()) / static_cast<float>(row.MaxScore));

    currentGrade->text(IDSHelper::GetText(row.GradeName));
    leftGrade->text(currentGrade->text());
    gradeProgressLabel->text(Str(Accout::intergral()));
    minScore->text(Str(row.MinScore, "+"));
    gradeIcon->spriteName(row.GradeIcon);
    arenaName->text(IDSHelper::GetText(LeagueNameOr(row.BattleGrade)));
}

void ArenaUI::InitBattleSceneCell() {
    // Cells get their grade from their place, the first one grade 1, so the order of sceneList
    // must be that of the grades.
    int grade = 0;
    for (const auto& cell : sceneList) cell->InitData(++grade, rankingCardCell);
}

void ArenaUI::MoveToGrade(int grade) { rankingCardCell->Switch(grade); }

void ArenaUI::FlyToGrade(int grade) { rankingCardCell->FlyTo(grade); }

// Each grade is worth 0.2 of the strip: grade 1 gives 0, grade 4 gives 0.6, and from grade 6 on it
// rests at its end, 1.
void ArenaUI::InitPosition(int grade) { Start(JumpStrip(StripPosition(grade))); }

engine::Routine ArenaUI::JumpStrip(float target) {
    co_await engine::NextFrame{};
    progressBar->value(target);
}

void ArenaUI::SetLeftPosition(int grade) {
    RefreshHeightLightTip(grade);
    Start(GlideStrip(StripPosition(grade)));
}

// Neighbouring grades lie 0.2 apart, so a glide takes about 0.4 seconds. Between grades 6 and 7
// both positions are 1, the loop is skipped and the arrows return after one frame.
engine::Routine ArenaUI::GlideStrip(float target) {
    constexpr float speed = 0.5f;  // of its length in a second
    co_await engine::NextFrame{};
    // Counted here, so that a finger on the strip cannot keep it from arriving.
    for (float position = progressBar->value(); position != target;) {
        const float step = speed * engine::Time().frame;
        // The last step is cut to what is left, so that position meets target exactly and the loop
        // can end. With 0.01 a frame and 0.004 to go, it moves 0.004.
        position += std::clamp(target - position, -step, step);
        progressBar->value(position);
        co_await engine::NextFrame{};
    }
    SetNextAndPreviousBtnAble(true);
}

void ArenaUI::RefreshHeightLightTip(int grade) {
    // Grades without a cell are passed over; grade 3 switches on the toggle at index 2.
    if (grade >= 1 && grade <= std::ssize(sceneList)) sceneList[grade - 1]->node()->Get<engine::Toggle>()->on(true);
}

// Also called when the window is disabled, so that one hidden in mid-glide does not come back with
// its arrows off.
void ArenaUI::SetNextAndPreviousBtnAble(bool able) {
    if (next) next->enabled(able);
    if (previous) previous->enabled(able);
}

void ArenaUI::OnShowCardInfo(BattlePressedBtns* card, bool isVisible) { ShowAwardInfo(awardInfoObj, card, isVisible); }

// While a match is being sought the window takes no clicks, not even on back.
bool ArenaUI::CheckCanClick() { return GameStateController::instance->curStateType() != GameStateType::Match; }

void ArenaUI::OnBtnClick(const engine::Button& button, const std::function<void()>& action) {
    // The guide knows buttons by the names of their nodes, so renaming a node can shut its button
    // out during a guide.
    if (!UIGuideMgr::Allows(button.node()->name()) || !CheckCanClick()) return;
    action();
    // Reached only by a click that was let through. Neither the button nor the window is used
    // after the action, which may have destroyed them, as OnBack can.
    UIGuideMgr::FinishIfAt(GuideName::rankmode);
}

void ArenaUI::OnBack() {
    // With memory to spare the window is only hidden, and OpenArenaUI shows the same one again;
    // otherwise it is destroyed and the next opening builds it anew.
    if (SystemHelper::CheckMemoryIsEnough())
        HideUIDirctly();
    else
        DestroyUI();
    ArenaController::instance->OnClose();
}

}  // namespace ZQ
