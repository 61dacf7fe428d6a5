/*
 * Shows one guild and lets the player ask to join it or look at its members. Refresh draws from
 * the guild held in data and from the controller's record of joining and applying, so it is run
 * again after a join request is answered.
 */
#include "game/guild/hub/consortia_detail_ui.h"

#include "game/guild/consortia_helpers.h"

namespace ZQ {

void ConsortiaDetailUI::Created() {
    joinBtn->clicked.Add(this, &ConsortiaDetailUI::OnJoinClick);
    detailBtn->clicked.Add(this, &ConsortiaDetailUI::OnDetailClick);
}

void ConsortiaDetailUI::Init(const std::shared_ptr<ConsortiaData>& guild) {
    data = guild;
    Refresh();
}

void ConsortiaDetailUI::Refresh() {
    // The list page refreshes this panel even before any guild was given to Init.
    if (!data) return;
    portraitSprite->spriteName(LogoSprite(data->portrait));
    nameLabel->text(data->name);
    announceLabel->text(data->announce);
    chairmanLabel->text(data->chairmanName);
    joinLimit->text(ConsortiaController::GetJoinLimitStr(data->joinLimit));
    internalLimit->text(Str(data->requestIntergration));

    const bool isJoined = Consortia().consortiaModel.isJoined();
    const bool hasApplied = Consortia().CheckIsAlreadyApplyConsortia(data->consortiaID);
    joinBtn->enabled(!isJoined && !hasApplied);
    if (!isJoined) joinLabel->text(Consortia().GetJoinStr(*data));
}

void ConsortiaDetailUI::OnJoinClick() {
    if (!data) return;
    // Asked again at the click, since the player may have got into a guild after the last Refresh.
    if (Consortia().consortiaModel.isJoined()) return NoteController::ShowNote("IDS_Union_AlreadyEnterUnion");
    Consortia().SendJoinConsortia(data->consortiaID, data->joinLimit, [panel = engine::Ref(this)] {
        if (panel) panel->Refresh();
    });
}

void ConsortiaDetailUI::OnDetailClick() {
    if (data) Consortia().AttempOpenSearchedConsortiaMembersUI(data);
}

}  // namespace ZQ
