#include "net/registry.h"

namespace ZQ {

void RegisterHistory() {}

}  // namespace ZQ
