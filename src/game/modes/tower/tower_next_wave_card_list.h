#pragma once
#include <vector>

#include "game/core/ui/ui_list.h"

namespace ZQ {

class TowerUINextWaveIcon;
struct SDTowerWave;

// A wave in two cards: the first that it may draw, and a covered one for its surprise.
class TowerNextWaveCardList : public UIList {
public:
    void ShowTowerWaveInfo(const SDTowerWave& wave);

protected:
    void Created() override;

private:
    std::vector<engine::Ref<TowerUINextWaveIcon>> icons;

    BOOST_DESCRIBE_CLASS(TowerNextWaveCardList, (UIList), (), (), ())
};

}  // namespace ZQ
