#pragma once
#include <string>

namespace ZQ {

class Character;
class CharacterStateController;

enum class StateType {
    Born,
    PathFind,
    PathFindToProtal,
    PathFindToCharacter,
    Attack,
    Dead,
    Idle,
    Stun,
    Skill,
    VirtualBorn,
    VirtualDead,
    ContiousCast,
    None,
};

// What a unit does at the moment. States never switch by themselves: everybody asks the controller for the next one.
class CharacterState {
public:
    CharacterState(StateType type, std::string animation, CharacterStateController* controller)
        : _animation(std::move(animation)), _stateType(type), _stateController(controller) {}
    virtual ~CharacterState() = default;

    virtual void OnHit(Character* hitter);        // casts a skill that a hit triggers, if it has no animation
    virtual void OnKillEnemy(Character* target);  // the same for a kill
    virtual void OnEnter();                       // plays the state's animation
    virtual void OnBeforeUpdate() {}
    virtual void OnUpdate() {}
    virtual void OnLateUpdate() {}
    virtual void OnExit() {}

    StateType stateType() const { return _stateType; }
    Character* character() const;

protected:
    std::string _animation;
    StateType _stateType;
    CharacterStateController* _stateController;
};

}  // namespace ZQ
