/*
 * Fills a cell from its taunt row with either a phrase or a face, plays the sound of a received
 * one, and passes a click on to BattleTalkUI.
 */
#include "game/hud/battle_talk_cell.h"

#include "data/ids_helper.h"
#include "data/tables/battle.h"
#include "game/core/audio/audio_mgr.h"
#include "game/hud/battle_talk_ui.h"

namespace ZQ {

void BattleTalkCell::InitWithID(const std::string& tauntID) {
    const SDTaunt* row = SDTaunt::GetElement(tauntID);
    if (!row) return;
    // Words win over a face when the row has both. An unknown row, or one with nothing this cell
    // can show, leaves the cell as it was.
    const bool words = strLabel && !row->Word.empty();
    if (words)
        strLabel->text(IDSHelper::GetText(row->Word));
    else if (icon && !row->Face.empty())
        icon->spriteName(row->Face);
    else
        return;
    if (talkLable) talkLable->active(words);
    if (talkExpression) talkExpression->active(!words);
}

void BattleTalkCell::RecvTalkID(const std::string& tauntID) {
    InitWithID(tauntID);
    if (const SDTaunt* row = SDTaunt::GetElement(tauntID)) AudioMgr::instance->PlayAudio(row->SDAudioResource);
}

void BattleTalkCell::OnClick() { BattleTalkUI::instance->Send(id); }

}  // namespace ZQ
