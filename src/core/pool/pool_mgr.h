#pragma once
#include <map>
#include <memory>
#include <string>

#include "engine/node.h"

namespace ZQ {

class SpawnPool;

// Named pools of scene objects, by resource path. Login, main screen and each battle make new ones, so nobody keeps a
// pooled object across them. While `instance` is none there is nothing to show.
class PoolMgr {
public:
    static std::unique_ptr<PoolMgr> instance;
    static PoolMgr& Create();  // a new one in place of the old

    PoolMgr();
    ~PoolMgr();
    void CreatePool(const std::string& name, int maxNum);
    void Cache(const std::string& path, const std::string& poolName);
    engine::Node* Spawn(const std::string& path, const std::string& poolName);  // active, or none
    void Despawn(engine::Node* node, const std::string& poolName, bool changeParent);
    void GC();
    static void Clear();

private:
    std::map<std::string, std::unique_ptr<SpawnPool>, std::less<>> _pools;
};

}  // namespace ZQ
