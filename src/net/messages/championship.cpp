#include "net/registry.h"

namespace ZQ {

void RegisterChampionship() {}

}  // namespace ZQ
