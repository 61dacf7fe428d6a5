#include "net/registry.h"

namespace ZQ {

void RegisterTavern() {}

}  // namespace ZQ
