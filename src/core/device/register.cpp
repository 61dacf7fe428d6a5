/*
 * Makes the three device components known to the engine before layouts are read.
 */
#include "core/device/graphic_helper.h"
#include "core/device/memory_helper.h"
#include "core/device/notification_helper.h"

namespace ZQ {

void RegisterDevice() { engine::RegisterComponents<NotificationHelper, MemoryHelper, GraphicHelper>(); }

}  // namespace ZQ
