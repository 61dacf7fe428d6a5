/*
 * Reads card rows into the numbers, texts and sprite names that windows show. The functions keep
 * no state and depend on the row and the text tables alone.
 */
#include "game/cards/card_rows.h"

#include <cmath>

#include "base/format.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_types.h"

namespace ZQ {

// The last three digits are the card's number: "12005" gives 5. A text that is no number gives 0.
int CardNumberOf(const std::string& sdCardId) { return ParseNumber<int>(sdCardId).value_or(0) % 1000; }

// A gold cost of -1 marks a level with none after it.
bool IsTopLevel(const SDCard& row) { return row.UpgradeGoldCost == -1; }

bool IsSkillCard(const SDCard& row) { return static_cast<CardType>(row.CardType) == CardType::SkillCard; }

const SDHeroCard* HeroRowOf(const SDCard* row) { return row ? SDHeroCard::GetElement(row->Id) : nullptr; }

std::string RarityName(int rarity) {
    switch (static_cast<RarityType>(rarity)) {
        case RarityType::Normal:
            return IDSHelper::GetText("IDS_Normal");
        case RarityType::Rare:
            return IDSHelper::GetText("IDS_Rare");
        case RarityType::epic:
            return IDSHelper::GetText("IDS_Epic");
        case RarityType::legend:
            return IDSHelper::GetText("IDS_Legend");
    }
    return "";
}

std::string CardFrameSprite(int rarity) { return Str(Constant::CARD_FRAME, rarity); }

std::string PortraitFrameSprite(int rarity) { return Str("card_frame", rarity); }

// Fixed point cannot hold 1.2, only a little less.
int Thousandths(const FixedNum& number) { return static_cast<int>(std::lround(number.NormalizeToFloat() * 1000.0)); }

// The interval is in milliseconds. Dividing by 1000.0 keeps the fraction: 1500 gives "1.5s".
std::string AttackIntervalText(const SDHeroCard& hero) { return Str(hero.AttackCd / 1000.0, "s"); }

// The whole-number division by 10 cuts the third decimal: 1.259 becomes 1259, then 125, then 1.25.
std::string AttackDistanceText(const SDHeroCard& hero) { return Str(Thousandths(hero.AttackDistance) / 10 / 100.0); }

// The brackets are colour marks for the label: "5" is shown as "+ 5" in green.
std::string IncreaseText(const std::string& amount) { return Format(" [00ff00]+ {0}[-]", amount); }

}  // namespace ZQ
