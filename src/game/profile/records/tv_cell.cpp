/*
 * Shows one featured battle as a row and passes its clicks on: play and like go to the controller,
 * a portrait leads to that player's profile. The row keeps its own copy of the entry for these
 * clicks, but takes later like counts from the model by record id.
 */
#include "game/profile/records/tv_cell.h"

#include "base/text.h"
#include "game/core/ui/note_controller.h"
#include "game/profile/record_controller.h"
#include "game/profile/records/record_model.h"

namespace ZQ {

void TVCell::Created() {
    BattleRow::Created();
    leftPortraitBtn->clicked.Add(this, &TVCell::OnLeftPortraitBtnClick);
    rightPortraitBtn->clicked.Add(this, &TVCell::OnRightPortraitBtnClick);
    likeBtn->clicked.Add(this, &TVCell::OnLikeBtnClick);
}

void TVCell::OnPlayCallback() { RecordController::instance->GetTvCellData(_history); }

void TVCell::InitData(const Protocol::TVHistory& entry) {
    // Copied before PlayerAt is called, since that reads _history and not the argument.
    _history = entry;
    const Participant *left = PlayerAt(0), *right = PlayerAt(1);
    ShowBattle(entry, left, right);
    leftResult->text(left ? GetResult(left->result) : "");
    rightResult->text(right ? GetResult(right->result) : "");
    viewNum->text(Str(entry.replayCount));
    likesNum->text(Str(entry.goodCount));
}

void TVCell::RefreshLikeNum() {
    // The old number stays when the model has no such battle.
    if (const auto* entry = RecordController::instance->model().FindTV(GetRecoredId()))
        likesNum->text(Str(entry->goodCount));
}

// With one player in the list, position 1 gives null, which leaves the right result blank and a
// click on the right portrait without effect.
const TVCell::Participant* TVCell::PlayerAt(std::size_t position) const {
    return position < _history.playerList.size() ? &_history.playerList[position] : nullptr;
}

void TVCell::OnPortraitClick(std::size_t position) {
    if (const Participant* player = PlayerAt(position)) OpenProfileOf(*player);
}

void TVCell::OnLikeBtnClick() {
    if (RecordController::instance->model().userLikeNum() < 1) return NoteController::ShowNote("IDS_TV_VoteCountOver");
    RecordController::instance->AddLikeNum(_history);
}

}  // namespace ZQ
