#pragma once
#include <string>

#include "engine/camera.h"
#include "engine/node.h"

namespace ZQ {

// The battle's camera, which glides along the board: dragged, pushed by a card at the edge of the screen, or on its own
// way to a place or after the front unit.
class CameraMgr : public engine::Component {
public:
    static inline CameraMgr* instance = nullptr;

    float leftBound = 7.5f, rightBound = 67;  // of its x
    float CrossFadeDis = 5;                   // how far before the trigger node it begins to take that one's pose
    float dragSpeed = 0.4f;                   // a usual frame, under a card at the edge
    engine::Ref<engine::Camera> mainCamera;   // once it is placed

    void InitCameraPos();  // at home, for the own player's side
    void Clear();
    void MoveCamera(float dis);

    void SetAllowMoveByPlayer(bool val) { _allowMoveByPlayer = val; }
    bool AllowMoveCameraByPlayer() const;
    void BackHome();
    void BackFront(bool isBackFrontGuide);  // the tutorial may when the player may not
    void MoveCameraToTarget(engine::Vec3 pos);
    void StopAutoMove() { _autoMove = false; }

    bool CheckCanLookAtHome() const;
    bool CheckCanLookAtFront() const;

    bool isSkillDrag() const { return _isDrag; }  // any card of the hand is being dragged
    void SetIsDrag(bool val) { _isDrag = val; }
    void PlayAnimation(const std::string& name);

protected:
    void Created() override { instance = this; }
    void Frame() override;
    void Destroyed() override { Clear(); }

private:
    float TriggerAheadOf(float x) const;  // towards the right of the screen
    void SetTarget(engine::Vec3 pos);
    void MoveToTarget();
    void DragCamera();
    static float Frames();  // that this one lasts, at the usual 45 a second
    void Glide();
    void NoteFinger(float x);
    void FollowFinger(float x);
    bool CheckAllowMoveWhenDrag();

    engine::Ref<engine::Node> _cameraNode, _cameraChangeTriggerTransform;
    engine::Vec3 _targetPos{0};
    float _dir = 1;  // where the target lay when it was set
    bool _autoMove = false, _autoFollow = false;
    bool _allowMoveByPlayer = true;

    float delta_X = 0;  // world units a usual frame, to the right of the screen
    bool dragCamera = false;
    float _lastMousePosX = 0;
    bool _pressed = false;    // the finger's place is known
    bool _isOnBoard = false;  // and there was no button or card
    int _moves = 0;           // of the finger since then
    bool _isDrag = false;

    BOOST_DESCRIBE_CLASS(CameraMgr, (), (leftBound, rightBound, CrossFadeDis, dragSpeed), (), ())
};

}  // namespace ZQ
