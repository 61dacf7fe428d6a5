#pragma once
#include <functional>

#include "hand/hand.h"

// A player who does what the guide shows him, and nothing else.
namespace ZQ::Hand {

testing::AssertionResult FollowUntil(const std::function<bool()>& isThere, float seconds = 180);
testing::AssertionResult FollowUntil(const Path& seen, float seconds = 180);

void StartAsNewcomer();                   // until the first battle speaks
void OpenChapter(int chapter);            // from the main window or the academy
void StartStage(int chapter, int stage);  // the same, until its battle speaks
void LeaveEndWindow();                    // by way of its new cards, to the main screen
void EndLessonAtOnce(bool isWon = true);  // until the end window shows

}  // namespace ZQ::Hand
