#pragma once
#include "data/tables/modes.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

struct WarStageData {
    const SDTraining* traning = nullptr;
};

class WarAcademyController : public BaseUIController {
public:
    static inline std::shared_ptr<WarAcademyController> instance;

    const WarStageData* warAcademyData() const { return nullptr; }  // the stage that the player chose
};

}  // namespace ZQ
