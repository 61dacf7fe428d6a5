#pragma once
// What windows read off a card's row.

#include <string>

namespace ZQ {

struct SDCard;

int CardNumberOf(const std::string& sdCardId);  // of a row id
bool IsTopLevel(const SDCard& row);
bool IsSkillCard(const SDCard& row);

std::string RarityName(int rarity);  // in the player's language; empty for an unknown one
// Pictures that lie over a card's own, by rarity: for whole cards, and for small portraits.
std::string CardFrameSprite(int rarity);
std::string PortraitFrameSprite(int rarity);

}  // namespace ZQ
