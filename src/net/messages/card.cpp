#include "net/registry.h"

namespace ZQ {

void RegisterCard() {}

}  // namespace ZQ
