#pragma once
// What windows read off a card's row.

#include <string>

namespace ZQ {

class FixedNum;
struct SDCard;
struct SDHeroCard;

int CardNumberOf(const std::string& sdCardId);  // of a row id
bool IsTopLevel(const SDCard& row);
bool IsSkillCard(const SDCard& row);
const SDHeroCard* HeroRowOf(const SDCard* row);  // none for a skill card, and for none

std::string RarityName(int rarity);  // in the player's language; empty for an unknown one
// Pictures that lie over a card's own, by rarity: for whole cards, and for small portraits.
std::string CardFrameSprite(int rarity);
std::string PortraitFrameSprite(int rarity);

int Thousandths(const FixedNum& number);                 // as the table has it
std::string AttackIntervalText(const SDHeroCard& hero);  // "1.5s"
std::string AttackDistanceText(const SDHeroCard& hero);  // cut to two decimals
std::string IncreaseText(const std::string& amount);     // what the next level adds, to stand behind a value

}  // namespace ZQ
