/*
 * Runs the battle window: it connects players, teams and slots to the widgets and decides which
 * bottom window shows. Created installs the callbacks, Frame refreshes what has to be polled, and
 * Destroyed takes the callbacks back. Bottom windows are swapped by hiding curBottomWindow and
 * showing the next, while BattleBottomBase keeps the current and last pointers. A tapped card
 * waits in _selectCardInfo until a slot is selected.
 */
#include "game/hud/battle_ui_mgr.h"

#include "base/event_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate.h"
#include "battle/units/team_helper.h"
#include "data/tables/modes.h"
#include "engine/animation.h"
#include "game/cards/cells/skill_card_info.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/hud/battle_player_info.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_ui_top.h"
#include "game/hud/bottom/battle_character_ui.h"
#include "game/hud/bottom/battle_home_base_ui.h"
#include "game/hud/bottom/battle_skill_info_ui.h"
#include "game/hud/bottom/battle_upgrade_ui.h"
#include "game/hud/hand/battle_build_ui.h"
#include "game/hud/hand/character_card_ui.h"
#include "game/hud/hp_bar.h"
#include "game/hud/hud_helper.h"
#include "game/hud/info/armor_info_ui.h"
#include "game/hud/info/attack_info_ui.h"
#include "game/hud/info/battle_card_info.h"
#include "game/hud/info/battle_character_help_tips.h"
#include "game/hud/info/battle_skill_info.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_home_base.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

// ---- Life

void BattleUIMgr::Created() {
    // Set before any bottom window shows, since BattleBottomBase::Show records itself through this
    // pointer.
    instance = this;
    Player* own = HudHelper::ownPlayer();
    if (!own) return;
    HpBarPanel::Open();
    InitPlayerInfo();
    SubStrateComponent::refreshBudingUI = [this](SubStrate& slot) { RefreshBuildingUI(slot); };
    own->OnCrystalUpgraded.Add(this, [this] { RefreshCrystalCard(); });
    BindButtons();
    InitForMode();
    LockByGuideStep();
    bottomBuildUI->Show();
    EventMgr::instance->RegisterAction(EventName::OutOfFog, this, &BattleUIMgr::OnOutOfFog);
    EventMgr::instance->RegisterAction(EventName::SelectSubstrate, this, &BattleUIMgr::OnSelectSubstrate);
}

void BattleUIMgr::InitPlayerInfo() {
    const PlayerMgr& players = *PlayerMgr::instance;
    for (Player* player : players.playerList()) {
        // Whoever is not the own player lands in the competitor's bar; the teams below are split
        // the same way.
        BattlePlayerInfo* info = player == players.ownPlayer() ? selfPlayerInfo : competitorPlayerInfo;
        info->InitData(*player);
        player->onGoldChangedUI = [info](int gold) { info->OnGoldChange(gold); };
    }
    for (Team* team : TeamHelper::instance->teamList()) {
        BattlePlayerInfo* info = team == players.ownTeam() ? selfPlayerInfo : competitorPlayerInfo;
        // Installed before UpdateHP, so that life reported by that call already reaches the bar.
        team->onLifeChanged = [info](int hp, int hpMax) { info->OnHpChanged(hp, hpMax); };
        team->UpdateHP();
    }
}

void BattleUIMgr::InitForMode() {
    if (const SDTraining* stage = training()) {
        battleHelpBtn->node()->active(!stage->TrainingTips.empty());
        // In a training stage the pause button is there only once the stage has been finished.
        pause->node()->active(IsStageFinished());
    }
    _isTowerClimb = HudHelper::isTowerClimb();
    if (_isTowerClimb) {
        // The tower goes without the camera buttons and both side groups, and the other side's bar
        // counts waves instead of life.
        backFront->node()->active(false);
        backHome->node()->active(false);
        rightOperation->node()->active(false);
        leftOperation->node()->active(false);
        competitorPlayerInfo->InitTowerData();
    }
    if (HudHelper::isRecord()) rushBtn->node()->parent()->active(false);
}

