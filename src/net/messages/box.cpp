#include "net/registry.h"

namespace ZQ {

void RegisterBox() {}

}  // namespace ZQ
