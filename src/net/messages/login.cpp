#include "net/registry.h"

namespace ZQ {

void RegisterLogin() {}

}  // namespace ZQ
