#include "net/registry.h"

namespace ZQ {

void RegisterReferral() {}

}  // namespace ZQ
