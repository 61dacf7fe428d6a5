#pragma once
#include "base/reflect.h"

namespace ZQ {

enum class CardType { HeroCard, SkillCard };
enum class cardType { heroCard, skillCard };  // the same, as the hand of a battle spells it
enum class RarityType { Normal = 1, Rare, epic, legend };
enum class CardsSortType { Default, Rarity, Grade };

// The clips of a skill card's upgrade.
enum class CountAnimType { fadedout, fadein, numIdle };
enum class CardIconAnimType { normal, heartBeat };
BOOST_DESCRIBE_ENUM(CardIconAnimType, normal, heartBeat)

}  // namespace ZQ
