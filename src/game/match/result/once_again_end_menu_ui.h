#pragma once
#include "game/match/result/end_menu_ui.h"

namespace ZQ {

// The same with a button that plays the stage again: Prefab/UI/Battle/OnceAgainEndMenu.
class OnceAgainEndMenuUI : public EndMenuUI {
protected:
    void Created() override;

private:
    void OnOnceAgainBtnClick();

    engine::Ref<engine::Button> onceAgainBtn;

    BOOST_DESCRIBE_CLASS(OnceAgainEndMenuUI, (EndMenuUI), (), (), (onceAgainBtn))
};

}  // namespace ZQ
