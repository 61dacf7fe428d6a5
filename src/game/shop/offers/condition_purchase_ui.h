#pragma once
#include "engine/node.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ConditionPurchaseContentUI;
class ConditionPurchaseController;

// The frame of the limited offer. What it shows is a layout that the offer names.
class ConditionPurchaseUI : public UIBaseWindow {
public:
    static constexpr const char* CONDITIONPURCHASE_PREFAB_NAME = "ConditionPurchaseUI";

    bool CreateConditionContent(ConditionPurchaseController& controller);  // once; false: there is no such layout

protected:
    void Created() override { Init(); }

private:
    engine::Ref<engine::Node> contentTrans;
    engine::Ref<ConditionPurchaseContentUI> _cpContentUI;

    BOOST_DESCRIBE_CLASS(ConditionPurchaseUI, (UIBaseWindow), (), (), (contentTrans))
};

}  // namespace ZQ
