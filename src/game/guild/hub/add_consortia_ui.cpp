/*
 * Fills a grid with guilds from one of two sources, the recommended list in the model or the last
 * search result, and shows the detail of the chosen guild beside it. The choice is held as an id,
 * because each refresh throws the cells away and builds new ones. Choosing marks the cell at once
 * and asks the controller for the detail, which is shown only if that id is still the chosen one.
 * A change of source goes through ShowFromStart, which forgets the choice.
 */
#include "game/guild/hub/add_consortia_ui.h"

#include "game/app/coroutine_helper.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/consortia_detail_ui.h"
#include "game/guild/hub/consortia_recommend_cell.h"

namespace ZQ {
void AddConsortiaUI::Created() {
    searchBtn->clicked.Add(this, &AddConsortiaUI::OnSearchBtnClick);
    searchInput->changed.Add(this, &AddConsortiaUI::OnChangeValue);
}

void AddConsortiaUI::Enabled() {
    Consortia().SendGetRecommendConsortiaList();
    ForgetChoice();
    RefreshUI();
    CoroutineHelper::StartCoroutineBehaviour(LayOut(this));
}

// A search finds all; recommended are others with room.
std::vector<std::shared_ptr<ConsortiaData>> AddConsortiaUI::ShownGuilds() const {
    if (addConsortiaState == AddConsortiaState::SearchedConState) return searchedList;
    // A copy, so that erasing leaves the model's list whole. A guild with 30 of 30 members is left
    // out, one with 29 of 30 stays.
    std::vector<std::shared_ptr<ConsortiaData>> guilds = Consortia().consortiaModel.recommendConsortiaList;
    std::erase_if(guilds, [](const auto& guild) {
        return guild->memberCount >= guild->maxMemberCount || Consortia().CheckIfIsMyConsortia(guild->consortiaID);
    });
    return guilds;
}

void AddConsortiaUI::RefreshUI() {
    UIPool::DespawnAll(recommendCellList);
    for (const auto& guild : ShownGuilds()) {
        auto* cell = SpawnConsortiaCell<ConsortiaRecommendCell>(recommendConGrid);
        // Without a cell the list just ends here, with those made so far.
        if (!cell) break;
        cell->Init(guild, this);
        cell->SetSelectObjectVisible(guild->consortiaID == chosenID);
        recommendCellList.push_back(cell);
    }
    notSearchedObj->active(recommendCellList.empty());
    recommendConGrid->Reposition();
    consortiaDetailUI->Refresh();
}

void AddConsortiaUI::Choose(std::shared_ptr<ConsortiaData> guild) {
    chosenID = guild->consortiaID;
    RefreshUI();
    Consortia().AttempOpenOtherConsortDetailInfoUI(guild);
}

engine::Routine AddConsortiaUI::LayOut(engine::Ref<AddConsortiaUI> list) {
    co_await engine::NextFrame{};
    // The page may have gone during the frame that was waited for.
    if (!list) co_return;
    list->recommendConGrid->Reposition();
    list->scrollview->ToStart();
}

void AddConsortiaUI::SetOtherConsortiaDetailInfoVisible(bool visible) {
    consortiaDetailUI->node()->active(visible);
    noDetailObj->active(!visible);
}

void AddConsortiaUI::ForgetChoice() {
    chosenID = ConsortiaData::noConsortia;
    SetOtherConsortiaDetailInfoVisible(false);
}

void AddConsortiaUI::RefreshConsortiaDetailUI(const std::shared_ptr<ConsortiaData>& data) {
    if (data->consortiaID != chosenID) return;  // the reply came late
    SetOtherConsortiaDetailInfoVisible(true);
    consortiaDetailUI->Init(data);
}

void AddConsortiaUI::OnSearchBtnClick() {
    if (IsBlank(*searchInput)) return NoteController::ShowNote("IDS_Input_Consort_NameOrID");
    // Holds a Ref instead of this, as the reply may outlive the page.
    const auto show = [list = engine::Ref(this)](const std::vector<Protocol::UnionInfo>& found) {
        if (list) list->OnSearched(found);
    };
    // Finding nothing is shown as an empty search result, which makes notSearchedObj visible.
    Consortia().SendSearchConsortia(searchInput->value(), show, [show] { show({}); });
}

void AddConsortiaUI::OnSearched(const std::vector<Protocol::UnionInfo>& list) {
    searchedList.clear();
    for (const Protocol::UnionInfo& info : list) searchedList.push_back(std::make_shared<ConsortiaData>(info));
    ShowFromStart(AddConsortiaState::SearchedConState);
}

void AddConsortiaUI::OnChangeValue() {
    // Only emptying the field leads back to the recommended guilds; other edits leave the results
    // as they are.
    if (!searchInput->value().empty() || addConsortiaState == AddConsortiaState::RecommendConState) return;
    ShowFromStart(AddConsortiaState::RecommendConState);
}

void AddConsortiaUI::ShowFromStart(AddConsortiaState state) {
    // Must be set before DataChanged, since ShownGuilds picks its source by it.
    addConsortiaState = state;
    ForgetChoice();
    DataChanged();
    scrollview->ToStart();
}

}  // namespace ZQ
