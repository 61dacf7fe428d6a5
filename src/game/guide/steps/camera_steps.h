#pragma once
#include "engine/routine.h"
#include "game/guide/guide_action.h"

namespace ZQ::GuideSteps {

// Waits, with all buttons shut, until the camera has come near a place. Only x counts: the board runs along it.
class CameraStep : public GuideAction {
protected:
    void WaitForCamera(float targetX);

private:
    static engine::Routine CheckCameraPos(std::shared_ptr<CameraStep> step, float targetX);
};

struct AutoMoveCamera : CameraStep {
    void DoGuide() override;
};

struct MoveCameraToFront : CameraStep {
    void DoGuide() override;
};

// Shows a picture until the player has dragged the view, or has had time enough to.
class MoveCameraGuide : public GuideAction {
public:
    void DoGuide() override;

private:
    static engine::Routine CheckMoveCameraPos(std::shared_ptr<MoveCameraGuide> step);
};

}  // namespace ZQ::GuideSteps
