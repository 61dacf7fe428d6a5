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
    static PoolMgr& Create();      // a new one in place of the old
    static void CreateForBoard();  // the same, with the pools that figures, sounds, effects and bars come from
    static void Clear();           // destroys all pools with what is idle in them; then there is none

    PoolMgr();
    ~PoolMgr();
    void CreatePool(const std::string& name, int maxNum);  // does nothing where there is one of that name
    void Cache(const std::string& path, const std::string& poolName);
    engine::Node* Spawn(const std::string& path, const std::string& poolName);  // active, or none
    void Despawn(engine::Node* node, const std::string& poolName, bool changeParent);
    void GC();

private:
    SpawnPool* Find(const std::string& name) const;

    std::map<std::string, std::unique_ptr<SpawnPool>, std::less<>> _pools;
};

}  // namespace ZQ
