#include "game/guild/hub/add_consortia_ui.h"

#include "game/app/coroutine_helper.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/consortia_detail_ui.h"
#include "game/guild/hub/consortia_recommend_cell.h"

namespace ZQ {
namespace {

std::shared_ptr<ConsortiaData> RecordOfFound(const Protocol::UnionInfo& info) {
    if (Consortia().CheckIfBelongRecommendDic(info.unionID))
        return Consortia().consortiaModel.FindRecommended(info.unionID);
    std::shared_ptr<ConsortiaData> data;
    if (Consortia().CheckIfIsMyConsortia(info.unionID))
        data = std::make_shared<MyConsortiaData>(info);
    else
        data = std::make_shared<OtherConsortiaData>(info);
    data->SetConsortiaDetail(info);
    return data;
}

}  // namespace

void AddConsortiaUI::Created() {
    searchBtn->clicked.Add(this, &AddConsortiaUI::OnSearchBtnClick);
    searchInput->changed.Add(this, &AddConsortiaUI::OnChangeValue);
}

void AddConsortiaUI::CreateRecommendConsortiaUI() {
    std::vector<std::shared_ptr<ConsortiaData>> guilds;
    for (const auto& [id, guild] : Consortia().consortiaModel.recommendConsortiaDic)
        if (guild->memberCount < guild->maxMemberCount) guilds.push_back(guild);
    ShowCells(guilds);
    SetOtherConsortiaDetailInfoVisible(false);
}

void AddConsortiaUI::ShowCells(const std::vector<std::shared_ptr<ConsortiaData>>& guilds) {
    UIPool::DespawnAll(recommendCellList);
    notSearchedObj->active(guilds.empty());
    for (const auto& guild : guilds) {
        auto* cell = SpawnConsortiaCell<ConsortiaRecommendCell>(recommendConGrid);
        if (!cell) break;
        cell->Init(guild);
        recommendCellList.push_back(cell);
    }
    recommendConGrid->Reposition();
    ResetPosition();
}

void AddConsortiaUI::ResetPosition() { CoroutineHelper::StartCoroutineBehaviour(LayOut(this)); }

engine::Routine AddConsortiaUI::LayOut(engine::Ref<AddConsortiaUI> list) {
    co_await engine::NextFrame{};
    if (!list) co_return;
    list->recommendConGrid->Reposition();
    list->scrollview->ToStart();
}

void AddConsortiaUI::SetOtherConsortiaDetailInfoVisible(bool visible) {
    consortiaDetailUI->node()->active(visible);
    noDetailObj->active(!visible);
}

void AddConsortiaUI::RefreshConsortiaDetailUI(const std::shared_ptr<ConsortiaData>& data) {
    consortiaDetailUI->Init(data);
}

void AddConsortiaUI::OnSearchBtnClick() {
    if (IsBlank(*searchInput)) return NoteController::ShowNote("IDS_Input_Consort_NameOrID");
    const auto show = [list = engine::Ref(this)](const std::vector<Protocol::UnionInfo>& found) {
        if (list) list->OnSearched(found);
    };
    Consortia().SendSearchConsortia(searchInput->value(), show, [show] { show({}); });
}

void AddConsortiaUI::OnSearched(const std::vector<Protocol::UnionInfo>& list) {
    std::vector<std::shared_ptr<ConsortiaData>> guilds;
    for (const Protocol::UnionInfo& info : list) guilds.push_back(RecordOfFound(info));
    addConsortiaState = AddConsortiaState::SearchedConState;
    Consortia().ResetLastSelectCell();
    ShowCells(guilds);
}

void AddConsortiaUI::OnChangeValue() {
    if (searchInput->value().empty() && addConsortiaState != AddConsortiaState::RecommendConState)
        CreateRecommendConsortiaUI();
}

}  // namespace ZQ
