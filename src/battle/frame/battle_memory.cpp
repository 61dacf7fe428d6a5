#include "battle/frame/battle_memory.h"

#include <memory_resource>

namespace ZQ {

namespace {

// Never destroyed: what a battle made may outlive the end of main().
std::pmr::memory_resource& Memory() {
#ifdef __SANITIZE_ADDRESS__
    return *std::pmr::new_delete_resource();  // so that the sanitizer sees each object
#else
    static auto* pool = new std::pmr::unsynchronized_pool_resource;
    return *pool;
#endif
}

}  // namespace

void* TakeBattleMemory(std::size_t size) { return Memory().allocate(size); }
void GiveBattleMemory(void* memory, std::size_t size) { Memory().deallocate(memory, size); }

}  // namespace ZQ
