#pragma once
// What the scenes hold and what the engine's own files do with it. Not for games.

#include <vector>

#include "engine/routine.h"

namespace engine {

class Component;
class Node;

struct World {
    std::vector<Node*> top;              // nodes without a parent, in order of creation
    std::vector<Component*> components;  // in order of creation
    std::vector<Component*> toStart;     // enabled, and their Started has not run
    // Destroyed; their memory goes at the end of the frame.
    std::vector<Node*> deadNodes;
    std::vector<Component*> deadComponents;
};
World& TheWorld();

RoutineId StartRoutine(Routine routine, Component* owner);
void StopRoutine(RoutineId id);
void StopRoutinesOf(const Component* owner);
void StopRoutinesBelow(const Node* node);
void StopAllRoutines();
void RunRoutines();  // step 7

void SwitchScene();  // step 10: what was asked for during the frame
void ForgetScene();

}  // namespace engine
