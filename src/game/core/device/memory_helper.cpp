/*
 * Asks the device at intervals whether memory is low and, if so, has the pools, the mesh helper
 * and the loader free what they can. The figures for developers come from the same host class,
 * except for the game's own use, which malloc reports.
 */
#include "game/core/device/memory_helper.h"

#include <malloc.h>

#include "base/text.h"
#include "engine/clock.h"
#include "engine/host.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/device/mesh_combine_helper.h"
#include "game/core/pool/pool_mgr.h"

namespace ZQ {
namespace {

constexpr double checkInterval = 10;  // seconds

std::string Ask(const char* method) {
    return engine::Host::Current().Call({"com.orvane.orvanesdk.AndroidMemoryHelper", method, {}});
}

}  // namespace

void MemoryHelper::Frame() {
    // Spares the device a call in each frame. The last check starts at 0, so the first one also
    // waits until game time has passed ten seconds.
    if (engine::Time().now - _lastCheckedTime <= checkInterval) return;
    _lastCheckedTime = engine::Time().now;
    if (NeedClearMemory()) ClearPool();
}

void MemoryHelper::ClearPool() {
    if (PoolMgr::instance) PoolMgr::instance->GC();
    if (MeshCombineHelper::instance) MeshCombineHelper::instance->GC();
    ZQLoader::GC();
}

bool MemoryHelper::NeedClearMemory() { return Ask("isLowMemory") == "true"; }
// An answer that is not a number reads as 0.
int MemoryHelper::GetLeftMemory() { return ParseNumber<int>(Ask("GetLeftMemory")).value_or(0); }
int MemoryHelper::GetThresold() { return ParseNumber<int>(Ask("GetThresholdMemory")).value_or(0); }

float MemoryHelper::GetProfilerMemory() {
    const struct mallinfo2 used = mallinfo2();
    // Memory handed out from the heap plus that in separately mapped blocks, both in bytes;
    // dividing twice by 1024 gives MiB.
    return static_cast<float>(used.uordblks + used.hblkhd) / 1024 / 1024;
}

}  // namespace ZQ
