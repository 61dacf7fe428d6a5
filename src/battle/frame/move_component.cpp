/*
 * Moves a unit by its speed at each Update and keeps the path grid in step with it. MoveByDir and
 * MoveByPath choose the mode, GetNextPos works out where the frame ends, and Update goes there or
 * stops. Each change of position here passes through SetCharacterPos, which also hands over the
 * cells.
 */
#include "battle/frame/move_component.h"

#include "battle/frame/lock_step_helper.h"
#include "battle/frame/path_helper.h"
#include "battle/frame/portal_node_helper.h"
#include "battle/units/character.h"
#include "battle/units/team.h"

namespace ZQ {

namespace {
constexpr FixedNum SECONDS_PER_MS{1, FixedNumRatio::Permill};
}

MoveComponent::MoveComponent(Character* character) : _character(character) { ResetPortalDir(); }

void MoveComponent::ResetPortalDir() {
    _portalDir = _character->team()->teamNum() == TeamNum::team_left ? FixedVector3::right : FixedVector3::left;
}

void MoveComponent::MoveByDir(const FixedVector3& moveDir) {
    _stoped = false;
    _moveByPath = false;
    _moveDir = moveDir;
    // Tries the first step. GetNextPos depends on the mode and direction, so both are set before
    // it.
    if (CanStepTo(PathHelper::GetAstarNode(GetNextPos()))) return;
    const Team* enemy = _character->competitorTeam();
    const PortalNode* portal = enemy ? PortalNodeHelper::instance->GetPortalNode(enemy->teamNum()) : nullptr;
    AStarUtil::GetPath(_character->curNode, portal ? portal->node() : nullptr, _targetPath, _character->capacity(), 0,
                       0);
    MoveByPath(_targetPath);  // for who is walled in, on along the former one
}

void MoveComponent::MoveByPath(const TargetPath& path) {
    _stoped = false;
    _moveByPath = true;
    // Makes GetNextPos fetch the first cell of the new path.
    _nextPathNode = nullptr;
    _targetPath = path;
}

void MoveComponent::Stop() {
    _stoped = true;
    _moveDir = FixedVector3::zero;
}

void MoveComponent::Update() {
    if (_stoped) return;
    const FixedVector3 nextPos = GetNextPos();
    const AStarNode* nextNode = PathHelper::GetAstarNode(nextPos);
    // The unit itself marked its own cell as taken, so a step inside that cell goes ahead without
    // asking CanStepTo.
    if (nextNode == _character->curNode || CanStepTo(nextNode))
        SetCharacterPos(nextPos);
    else
        Stop();
}

FixedVector3 MoveComponent::GetNextPos() {
    FixedVector3 pos = _character->pos();
    const FixedNum speed = _character->speed();
    // A speed of 2 gives 2 * 50 * 0.001 = 0.1 a frame.
    if (!_moveByPath) return pos + _moveDir * (speed * LockStepHelper::frameInterval() * SECONDS_PER_MS);

    if (!_nextPathNode) {
        _nextPathNode = _targetPath.GetNextNode();
        // A path may begin with the cell the unit stands in; that one is skipped.
        if (_nextPathNode == PathHelper::GetAstarNode(pos)) _nextPathNode = _targetPath.GetNextNode();
        if (!_nextPathNode) Stop();
    }
    FixedNum timeLeft = LockStepHelper::frameInterval() * SECONDS_PER_MS;
    // One frame can pass several cells. At speed 2 the 0.05 s reach 0.1: a cell 0.06 away uses
    // 0.03 s, and the remaining 0.02 s go 0.04 towards the next.
    while (_nextPathNode) {
        const FixedVector3 nodePos = PathHelper::GetAstarNodePos(_nextPathNode);
        const FixedVector3 way = nodePos - pos;
        _moveDir = way.normalized();
        const FixedNum reach = speed * timeLeft;
        if (way.magnitude() > reach) return pos + reach * _moveDir;
        timeLeft -= way.magnitude() / speed;
        if (CanStepTo(_nextPathNode)) SetCharacterPos(nodePos);
        _nextPathNode = _targetPath.GetNextNode();
        pos = nodePos;
    }
    return pos;
}

bool MoveComponent::CanStepTo(const AStarNode* node) const {
    return AStarUtil::CheckNextNodeCanMove(node, _character->curNode, _character->capacity());
}

void MoveComponent::SetCharacterPos(const FixedVector3& nextPos) {
    Character& unit = *_character;
    unit.pos(nextPos);
    unit.forward = _moveDir;
    AStarNode* const formerNode = unit.curNode;
    unit.curNode = PathHelper::GetAstarNode(nextPos);
    if (unit.curNode == formerNode) return;
    // Frees before it takes: where the two areas overlap, the other order would free cells that
    // the unit still covers.
    AStarUtil::SetNodeState(formerNode, unit.capacity(), true);
    AStarUtil::SetNodeState(unit.curNode, unit.capacity(), false);
}

}  // namespace ZQ
