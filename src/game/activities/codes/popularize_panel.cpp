#include "game/activities/codes/popularize_panel.h"

#include "base/text.h"
#include "game/account/accout.h"
#include "game/activities/codes/popularize_controller.h"
#include "game/core/pool/ui_pool.h"
#include "game/core/ui/note_controller.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void PopularizePanel::Created() {
    closeBtn->clicked.Add(this, &PopularizePanel::OnBackClick);
    popularizeBtn->clicked.Add(this, &PopularizePanel::OnOwnCodeClick);
    newbiesBtn->clicked.Add(this, [this] { _controller->AttempNewbiesUI(); });
}

void PopularizePanel::Init(PopularizeController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
    CreatePopularizeCells();
}

void PopularizePanel::Enabled() {
    if (std::exchange(_needRefresh, false)) CreatePopularizeCells();
}

void PopularizePanel::CreatePopularizeCells() {
    const PopularizeModel& model = _controller->popularizeModel();
    const std::string path = Str(Constant::UI_POPULARIZE_PATH, PopularizeCell::POPULARIZE_CELL_NAME);
    UIPool::DespawnAll(_popularizeList);
    for (const PopularizeModel::Virus& mission : model.virusList)
        if (auto* cell = UIPool::Spawn<PopularizeCell>(path, popularGrid->node()))
            _popularizeList.emplace_back(cell)->Init(mission);
    virusCountLabel->text(Str(model.virusCount));
    LayOut();
}

void PopularizePanel::ClearVirusCallback(int index, bool isRemoveVirus) {
    if (index >= std::ssize(_popularizeList)) return;
    if (isRemoveVirus) {
        UIPool::Despawn(_popularizeList[index]);
        _popularizeList.erase(_popularizeList.begin() + index);
    } else {
        _popularizeList[index]->Init(_controller->popularizeModel().virusList[index]);
    }
    LayOut();
}

void PopularizePanel::LayOut() {
    emptyNote->active(_popularizeList.empty());
    popularGrid->Reposition();
    scrollview->ToStart();
}

void PopularizePanel::OnShowAwardInfo(BattlePressedBtns* btn, bool isVisible) {
    ShowAwardInfo(awardInfoObj, btn, isVisible);
}

void PopularizePanel::OnOwnCodeClick() {
    if (Accout::grade() < PopularizeController::ReferralGrade())
        return NoteController::ShowNote("IDS_Grade_Not_Enough");
    _controller->AttempOpenPopularizeWindow();
}

void PopularizePanel::OnBackClick() {
    HideUI();
    _controller->OnClose();
}

}  // namespace ZQ
