/*
 * Moves the battle camera along the board by changing its x; height, depth and rotation follow
 * from how near x is to the trigger node. InitCameraPos has to find the own side's nodes first.
 * Each frame the finger is read before automatic travel, and both end in MoveCamera, which keeps
 * the bounds. A moving finger cancels the travel, and a released one leaves a speed in delta_X
 * that Glide wears down.
 */
#include "game/hud/camera_mgr.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "base/zq_logger.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/match/player.h"
#include "battle/units/character_mgr.h"
#include "engine/animation.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "engine/input.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/hud/hud_helper.h"
#include "game/match/fog_of_war_mgr.h"
#include "game/match/sub_strate_group.h"

namespace ZQ {

void CameraMgr::InitCameraPos() {
    mainCamera = engine::Camera::Main();
    const Player* own = HudHelper::ownPlayer();
    if (!own) return;
    ZQLogger::Log(LogModule::Debug, "init camera ", static_cast<int>(own->seat()));
    for (const SubStrateGroup* group : SubStrateGroup::subStateGroupList()) {
        const bool isOwn = group->teamNum == own->team()->teamNum();
        group->lightTransform->active(isOwn);
        if (!isOwn) continue;
        _cameraNode = group->cameraNode;
        _cameraChangeTriggerTransform = group->cameraTriggerNode;
        node()->position(_cameraNode->position());
        node()->rotation(_cameraNode->rotation());
        MoveCamera(0);
    }
}

void CameraMgr::Clear() {
    if (instance == this) instance = nullptr;
}

void CameraMgr::MoveCamera(float dis) {
    engine::Vec3 position = node()->position();
    const float x = std::clamp(position.x + dis, leftBound, rightBound);
    if (const engine::Node* trigger = _cameraChangeTriggerTransform) {
        const float ahead = TriggerAheadOf(x);
        // With CrossFadeDis at 5, a trigger 2 units ahead gives 1 - 2 / 5 = 0.6 of its pose, one 5
        // or more ahead gives none, and one that is reached or passed gives all.
        const float weight = ahead <= 0 ? 1 : std::max(0.0f, 1 - ahead / CrossFadeDis);
        position = engine::Lerp(_cameraNode->position(), trigger->position(), weight);
        node()->rotation(engine::Slerp(_cameraNode->rotation(), trigger->rotation(), weight));
    }
    node()->position({x, position.y, position.z});
}

// Dividing by right().x turns board distance into screen direction: a trigger at x 50 seen from 45
// is 5 ahead if the camera's right is +x, and -5 if it is -x.
float CameraMgr::TriggerAheadOf(float x) const {
    return (_cameraChangeTriggerTransform->position().x - x) / node()->right().x;
}

bool CameraMgr::CheckCanLookAtHome() const {
    return !_cameraChangeTriggerTransform || TriggerAheadOf(node()->position().x) > 0;
}

bool CameraMgr::CheckCanLookAtFront() const {
    const Character* front = HudHelper::ownFrontUnit();
    if (!front || !mainCamera) return true;
    const engine::Vec3 seen = mainCamera->WorldToViewport(front->pos().vector3());
    return seen.x >= 0 && seen.x < 1 && seen.y >= 0 && seen.y < 1;
}

void CameraMgr::PlayAnimation(const std::string& name) {
    if (auto* animator = node()->Get<engine::Animator>()) animator->Play(name);
}

void CameraMgr::Frame() {
    if (!FightCommonMgr::instance || !FightCommonMgr::instance->inited()) return;
    DragCamera();
    // Aims anew each frame, as the front unit moves; without such a unit the last target stays.
    if (_autoFollow) BackFront(false);
    if (_autoMove || _autoFollow) MoveToTarget();
    if (FogOfWarMgr* fog = FogOfWarMgr::instance; fog && fog->enabled()) fog->CalculateFogOfWar();
}

// ---- On its own way

bool CameraMgr::AllowMoveCameraByPlayer() const {
    if (BattleGuideMgr::instance && !BattleGuideMgr::instance->CheckAllowDragCamera()) return false;
    return _allowMoveByPlayer;
}

void CameraMgr::BackHome() {
    if (_cameraNode && AllowMoveCameraByPlayer()) MoveCameraToTarget(_cameraNode->position());
}

void CameraMgr::BackFront(bool isBackFrontGuide) {
    const Character* front = HudHelper::ownFrontUnit();
    if (!front || !(isBackFrontGuide || AllowMoveCameraByPlayer())) return;
    SetTarget(front->pos().vector3());
    _autoFollow = true;
}

void CameraMgr::MoveCameraToTarget(engine::Vec3 pos) {
    SetTarget(pos);
    _autoFollow = false;
    _autoMove = true;
}

void CameraMgr::SetTarget(engine::Vec3 pos) {
    _targetPos = pos;
    _dir = pos.x < node()->position().x ? -1 : 1;
}

void CameraMgr::MoveToTarget() {
    const engine::Vec3 way = _targetPos - node()->position();
    if (glm::length(way) < 0.1f || way.x * _dir < 0) _autoMove = false;
    // A share of the way that is left, so it slows down: 10 units off, a frame of 0.02 s moves it
    // 0.6.
    MoveCamera(way.x * engine::Time().frame * 3);
}

// ---- By the finger

void CameraMgr::DragCamera() {
    using Phase = engine::Touch::Phase;
    const engine::Touch touch = engine::Input::touch(0);
    if (!AllowMoveCameraByPlayer()) {
        _pressed = false;
    } else if (engine::Input::touchCount() == 0 || touch.phase == Phase::Ended) {
        Glide();
    } else {
        // A finger at rest has no speed, but a card held still keeps its delta_X, so the view goes
        // on sliding at the edge.
        if (touch.phase == Phase::Moving)
            FollowFinger(touch.position.x);
        else if (touch.phase == Phase::Began || !_isDrag)
            delta_X = 0;
        if (touch.phase == Phase::Began) NoteFinger(touch.position.x);
        if (dragCamera) MoveCamera(-delta_X * Frames() * node()->right().x);
    }
}

// A frame of 1/30 s counts as 1.5. The lower limit keeps FollowFinger from dividing by zero.
float CameraMgr::Frames() { return std::max(engine::Time().realFrame, 0.001f) * 45; }

// Slower and slower. A single jump has no speed: it may have taken longer than its frame.
void CameraMgr::Glide() {
    constexpr float kept = 0.9f, slowest = 0.1f;
    if (std::exchange(_pressed, false) && _moves < 2) delta_X = 0;
    const float before = std::abs(delta_X), after = std::max(before * std::pow(kept, Frames()), slowest);
    // The sum of a speed that falls steadily, so the way is the same at any frame rate: from speed
    // 1, one usual frame gives 0.1 / 0.105 = 0.95, and a frame twice as long gives 0.19 / 0.105 =
    // 1.8.
    if (dragCamera && before > after)
        MoveCamera(-std::copysign((before - after) / -std::log(kept), delta_X) * node()->right().x);
    delta_X = std::copysign(after, delta_X);
    if (after == slowest) dragCamera = false;
}

void CameraMgr::NoteFinger(float x) {
    _pressed = true;
    _moves = 0;
    _lastMousePosX = x;
    _isOnBoard = !engine::WidgetAt(engine::Input::position());
    dragCamera = false;
}

void CameraMgr::FollowFinger(float x) {
    _autoMove = _autoFollow = false;
    // There is no earlier place to measure from, as after a time when dragging was not allowed; a
    // difference would make the view jump.
    if (!_pressed) return NoteFinger(x);
    const float moveRatio = (rightBound - leftBound) / static_cast<float>(engine::Engine::screenWidth());
    // With the default bounds and a screen 1190 wide, a pixel is 59.5 / 1190 = 0.05 units.
    // Frames() is divided out here and multiplied in again by DragCamera, so the board keeps up
    // with the finger.
    delta_X = (x - _lastMousePosX) * moveRatio / Frames();
    dragCamera = CheckAllowMoveWhenDrag();
    _lastMousePosX = x;
    ++_moves;
}

// Only the board is pushed. Under a card the view stands still, unless the card pushes against an edge of the screen.
bool CameraMgr::CheckAllowMoveWhenDrag() {
    if (!_isDrag) return _isOnBoard;
    constexpr float dragAutoMoveRegion = 0.15f;
    const float across = engine::Input::position().x / engine::Engine::screenWidth();
    // On a screen 1000 wide the edges are below 150 and above 850. A card that moves back towards
    // the middle does not push.
    if (across < dragAutoMoveRegion && delta_X <= 0)
        delta_X = dragSpeed;
    else if (across > 1 - dragAutoMoveRegion && delta_X >= 0)
        delta_X = -dragSpeed;
    else
        return false;
    return true;
}

}  // namespace ZQ
