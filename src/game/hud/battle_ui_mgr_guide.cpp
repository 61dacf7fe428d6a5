// What the tutorial hides, forbids and reveals on the battle screen, and the hints for new players.
#include <algorithm>

#include "base/convert_helper.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/match/player.h"
#include "data/tables/general.h"
#include "data/tables/guide.h"
#include "data/tables/modes.h"
#include "engine/animation.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/voiced_text.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_talk_ui.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/hand/battle_build_ui.h"
#include "game/hud/hud_helper.h"
#include "game/hud/info/battle_character_help_tips.h"
#include "game/modes/academy/war_academy_controller.h"
#include "game/modes/academy/war_academy_game_mgr.h"

namespace ZQ {

const SDTraining* BattleUIMgr::training() {
    const auto* academy = WarAcademyGameMgr::Current();
    return academy ? academy->training() : nullptr;
}

// The first battle of an account is fought before there is an academy.
bool BattleUIMgr::IsStageFinished() {
    const SDTraining* stage = training();
    const auto& academy = WarAcademyController::instance;
    // Also false without a training or a controller, so a caller that needs a training must ask
    // for it separately, as ShowGuideBtns does.
    return stage && academy && academy->warAcademyModel()->CheckIfFinishStage(stage->Chapter, stage->Stage);
}

// ---- The gate

bool BattleUIMgr::CheckBtnCanClick(const std::string& name) const {
    // The guide can forbid a button but not free one: its consent still has to pass
    // CheckBtnCanbeClick.
    if (BattleGuideMgr::instance && !BattleGuideMgr::instance->CheckBtnCanClick(name)) return false;
    return CheckBtnCanbeClick(name);
}

// Nothing acts after the last blow. Who watches a replay gives no orders, but finds the front, and the way back from a
// unit's window.
bool BattleUIMgr::CheckBtnCanbeClick(const std::string& name) {
    // Without an own player every name is refused, which lets handlers behind the gate use
    // ownPlayer() untested.
    if (!HudHelper::ownPlayer() || FightCommonMgr::instance->gameOver()) return false;
    const bool onlyLooks = name == "returnBtn" || name == "homecard" || name == "LookRight";
    return onlyLooks || !HudHelper::isRecord();
}

void BattleUIMgr::OnBattleGuideMgrBtnClick(const std::string& name) {
    if (const auto guide = BattleGuideMgr::instance) guide->OnBtnClick(name);
}

// ---- Hidden controls

void BattleUIMgr::LockByGuideStep() {
    const int step = ConvertHelper::ConvertToInt(Accout::guideStep());
    const SDUIConfig* config = SDUIConfig::GetElement("1");
    // A step of 0 or less, or a missing row, changes neither the locks nor the buttons.
    if (step <= 0 || !config) return;
    // Locked up to and including the configured step: were unlockrushhold 5, step 5 would hide
    // rush and wait and step 6 show them. The locks are kept because ShowReturnBtn reads them
    // later.
    _rushAndWaitLock = step <= config->unlockrushhold;
    _mercenaryLock = step <= config->mercenaryUnLockStep;
    rushBtn->node()->active(!_rushAndWaitLock);
    waitBtn->node()->active(!_rushAndWaitLock);
    mercenary->node()->active(!_mercenaryLock);
}

engine::Node* BattleUIMgr::GuideControl(const std::string& name) const {
    // All six nodes are fetched before the first comparison, so each must exist even when another
    // is wanted.
    for (engine::Node* control : {waitBtn->node(), rushBtn->node(), mercenary->node(), bottomBuildUI->node(),
                                  bottomBuildUI->refreshBtn->node(), bottomBuildUI->skillbtn->node()})
        if (control->name() == name) return control;
    return nullptr;
}

bool BattleUIMgr::IsHiddenByGuide(const std::string& name) const {
    return std::ranges::find(_hideGuideBtns, name) != _hideGuideBtns.end();
}

void BattleUIMgr::HideGuideBtns() {
    const auto guide = BattleGuideMgr::instance;
    if (!guide) return;
    const std::vector<std::string> names = guide->hideBtns();
    DisableGuideBtns(names);
    for (const std::string& name : names) {
        if (name.empty()) continue;
        // Listed once, and even if no control matches, so that ShowReturnBtn does not bring a
        // hidden button back.
        if (!IsHiddenByGuide(name)) _hideGuideBtns.push_back(name);
        // A known control disappears. "SoldButton" is not hidden here: it has its cover from
        // DisableGuideBtns and gets a message ID.
        if (engine::Node* control = GuideControl(name))
            control->active(false);
        else if (name == "Talk" && BattleTalkUI::instance)
            BattleTalkUI::instance->talk->node()->active(false);
        else if (name == "SoldButton")
            guide->SetDisableBtn({name}, {"IDS_DisableBtn_SoldButton"});
    }
}

void BattleUIMgr::ShowGuideBtns(const std::string& btn, const std::string& anim, const std::string& effectName) {
    // Taken off the list first, so that ShowReturnBtn may show it again. A cover from
    // DisableGuideBtns is not lifted here; that takes EnableGuideBtn.
    std::erase(_hideGuideBtns, btn);
    // training() is tested as well, because IsStageFinished is also false outside the academy and
    // the skip button would otherwise turn up there.
    const bool maySkip = btn == "skip" && training() && !IsStageFinished();
    engine::Node* control = maySkip ? skipGuide->node() : GuideControl(btn);
    if (!control) return;
    control->active(true);
    auto* animator = control->Get<engine::Animator>();
    if (!animator || anim.empty()) return;
    animator->Play(anim);
    Start(ShowBtnEffect(animator->length(), effectName));
}

// effectName is taken by value: the routine runs on after its caller has returned, when a
// reference could dangle.
engine::Routine BattleUIMgr::ShowBtnEffect(float seconds, std::string effectName) {
    co_await engine::RealSeconds{seconds};
    for (engine::Node* effect : btnEffects)
        if (effect && effect->name() == effectName) effect->active(true);
}

// ---- Disabled controls

engine::Node* BattleUIMgr::DisableCover(const std::string& name) const {
    if (name == "exchange") return exchangeDisableSprite;
    if (name == "skillbtn") return switchCardDisableSprite;
    if (name == "SoldButton") return soldDisableSprite;
    return nullptr;
}

void BattleUIMgr::DisableGuideBtns(const std::vector<std::string>& names) {
    for (const std::string& name : names)
        if (engine::Node* cover = DisableCover(name)) cover->active(true);
}

void BattleUIMgr::EnableGuideBtn(const std::string& name) {
    if (engine::Node* cover = DisableCover(name)) cover->active(false);
}

// ---- Hints

void BattleUIMgr::OnOutOfFog(const std::string& cardNumber) {
    if (FightCommonMgr::instance->gameOver()) return;  // the end lifts the fog
    if (!bottomBuildUI->showsTroops()) return;         // there is no card to point at yet
    // A card turned away because another hint is up is not recorded, so a later sighting can still
    // bring its hint.
    if (CharacterHelpTipsIsShow() || std::ranges::find(_displayerCards, cardNumber) != _displayerCards.end()) return;
    const SDGuideRestrain* row = SDGuideRestrain::GetElement(cardNumber);
    bool mayComeLater = false;
    // Without a row the loop does not run and the card is recorded as done. The shorter list sets
    // the limit, so each counter has its text.
    for (std::size_t i = 0; row && i < std::min(row->OwnCardsId.size(), row->Content.size()); ++i) {
        const std::string& counter = row->OwnCardsId[i];
        if (!bottomBuildUI->GetCardGo(counter)) continue;
        // Say the row names A and B. A, in hand but without room, sets mayComeLater and the search
        // goes on; B, in hand with room, clears it, is shown and ends the loop. Were B not in
        // hand, mayComeLater would stay true and cardNumber unrecorded, leaving the hint for a
        // later sighting.
        mayComeLater = !HudHelper::ownPlayer()->HasRoomFor(counter);
        if (mayComeLater) continue;
        ShowCharacterHelpTips(counter, row->Content[i], 3);
        break;
    }
    if (!mayComeLater) _displayerCards.push_back(cardNumber);
}

bool BattleUIMgr::CharacterHelpTipsIsShow() const { return characterHelpTips->node()->active(); }

void BattleUIMgr::ShowCharacterHelpTips(const std::string& cardID, const std::string& textAndAudio, float seconds) {
    characterHelpTips->node()->active(true);
    characterHelpTips->finger->active(false);
    characterHelpTips->tips->text(VoicedText(textAndAudio).Say());
    // The old routine has to stop first, or it would hide the new hint when its own time ran out.
    Stop(_helpTipsRoutine);
    _helpTipsRoutine = Start(PointAtCard(cardID, seconds));
}

engine::Routine BattleUIMgr::PointAtCard(std::string cardID, float seconds) {
    const double end = engine::Time().realNow + seconds;
    co_await engine::NextFrame{};
    // Ends when the real time is up or as soon as the battle progress shows, whichever comes
    // first.
    while (engine::Time().realNow < end && !battleProgress->isShow()) {
        // Looked up anew in each frame, since the card may go meanwhile; the finger then vanishes
        // while the text stays.
        const engine::Node* card = GetCardGo(cardID);
        characterHelpTips->finger->active(card && card->activeInScene());
        if (card) characterHelpTips->finger->position(card->position());
        co_await engine::NextFrame{};
    }
    // This also lets OnOutOfFog give the next hint.
    characterHelpTips->node()->active(false);
}

}  // namespace ZQ
