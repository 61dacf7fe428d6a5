/*
 * Fills the window for one stage: its texts, a posed character and the awards of the first win.
 * Refresh keeps a copy of the stage, and the drawing steps and the train button work from that
 * copy. So Refresh has to come before the button can hand a stage to the academy's controller.
 * Closing also shuts down the display that the character was drawn on.
 */
#include "game/modes/academy/war_check_info_ui.h"

#include "base/convert_helper.h"
#include "data/ids_helper.h"
#include "data/tables/modes.h"
#include "game/guide/ui_guide_mgr.h"
#include "game/modes/academy/train_display_stage_mgr.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/rewards/awards/award_cell.h"
#include "game/rewards/awards/award_info.h"

namespace ZQ {

void WarCheckInfoUI::Created() {
    closeBtn->clicked.Add(this, &WarCheckInfoUI::Close);  // the guide never shuts the way back
    trainBtn->clicked.Add(this, &WarCheckInfoUI::OnTrain);
    for (AwardCell* cell : grid->node()->AllBelow<AwardCell>(true)) _cellArrary.emplace_back(cell);
}

// The stage must have its table row, since traning is read without a check. WarStageCell asks for
// this window only when it has one.
void WarCheckInfoUI::Refresh(const WarStageData& stage) {
    Init();
    _wsData = stage;
    titleLabel->text(IDSHelper::GetText(stage.traning->Name));
    desLabel->text(IDSHelper::GetText(stage.traning->Description));
    briefTipsLabel->text(IDSHelper::GetText(stage.traning->BriefTips));
    ShowCharacter();
    ShowAwards();
}

void WarCheckInfoUI::ShowCharacter() {
    if (!TrainDisplayStageMgr::mgr) return;
    const int card = ConvertHelper::ConvertToInt(_wsData.traning->DisplayCharacter);
    characterRenderTex->texture(TrainDisplayStageMgr::mgr->ShowCharacter(card, "", _wsData.traning->CharacterAnim));
}

// The layout sets the number of cells. With four cells and two awards, cells 0 and 1 are filled
// and 2 and 3 are hidden; awards beyond the last cell are not shown.
void WarCheckInfoUI::ShowAwards() {
    const std::vector<int>& awards = _wsData.firstChallengeAwardList;
    for (std::size_t i = 0; i < _cellArrary.size(); ++i) {
        AwardCell& cell = *_cellArrary[i];
        cell.node()->active(i < awards.size());
        if (i >= awards.size()) continue;
        cell.Init(awards[i]);
        SetHoldHandler(cell.node(), TellIn(detaiInfoUI));
    }
    grid->Reposition();
    alreadyGottenSprite->active(_wsData.isFinished);
    firstCrossAwardLabel->node()->active(!_wsData.isFinished);
}

void WarCheckInfoUI::OnTrain() {
    // Copied before the controller runs, so that the guide advances by the same name it was asked
    // about.
    const std::string name = trainBtn->node()->name();
    if (!UIGuideMgr::Allows(name)) return;
    WarAcademyController::instance->OnTrainBtnClick(_wsData);
    UIGuideMgr::Advance(name);
}

void WarCheckInfoUI::Close() {
    if (TrainDisplayStageMgr* stage = TrainDisplayStageMgr::mgr) {
        stage->CloseCamera();
        stage->ResetModelData();
        stage->DisableGameObject();
    }
    CloseUI();
}

}  // namespace ZQ
