#pragma once
#include "game/guide/guide_action.h"

namespace ZQ::GuideSteps {

std::shared_ptr<GuideAction> MakeStep(GuideType type);  // none for the two types that are only names

}  // namespace ZQ::GuideSteps
