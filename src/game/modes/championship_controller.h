#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

struct ChampionshipModel {
    long long matchStart = 0;                                    // seconds
    long long MatchStartLeftTime() const { return matchStart; }  // until the matches begin; 0 when there is no wait
};

// The daily championship.
class ChampionshipController : public BaseUIController {
public:
    static inline std::shared_ptr<ChampionshipController> instance;

    const std::shared_ptr<ChampionshipModel>& championshipModel() const { return _championshipModel; }

private:
    std::shared_ptr<ChampionshipModel> _championshipModel = std::make_shared<ChampionshipModel>();
};

}  // namespace ZQ
