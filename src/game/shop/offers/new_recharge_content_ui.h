/*
 * Declares the inner layout of the top-up window, which works on a model and a frame that it does
 * not own.
 */
#pragma once
#include <memory>

#include "engine/lists.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class DanCell;
class DetaiInfoUI;
class NewRechargeModel;

// One top-up target: its awards, and how far the player has come.
class NewRechargeContentUI : public UIBaseWindow {
public:
    void Init(std::shared_ptr<NewRechargeModel> model, UIBaseWindow& frame, DetaiInfoUI* awardInfo);

protected:
    // Can run before Init; the weak pointer is still empty then and Refresh returns at once.
    void Enabled() override { Refresh(); }

private:
    void Refresh();
    void OnGetAwardClick();
    void OnGoForwardClick();

    engine::Ref<engine::Button> getAwardBtn, goForwardBtn, closeBtn;
    engine::Ref<engine::Grid> awardGrid;
    engine::Ref<engine::Slider> progress;
    engine::Ref<engine::Label> progressText;

    // Weak, so an open window does not keep the model alive; it is locked at each use.
    std::weak_ptr<NewRechargeModel> _model;
    engine::Ref<UIBaseWindow> _frame;
    PooledCells<DanCell> _itemList;

    BOOST_DESCRIBE_CLASS(NewRechargeContentUI, (UIBaseWindow), (), (),
                         (getAwardBtn, goForwardBtn, closeBtn, awardGrid, progress, progressText))
};

}  // namespace ZQ