void BattleUIMgr::Started() {
    if (!HudHelper::ownPlayer()) return;
    HideGuideBtns();
    ShowBuildingUI();
}

void BattleUIMgr::Frame() {
    if (!HudHelper::ownPlayer()) return node()->active(false);  // all that it shows is gone
    UpdateCameraBtn();
    battleUITop->UpdateBattleUITop();
    UpdateRushCD();
}

void BattleUIMgr::Destroyed() {
    // If another instance has taken over, the shared hook belongs to it and must not be cleared
    // here.
    if (instance != this) return;
    instance = nullptr;
    SubStrateComponent::refreshBudingUI = nullptr;
    // Without an own player the lists of players and teams are left alone.
    if (HudHelper::ownPlayer()) LeaveBattle();
}

void BattleUIMgr::LeaveBattle() {
    // The callbacks hold plain pointers to the info widgets, so they must not outlive this window.
    for (Player* player : PlayerMgr::instance->playerList()) player->onGoldChangedUI = nullptr;
    for (Team* team : TeamHelper::instance->teamList()) team->onLifeChanged = nullptr;
}

void BattleUIMgr::HideAll() {
    battleProgress->Hide();
    // Only the node is switched off; the window still counts as shown and stays the current one.
    HideCurrentBottomWindow();
    returnBtn->node()->active(false);
    characterHelpTips->node()->active(false);
    const auto slideOut = [](engine::Animator* group, const char* rise) {
        // The speed is negative so that the clip which brings a group in runs backwards and takes
        // it out.
        group->number("playSpeed", -1);
        group->Play(rise, 1);
    };
    slideOut(upOperation, "toprise");
    slideOut(leftOperation, "leftrise");
    slideOut(rightOperation, "wrightrise");
}

// ---- The bottom of the screen

void BattleUIMgr::ShowBuildingUI() {
    // While the mercenaries show, nothing is swapped now. Only the window to come after them is
    // changed, and OnMercnaryClick shows it when it closes them.
    if (bottomSkillInfoUI->isShow()) lastBottomWindow = bottomBuildUI;  // which then follows
    if (bottomBuildUI->isShow() || bottomSkillInfoUI->isShow()) return;
    // Hide before Show, here and in the other swaps: Show overwrites curBottomWindow, so the other
    // way round the new window would be hidden.
    curBottomWindow->Hide();
    bottomBuildUI->Show();
}

void BattleUIMgr::OnReturnBtnClick() {
    SubStrateMgr::instance->OnSubstrateUnSelected();
    // This works even if the hand is already current: it is hidden and then shown again.
    curBottomWindow->Hide();
    bottomBuildUI->Show();
}

void BattleUIMgr::OnHomeToCard() {
    if (!CheckBtnCanClick("homecard")) return;
    SubStrateMgr::instance->OnSubstrateUnSelected();
    ShowBuildingUI();
}

void BattleUIMgr::OnCharacterSelected(const Character& character) {
    curBottomWindow->Hide();
    bottomCharacterUI->ShowCharacter(character);
}

void BattleUIMgr::OnHomeBaseSelected(SubStrateHomeBase* homeBase) {
    // A further tap while this window is open is ignored, and the selected home base stays the
    // same.
    if (bottomHomeBaseUI->isShow()) return;
    curSelectedhomebase = homeBase;
    homeBase->OnSelected();
    curBottomWindow->Hide();
    bottomHomeBaseUI->Show();
}

void BattleUIMgr::ShowUpgradeUI(const Building& building) {
    curBottomWindow->Hide();
    bottomUpgradeUI->InitData(building);
    bottomUpgradeUI->Show();
}

bool BattleUIMgr::OnMercnaryClick() {
    if (bottomSkillInfoUI->isShow()) {
        // The last window has to show before the mercenaries hide, because Hide makes the
        // mercenaries the last window. From the hand: opening sets last to the hand; closing shows
        // the hand and only then sets last to the mercenaries. Swapped, the mercenaries would open
        // again.
        lastBottomWindow->Show();
        bottomSkillInfoUI->Hide();
        return true;
    }
    if (!CheckSwitchSkillCanClick()) return false;
    SubStrateMgr::instance->SetCurrentDirty();
    curBottomWindow->Hide();
    bottomSkillInfoUI->Show();
    return true;
}

