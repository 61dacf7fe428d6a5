/*
 * Runs the window of the home base: the crystal card, the incomes per second and the progress of a
 * crystal order. Refresh redraws the card and Frame the incomes. SetWaitForBuildingFinish stores
 * the frames of an order, IsWaiting decides whether they still count, and ShowProgress puts them
 * on the progress bar that belongs to the whole battle screen.
 */
#include "game/hud/bottom/battle_home_base_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/match/one_versus_one_battle_mgr.h"
#include "battle/match/player.h"
#include "data/tables/cards.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/hand/character_card_ui.h"
#include "game/hud/hud_helper.h"
#include "game/match/sub_strate_home_base.h"

namespace ZQ {

void BattleHomeBaseUI::Created() {
    _crystalCard = CharacterCardUI::Create(cardPanel->node());
    Refresh();
}

void BattleHomeBaseUI::Enabled() {
    // The flag is cleared as it is read, so one request gives one refresh.
    if (std::exchange(_needRefresh, false)) Refresh();
}

const SDCard* BattleHomeBaseUI::crystalRow() {
    const Player* own = HudHelper::ownPlayer();
    return own ? SDCard::GetElement(own->crystalCardID()) : nullptr;
}

void BattleHomeBaseUI::Refresh() {
    if (!_crystalCard) return;
    const SDCard* row = crystalRow();
    if (row) {
        // The label stays one below the level of the card: a card of level 4 shows 3.
        crystalLvlLabel->text(Str(row->Level - 1));
        icon->spriteName(row->Portrait);
        _crystalCard->Deal(*row);
    }
    // A missing row counts as the top level too; the card is then hidden, even if it has just been
    // dealt.
    const bool top = !row || HudHelper::ownPlayer()->CheckCrystalCardDataIsMax();
    if (top) _crystalCard->Hide();
    atTop->active(top);
    hint->active(!top);
}

void BattleHomeBaseUI::Show() {
    BattleUIMgr::instance->ShowReturnBtn(true);
    ShowProgress();
    BattleBottomBase::Show();
}

void BattleHomeBaseUI::Hide() {
    BattleUIMgr& hud = *BattleUIMgr::instance;
    hud.battleProgress->Hide();
    if (hud.curSelectedhomebase) hud.curSelectedhomebase->OnUnSelected();
    BattleBottomBase::Hide();
}

void BattleHomeBaseUI::Frame() {
    const Player* own = HudHelper::ownPlayer();
    if (!own) return;
    if (progressData.isWaitForBuildingFinish && !IsWaiting()) SetWaitForBuildingFinish(false, 0, 0);
    // The cast gives null in other modes, and the gold label is then emptied.
    const auto* rules = dynamic_cast<const OneVersusOneBattleMgr*>(BattleMgr::instance);
    goldSpeed->text(rules ? Format("+{0}/s", rules->goldPerSecond()) : "");
    crystalSpeed->text(Format("+{0}/s", own->cyrstalPerSec()));
}

// The hand's crystal card asks while this window is hidden and has no frames.
bool BattleHomeBaseUI::IsWaiting() const {
    constexpr int timeOut = 100;  // frames
    // An order expected at frame 600 still counts as waiting at frame 700 and no longer at 701,
    // when Frame clears it.
    return progressData.isWaitForBuildingFinish && LockStepHelper::curFrame() - progressData.expectedFrame <= timeOut;
}

void BattleHomeBaseUI::SetWaitForBuildingFinish(bool waitForFinish, int expectedFrame, int startFrame) {
    progressData = {waitForFinish, expectedFrame, startFrame, ""};
    // While the window is hidden only the data is kept; Show calls ShowProgress and so catches up.
    if (isShow()) ShowProgress();
}

void BattleHomeBaseUI::ShowProgress() {
    BattleProgress& bar = *BattleUIMgr::instance->battleProgress;
    if (!IsWaiting() || !crystalRow()) return bar.Hide();
    bar.Show(BattleProgressType::Crystal);
    bar.SetData(progressData.expectedFrame, progressData.startFrame, crystalRow()->Portrait);
}

}  // namespace ZQ
