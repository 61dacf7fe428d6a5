#pragma once

namespace engine {
class Button;
class Node;
}  // namespace engine

namespace ZQ {

class Character;
class Player;

// What all parts of the battle screen ask.
struct HudHelper {
    static Player* ownPlayer();              // none once the battle has been cleared away
    static const Character* ownFrontUnit();  // or none
    static bool isRecord();
    static bool isTowerClimb();

    static float Share(float part, float whole);       // 0 to 1; 0 of nothing
    static float CoolDownLeft(int lastFrame, int cd);  // the share of it that is still to come
    // A command takes a while to come back, and only then does its cool-down begin.
    static void CloseBtnFor5Sec(engine::Button* button);
    static void MoveToX(engine::Node* node, float worldX);
};

}  // namespace ZQ
