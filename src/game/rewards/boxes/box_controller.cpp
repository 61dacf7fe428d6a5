/*
 * Keeps the list of boxes in line with what the server reports. TakeBoxes rebuilds it, reusing the
 * boxes it knows, and sends those that have gone through RemoveBox, which also takes down their
 * window and scene. The lookups search from the front and give none when nothing fits.
 */
#include "game/rewards/boxes/box_controller.h"

#include <algorithm>

#include "game/rewards/boxes/box_info_ui.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/rewards/boxes/box_ui.h"
#include "net/messages/box.h"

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

// A box still marked LockingCountDown with a rest of 0 counts here, though GetUnlockingBox passes
// over it.
bool BoxController::CheckIfHasLockingBox() const {
    return std::ranges::find(_boxList, BoxLockState::LockingCountDown, &Box::boxLockState) != _boxList.end();
}

void BoxController::TakeBoxes(const BoxListReply& reply) {
    const auto former = std::exchange(_boxList, {});
    for (const auto& told : reply.boxList) {
        // The fraction is cut off: 90500 becomes 90.
        const int seconds = told.restTime / 1000;
        const auto known = std::ranges::find_if(former, [&](const auto& box) {
            return box->seat == told.seat && box->bid == told.id && box->grade == told.grade;
        });
        if (known != former.end()) (*known)->Set(seconds, told.startUnlockFlag);
        AddBox(known != former.end()
                   ? *known
                   : std::make_shared<Box>(told.id, seconds, told.startUnlockFlag, told.seat, told.grade));
    }
    // Runs after the list is rebuilt, so the ShowBox call in RemoveBox already finds the new
    // boxes.
    for (const auto& box : former)
        if (!std::ranges::count(_boxList, box)) RemoveBox(box);
    if (BoxInfoUI::opened) BoxInfoUI::opened->DataChanged();
}

// Taken by value, so the box outlives its removal even if the caller passed the list's own
// element.
void BoxController::RemoveBox(std::shared_ptr<Box> box) {
    box->Clear();
    if (BoxInfoUI::opened && BoxInfoUI::opened->box() == box) BoxInfoUI::opened->DestroyUI();
    if (BoxSceneMgr::instance) BoxSceneMgr::instance->DestroyResidentBoxScene(box, BoxSceneType::mainBox);
    std::erase(_boxList, box);
    if (BoxUI::instance) BoxUI::instance->ShowBox();
}

void BoxController::Clear(bool clearInstance) {
    // Loops over a copy, because RemoveBox erases from _boxList.
    for (const auto& box : std::vector(_boxList)) RemoveBox(box);
    if (clearInstance) ClearInstance(instance);
}

}  // namespace ZQ
