#include "net/registry.h"

namespace ZQ {

void RegisterShop() {}

}  // namespace ZQ
