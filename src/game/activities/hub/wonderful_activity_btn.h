/*
 * A tab that pairs a toggle with an activity. Until Init has handed it one, the weak pointer is
 * empty, the dot stays off and choosing the tab shows nothing.
 */
#pragma once
#include <memory>

#include "engine/widget.h"

namespace ZQ {

class WonderfulActivetyBaseController;

// The tab of one activity.
class WonderfulActivityBtn : public engine::Component {
public:
    void Init(const std::shared_ptr<WonderfulActivetyBaseController>& controller);
    bool isChosen() const { return btn->on(); }
    void Choose();
    void RefreshUI();  // also shows its activity, when it is chosen

protected:
    void Created() override;
    void Enabled() override { RefreshRedDot(); }

private:
    void RefreshRedDot();

    engine::Ref<engine::Toggle> btn;
    engine::Ref<engine::Label> label, deepLabel;
    engine::Ref<engine::Node> redDot;
    // Weak, so the tab itself keeps no activity alive.
    std::weak_ptr<WonderfulActivetyBaseController> _controller;

    BOOST_DESCRIBE_CLASS(WonderfulActivityBtn, (), (), (), (btn, label, deepLabel, redDot))
};

}  // namespace ZQ
