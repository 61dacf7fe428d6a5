/*
 * Shows the awards for the stars of one chapter and lets the player claim them. Refresh chooses
 * the chapter, and RefreshUI draws it anew from the controller's model. A claim goes to the server
 * through the controller, whose reply handler marks it as taken; the window itself changes no
 * progress.
 */
#include "game/modes/academy/war_academy_star_award_ui.h"

#include <utility>

#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "game/core/pool/pool_mgr.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/rewards/awards/award_cell.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void WarAcademyStarAwardUI::Created() {
    closeBtn->clicked.Add(this, &WarAcademyStarAwardUI::CloseUI);
    getAwardBtn->clicked.Add(this, &WarAcademyStarAwardUI::OnGetAwardClick);
}

void WarAcademyStarAwardUI::Refresh(int chapter) {
    Init();
    _chapter = chapter;
    RefreshUI();
}

void WarAcademyStarAwardUI::RefreshUI() {
    PoolMgr& pools = *PoolMgr::instance;
    // The list is emptied as the cells go back to the pool, so a cell is not returned twice, even
    // if the chapter is not found below.
    for (const auto& cell : std::exchange(_list, {})) pools.Despawn(cell, Constant::UI_POOL, true);
    const WarChapterData* chapter = WarAcademyController::instance->warAcademyModel()->GetChapterData(_chapter);
    if (!chapter) return;
    starLabel->text(Str(chapter->totalStars, "/", chapter->starsLimit));
    ShowClaimButton(*chapter);
    for (const int id : chapter->starAwardIDList) {
        engine::Node* cell = pools.Spawn(Str(Constant::UI_GENERAL_PATH, AwardCell::AWARD_CELL_NAME), Constant::UI_POOL);
        if (!cell) continue;
        cell->parent(grid->node());
        cell->Get<AwardCell>()->Init(id);
        SetHoldHandler(cell, TellIn(detaiInfoUI));
        _list.emplace_back(cell);
    }
    grid->Reposition();
}

void WarAcademyStarAwardUI::ShowClaimButton(const WarChapterData& chapter) {
    // Until isCanGetStarAward holds, the taken flag is ignored: the button is dark and disabled,
    // but has the same text as one that can be pressed. A taken award keeps it dark and changes
    // the text.
    const bool isTaken = chapter.isCanGetStarAward() && chapter.isGotChapterStarAward;
    const bool canClaim = chapter.isCanGetStarAward() && !isTaken;
    getAwardBtn->enabled(canClaim);
    getAwardBtn->node()->Get<engine::Sprite>()->colour(canClaim ? Colour{1, 1, 1, 1} : Colour{0, 0, 0, 1});
    getAwardLabel->text(IDSHelper::GetText(isTaken ? "IDS_Already_Gotten_Award" : "IDS_FirstRechargePanel_5"));
}

void WarAcademyStarAwardUI::OnGetAwardClick() { WarAcademyController::instance->SendGetStarAward(_chapter); }

}  // namespace ZQ
