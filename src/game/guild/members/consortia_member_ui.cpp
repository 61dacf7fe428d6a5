/*
 * Shows a guild with its members, either the player's own or another one. RefreshUI chooses the
 * guild and draws the texts, the buttons and the member cells in turn. Cells are kept by member
 * number between refreshes, so only arrivals and departures touch the pool. A join request ends in
 * JoinConsortiaCallback, which redraws the hub's detail panel and this window.
 */
#include "game/guild/members/consortia_member_ui.h"

#include <utility>

#include "data/ids_helper.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/add_consortia_ui.h"
#include "game/guild/hub/consortia_detail_ui.h"
#include "game/guild/hub/consortia_ui.h"
#include "game/guild/members/consortia_member_cell.h"

namespace ZQ {

void ConsortiaMemberUI::Created() {
    UIBaseWindow::Init();
    joinBtn->clicked.Add(this, &ConsortiaMemberUI::OnJoinClick);
    closeBtn->clicked.Add(this, &ConsortiaMemberUI::OnCloseClick);
    quitBtn->clicked.Add(this, [] { Consortia().OpenConsortiaQuitConsirmUI(); });
    editBtn->clicked.Add(this, [] { Consortia().OpenConsortiaSettingUI(); });
}

void ConsortiaMemberUI::RefreshUI() {
    const ConsortiaData* data =
        otherConsortia ? otherConsortia.get() : Consortia().consortiaModel.myConsortiaData.get();
    // With no guild to show, the window keeps what it last drew.
    if (!data) return;
    RefreshBaseInfoUI(*data);
    RefreshButtons(*data);
    CreateMembersCell(*data);
}

void ConsortiaMemberUI::CreateOtherConsortiaMemberUI(const std::shared_ptr<ConsortiaData>& data) {
    // Set before drawing, because the buttons and the cells also look at otherConsortia to tell
    // whose guild it is.
    otherConsortia = data;
    ShowFromStart();
}

void ConsortiaMemberUI::ShowFromStart() {
    RefreshUI();
    scrollview->ToStart();
}

void ConsortiaMemberUI::OnCloseClick() {
    // Gives up the selected cell before the window closes.
    Consortia().SwitchConsortiaMemberCellSelected(nullptr);
    CloseUI();
}

void ConsortiaMemberUI::RefreshBaseInfoUI(const ConsortiaData& data) {
    portraitSprite->spriteName(LogoSprite(data.portrait));
    nameLabel->text(data.name);
    memberLabel->text(Str(data.consortiaMembersDic.size(), '/', data.maxMemberCount));
    announceLabel->text(data.announce);
    consortiaCupLabel->text(Str(data.intergration));
    donatPerWeekLabel->text(Str(data.donationPerWeek()));
    joinTypeLabel->text(ConsortiaController::GetJoinLimitStr(data.joinLimit));
    needIntergraLabel->text(Str(data.requestIntergration));
    consortiaIDLabel->text(Str(data.consortiaID));
}

void ConsortiaMemberUI::RefreshButtons(const ConsortiaData& data) {
    const bool isOwn = !otherConsortia, hasApplied = Consortia().CheckIsAlreadyApplyConsortia(data.consortiaID);
    // Offered only for another guild and only to a player without one. After applying it stays
    // visible but cannot be pressed.
    joinBtn->node()->active(!isOwn && !Consortia().consortiaModel.isJoined());
    joinBtn->enabled(!hasApplied);
    joinLabel->text(Consortia().GetJoinStr(data));
    quitBtn->node()->active(isOwn);
    editBtn->node()->active(isOwn && Consortia().CheckIfHasPowerToSetPosition());
    // Closes the gaps left by buttons that have just been hidden.
    ownButtons->Reposition();
}

void ConsortiaMemberUI::CreateMembersCell(const ConsortiaData& data) {
    // With cells for members 1, 2 and 3 and a guild of 2, 3 and 4, this returns cell 1 to the
    // pool; the loop below then keeps 2 and 3 and spawns 4.
    std::erase_if(memberDic, [&](const auto& entry) {
        if (data.FindMember(entry.first)) return false;
        UIPool::Despawn(entry.second);
        return true;
    });
    for (const auto& [numberID, member] : data.consortiaMembersDic) {
        engine::Ref<ConsortiaMemberCell>& cell = memberDic[numberID];
        // If no cell can be had, the entry stays empty and the next refresh tries again.
        if (!cell) cell = SpawnConsortiaCell<ConsortiaMemberCell>(memberGrid);
        if (cell) cell->Init(*member, !otherConsortia);
    }
    memberGrid->Reposition();
}

void ConsortiaMemberUI::OnJoinClick() {
    // The player may have got into a guild since the button was drawn.
    if (Consortia().consortiaModel.isJoined()) return NoteController::ShowNote("IDS_Union_AlreadyEnterUnion");
    // Relies on otherConsortia being set, which holds because RefreshButtons shows the button only
    // then.
    Consortia().SendJoinConsortia(otherConsortia->consortiaID, otherConsortia->joinLimit, [window = engine::Ref(this)] {
        if (window) window->JoinConsortiaCallback();
    });
}

void ConsortiaMemberUI::JoinConsortiaCallback() {
    // The hub may not be there; this window is redrawn in either case.
    if (const ConsortiaUI* hub = Consortia().consortiaUI()) hub->addConsortiaUI->consortiaDetailUI->Refresh();
    RefreshUI();
}

}  // namespace ZQ
