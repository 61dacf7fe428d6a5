#include "game/social/news/announce_panel.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "game/social/news/announce_controller.h"
#include "game/social/news/announce_toggle.h"

namespace ZQ {

void AnnouncePanel::Created() {
    Init();
    closeBtn->clicked.Add(this, &AnnouncePanel::OnClose);
    wonderfulActivityBtn->changed.Add(this, [this] {
        if (wonderfulActivityBtn->on()) OnTabChosen(AnnounceTable::WonderfulActivity);
    });
    gameAnnounceBtn->changed.Add(this, [this] {
        if (gameAnnounceBtn->on()) OnTabChosen(AnnounceTable::GameAnnounce);
    });
}

void AnnouncePanel::OnTabChosen(AnnounceTable table) {
    if (AnnounceController::instance->announceTable != table) CreatAnnounceToggle(table);
}

void AnnouncePanel::CreatAnnounceToggle(AnnounceTable table) {
    AnnounceController& board = *AnnounceController::instance;
    board.announceTable = table;
    if (table == AnnounceTable::GameAnnounce) {
        gameAnnounceBtn->on(true);
        Fill(board.announceModel.gameAnnounceList, *gameAnnounceGrid, *gameAnnounceScrollView);
    } else {
        wonderfulActivityBtn->on(true);
        Fill(board.announceModel.wonderfulActivityList, *wonderfulGrid, *wonderfulScrollView);
    }
}

void AnnouncePanel::Fill(const std::vector<AnnounceDate>& entries, engine::Grid& grid, engine::ScrollView& titles) {
    _toggles.Clear();
    const std::string path = Str(Constant::UI_ANNOUNCE_PATH, AnnounceToggle::ANNOUNCE_TOGGLE_NAME);
    for (const AnnounceDate& entry : entries)
        if (AnnounceToggle* toggle = _toggles.Add(path, grid.node()))
            toggle->Init(entry, &entry == &entries.front(), [this, content = entry.Content] { ShowContent(content); });
    ShowContent(entries.empty() ? "IDS_News_Empty" : entries.front().Content);
    grid.Reposition();
    titles.ToStart();
}

void AnnouncePanel::ShowContent(const std::string& content) {
    contentLabel->text(IDSHelper::GetText(content));
    scrollView->ToStart();
}

void AnnouncePanel::OnClose() {
    HideUI();
    AnnounceController::instance->PanelClose();
}

}  // namespace ZQ
