/*
 * Puts the values of a card on a sheet that derived windows extend. ShowData has to run first: it
 * keeps the hero card and the talent values, which the tips, the held buttons and the derived
 * windows then read. Attack, armour and attack speed combine the card's own number with the
 * talent's, and the skill buttons are filled last.
 */
#include "game/hud/bottom/battle_unit_sheet.h"

#include "base/text.h"
#include "battle/units/character_mgr.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/info/battle_card_helper.h"
#include "game/hud/info/battle_skill_icon.h"

namespace ZQ {

void BattleUnitSheet::Created() {
    for (BattlePressedBtns* type : {atkTypeDes, armorTypeDes})
        type->OnBtnPress = [this](const BattlePressedBtns* btn, bool held) { OnAtkAmrorPressed(btn, held); };
    BattleUIMgr::instance->BindBtnTips(portraitBtn, [this] { return _heroCard ? _heroCard->Location : ""; });
}

void BattleUnitSheet::Show() {
    BattleUIMgr::instance->ShowReturnBtn(true);
    BattleBottomBase::Show();
}

void BattleUnitSheet::ShowData(const SDCard& card, const SDHeroCard& heroCard) {
    // Kept as a pointer, not a copy: the row has to live for as long as the sheet can be pressed.
    _heroCard = &heroCard;
    _base = CharacterMgr::GetTalentProperty(card.Id);
    portrait->spriteName(card.Portrait);
    cardLevel->text(Str(card.Level));
    BattleCardHelper::ShowType(atkTypeIcon, atkType, heroCard.AttackType);
    BattleCardHelper::ShowType(armorTypeIcon, armorType, heroCard.ArmorType);
    BattleCardHelper::ShowStat(atk, _base.atk, heroCard.AttackBase);
    BattleCardHelper::ShowStat(armor, _base.def, heroCard.ArmorValue);
    atkSpeed->text(BattleCardHelper::Interval(heroCard.AttackCd, _base.atkSpeedRatio, Constant::SECOND));
    BattleCardHelper::SetTalentColor(atkSpeed, _base.atkSpeedRatio != 1);
    ShowSkillData(card);
}

void BattleUnitSheet::ShowSkillData(const SDCard& card) {
    const std::vector<const SkillBase*> skills = BattleCardHelper::Skills(card);
    for (std::size_t i = 0; i < skillButtons.size(); ++i) {
        // Hidden first, so that buttons without a skill stay so: with three buttons and one skill,
        // the last two are hidden. Skills beyond the number of buttons are not shown.
        skillButtons[i]->Hide();
        if (i >= skills.size()) continue;
        skillButtons[i]->InitSkillData(*skills[i], card.Level);
        skillButtons[i]->Show();
    }
}

void BattleUnitSheet::OnAtkAmrorPressed(const BattlePressedBtns* btn, bool isPressed) {
    BattleUIMgr* hud = BattleUIMgr::instance;
    // A press before ShowData has no card to explain.
    if (!hud || !_heroCard) return;
    if (btn == atkTypeDes)
        isPressed ? hud->ShowAtkInfo(AtkTypeFromName(_heroCard->AttackType)) : hud->HideAtkInfo();
    else
        isPressed ? hud->ShowArmorInfo(ArmorTypeFromName(_heroCard->ArmorType), armorValue()) : hud->HideArmorInfo();
}

}  // namespace ZQ
