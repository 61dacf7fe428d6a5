/*
 * Writes a hero's values, each followed by what the next level would add. InitCard notes the row
 * and whether an upgrade is possible, and Refresh draws at once or when the page is next shown.
 * Refresh looks up the row of the level to compare with, and ShowValues sets both rows side by
 * side, talents included.
 */
#include "game/cards/hero/card_property_tag.h"

#include "base/format.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"

namespace ZQ {
namespace {

// A value that talents have changed has their colour.
const char* StatColour(bool isOfTable) { return isOfTable ? Constant::whilteColorStr : Constant::talentColorStr; }

// With value 120, 100 in the table and 135 next, 120 has the talent colour and an increase of 15
// follows. Nothing follows when next is equal or lower.
std::string WholeStatLine(int value, int ofTable, int next) {
    return Format("[{0}]{1}[-]{2}", StatColour(value == ofTable), value,
                  next > value ? IncreaseText(Str(next - value)) : "");
}

// A higher ratio shortens the time: 1500 ms at 1.25 is 1500 / 1250, or 1.2 seconds.
float SecondsAtSpeed(int milliseconds, FixedNum ratio) {
    if (ratio == 1) return static_cast<float>(milliseconds) / 1000;
    return (FixedNum(milliseconds) / (FixedNum(1000) * ratio)).NormalizeToFloat();
}

std::string IntervalStatLine(int interval, int next, FixedNum ratio) {
    // A ratio below 1 counts as 1 here: 200 ms more at 0.5 is given as 0.20 seconds, not 0.40.
    const float longer = SecondsAtSpeed(next - interval, ratio > 1 ? ratio : FixedNum(1));
    return Format("[{0}]{1:N2}s[-]{2}", StatColour(ratio == 1), SecondsAtSpeed(interval, ratio),
                  next > interval ? IncreaseText(Format("{0:N2}", longer)) + "s" : "");
}

std::string DistanceStatLine(FixedNum distance, FixedNum ofTable, FixedNum next) {
    // Counted in whole thousandths, and a difference of just one is ignored. 250 of them are
    // written as 0.25.
    const int further = Thousandths(next) - Thousandths(distance);
    return Format("[{0}]{1:N2}[-]{2}", StatColour(distance == ofTable), distance.NormalizeToFloat(),
                  further > 1 ? IncreaseText(Str(further / 1000.0)) : "");
}

const char* SexSprite(int code) {
    switch (code) {
        case 5:
            return "male";
        case 6:
            return "female";
        case 7:
            return "unknown";
        default:
            // ShowKind then leaves the sprite as it is.
            return nullptr;
    }
}

}  // namespace

void CardPropertyTag::InitCard(const SDCard& card, bool canUpgrade) {
    _sdCard = &card;
    _canUpgrade = canUpgrade;
    RefreshWhenShown();
}

void CardPropertyTag::Refresh() {
    const SDHeroCard* hero = SDHeroCard::GetElement(_sdCard->Id);
    if (!hero) return;
    const SDHeroCard* next = SDHeroCard::GetElement(
        SDStaticDataHelper::GetSDDataIDByLevelAndCid(LevelToCompare(), CardNumberOf(_sdCard->Id)));
    info->text(IDSHelper::GetText(_sdCard->Describe));
    ShowKind(*hero);
    // Without an upgrade or a next row, the hero is compared with itself, so no increase appears.
    ShowValues(*hero, _canUpgrade && next ? *next : *hero);
}

// While an upgrade's effect plays the held card has its new level already, but the window shows the old one.
int CardPropertyTag::LevelToCompare() const {
    const CardUIController& cards = *CardUIController::instance;
    // If a card rises from 5 to 6, the held card may say 6 already, which would give 7 below; the
    // noted level 5 gives 6. A card that is not held, or a noted -1, is compared with level 1.
    if (cards.isUpgrading()) return cards.isUpgradingLevel() == -1 ? 1 : cards.isUpgradingLevel() + 1;
    const auto held = cards.GetServerCardByIconName(_sdCard->IconName);
    return held ? held->level() + 1 : 1;
}

void CardPropertyTag::ShowKind(const SDHeroCard& hero) {
    if (const char* sprite = SexSprite(hero.Sex)) sex->spriteName(sprite);
    atkType->text(IDSHelper::GetTextWithIDSPrefix(hero.AttackType));
    armorType->text(IDSHelper::GetTextWithIDSPrefix(hero.ArmorType));
    atkTypeSprite->spriteName(hero.AttackType);
    armorSprite->spriteName(hero.ArmorType);
    cost->text(Str(hero.Cost));
    breakDamageVal->text(Str(hero.BreakDamage));
}

void CardPropertyTag::ShowValues(const SDHeroCard& hero, const SDHeroCard& next) {
    // Talents are worked out for both rows, so an increase includes their share. The table's own
    // value only decides the colour.
    const TalentProperty now = CardUIController::GetCardTalentProperty(hero.Id);
    const TalentProperty then = CardUIController::GetCardTalentProperty(next.Id);
    Hp->text(WholeStatLine(now.hpMax, hero.HpFull, then.hpMax));
    atk->text(WholeStatLine(now.atk, hero.AttackBase, then.atk));
    atkSpeed->text(IntervalStatLine(hero.AttackCd, next.AttackCd, now.atkSpeedRatio));
    def->text(WholeStatLine(now.def, hero.ArmorValue, then.def));
    atkDis->text(DistanceStatLine(now.atkDisatance, hero.AttackDistance, then.atkDisatance));
    manaRecovery->text(WholeStatLine(now.mpRecovery, hero.ManaRecoveryRate, then.mpRecovery));
}

}  // namespace ZQ
