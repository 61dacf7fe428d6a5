#pragma once
#include <vector>

#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

enum class TavernWineType { normal = 1, senior = 2 };

struct TavernWine {
    TavernWineType wineType = TavernWineType::normal;
    long long restTime = 0;                                     // milliseconds
    long long restShowTime() const { return restTime / 1000; }  // seconds; 0 or less when it is ready
};

// The tavern's free rewards.
class TavernController : public BaseUIController {
public:
    static inline std::shared_ptr<TavernController> instance;

    std::vector<TavernWine> wines;
    std::vector<TavernWine> GetCountdownTavernWines() const { return wines; }  // the normal one first
};

}  // namespace ZQ
