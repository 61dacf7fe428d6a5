#pragma once
// Gold, diamonds, and the level and copies of each card, under names for people.

#include <gtest/gtest.h>

#include <map>
#include <string>

namespace ZQ::Hand {

using Balance = std::map<std::string, int>;

Balance BalanceOfClient();
Balance BalanceOfServer();
testing::AssertionResult AreEqual(Balance ofClient, Balance other, const std::string& whose);

}  // namespace ZQ::Hand
