/*
 * Runs the two tabs of the board and the text beside them. CreatAnnounceToggle switches the tab
 * and calls RefreshUI, which lets Fill rebuild the titles from the controller's model; Choose then
 * shows the text of one entry. The current tab is kept in AnnounceController, the chosen entry
 * here by its Id.
 */
#include "game/social/news/announce_panel.h"

#include <algorithm>
#include <utility>

#include "base/text.h"
#include "data/ids_helper.h"
#include "engine/lists.h"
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
    // CreatAnnounceToggle stores the table before it switches the toggle, so a changed event from
    // that switch finds them equal and does not start the work again.
    if (AnnounceController::instance->announceTable != table) CreatAnnounceToggle(table);
}

void AnnouncePanel::CreatAnnounceToggle(AnnounceTable table) {
    AnnounceController::instance->announceTable = table;
    const bool isGame = table == AnnounceTable::GameAnnounce;
    (isGame ? gameAnnounceBtn : wonderfulActivityBtn)->on(true);
    // The choice belonged to the previous tab; without it Fill starts at the first entry.
    _chosenID.clear();
    RefreshUI();
    (isGame ? gameAnnounceScrollView : wonderfulScrollView)->ToStart();
}

void AnnouncePanel::RefreshUI() {
    const AnnounceController& board = *AnnounceController::instance;
    if (board.announceTable == AnnounceTable::GameAnnounce)
        Fill(board.announceModel.gameAnnounceList, *gameAnnounceGrid);
    else
        Fill(board.announceModel.wonderfulActivityList, *wonderfulGrid);
}

void AnnouncePanel::Fill(const std::vector<AnnounceDate>& entries, engine::Grid& grid) {
    // A refresh keeps the player's choice by Id, even if its place has moved: an entry now at
    // index 2 gives 2, one that is gone gives 0.
    const auto kept = std::ranges::find(entries, _chosenID, &AnnounceDate::Id);
    const std::size_t chosen = kept == entries.end() ? 0 : kept - entries.begin();
    _toggles.Clear();
    const std::string path = Str(Constant::UI_ANNOUNCE_PATH, AnnounceToggle::ANNOUNCE_TOGGLE_NAME);
    // The click handler copies the entry, because the model's lists may be rebuilt while the title
    // is still on screen. Comparing addresses marks exactly one title, even if two share an Id.
    for (const AnnounceDate& entry : entries)
        if (AnnounceToggle* toggle = _toggles.Add(path, grid.node()))
            toggle->Init(entry, &entry == &entries[chosen], [this, entry] { Choose(entry); });
    grid.Reposition();
    if (entries.empty())
        contentLabel->text(IDSHelper::GetText("IDS_News_Empty"));
    else
        Choose(entries[chosen]);
}

void AnnouncePanel::Choose(const AnnounceDate& entry) {
    contentLabel->text(IDSHelper::GetText(entry.Content));
    // Scrolls back only when the Id changes, so a refresh with the same choice leaves the reader's
    // place in the text.
    if (std::exchange(_chosenID, entry.Id) != entry.Id) scrollView->ToStart();
}

void AnnouncePanel::OnClose() {
    HideUI();
    AnnounceController::instance->PanelClose();
}

}  // namespace ZQ
