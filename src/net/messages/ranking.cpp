#include "net/registry.h"

namespace ZQ {

void RegisterRanking() {}

}  // namespace ZQ
