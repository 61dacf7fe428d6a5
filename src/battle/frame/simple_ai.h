#pragma once
#include "battle/frame/ai_base.h"

namespace ZQ {

// Builds the first card of its hand on its first slot.
class SimpleAI : public AIBase {
public:
    using AIBase::AIBase;
    void Open() override;
};

}  // namespace ZQ
