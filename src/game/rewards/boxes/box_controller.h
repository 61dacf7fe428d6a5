#pragma once
#include <vector>

#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/boxes/box.h"

namespace ZQ {

// The boxes in the slots of the main screen.
class BoxController : public BaseUIController {
public:
    static inline std::shared_ptr<BoxController> instance;

    const std::vector<std::shared_ptr<Box>>& boxList() const { return _boxList; }
    std::shared_ptr<Box> GetBoxBySeat(int seat) const;  // or none
    std::shared_ptr<Box> GetUnlockingBox() const;       // the first that is counting down; or none
    bool CheckIfHasLockingBox() const;

    void AddBox(std::shared_ptr<Box> box);
    void RemoveBox(std::shared_ptr<Box> box);  // with its scene
    void ClearBox();                           // with their scenes, and the window that tells of one
    void Clear(bool clearInstance) override;

private:
    std::vector<std::shared_ptr<Box>> _boxList;
};

}  // namespace ZQ
