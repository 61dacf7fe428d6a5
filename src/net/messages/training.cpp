#include "net/registry.h"

namespace ZQ {

void RegisterTraining() {}

}  // namespace ZQ
