#pragma once
#include <memory>

#include "engine/node.h"
#include "game/core/dialogs/detai_info_ui.h"

namespace ZQ {

class NewRechargeContentUI;
class NewRechargeModel;

// The frame of the top-up target. What it shows is a layout that the target names.
class NewRechargeUI : public UIBaseWindow {
public:
    bool InitContent(std::shared_ptr<NewRechargeModel> model);  // false: there is no such layout

protected:
    void Created() override { Init(); }

private:
    engine::Ref<engine::Node> contentPosition;
    engine::Ref<DetaiInfoUI> awardInfo;
    engine::Ref<NewRechargeContentUI> _contentUI;

    BOOST_DESCRIBE_CLASS(NewRechargeUI, (UIBaseWindow), (), (), (contentPosition, awardInfo))
};

}  // namespace ZQ