// A guide step that asks for this button overrides a running order and removes its bar. Otherwise
// the switch is refused while the selected slot waits for its building; with no slot selected it
// is allowed.
bool BattleUIMgr::CheckSwitchSkillCanClick() {
    if (BattleGuideMgr::instance && BattleGuideMgr::instance->CheckBtnCanClick("SkillBtn")) {
        battleProgress->Hide();
        return true;
    }
    const SubStrateComponent* slot = SubStrateMgr::instance->currentSelectedSubstrate();
    return !slot || !slot->progressData().isWaitForBuildingFinish;
}

void BattleUIMgr::ShowCurrentBottomWindow() {
    // The counterpart of HideCurrentBottomWindow. Both bypass Show and Hide, so isShow and the
    // current and last pointers do not change while the window is covered.
    if (curBottomWindow) curBottomWindow->node()->active(true);
}

void BattleUIMgr::HideCurrentBottomWindow() {
    if (curBottomWindow) curBottomWindow->node()->active(false);
}

// Brings bar and bottom window in line with a slot. A pending order shows the bar, and without one
// a Building bar goes. An empty slot then leads to the hand, a finished building to its upgrades;
// a building with an order still pending leaves the bottom window as it is.
void BattleUIMgr::RefreshBuildingUI(SubStrate& slot) {
    const BattleProgressData& order = SubStrateMgr::instance->Find(slot)->progressData();
    if (order.isWaitForBuildingFinish) {
        ClearSelectCharacter();
        battleProgress->Show(BattleProgressType::Building);
        battleProgress->SetData(order.expectedFrame, order.startFrame, order.iconName);
    } else {
        HideBattleProgress(BattleProgressType::Building);
    }
    if (!slot.currentBuilding()) {
        ShowBuildingUI();
    } else if (!order.isWaitForBuildingFinish) {
        bottomBuildUI->ClearDrag();
        ShowUpgradeUI(*slot.currentBuilding());
    }
}

void BattleUIMgr::RefreshCrystalCard() {
    bottomBuildUI->RefreshCrystalCards();
    // A hidden home base window is only marked, to be refreshed later.
    if (bottomHomeBaseUI->isShow())
        bottomHomeBaseUI->Refresh();
    else
        bottomHomeBaseUI->SetNeedRefresh();
}

// ---- The hand

void BattleUIMgr::OnSelectSubstrate() {
    if (_selectCardInfo) {
        // The card's id is needed here, so the selection is cleared only afterwards.
        SubStrateMgr::instance->OnBuildBarrack(_selectCardInfo->cardID());
        ClearSelectCharacter();  // ordered or refused: the next clicks are meant anew
        SubStrateMgr::instance->OnSubstrateUnSelected();
        HideBattleProgress(BattleProgressType::Building);
    } else if (bottomBuildUI->isShow() && !bottomBuildUI->isHeroCard()) {
        bottomBuildUI->OnSkillBtnClick();
    }
    // Asked anew, since the steps above may have swapped the bottom window.
    if (bottomBuildUI->isShow()) bottomBuildUI->FollowSelectedSlot();
}

void BattleUIMgr::SetSelectCharacter(CharacterCardUI* card) { _selectCardInfo = card; }

void BattleUIMgr::ClearSelectCharacter() {
    if (_selectCardInfo) _selectCardInfo->PlayUnSelectAnim();
    _selectCardInfo = nullptr;
    // During a drag the green grid stays, even though the tapped card is dropped.
    if (!_isDrag) SubStrateMgr::instance->RevertGreenGrid();
}

