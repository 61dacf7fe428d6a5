/*
 * Connects the tavern window's buttons to the shop, the lucky recruit and the controller, and
 * hands each wine of the model to its own widget. The controller calls Refresh whenever the wines
 * change.
 */
#include "game/activities/tavern/tavern_ui.h"

#include "game/activities/tavern/tavern_controller.h"
#include "game/activities/tavern/wine_ui.h"
#include "game/activities/ways_to_shop.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/rewards/recruit/lucky_recruit_controller.h"

namespace ZQ {

void TavernUI::Created() {
    Init();
    close->clicked.Add(this, &TavernUI::OnBack);
    addGoldBtn->clicked.Add(this, [this] { GoShopping(ShopItemTable::Gold, this); });
    addDiamondBtn->clicked.Add(this, [this] { GoShopping(ShopItemTable::Jewel, this); });
    limitTimeBtn->clicked.Add(this, &TavernUI::OnLuckyRecruitClick);
    // A second handler beside each button's own: leaving by any of these four also finishes the
    // tavernnormal guide step if the guide is at it.
    for (engine::Button* button : {close, addGoldBtn, addDiamondBtn, limitTimeBtn})
        button->clicked.Add(this, [] { UIGuideMgr::FinishIfAt(GuideName::tavernnormal); });
}

void TavernUI::Refresh(const TavernModel& model) {
    normalWine->Init(model.normalWine);
    rareWine->Init(model.rareWine);
}

void TavernUI::OnBack() {
    HideUI();
    if (const auto tavern = TavernController::instance) tavern->OnClose();
}

void TavernUI::OnLuckyRecruitClick() {
    if (const auto recruit = LuckyRecruitController::instance) recruit->AttempOpenLuckyRecruitUI(this);
}

}  // namespace ZQ
