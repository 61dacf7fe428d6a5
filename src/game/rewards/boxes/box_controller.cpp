#include "game/rewards/boxes/box_controller.h"

#include <algorithm>

#include "base/zq_logger.h"
#include "game/rewards/boxes/box_info_ui.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/rewards/boxes/box_ui.h"

namespace ZQ {

std::shared_ptr<Box> BoxController::GetBoxBySeat(int seat) const {
    const auto found = std::ranges::find(_boxList, seat, &Box::seat);
    return found == _boxList.end() ? nullptr : *found;
}

std::shared_ptr<Box> BoxController::GetUnlockingBox() const {
    for (const auto& box : _boxList)
        if (box->boxLockState == BoxLockState::LockingCountDown && box->restTime() > 0) return box;
    return nullptr;
}

bool BoxController::CheckIfHasLockingBox() const {
    return std::ranges::find(_boxList, BoxLockState::LockingCountDown, &Box::boxLockState) != _boxList.end();
}

void BoxController::AddBox(std::shared_ptr<Box> box) {
    if (std::ranges::find(_boxList, box) != _boxList.end())
        return ZQLogger::LogError(LogModule::UI, "Can not add same box");
    _boxList.push_back(std::move(box));
}

void BoxController::RemoveBox(std::shared_ptr<Box> box) {
    box->Clear();
    if (BoxSceneMgr::instance) BoxSceneMgr::instance->DestroyResidentBoxScene(box, BoxSceneType::mainBox);
    std::erase(_boxList, box);
    if (BoxUI::instance) BoxUI::instance->ShowBox();
}

void BoxController::ClearBox() {
    if (BoxInfoUI::opened) BoxInfoUI::opened->DestroyUI();
    for (const auto& box : std::vector(_boxList)) RemoveBox(box);
}

void BoxController::Clear(bool clearInstance) {
    ClearBox();
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
