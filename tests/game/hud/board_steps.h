#pragma once
// Touches on the board of a battle. Slots go by their id, row * 1000 + column: on the left, troops have the rows 3, 5
// and 7 and the columns 4, 6 and 8. Cards of the hand are named by seat and id, skill cards by their id.
//
//     DragToSlot("11001", 3004);
//     Tap("skillbtn");
//     DragToGround("1101", {8, 0, -2.5f});

#include "hand/hand.h"

namespace ZQ {
class Character;
class SubStrate;
}  // namespace ZQ

namespace ZQ::Hand {

const SubStrate& Slot(int id);
engine::Vec3 PlaceOfSlot(int id);
engine::Vec3 PlaceOfUnit(const Character& unit);  // the middle of its figure
engine::Vec3 PlaceOfOwnCastle();
float FurthestStray();  // how far a figure is drawn from where its unit is
engine::Vec2 OnScreen(engine::Vec3 place);

// Each waits until its place is on the screen and behind no widget, or ends the journey.
void TapGround(engine::Vec3 place, float thenWait = aMoment);
void TapSlot(int id);
void TapUnit(const Character& unit);
void TapOwnCastle();

void CarryTo(const Path& card, engine::Vec3 place);  // the finger stays down: look, then Release
void DragToGround(const Path& card, engine::Vec3 place);
void DragToSlot(const Path& card, int id);
void DragToUnit(const Path& card, const Character& unit);

void DragViewTo(float x);  // of the camera, as far as its bounds allow; it does not glide on

}  // namespace ZQ::Hand
