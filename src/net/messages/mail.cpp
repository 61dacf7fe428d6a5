#include "net/registry.h"

namespace ZQ {

void RegisterMail() {}

}  // namespace ZQ
