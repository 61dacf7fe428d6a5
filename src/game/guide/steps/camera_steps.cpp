/*
 * Moves the camera for the player, or waits for the player to move it, and finishes the step when
 * the view has gone far enough. DoGuide starts a coroutine that compares the camera's x once a
 * frame. The coroutines are static and hold the step by shared pointer, so it stays alive while
 * they wait.
 */
#include "game/guide/steps/camera_steps.h"

#include <cmath>

#include "base/text.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character.h"
#include "battle/units/character_mgr.h"
#include "battle/units/team.h"
#include "engine/clock.h"
#include "game/app/coroutine_helper.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/guide/guide_ui_controller.h"
#include "game/hud/camera_mgr.h"

namespace ZQ::GuideSteps {
namespace {

constexpr float nearEnough = 2, draggedEnough = 4;

float CameraX() { return CameraMgr::instance->node()->position().x; }

}  // namespace

void CameraStep::WaitForCamera(float targetX) {
    tutorial().DisableAction();
    CoroutineHelper::StartCoroutineBehaviour(CheckCameraPos(Self<CameraStep>(), targetX));
}

engine::Routine CameraStep::CheckCameraPos(std::shared_ptr<CameraStep> step, float targetX) {
    // With a target at x 30, the wait ends once the camera is between 28 and 32.
    while (CameraMgr::instance && !step->_stoped && std::abs(CameraX() - targetX) > nearEnough)
        co_await engine::NextFrame{};
    // The battle's camera is gone, so the coroutine ends without finishing the step.
    if (!CameraMgr::instance) co_return;
    CameraMgr::instance->StopAutoMove();
    // A stopped step leaves the buttons as they are, since whatever stopped it may have set them.
    if (!step->_stoped) tutorial().EnablAction();
    step->Finish();
}

void AutoMoveCamera::DoGuide() {
    GuideAction::DoGuide();
    // Text that is not a number counts as 0.
    const auto number = [this](int index) { return ParseNumber<float>(Param(index)).value_or(0); };
    const engine::Vec3 target(number(0), number(1), number(2));
    CameraMgr::instance->MoveCameraToTarget(target);
    WaitForCamera(target.x);
}

void MoveCameraToFront::DoGuide() {
    GuideAction::DoGuide();
    const Character* front = CharacterMgr::instance->GetFrontCharacte(PlayerMgr::instance->ownTeam()->teamNum());
    if (!front) {
        tutorial().EnableAllbtn();
        return Finish();
    }
    CameraMgr::instance->BackFront(true);
    // The x is read once, so the wait is for where the front character stood at this moment, even
    // if it walks on.
    WaitForCamera(front->pos().vector3().x);
}

void MoveCameraGuide::DoGuide() {
    GuideAction::DoGuide();
    CoroutineHelper::StartCoroutineBehaviour(CheckMoveCameraPos(Self<MoveCameraGuide>()));
}

engine::Routine MoveCameraGuide::CheckMoveCameraPos(std::shared_ptr<MoveCameraGuide> step) {
    const std::string picture = step->Param(0);
    const float startX = CameraX();
    // An empty time counts as 0, which skips the loop and hides the picture at once.
    float timeLeft = step->Param(2).empty() ? 0 : SecondsOf(step->Param(2));
    GuideUIController::Get().ShowTextures(picture, step->Param(1));
    // A drag either way counts: from x 10, reaching 6 or 14 ends the wait.
    while (timeLeft > 0 && !step->_stoped && std::abs(CameraX() - startX) < draggedEnough) {
        timeLeft -= engine::Time().frame;
        co_await engine::NextFrame{};
        // Tested right after the wait, because the loop condition reads the camera's position
        // again.
        if (!CameraMgr::instance) co_return;
    }
    GuideUIController::Get().HideTextures(picture);
    step->Finish();
}

}  // namespace ZQ::GuideSteps
