/*
 * Names the battle types in an enum that Boost.Describe can also enumerate, so values and names
 * stay together.
 */
#pragma once
#include <boost/describe/enum.hpp>

namespace ZQ {

BOOST_DEFINE_FIXED_ENUM_CLASS(BattleType, int, oneVersusOne, climbtower, guide, singlePlayer, friendMatch,
                              championshipsRandom, championshipsDoubleCards, championshipsDoubleCrystal,
                              championshipsAllCardsRandom, championshipsRaceRandom)

}  // namespace ZQ
