// Not written yet.
#pragma GCC diagnostic ignored "-Wunused-parameter"
#include "battle/frame/simple_ai.h"

namespace ZQ {

void SimpleAI::Open() {}

}  // namespace ZQ
