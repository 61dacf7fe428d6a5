/*
 * Shows one grade of the ladder: its texts and the cards it brings. Switch finds the grade's row,
 * fills the labels and passes the card rows to ShowCards, which refills the tiles from earlier
 * grades and adds more when they run short. FlyTo reaches the same Switch by way of an animation
 * and a short wait.
 */
#include "game/profile/ladder/ranking_card_cell.h"

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "engine/animation.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/assets/zq_loader.h"
#include "game/profile/arena_controller.h"
#include "game/profile/ladder/ranking_card_info.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

namespace {

// Rows come in the order normal, rare, epic, legend, each at level 1. A card id without a row is
// left out, and an unknown grade gives an empty list.
std::vector<const SDCard*> CardsOfGrade(int grade) {
    std::vector<const SDCard*> rows;
    const SDGradeCard* brought = SDGradeCard::GetElement(Str(grade));
    if (!brought) return rows;
    for (const auto* cards : {&brought->NormalCards, &brought->RareCards, &brought->EpicCards, &brought->LegendCards})
        for (const int card : *cards)
            if (const SDCard* row = CardUIController::GetSDCardElement(card, 1)) rows.push_back(row);
    return rows;
}

}  // namespace

void RankingCardCell::Switch(int gradeID) {
    _curShowGrade = gradeID;
    ArenaController::instance->SetCurSelectGrade(gradeID);
    const SDGrade* sdGrade = SDGrade::GetElement(Str(gradeID));
    if (!sdGrade) return;
    grade->text(Str(sdGrade->MinScoreRead, "+"));
    arenaLevel->text(IDSHelper::GetText(sdGrade->BattleGrade));
    gradeDes->text(IDSHelper::GetText(sdGrade->ArenaInfo));
    ShowCards(CardsOfGrade(gradeID));
}

void RankingCardCell::ShowCards(const std::vector<const SDCard*>& rows) {
    // A tile that can't be made ends the loop, which would otherwise never finish; the surplus
    // rows then stay unshown.
    while (cardIns.size() < rows.size())
        if (!AddTile()) break;
    // Tiles are hidden, not destroyed. With 8 tiles and 5 rows, tiles 0 to 4 are filled and 5 to 7
    // switched off.
    for (std::size_t i = 0; i < cardIns.size(); ++i) {
        cardIns[i]->node()->active(i < rows.size());
        if (i < rows.size()) cardIns[i]->InitData(*rows[i]);
    }
    noCardsObj->active(rows.empty());
    // With fewCards at 4, four rows get fewCardsScale and five get 1.
    cardGrid->node()->localScale(engine::Vec3(std::ssize(rows) <= fewCards ? fewCardsScale : 1));
    cardGrid->Reposition();
    scrollview->ToStart();
}

bool RankingCardCell::AddTile() {
    engine::Node* tile = ZQLoader::Instantiate(Str(Constant::UI_ARENA_PATH, CARD_NAME), cardGrid->node());
    if (!tile) return false;
    // The controller is looked up at the moment of the hold, so a tile that outlives it does
    // nothing.
    SetHoldHandler(tile, [](BattlePressedBtns* held, bool isVisible) {
        if (const auto arena = ArenaController::instance) arena->OnShowCardInfo(held, isVisible);
    });
    cardIns.emplace_back(tile->Get<RankingCardInfo>());
    return true;
}

void RankingCardCell::FlyTo(int gradeID) {
    PlayAnimation("arenaflyout");
    Start(DelaySwitch(gradeID));
}

// The wait has to fit the flight started in FlyTo, or the contents change in view.
engine::Routine RankingCardCell::DelaySwitch(int gradeID) {
    co_await engine::Seconds{0.2f};
    Switch(gradeID);
}

void RankingCardCell::PlayAnimation(const std::string& name) {
    if (auto* animator = node()->Get<engine::Animator>()) animator->Play(name);
}

}  // namespace ZQ
