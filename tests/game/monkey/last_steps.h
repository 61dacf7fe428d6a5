#pragma once
#include <string>

// What the monkey did last. They are told when it stops: also by a crash, or by a sanitizer's word.
namespace ZQ::LastSteps {

void Add(const std::string& step);
void Tell();
void TellOnCrash();

}  // namespace ZQ::LastSteps
