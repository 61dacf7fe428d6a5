/*
 * Opens the panel of phrases, sends the chosen one to the peer and shows it in the bubble of its
 * side. The own bubble appears at once, without waiting for an answer; Talk also serves the other
 * side.
 */
#include "game/hud/battle_talk_ui.h"

#include "base/convert_helper.h"
#include "battle/match/player.h"
#include "data/tables/battle.h"
#include "engine/clock.h"
#include "game/core/ui/note_controller.h"
#include "game/hud/battle_talk_cell.h"
#include "game/hud/hud_helper.h"

namespace ZQ {

void BattleTalkUI::Created() {
    instance = this;
    talk->clicked.Add(this, &BattleTalkUI::OnBtnClick);
    if (HudHelper::isTowerClimb()) node()->active(false);
    if (HudHelper::isRecord()) talk->node()->active(false);
}

void BattleTalkUI::Destroyed() {
    // A newer window may have taken the place already; its pointer must stay.
    if (instance == this) instance = nullptr;
}

void BattleTalkUI::OnBtnClick() {
    // The limit is tested on opening, not in Send. After 15 sent the panel still opens; after 16
    // it is refused.
    if (_chatTimes > _maxChatTimes) return NoteController::ShowBattleNote("IDS_Expression_CD");
    _isTalking = !_isTalking;
    talkPanel->active(_isTalking);
}

void BattleTalkUI::CloseTalkingPanel() {
    _isTalking = false;
    talkPanel->active(false);
}

void BattleTalkUI::Send(const std::string& id) {
    if (Player* own = HudHelper::ownPlayer())
        own->SendChatMsg(ConvertHelper::ConvertToInt(id), static_cast<float>(engine::Time().now));
    CloseTalkingPanel();
    Talk(id, true);
    ++_chatTimes;
}

void BattleTalkUI::Talk(const std::string& id, bool isOwn) {
    if (!SDTaunt::GetElement(id)) return;  // a peer may send any number
    BattleTalkCell* bubble = isOwn ? ownTalk : competitorTalk;
    bubble->node()->active(false);  // so that its clip begins again
    bubble->RecvTalkID(id);
    bubble->node()->active(true);
}

}  // namespace ZQ
