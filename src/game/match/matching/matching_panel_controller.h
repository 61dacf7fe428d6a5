/*
 * Declares the controller that shows and hides the waiting window; its reference to the panel
 * stays empty until a panel has been opened, which the methods allow for.
 */
#pragma once
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class MatchingPanel;

// The window that waits for an opponent.
class MatchingPanelController : public BaseUIController {
public:
    static inline std::shared_ptr<MatchingPanelController> instance;

    void ShowMatchPanel(UIBaseWindow* lastWindow);
    void SetEsTimeAndInterValTips(int expectedMilliseconds, bool countsNoIntegral);
    void HideUI();
    void Clear(bool clearInstance) override;

private:
    engine::Ref<MatchingPanel> _matchPanel;
};

}  // namespace ZQ
