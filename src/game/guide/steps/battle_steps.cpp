/*
 * Carries out tutorial steps that change the battle, the HUD or the input gates within a single
 * call, without a coroutine. Each DoGuide runs the base version first, then acts on text
 * parameters read by position. Where a player, a castle or the HUD is missing, the effect is left
 * out but the step still finishes, so the lesson cannot get stuck on it.
 */
#include "game/guide/steps/battle_steps.h"

#include "base/text.h"
#include "battle/frame/a_star_util.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "data/tables/cards.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/guide_ui_controller.h"
#include "game/guide/steps/castle.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/match/sub_strate_home_base.h"

namespace ZQ::GuideSteps {

void AddGold::DoGuide() {
    GuideAction::DoGuide();
    if (Player* own = PlayerMgr::instance->ownPlayer()) own->AddGold(IntParam(0), true);
    Finish();
}

void CreateCharacter::DoGuide() {
    GuideAction::DoGuide();
    // Parameter 0 is the card, 1 and 2 the board node and 3 the seat: "c7", "4", "2", "1" puts
    // card c7 on node (4, 2) for seat 1.
    if (Player* player = PlayerMgr::instance->GetPlayerBySeat(static_cast<PlayerSeat>(IntParam(3))))
        CharacterMgr::instance->CreateCharacter(player, AStarUtil::GetAStarNode(IntParam(1), IntParam(2)),
                                                SDCard::GetElement(Param(0)));
    Finish();
}

void PlayCrystalEffect::DoGuide() {
    GuideAction::DoGuide();
    if (SubStrateHomeBase* castle = CastleOf(PlayerMgr::instance->competitorTeam())) castle->PlayEffect(Param(0));
    Finish();
}

void DisableAction::DoGuide() {
    GuideAction::DoGuide();
    tutorial().DisableAction();
    Finish();
}

void BackToBattleUI::DoGuide() {
    GuideAction::DoGuide();
    if (BattleUIMgr::instance) BattleUIMgr::instance->BackToBuildingUI();
    tutorial().DisableAction();
    Finish();
}

void DisableBtnGuide::DoGuide() {
    GuideAction::DoGuide();
    std::vector<std::string> names, notes;
    for (const std::string& entry : _params) {
        // "Shop|Later" gives the name Shop with the note Later, and "Shop" alone an empty note.
        // Both lists grow together, so equal indices belong together.
        const auto parts = Fields(entry, '|');
        names.emplace_back(parts[0]);
        notes.emplace_back(parts.size() > 1 ? parts[1] : "");
    }
    tutorial().SetDisableBtn(std::move(names), std::move(notes));
    Finish();
}

void ShowBtn::DoGuide() {
    GuideAction::DoGuide();
    GuideUIController::Get().ShowBtns(Param(0), Param(1), Param(2));
    Finish();
}

void HideBtn::DoGuide() {
    GuideAction::DoGuide();
    tutorial().SetHideBtns(_params);
}

void DelayFrame::DoGuide() {
    GuideAction::DoGuide();
    tutorial().SetDelayFrame(IntParam(0));
    // Set directly and not through Finish, whereas HideBtn leaves the state untouched.
    _guideState = GuideState::Finished;
}

}  // namespace ZQ::GuideSteps
