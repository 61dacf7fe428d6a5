#pragma once
#include <vector>

#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/boxes/box.h"

namespace ZQ {

namespace Protocol::ServerResponseInterFace::SceneConnector::BoxHandler {
struct BoxList;
}

// The boxes in the slots of the main screen.
class BoxController : public BaseUIController {
public:
    using BoxListReply = Protocol::ServerResponseInterFace::SceneConnector::BoxHandler::BoxList;

    static inline std::shared_ptr<BoxController> instance;

    const std::vector<std::shared_ptr<Box>>& boxList() const { return _boxList; }
    std::shared_ptr<Box> GetBoxBySeat(int seat) const;  // or none
    std::shared_ptr<Box> GetUnlockingBox() const;       // the first that is counting down; or none
    bool CheckIfHasLockingBox() const;

    void AddBox(std::shared_ptr<Box> box) { _boxList.push_back(std::move(box)); }
    // In place of all. A box that is still there stays the same one, so its window and its scene do, too.
    void TakeBoxes(const BoxListReply& reply);
    void RemoveBox(std::shared_ptr<Box> box);  // with its scene, and the window that tells of it
    void Clear(bool clearInstance) override;

private:
    std::vector<std::shared_ptr<Box>> _boxList;
};

}  // namespace ZQ