// Only a visible Building or Refresh bar forbids dragging; Rush, Wait and Crystal do not.
// Visibility must be tested as well, because curType keeps its value after the bar is hidden.
bool BattleUIMgr::CanDragCard() const {
    const BattleProgressType type = battleProgress->curType();
    return !battleProgress->isShow() || (type != BattleProgressType::Building && type != BattleProgressType::Refresh);
}

void BattleUIMgr::RefreshCardSeat(int numberID) { bottomBuildUI->RefreshCardSeat(numberID); }

engine::Node* BattleUIMgr::GetCardGo(const std::string& cardID) const {
    // Goes by the active node and not by isShow, so a window that is merely covered yields no
    // card.
    if (bottomBuildUI->node()->active()) return bottomBuildUI->GetCardGo(cardID);
    return bottomUpgradeUI->node()->active() ? bottomUpgradeUI->GetCardGo(cardID) : nullptr;
}

void BattleUIMgr::ShowBattleProgress(int expectedFrame, int startFrame, BattleProgressType type) {
    const char* icon = type == BattleProgressType::Rush      ? "speedup"
                       : type == BattleProgressType::Wait    ? "speeddown"
                       : type == BattleProgressType::Refresh ? "exchangecard"
                                                             : "";
    battleProgress->Show(type);
    battleProgress->SetData(expectedFrame, startFrame, icon);
}

void BattleUIMgr::HideBattleProgress(BattleProgressType type) {
    // One bar serves all kinds. The test keeps the end of one command from removing the bar of
    // another that has since replaced it.
    if (battleProgress->curType() == type) battleProgress->Hide();
}

void BattleUIMgr::ShowPopulationNotEnoughAnim() { populationAnim->Play("population"); }

// ---- Explanations

void BattleUIMgr::ShowCardInfo(const SDCard& card, engine::Vec3 position) {
    battleCardInfoUI->InitData(card);
    battleCardInfoUI->Show(position);
}

void BattleUIMgr::HideCardInfo() {
    // The Hide methods of this section test their widget first, so a call without it does nothing.
    if (battleCardInfoUI) battleCardInfoUI->Hide();
}

void BattleUIMgr::ShowCrystalCardInfo(const SDCard& card, engine::Vec3 position) {
    // Crystal cards share this widget with skills, which is why HideCrystalCardInfo simply calls
    // HideSkillInfo.
    battleSkillInfo->InitCrystal(card);
    battleSkillInfo->Show(position);
}

void BattleUIMgr::ShowSkillInfo(const SkillBase& skill, engine::Vec3 position, int cardLvl) {
    battleSkillInfo->InitData(skill, cardLvl);
    battleSkillInfo->Show(position);
}

void BattleUIMgr::HideSkillInfo() {
    if (battleSkillInfo) battleSkillInfo->Hide();
}

void BattleUIMgr::ShowSkillCardInfo(const SkillBase& skill, engine::Vec3 position) {
    skillCardInfo->InitData(skill);
    skillCardInfo->Show(position.x, position.y, position.z);
}

void BattleUIMgr::HideSkillCardInfo() {
    if (skillCardInfo) skillCardInfo->Hide();
}

void BattleUIMgr::ShowArmorInfo(ArmorType armorType, FixedNum armorValue) {
    armorInfo->node()->active(true);
    armorInfo->SetData(armorType, armorValue);
}

void BattleUIMgr::HideArmorInfo() {
    if (armorInfo) armorInfo->node()->active(false);
}

void BattleUIMgr::ShowAtkInfo(AtkType atkType) {
    atkInfo->node()->active(true);
    atkInfo->SetData(atkType);
}

void BattleUIMgr::HideAtkInfo() {
    if (atkInfo) atkInfo->node()->active(false);
}

void BattleUIMgr::ShowBtnTips(const std::string& text, engine::Vec3 localPosition) {
    // Relative to the parent node, unlike the positions handed to the card and skill infos.
    btnInfo->localPosition(localPosition);
    btnInfo->active(true);
    btnInfoLabel->text(text);
}

void BattleUIMgr::HideBtnTips() {
    if (btnInfo) btnInfo->active(false);
}

}  // namespace ZQ
