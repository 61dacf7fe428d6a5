/*
 * Shows one of the player's own battles and handles the clicks on it. InitData keeps a copy of the
 * entry and fills the row, leaving the shared part to ShowBattle. The click handlers work from
 * that copy: one asks for the replay, one shares the record and one opens the opponent's profile.
 */
#include "game/profile/records/record_cell.h"

#include "base/text.h"
#include "battle/match/battle_result.h"
#include "data/ids_helper.h"
#include "data/tables/battle.h"
#include "game/account/accout.h"
#include "game/guild/consortia_controller.h"
#include "game/profile/player_info_controller.h"
#include "game/profile/record_controller.h"
#include "game/profile/records/record_panel.h"
#include "net/messages/fight.h"

namespace ZQ {

namespace {

// The bracketed prefix colours the label. A win of 12 becomes "[ff8c31]+12"; a loss gets a colour
// but no added sign, and other results show the bare number.
std::string PointsChangeText(const Protocol::History1V1::Player& player) {
    const auto result = static_cast<BattleResult>(player.result);
    const char* prefix = IsWin(result) ? "[ff8c31]+" : IsLoss(result) ? "[00e500]" : "";
    return Str(prefix, player.changeIntegral);
}

}  // namespace

void RecordCell::Created() {
    // The base class connects the watch button, which would do nothing without this call.
    BattleRow::Created();
    selfPortraitBtn->clicked.Add(this, &RecordCell::OnSelfPortraitBtnClick);
    competitorBtn->clicked.Add(this, &RecordCell::OnCompetitorPortraitBtnClick);
    shareBtn->clicked.Add(this, &RecordCell::OnShareBtnClick);
}

void RecordCell::OnPlayCallback() { RecordController::instance->GetHistroyCellData(_history); }

void RecordCell::InitData(const Protocol::History1V1& entry) {
    // Copied because the clicks come long after this call, when the caller's entry may be gone.
    _history = entry;
    const Participant *own = nullptr, *other = nullptr;
    // Whoever is not the own player lands in other, and with several of them the last one listed
    // stays. Both pointers lead into entry and serve this call alone.
    for (const Participant& player : entry.playerList) (player.numberID == Accout::numberID() ? own : other) = &player;
    ShowBattle(entry, own, other);
    SetUsable(shareBtn, entry.canReplay != 0);

    // The server lists the player first.
    const Participant* first = entry.playerList.empty() ? nullptr : &entry.playerList.front();
    result->text(first ? GetResult(first->result) : "");
    changeIntergradeLabel->text(first ? PointsChangeText(*first) : "");
    // Point changes are shown for one-versus-one battles and hidden for other modes.
    changeIntergradeLabel->node()->active(entry.gameMode == static_cast<int>(GAME_MODE_CLIENT::ONE_VERSUS_ONE));
    const SDBattle* battle = SDBattle::GetElement(Str(entry.battleId));
    gameModeLable->text(battle ? IDSHelper::GetText(battle->GameModeName) : "");
}

void RecordCell::OnSelfPortraitBtnClick() {
    // Only once the profile stands: after a refusal nothing would lead back to the list.
    const auto giveWay = [panel = engine::Ref<RecordPanel>(RecordController::instance->panel())] {
        PlayerInfoController::instance->SetlastWindow(panel);
        if (panel) panel->CloseUI();
    };
    PlayerInfoController::instance->AttempOpenPlayerInfoUI(Accout::numberID(), false, false, giveWay);
}

void RecordCell::OnCompetitorPortraitBtnClick() {
    for (const Participant& player : _history.playerList)
        if (player.numberID != Accout::numberID()) OpenProfileOf(player);
}

void RecordCell::OnShareBtnClick() {
    // Without a guild controller the click has no effect.
    if (const auto guild = ConsortiaController::instance) guild->SendConsortiaShareRecord(_history.recordId);
}

}  // namespace ZQ
