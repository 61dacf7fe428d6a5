#include "net/registry.h"

namespace ZQ {

void RegisterTower() {}

}  // namespace ZQ
