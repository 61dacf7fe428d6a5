/*
 * Makes the three device components known to the engine in one call.
 */
#include "game/core/device/graphic_helper.h"
#include "game/core/device/memory_helper.h"
#include "game/core/device/notification_helper.h"

namespace ZQ {

void RegisterDevice() { engine::RegisterComponents<NotificationHelper, MemoryHelper, GraphicHelper>(); }

}  // namespace ZQ
