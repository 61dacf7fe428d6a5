#include "net/registry.h"

namespace ZQ {

void RegisterUser() {}

}  // namespace ZQ
