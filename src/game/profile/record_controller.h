#pragma once
#include <string>

#include "engine/routine.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

// Past battles, and their replays.
class RecordController : public BaseUIController {
public:
    static inline std::shared_ptr<RecordController> instance;

    bool enterGamedNeedRequestHistory = false;  // a battle has been added
    std::string recordBattleID() const { return {}; }
    engine::Routine LoadCallBack() { co_return; }  // builds the replay once its scene stands
};

}  // namespace ZQ
