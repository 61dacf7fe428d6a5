// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/ai_base.h"

namespace ZQ {

AIBase::AIBase(Player* player) {}

void AIBase::Update(int frame) {}

void AIBase::Init() {}

void AIBase::InitFirstSubstrate() {}

}  // namespace ZQ
