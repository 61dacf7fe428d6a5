#pragma once
#include <memory>

namespace ZQ {

// What opens by itself, one after the other, when the main screen appears.
class MainUIPopupController {
public:
    static inline std::shared_ptr<MainUIPopupController> instance;

    void ClearPopupState() {}  // all of them may open again
};

}  // namespace ZQ
