#pragma once
#include <vector>

#include "game/rewards/boxes/box_cell.h"

namespace ZQ {

// The boxes of the slots as a plain list. Its layout lies in "Prefab/UI/".
class BoxPanel : public engine::Component {
public:
    static constexpr const char* BOX_PANEL_NAME = "BoxPanel";

    void OnBGClick();

protected:
    void Enabled() override { Frame(); }
    void Frame() override;

private:
    std::vector<engine::Ref<BoxCell>> cells;

    BOOST_DESCRIBE_CLASS(BoxPanel, (), (OnBGClick), (), (cells))
};

}  // namespace ZQ
