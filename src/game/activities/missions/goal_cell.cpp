/*
 * Shared behaviour of mission and achievement rows. ShowGoal in the header hands the numbers to
 * ShowProgress, which switches the row between claiming and going forward. The derived cell
 * handles the claim and decides through LeadsTo which places its row may open.
 */
#include "game/activities/missions/goal_cell.h"

#include "base/convert_helper.h"
#include "engine/collider.h"
#include "game/account/main_ui.h"
#include "game/activities/missions/goal_window.h"
#include "game/activities/vip/aristocrat_grade_controller.h"
#include "game/activities/ways_to_shop.h"

namespace ZQ {
namespace {

void GoToPlace(EnterBtnType place, MainUI& main) {
    switch (place) {
        case EnterBtnType::Ranking_Mode:
            return main.OnBattleStartClick();
        case EnterBtnType::CardButton:
            return main.OnShowCardClick();
        case EnterBtnType::FriendButton:
            return main.OnFriendClick();
        case EnterBtnType::HeroTest_Mode:
            return main.OnHeroTestClick();
        case EnterBtnType::ShopButton:
            return main.OnShowShopClick();
        case EnterBtnType::MoonCard:
            return GoShopping(ShopItemTable::Props, &main);
        case EnterBtnType::aristocratBtn:
            if (const auto vip = AristocratGradeController::instance) vip->AttemptOpenAristocratGradeUI(&main);
            return;
        case EnterBtnType::Adventure_Mode:
            return main.OnChampionBtnClick();
        case EnterBtnType::Training:
            return main.OnTrainingClick();
        case EnterBtnType::Default:
            return;
    }
}

}  // namespace

void GoalCell::Created() {
    getAward->clicked.Add(this, &GoalCell::OnGetAwardClick);
    goForward->clicked.Add(this, &GoalCell::OnGoForwardClick);
}

void GoalCell::ShowProgress(const std::string& name, int current, int goal, bool asText) {
    const bool isReached = current >= goal;
    // Both the node name and the index put reached rows first: with 5 of 5 the name starts with
    // "Finished_" and the index is 0, with 4 of 5 "UnFinished_" and 1.
    node()->name(Str(isReached ? "Finished_" : "UnFinished_", name));
    index = isReached ? 0 : 1;
    done->active(isReached);
    getAward->node()->Get<engine::BoxCollider>()->enabled(isReached);
    goForward->node()->active(!isReached);
    progress->node()->active(!isReached);
    progress->text(asText ? Str(current, " / ", goal) : "");
}

// The button is locked at once, and the caller must run the returned function to free it. That
// function captures the button rather than this row.
std::function<void()> GoalCell::LockClaimButton() {
    getAward->enabled(false);
    return [button = getAward] {
        if (button) button->enabled(true);
    };
}

void GoalCell::OnGoForwardClick() {
    const auto place = ConvertHelper::ConvertToEnum<EnterBtnType>(_enterBtn);
    // Everything is checked before the window closes, so a row that leads nowhere leaves it open.
    if (place == EnterBtnType::Default || !LeadsTo(place) || !MainUI::instance) return;
    // False skips the window behind, which would otherwise show on the way to the new place.
    node()->Above<GoalWindow>()->OnBack(false);
    GoToPlace(place, *MainUI::instance);
}

}  // namespace ZQ
