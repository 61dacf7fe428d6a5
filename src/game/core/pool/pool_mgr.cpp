/*
 * Keeps pools by name and passes each call on to the pool that is named. A pool must be created
 * before its use. For an unknown name there is a log entry, and Cache does nothing, Spawn gives
 * null and Despawn destroys the node.
 */
#include "game/core/pool/pool_mgr.h"

#include "base/zq_logger.h"
#include "data/constant.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/pool/spawn_pool.h"

namespace ZQ {

std::unique_ptr<PoolMgr> PoolMgr::instance;

// Defined here, where SpawnPool is complete, as the map's unique_ptr needs it.
PoolMgr::PoolMgr() = default;
PoolMgr::~PoolMgr() = default;

PoolMgr& PoolMgr::Create() {
    // The old pools die while `instance` is null. By assignment alone they would die with the new
    // manager already in place.
    Clear();
    instance = std::make_unique<PoolMgr>();
    return *instance;
}

void PoolMgr::CreateForBoard() {
    PoolMgr& pools = Create();
    pools.CreatePool(Constant::CHARACTER_POOL, 0);
    // At most two of each sound path: while both are out, a third Spawn gives null. The zeros set
    // no limit.
    pools.CreatePool(Constant::AUDIO_POOL, 2);
    pools.CreatePool(Constant::EFFECT_POOL, 0);
    pools.CreatePool(Constant::UI_POOL, 0);
}

// What is destroyed with the pools may ask for the manager: there is none any more.
void PoolMgr::Clear() { const auto former = std::move(instance); }

void PoolMgr::CreatePool(const std::string& name, int maxNum) {
    auto& pool = _pools[name];
    // An existing pool keeps its objects and its limit, even when maxNum differs.
    if (pool) return;
    pool = std::make_unique<SpawnPool>(name);
    pool->SetMaxObjNum(maxNum);
}

SpawnPool* PoolMgr::Find(const std::string& name) const {
    const auto found = _pools.find(name);
    return found == _pools.end() ? nullptr : found->second.get();
}

void PoolMgr::Cache(const std::string& path, const std::string& poolName) {
    if (SpawnPool* pool = Find(poolName))
        pool->Cache(path);
    else
        ZQLogger::Log(LogModule::Debug, "Can not Find Pool ", poolName);
}

engine::Node* PoolMgr::Spawn(const std::string& path, const std::string& poolName) {
    if (SpawnPool* pool = Find(poolName)) return pool->Spawn(path);
    ZQLogger::Log(LogModule::Debug, "Can not Find Pool ", poolName);
    return nullptr;
}

void PoolMgr::Despawn(engine::Node* node, const std::string& poolName, bool changeParent) {
    if (SpawnPool* pool = Find(poolName)) return pool->Despawn(node, changeParent);
    ZQLogger::LogError(LogModule::Debug, "pool can not find ", poolName);
    ZQLoader::DestroyGameObject(node);
}

void PoolMgr::GC() {
    for (const auto& [name, pool] : _pools) pool->GC();
}

}  // namespace ZQ
