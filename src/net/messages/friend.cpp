#include "net/registry.h"

namespace ZQ {

void RegisterFriend() {}

}  // namespace ZQ
