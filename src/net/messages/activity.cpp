#include "net/registry.h"

namespace ZQ {

void RegisterActivity() {}

}  // namespace ZQ
