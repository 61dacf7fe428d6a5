/*
 * Declares the window that offers the extra life; its owner calls Init to fill in the price, and
 * its buttons lead to the two private handlers.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// Offers one more life for diamonds, once a run.
class ChampionshipRelifeUI : public UIBaseWindow {
public:
    static constexpr const char* CHAMPIONSHIP_RELIFE_UI_PREFAB_NAME = "ChampionshipRelifeConfirmUI";

    void Init();

protected:
    void Created() override;

private:
    // Closes the window only through the request's callback.
    void OnConfirmClick();
    void OnCancleClick();

    engine::Ref<engine::Button> confirmBtn, cancleBtn, closeBtn;
    engine::Ref<engine::Label> contentLabel;

    BOOST_DESCRIBE_CLASS(ChampionshipRelifeUI, (UIBaseWindow), (), (), (confirmBtn, cancleBtn, contentLabel, closeBtn))
};

}  // namespace ZQ
