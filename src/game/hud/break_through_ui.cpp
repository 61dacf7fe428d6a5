/*
 * Announces a breakthrough in one window that is kept between calls. Open creates it if there is
 * none, then ShowEffect fills it, makes its node active and plays the sound named in the effect's
 * row.
 */
#include "game/hud/break_through_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "base/zq_logger.h"
#include "battle/frame/break_through_mgr.h"
#include "battle/match/player_mgr.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/battle.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

namespace {

engine::Ref<BreakThroughUI>& Window() {
    static engine::Ref<BreakThroughUI> window;
    return window;
}

}  // namespace

void BreakThroughUI::Open(const BreakThroughEffect& effect) {
    if (!Window()) Window() = UIManager::Open<BreakThroughUI>(std::string(Constant::BATTLE_UI_PATH) + UI_NAME, true);
    // Tested again, since opening the window may fail.
    if (Window()) Window()->ShowEffect(effect);
}

void BreakThroughUI::Close() {
    if (Window()) Window()->DestroyUI();
}

bool BreakThroughUI::IsOpen() { return Window() && Window()->running(); }

void BreakThroughUI::ShowEffect(const BreakThroughEffect& effect) {
    const SDFirstBlood& row = *SDFirstBlood::GetElement(effect.firstBloodID);
    ZQLogger::Log(LogModule::Debug, "play effect");
    node()->active(true);
    const bool shutDown = row.Type == static_cast<int>(BreakThroughType::ShutDown);
    // For a shutdown the detail is a text, looked up by shutDownState; for the other types it is
    // the value in the row. Either is handed to the description after the nickname.
    const std::string detail = shutDown ? IDSHelper::GetText(effect.shutDownState) : Str(row.Detail);
    descLabel->text(Format(IDSHelper::GetText(row.Description), effect.nickName, detail));
    for (const Player* player : PlayerMgr::instance->playerList())
        if (player->nickName() == effect.nickName) portrait->spriteName(Str(player->portraitID()));
    effectName->text(IDSHelper::GetText(row.Content));
    if (AudioMgr::instance) AudioMgr::instance->PlayAudio(row.Audio);
}

}  // namespace ZQ
