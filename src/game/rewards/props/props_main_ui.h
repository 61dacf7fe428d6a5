#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// How long the two time cards still run. The main window includes it: "Prefab/UI/MainUI/PropsMainUI".
class PropsMainUI : public UIBaseWindow {
public:
    void RefreshTime();

protected:
    void Enabled() override { RefreshTime(); }
    void Frame() override;

private:
    engine::Ref<engine::Label> monthCardLeftTime, goldCardsLeftTime;
    long long _lastMonthLeftTime = 0, _lastGoldCardLeftTime = 0;  // seconds, as shown

    BOOST_DESCRIBE_CLASS(PropsMainUI, (UIBaseWindow), (), (), (monthCardLeftTime, goldCardsLeftTime))
};

}  // namespace ZQ
