#include "net/registry.h"

namespace ZQ {

void RegisterFight() {}

}  // namespace ZQ
