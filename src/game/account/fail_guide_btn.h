/*
 * A button that carries one of three kinds of advice and follows it when clicked.
 */
#pragma once
#include "engine/widget.h"

namespace ZQ {

enum class FailGuideType { UpgradeCard, WarAcademy, ViewRecord };
BOOST_DESCRIBE_ENUM(FailGuideType, UpgradeCard, WarAcademy, ViewRecord)

// One piece of advice.
class FailGuideBtn : public engine::Component {
protected:
    void Created() override;

private:
    void OnForward();

    engine::Ref<engine::Button> forward;
    // Described below, so reflection can reach it by name.
    FailGuideType failGuideType = FailGuideType::UpgradeCard;

    BOOST_DESCRIBE_CLASS(FailGuideBtn, (), (), (), (forward, failGuideType))
};

}  // namespace ZQ
