/*
 * Numbers the towers from 1, so that 0 names none.
 */
#pragma once
#include <boost/describe/enum.hpp>

namespace ZQ {

enum class TowerDifficulty { simple = 1, difficult = 2, nightmare = 3 };
BOOST_DESCRIBE_ENUM(TowerDifficulty, simple, difficult, nightmare)

}  // namespace ZQ
