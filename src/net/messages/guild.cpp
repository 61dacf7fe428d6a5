#include "net/registry.h"

namespace ZQ {

void RegisterGuild() {}

}  // namespace ZQ
