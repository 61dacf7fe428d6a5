#include "engine/assets.h"

namespace engine {
void ForgetAllAssets() {}
}  // namespace engine
