#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class SingleAwardCell;

// One single award in a dialog of its own. Only the developers' panel opens it, and it claims nothing.
class ChampionshipAwardUI : public UIBaseWindow {
public:
    void CreatePopularCell(int winCount);

protected:
    void Created() override;

private:
    engine::Ref<engine::Button> closeBtn, getAwardBtn;
    engine::Ref<SingleAwardCell> singleAwardCell;

    BOOST_DESCRIBE_CLASS(ChampionshipAwardUI, (UIBaseWindow), (), (), (closeBtn, getAwardBtn, singleAwardCell))
};

}  // namespace ZQ
