#include "net/registry.h"

namespace ZQ {

void RegisterMission() {}

}  // namespace ZQ
