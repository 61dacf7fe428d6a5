/*
 * Shows the championship before enrolment: the mode, the price, the single awards and the final
 * awards for no wins and for all wins. Init draws all this from the model, though the two final
 * awards may follow later, once they have been fetched. Holding a final award's button shows the
 * contents of its box. The window also looks after the one behind it, which is hidden after a
 * short delay and shown again on closing.
 */
#include "game/modes/championship/join_championship_ui.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "game/account/accout.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/price_label.h"
#include "game/modes/championship/awards/evolut_final_award_ui.h"
#include "game/modes/championship/awards/once_award_cell.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "game/rewards/boxes/box.h"

namespace ZQ {
namespace {

// The bar appears only above this number: 5 awards leave it hidden, 6 show it.
constexpr std::size_t onceAwardsInView = 5;
constexpr float backWindowStays = 0.5f;  // seconds

}  // namespace

void JoinChampionshipUI::Created() {
    boxInfoObj->active(false);
    closeBtn->clicked.Add(this, &JoinChampionshipUI::OnCloseClick);
    enrollBtn->clicked.Add(this, &JoinChampionshipUI::OnEnrollClick);
    miniBtn->clicked.Add(this, [] {
        ChampionshipHelper::OpenHelp("IDS_Championship_Min_Award_Title", "IDS_Championship_Min_Award_Content");
    });
    maxiBtn->clicked.Add(this, [] {
        ChampionshipHelper::OpenHelp("IDS_Championship_Max_Award_Title", "IDS_Championship_Max_Award_Content");
    });
}

void JoinChampionshipUI::Init() {
    UIBaseWindow::Init();
    RefreshUI();
}

void JoinChampionshipUI::CreateOnceAwardCells() {
    // RefreshUI rebuilds the list, so the old cells must go first or they would appear twice.
    _onceAwardList.Clear();
    const auto& awards = ChampionshipHelper::Model().singleAwardDic();
    // The map is sorted by wins, so the cells are added from the fewest wins to the most.
    for (const auto& [wins, award] : awards)
        if (OnceAwardCell* cell = _onceAwardList.Add(ChampionshipHelper::PathOf("OnceAwardCell"), onceGrid->node()))
            cell->Init(award);
    onceGrid->Reposition();
    barObj->active(awards.size() > onceAwardsInView);
    emptyNote->active(awards.empty());
}

void JoinChampionshipUI::RefreshUI() {
    CreateOnceAwardCells();
    const ChampionshipModel& model = ChampionshipHelper::Model();
    modeNameLabel->text(ChampionshipHelper::ModeName());
    descriptionLabel->text(ChampionshipHelper::ModeDescription());
    PriceLabel::ShowDiamonds(costDiamondLabel, model.costJewel());
    // The callback may use this because it is run only while the window exists. Each award is
    // still tested for null, since a finished fetch need not have brought it.
    ChampionshipHelper::WhenFinalAwardsArrive(this, [this, &model] {
        if (const auto* award = model.AttempGetMinWinAward()) minFinalAward->Init(0, *award);
        if (const auto* award = model.AttempGetMaxWinAward()) maxFinalAward->Init(model.winLimit(), *award);
    });
}

void JoinChampionshipUI::SetBackWindow(UIBaseWindow* lastWindow, UIBaseWindow*) {
    _lastWindow = lastWindow;
    // The routine's handle is kept so that closing the window can stop it.
    _hidingBackWindow = Start(HideBackWindowLater());
}

engine::Routine JoinChampionshipUI::HideBackWindowLater() {
    co_await engine::RealSeconds{backWindowStays};
    HideBackWindow();
}

void JoinChampionshipUI::OnShowDetailInfo(BattlePressedBtns* button, bool pressed, int winCount) {
    const ChampionshipModel& model = ChampionshipHelper::Model();
    // Only the two final awards shown here have details: 0 wins is the lowest and the win limit
    // the highest. Other win counts are ignored.
    if (winCount != 0 && winCount != model.winLimit()) return;
    const auto* awards = winCount == 0 ? model.AttempGetMinWinAward() : model.AttempGetMaxWinAward();
    if (!awards) return;
    for (const ProtocolAwardData& award : *awards) {
        const bool isBox = award.awardType == AwardType::Box;
        // The box's row depends on the player's grade as well as on the award, so it is looked up
        // at each press.
        const SDBox* box = isBox ? Box::RowOfAward(award.awardDetail, Accout::grade()) : nullptr;
        if (!box) continue;
        ShowBoxInfo(*box);
        const engine::Vec3 place = boxInfoObj->position();
        // Only the height follows the button; x and z stay as they were. With several boxes, the
        // last one found fills the panel.
        boxInfoObj->position({place.x, button->node()->position().y, place.z});
    }
    // The same handler serves press and release: pressed is false on release, which hides the
    // panel.
    boxInfoObj->active(pressed);
}

void JoinChampionshipUI::ShowBoxInfo(const SDBox& box) {
    iconSprite->spriteName(box.IconName);
    nameLabel->text(IDSHelper::GetText(box.Name));
    cardNumLabel->text(Str(box.Total));
    rareLabel->text(Str(box.RareMin));
    epicLabel->text(Str(box.EpicMin));
    legendLabel->text(Str(box.LegendMin));
}

void JoinChampionshipUI::OnCloseClick() {
    // Stopped first, or closing within the half second would let the pending routine hide the
    // window that is shown again below.
    Stop(_hidingBackWindow);
    CloseUI();
    ShowLastWindow();
}

void JoinChampionshipUI::OnEnrollClick() {
    // Too few diamonds end the attempt here with a note, and no request is sent.
    if (!Accout::CheckIsDiamondEnough(ChampionshipHelper::Model().costJewel()))
        return NoteController::ShowNote("IDS_Common_UserJewelNotEnough");
    ChampionshipController::instance->SignUpCurrentChampionship();
}

}  // namespace ZQ
