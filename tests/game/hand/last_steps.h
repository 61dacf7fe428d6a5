#pragma once
#include <string>

// What the hand touched and the game logged last. A crash or a sanitizer's word tells them, and the monkey when it
// stops.
namespace ZQ::LastSteps {

void Add(const std::string& step);
void Tell();
void TellOnCrash();

}  // namespace ZQ::LastSteps
