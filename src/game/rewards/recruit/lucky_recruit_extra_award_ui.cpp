/*
 * Shows one milestone, chosen by its spin count, with its awards and either a claim button or a
 * way back to spinning. Refresh reads everything from the controller's model, so it can be
 * repeated after any change. Claiming and buying are passed to the controller, which sends the
 * requests.
 */
#include "game/rewards/recruit/lucky_recruit_extra_award_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "data/constant.h"
#include "game/account/accout.h"
#include "game/core/pool/ui_pool.h"
#include "game/core/ui/note_controller.h"
#include "game/rewards/recruit/lucky_recruit_controller.h"
#include "game/rewards/recruit/lucky_recruit_item_award_cell.h"
#include "game/rewards/recruit/lucky_recruit_ui.h"

namespace ZQ {

void LuckyRecruitExtraAwardUI::Created() {
    // The labels' first texts are formats. They are saved before Refresh overwrites them, so that
    // each later refresh can fill them anew.
    _defaultStr = recruitLabel->text();
    _defaultCostStr = recruitCostLabel->text();
    buyAgainBtn->clicked.Add(this, &LuckyRecruitExtraAwardUI::OnBuyAgain);
    goFinishBtn->clicked.Add(this, &LuckyRecruitExtraAwardUI::CloseUI);
    closeBtn->clicked.Add(this, &LuckyRecruitExtraAwardUI::CloseUI);
    // Reads _recruitCnt at the click, so it claims the milestone of the latest Refresh.
    getAwardBtn->clicked.Add(this, [this] { _controller->AcquireRouletteWeekAward(_recruitCnt); });
}

void LuckyRecruitExtraAwardUI::Refresh(int recruitCnt) {
    const LuckyRecruitModel& model = _controller->luckyRecruitModel();
    _recruitCnt = recruitCnt;
    recruitLabel->text(Format(_defaultStr, model.recruitedCnt));
    const LuckyRecruitExtraAward* milestone = model.TryGetLuckyRecruitExtraAward(recruitCnt);
    // With no milestone of that count, the price, cells and buttons stay as they were.
    if (!milestone) return;
    const bool canPay = Accout::CheckIsDiamondEnough(model.recruitOneCostJewel);
    recruitCostLabel->colour(canPay ? Colour{} : LuckyRecruitUI::redColor);
    recruitCostLabel->text(Format(_defaultCostStr, model.recruitOneCostJewel));
    CreateItemAwardCells(*milestone);

    // The count itself is enough: for a milestone at 30, 29 spins show goFinishBtn and 30 show
    // getAwardBtn. Once claimed, the latter stays visible but is tinted and disabled.
    const bool reached = model.recruitedCnt >= recruitCnt;
    goFinishBtn->node()->active(!reached);
    getAwardBtn->node()->active(reached);
    getAwardBtn->node()->Get<engine::Sprite>()->colour(milestone->acquired ? Colour{0, 0, 0, 1} : Colour{});
    getAwardBtn->enabled(!milestone->acquired);
}

void LuckyRecruitExtraAwardUI::CreateItemAwardCells(const LuckyRecruitExtraAward& milestone) {
    // Returns the previous cells to the pool first, or the awards of two milestones would stand
    // together in the grid.
    ClearGrid();
    const std::string path =
        Str(Constant::UI_TRAVEN_PATH, LuckyRecruitItemAwardCell::LUCKY_RECRUIT_ITEM_AWARD_CELL_PREFAB_NAME);
    for (const SDAward* award : milestone.awardList) {
        auto* cell = UIPool::Spawn<LuckyRecruitItemAwardCell>(path, grid);
        // A failed spawn ends the loop, but the cells made so far are still laid out.
        if (!cell) break;
        cell->Init(*award);
        _list.emplace_back(cell);
    }
    grid->Reposition();
}

void LuckyRecruitExtraAwardUI::ClearGrid() { UIPool::DespawnAll(_list); }

// With too few diamonds a note appears and this window stays open; otherwise one spin is requested
// and the window closes without waiting for the reply.
void LuckyRecruitExtraAwardUI::OnBuyAgain() {
    if (!Accout::CheckIsDiamondEnough(_controller->luckyRecruitModel().recruitOneCostJewel))
        return NoteController::ShowNote(Constant::IDS_Common_UserJewelNotEnough);
    _controller->SendBuyRoulette(1);
    CloseUI();
}

}  // namespace ZQ
