#pragma once
#include <deque>
#include <map>
#include <string>

#include "engine/node.h"

namespace ZQ {

// One pool. What it hands out belongs to the caller until it comes back; idle objects are inactive.
class SpawnPool {
public:
    explicit SpawnPool(const std::string& name);
    ~SpawnPool() { Clear(); }
    SpawnPool(const SpawnPool&) = delete;

    // How many it makes of each path until the next GC, whether they are in use or not; 0: any number.
    void SetMaxObjNum(int maxNum) { _maxNum = maxNum; }
    void Cache(const std::string& path);
    engine::Node* Spawn(const std::string& path);  // the one that has been idle longest, else a new one
    engine::Node* SpawnNew(const std::string& path);
    // With changeParent it is parked under the pool's root, else it stays where it is, hidden.
    void Despawn(engine::Node* node, bool changeParent);
    void GC();
    void Clear();

private:
    struct Shelf {
        std::deque<engine::Ref<engine::Node>> idle;
        int created = 0;
    };
    static engine::Node* Make(const std::string& path);
    static void Empty(Shelf& shelf);

    std::map<std::string, Shelf> _shelves;  // by path
    engine::Ref<engine::Node> _root;        // dies with its scene
    int _maxNum = 0;
};

}  // namespace ZQ
