#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Shown while both members connect to their friendly battle.
class ConsortiaVersusUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ConsortiaVersusUI";

    void Refresh();
    void SetWaitTime(float seconds);

private:
    void Created() override { Init(); }

    engine::Ref<engine::Label> info, targetNickName, meNickName;

    BOOST_DESCRIBE_CLASS(ConsortiaVersusUI, (UIBaseWindow), (), (), (info, targetNickName, meNickName))
};

}  // namespace ZQ
