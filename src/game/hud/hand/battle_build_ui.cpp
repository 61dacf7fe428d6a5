/*
 * Runs the hand at the bottom of the screen, which shows hero cards, crystal cards or skill cards.
 * _isHeroCard tells the build cards from the skill cards, and _curSubstrateType tells for which
 * kind of slot the build cards were dealt; FollowSelectedSlot compares it with the selected slot
 * and changes the row when they differ. Each change of the row goes through FillRow, which also
 * drops the selection.
 */
#include "game/hud/hand/battle_build_ui.h"

#include "battle/frame/battle_msg_creator.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/match/player.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/clock.h"
#include "engine/lists.h"
#include "game/core/assets/zq_loader.h"
#include "game/hud/battle_progress.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/hand/skill_card_ui.h"
#include "game/hud/hud_helper.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_mgr.h"

namespace ZQ {

void BattleBuildUI::Created() {
    BattleUIMgr::instance->BindOrder(skillbtn, [this] { return OnSkillBtnClick(); });
    BattleUIMgr::instance->BindOrder(refreshBtn, [this] { return OnRefreshCard(); });
    skillbtnMask->active(HudHelper::isTowerClimb());
    skillbtn->enabled(!HudHelper::isTowerClimb());
}

void BattleBuildUI::Started() {
    _battleCard = CharacterCardUI::CreateRow(cardPanel, _battleCardCnt);
    if (HudHelper::ownPlayer()) ShowHeroCards();
}

void BattleBuildUI::Enabled() {
    // Back to the hero cards, without the wait between clicks that OnSkillBtnClick imposes.
    if (!_isHeroCard && HudHelper::ownPlayer()) SwitchCardToSkill();
}

void BattleBuildUI::Frame() {
    const Player* own = HudHelper::ownPlayer();
    if (!own) return;
    refreshBtnCD->fill(HudHelper::CoolDownLeft(own->lastRefreshFrame(), own->refreshCD()));
    // Once a crystal slot is let go, this brings the hero cards back.
    if (!SubStrateMgr::instance->currentSelectedSubstrate()) FollowSelectedSlot();
}

void BattleBuildUI::Show() {
    BattleUIMgr::instance->ShowReturnBtn(false);
    BattleBottomBase::Show();
    FollowSelectedSlot();
}

void BattleBuildUI::Hide() {
    BattleUIMgr::instance->ClearSelectCharacter();
    BattleBottomBase::Hide();
}

void BattleBuildUI::ClearDrag() {
    for (CharacterCardUI* card : _battleCard) card->OnDragDropRelease();
}

engine::Node* BattleBuildUI::GetCardGo(const std::string& cardID) const {
    return CharacterCardUI::FindInRow(_battleCard, cardID);
}

// ---- The two buttons

bool BattleBuildUI::OnSkillBtnClick() {
    const double now = engine::Time().realNow;
    // After a switch at 10.0, a click at 10.3 is refused and one at 10.6 counts, as a refused
    // click does not start the wait again.
    if (now - switchBtnLastClick < switchDt) return false;
    switchBtnLastClick = now;
    SwitchCardToSkill();
    return true;
}

void BattleBuildUI::SwitchCardToSkill() {
    _isHeroCard = !_isHeroCard;
    // The button names what the next click would bring, not what is shown.
    switchCardBtnText->text(IDSHelper::GetText(_isHeroCard ? "IDS_Skill" : "IDS_Btn_HeroCard"));
    if (_isHeroCard) return ShowHeroCards();
    SubStrateMgr::instance->OnSubstrateUnSelected();
    ShowSkillCards();
}

bool BattleBuildUI::OnRefreshCard() {
    if (!_isHeroCard) return false;
    BattleUIMgr& hud = *BattleUIMgr::instance;
    // Card and slot are let go even if the refresh is then refused.
    hud.ClearSelectCharacter();
    SubStrateMgr::instance->OnSubstrateUnSelected();
    const Player& own = *HudHelper::ownPlayer();
    if (!own.CheckCanRefresh()) return false;
    hud.Order(refreshBtn, BattleMsgCreator::GenerateRefreshCard(own.numberID()), BattleProgressType::Refresh);
    return true;
}

// ---- The row

// Skill cards stay: the switch back brings the new hand.
void BattleBuildUI::RefreshCardSeat(int numberID) {
    if (numberID != HudHelper::ownPlayer()->numberID() || !_isHeroCard) return;
    const CharacterCardUI* chosen = BattleUIMgr::instance->selectCardInfo();
    // Copied now, since ShowHeroCards clears the selection and may deal this widget another card.
    const std::string cardID = chosen ? chosen->cardID() : "";
    ClearDrag();
    ShowHeroCards();
    // Chosen again only if the new row still holds that card number.
    if (engine::Node* card = chosen ? GetCardGo(cardID) : nullptr) card->Get<CharacterCardUI>()->ToggleSelection();
}

void BattleBuildUI::FollowSelectedSlot() {
    if (!_isHeroCard || BattleUIMgr::instance->isDrag()) return;
    const SubStrateComponent* slot = SubStrateMgr::instance->currentSelectedSubstrate();
    const SubStrateType type = slot ? slot->subStrate()->subStrateType() : SubStrateType::hero;
    // A row already dealt for this kind stays. Frame comes here again and again, and dealing would
    // drop the selection each time.
    if (type == _curSubstrateType) return;
    type == SubStrateType::crystal ? ShowCrystalCards() : ShowHeroCards();
}

void BattleBuildUI::ShowHeroCards() {
    // Set before FollowSelectedSlot, which would otherwise compare with the kind shown before.
    _curSubstrateType = SubStrateType::hero;
    FillRow(CardDataMgr::instance->GetCardList(HudHelper::ownPlayer()->numberID()), {});
    FollowSelectedSlot();  // a crystal slot may be chosen meanwhile
}

// Whichever the player has brought, it raises the crystal by its next step, and names that step's price.
void BattleBuildUI::ShowCrystalCards() {
    const Player& own = *HudHelper::ownPlayer();
    // Without crystal cards the row and its kind stay as they were.
    if (CardDataMgr::instance->GetCrystalCards(own.numberID()).empty()) return;
    _curSubstrateType = SubStrateType::crystal;
    // At the top step there is nothing left to raise, so the row is empty and emptyNote shows.
    if (own.CheckCrystalCardDataIsMax())
        FillRow({}, {});
    else
        FillRow({SDCard::GetElement(own.crystalCardID())}, {});
}

void BattleBuildUI::RefreshCrystalCards() {
    if (_isHeroCard && _curSubstrateType == SubStrateType::crystal) ShowCrystalCards();
}

void BattleBuildUI::ShowSkillCards() {
    SubStrateMgr::instance->SetCurrentDirty();
    if (_skillCardUI.empty()) CreateSkillCards();
    FillRow({}, CardDataMgr::instance->GetSkillCardList(HudHelper::ownPlayer()->numberID()));
}

void BattleBuildUI::CreateSkillCards() {
    const std::string path = std::string(Constant::BATTLE_UI_PATH) + "SkillCard";
    for (int i = 0; i < _skillCardCnt; ++i)
        if (const engine::Node* card = ZQLoader::Instantiate(path, cardPanel->node()))
            _skillCardUI.emplace_back(card->Get<SkillCardUI>());
}

// Both kinds of card lie in one grid, so each call deals both, with an empty list for the kind
// that is not wanted. The selection goes first, because its widget may be about to show another
// card.
void BattleBuildUI::FillRow(const std::vector<const SDCard*>& heroCards, const std::vector<const SDCard*>& skillCards) {
    BattleUIMgr::instance->ClearSelectCharacter();
    BattleCard::DealRow(_battleCard, heroCards);
    BattleCard::DealRow(_skillCardUI, skillCards);
    emptyNote->active(heroCards.empty() && skillCards.empty());
    cardPanel->Reposition();
}

}  // namespace ZQ
