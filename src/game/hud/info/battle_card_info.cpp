/*
 * Fills and places the panel that describes a held card. InitData writes the texts, with the stats
 * as talents have changed them, and Show then moves the panel and activates it. Being enabled
 * makes it fit the height of the skill text, measured against the layout that Created recorded. So
 * the data has to be filled in before the panel is shown.
 */
#include "game/hud/info/battle_card_info.h"

#include "base/format.h"
#include "base/text.h"
#include "battle/units/character_mgr.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/cards/cells/skill_cell.h"
#include "game/hud/hud_helper.h"
#include "game/hud/info/battle_card_helper.h"

namespace ZQ {

void BattleCardInfo::Created() {
    // Resizing starts from these first measures each time and not from the last result, so showing
    // the panel repeatedly does not make it creep upwards or grow.
    _initPos = node()->localPosition();
    _skillDescInitHeight = skillDesc->height();
    _bottomSpriteInitHeight = bottomSprite->height();
}

void BattleCardInfo::InitData(const SDCard& card) {
    const SDHeroCard* heroCard = SDHeroCard::GetElement(card.Id);
    // A card without a hero row changes nothing: the panel keeps the texts it had.
    if (!heroCard) return;
    InitName(card);
    BattleCardHelper::ShowType(atkType, atkTypeLabel, heroCard->AttackType);
    BattleCardHelper::ShowType(defType, defTypeLabel, heroCard->ArmorType);
    const TalentProperty stats = CharacterMgr::GetTalentProperty(card.Id);
    hp->text(Str(stats.hpMax));
    BattleCardHelper::ShowStat(atkVal, stats.atk, heroCard->AttackBase);
    BattleCardHelper::ShowStat(defVal, stats.def, heroCard->ArmorValue);
    atkSpeed->text(BattleCardHelper::Interval(heroCard->AttackCd, stats.atkSpeedRatio, Constant::ATK_SPEED_UNIT));
    characterFlag->text(Format("[{0}]", IDSHelper::GetText(heroCard->Definition)));
    characterDesc->text(IDSHelper::GetText(heroCard->SimLocation));
    InitSkill(card);
}

void BattleCardInfo::InitName(const SDCard& card) {
    // Rarity counts from 1 and the array from 0: rarity 1 takes the first colour, 4 the last. A
    // rarity outside that range leaves the name label as it was.
    constexpr const char* byRarity[] = {"[FFFFFFFF]{0}[-]", "[7175FFFF]{0}[-]", "[CD3AEFFF]{0}[-]", "[FFFF51FF]{0}[-]"};
    if (card.Rarity >= 1 && card.Rarity <= std::ssize(byRarity))
        cardName->text(Format(byRarity[card.Rarity - 1], IDSHelper::GetText(card.Name)));
}

void BattleCardInfo::InitSkill(const SDCard& card) {
    std::string all;
    for (const SkillBase* skill : BattleCardHelper::Skills(card)) all += SkillCell::GetSkillSimpleDesc(*skill);
    skillDesc->text(all);
}

void BattleCardInfo::Show(engine::Vec3 position) {
    HudHelper::MoveToX(node(), position.x);
    // Enabled sets the whole position from _initPos, so the new x must be stored before the node
    // is activated, or the panel would jump back to its old place.
    _initPos.x = node()->localPosition().x;
    node()->active(true);
}

void BattleCardInfo::Hide() { node()->active(false); }

void BattleCardInfo::ResizeInfoPosition() {
    // Only half of the first height is taken off. With a first height of 40, a text of 60 gives 60
    // - 20 = 40, and a text still 40 high gives 20. The panel rises and its bottom sprite grows by
    // that same amount.
    const int more = skillDesc->height() - _skillDescInitHeight / 2;
    node()->localPosition(_initPos + engine::Vec3(0, more, 0));
    bottomSprite->height(_bottomSpriteInitHeight + more);
}

}  // namespace ZQ
