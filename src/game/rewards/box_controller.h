#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class Box {
public:
    Box(int number, int seconds, int ofGrade) : bid(number), grade(ofGrade), _restTime(seconds) {}
    int bid, grade;
    int restTime() const { return _restTime; }  // seconds until it can be opened

private:
    int _restTime;
};

// The player's boxes and their slots.
class BoxController : public BaseUIController {
public:
    static inline std::shared_ptr<BoxController> instance;

    void AddBox(std::shared_ptr<Box> box) { _boxList.push_back(std::move(box)); }
    std::shared_ptr<Box> GetUnlockingBox() const {  // the first that is counting down; or none
        for (const auto& box : _boxList)
            if (box->restTime() > 0) return box;
        return nullptr;
    }

private:
    std::vector<std::shared_ptr<Box>> _boxList;
};

}  // namespace ZQ
