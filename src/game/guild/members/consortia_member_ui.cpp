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

void ConsortiaMemberUI::Enabled() {
    if (!isMyConsortia) return;
    ConsortiaController& guild = Consortia();
    if (std::exchange(guild.deleteMemberIsNeedRefreshMemberUI, false)) DeleteMemberRefreshUI();
    if (std::exchange(guild.isNeedNewlyCreateMyConsortiaMemberUI, false)) CreateMyConsortiaMemberUI();
    if (std::exchange(guild.newMemberRefreshMemberUI, false)) AddMemberRefreshUI();
    if (std::exchange(guild.updateMemberPositionRefreshMemberUI, false)) UpdateMemberPositionRefreshMemberUI();
    if (std::exchange(guild.isNeedRefreshConsortiaMemberInfo, false)) RefreshConsortiaMemberCellInfo();
}

void ConsortiaMemberUI::Init(bool isMine) {
    isMyConsortia = isMine;
    if (isMine) Consortia().initMyConsortiaMemberUI = true;
}

void ConsortiaMemberUI::OnCloseClick() {
    Consortia().SwitchConsortiaMemberCellSelected(nullptr);
    CloseUI();
}

void ConsortiaMemberUI::CreateOtherConsortiaMemberUI(const ConsortiaData& data) {
    joinLimitType = data.joinLimit;
    if (std::exchange(lastShowConsortiaID, data.consortiaID) != data.consortiaID) {
        RefreshBaseInfoUI(data);
        SwitchMyConsortiaOrOther();
        CreateMembersCell(data);
    }
    RefreshJoinBtnState();
}

void ConsortiaMemberUI::CreateMyConsortiaMemberUI() {
    RefreshMyConsortiaMemberUI();
    CreateMembersCell(*Consortia().consortiaModel.myConsortiaData);
}

void ConsortiaMemberUI::RefreshMyConsortiaMemberUI() {
    RefreshBaseInfoUI(*Consortia().consortiaModel.myConsortiaData);
    SwitchMyConsortiaOrOther();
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

void ConsortiaMemberUI::SwitchMyConsortiaOrOther() {
    joinBtn->node()->active(!isMyConsortia);
    quitBtn->node()->active(isMyConsortia);
    editBtn->node()->active(isMyConsortia && Consortia().CheckIfHasPowerToSetPosition());
    ownButtons->Reposition();
}

void ConsortiaMemberUI::RefreshJoinBtnState() {
    const bool hasApplied = Consortia().CheckIsAlreadyApplyConsortia(lastShowConsortiaID);
    joinBtn->node()->active(!Consortia().consortiaModel.isJoined());
    joinBtn->enabled(!hasApplied);
    joinLabel->text(
        IDSHelper::GetText(hasApplied ? Constant::CONSORTIA_ALREADY_APPLY_JOIN : Constant::CONSORTIA_JOIN_IN));
}

void ConsortiaMemberUI::CreateMembersCell(const ConsortiaData& data) {
    for (const auto& [numberID, cell] : std::exchange(memberDic, {})) UIPool::Despawn(cell);
    for (const auto& [numberID, member] : data.consortiaMembersDic) ShowMember(data, numberID);
    ResetPosition();
}

// Makes, fills or removes the cell, as the guild has it now.
void ConsortiaMemberUI::ShowMember(const ConsortiaData& data, int numberID) {
    engine::Ref<ConsortiaMemberCell>& cell = memberDic[numberID];
    if (const ConsortiaMemberData* member = data.FindMember(numberID)) {
        if (!cell) cell = SpawnConsortiaCell<ConsortiaMemberCell>(memberGrid);
        if (cell) cell->Init(*member, isMyConsortia);
    } else {
        UIPool::Despawn(cell);
        memberDic.erase(numberID);
    }
}

void ConsortiaMemberUI::Apply(std::set<int>& changed) {
    RefreshMyConsortiaMemberUI();
    for (const int numberID : std::exchange(changed, {}))
        ShowMember(*Consortia().consortiaModel.myConsortiaData, numberID);
    memberGrid->Reposition();
}

void ConsortiaMemberUI::AddMemberRefreshUI() {
    Apply(Consortia().consortiaModel.newAddConsortiaMemberDic);
    scrollview->ToStart();
}

void ConsortiaMemberUI::DeleteMemberRefreshUI() {
    Apply(Consortia().consortiaModel.bootMemberList);
    scrollview->ToStart();
}

void ConsortiaMemberUI::UpdateMemberPositionRefreshMemberUI() { Apply(Consortia().consortiaModel.updateMemberPosDic); }

void ConsortiaMemberUI::RefreshConsortiaMemberCellInfo() {
    Apply(Consortia().consortiaModel.needRefreshConsortiaMemberInfoList);
}

void ConsortiaMemberUI::ResetPosition() {
    memberGrid->Reposition();
    scrollview->ToStart();
}

void ConsortiaMemberUI::OnJoinClick() {
    if (Consortia().consortiaModel.isJoined()) return NoteController::ShowNote("IDS_Union_AlreadyEnterUnion");
    Consortia().SendJoinConsortia(lastShowConsortiaID, joinLimitType, [window = engine::Ref(this)] {
        if (window) window->JoinConsortiaCallback();
    });
}

void ConsortiaMemberUI::JoinConsortiaCallback() {
    if (const ConsortiaUI* hub = Consortia().consortiaUI()) hub->addConsortiaUI->consortiaDetailUI->Refresh();
    RefreshJoinBtnState();
}

}  // namespace ZQ
