/*
 * Declares the tavern's window, which holds two wine widgets and the buttons that lead elsewhere.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class TavernModel;
class WineUI;

class TavernUI : public UIBaseWindow {
public:
    static constexpr const char* TRAVEN_PANEL_NAME = "TarvenPanel";

    // The widgets keep pointers to the model's wines, so the model must outlive their use here.
    void Refresh(const TavernModel& model);
    void DestoryUI() { DestroyUI(); }

protected:
    void Created() override;

private:
    void OnBack();
    void OnLuckyRecruitClick();

    engine::Ref<WineUI> normalWine, rareWine;
    engine::Ref<engine::Button> close, addGoldBtn, addDiamondBtn, limitTimeBtn;

    BOOST_DESCRIBE_CLASS(TavernUI, (UIBaseWindow), (), (),
                         (normalWine, rareWine, close, addGoldBtn, addDiamondBtn, limitTimeBtn))
};

}  // namespace ZQ
