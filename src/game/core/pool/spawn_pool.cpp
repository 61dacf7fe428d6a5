/*
 * Hands out scene objects by path and takes them back for reuse. Each path has a shelf with a
 * queue of idle objects and a count of those made. Spawn takes from the front and Despawn adds at
 * the back, finding the shelf by the path in the node's PoolObj.
 */
#include "game/core/pool/spawn_pool.h"

#include "base/zq_logger.h"
#include "engine/pointer.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/pool/pool_obj.h"

namespace ZQ {

using engine::Node;

SpawnPool::SpawnPool(const std::string& name) : _root(Node::Create(name)) {}

Node* SpawnPool::Make(const std::string& path) {
    Node* node = ZQLoader::Instantiate(path);
    if (!node) {
        ZQLogger::LogError(LogModule::Debug, "path is null when spawn ", path);
        return nullptr;
    }
    node->name(path);
    node->Add<PoolObj>()->SetPath(path);
    return node;
}

void SpawnPool::Cache(const std::string& path) {
    if (_shelves.contains(path)) return;
    Node* node = Make(path);
    if (!node) return;
    // Must come before Despawn, which destroys a node whose path has no shelf.
    _shelves[path].created = 1;
    Despawn(node, true);
}

Node* SpawnPool::Spawn(const std::string& path) {
    Shelf& shelf = _shelves[path];
    if (shelf.idle.empty()) return SpawnNew(path);
    Node* node = shelf.idle.front();
    if (!node) {  // gone with its scene, and so may others be
        Empty(shelf);
        return SpawnNew(path);
    }
    shelf.idle.pop_front();
    node->Get<PoolObj>()->idle = false;
    node->active(true);
    return node;
}

Node* SpawnPool::SpawnNew(const std::string& path) {
    if (_maxNum != 0 && _shelves[path].created >= _maxNum) return nullptr;
    Node* node = Make(path);
    if (node) ++_shelves[path].created;
    return node;
}

void SpawnPool::Despawn(Node* node, bool changeParent) {
    if (!node) return;
    PoolObj* made = node->Get<PoolObj>();
    // A second return is ignored, else the node would be queued twice and handed to two callers.
    if (made && made->idle) return;
    const auto shelf = made ? _shelves.find(made->path()) : _shelves.end();
    if (shelf == _shelves.end()) return ZQLoader::DestroyGameObject(node);
    made->idle = true;
    engine::ThePointer().Forget(node);
    shelf->second.idle.emplace_back(node);
    node->active(false);
    if (changeParent) node->parent(_root);
}

void SpawnPool::Empty(Shelf& shelf) {
    // The queue is emptied first, so a call back into the pool cannot change what is being walked.
    for (const auto& node : std::exchange(shelf.idle, {})) ZQLoader::DestroyGameObject(node);
}

void SpawnPool::GC() {
    for (auto& [path, shelf] : _shelves) {
        Empty(shelf);
        // Objects still out no longer count: with a limit of 2 and two in use, two more can be
        // made. The shelf stays, so they can still come back.
        shelf.created = 0;
    }
}

void SpawnPool::Clear() {
    GC();
    _shelves.clear();
    ZQLoader::DestroyGameObject(_root);
}

}  // namespace ZQ
