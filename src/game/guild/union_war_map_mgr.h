#pragma once
#include <memory>
#include <string>

namespace ZQ {

// The map of the guild war.
class UnionWarMapMgr {
public:
    static inline std::shared_ptr<UnionWarMapMgr> instance;

    void LoadMap(const std::string& /*mapName*/) {}
    void Clear(bool /*clearInstance*/) {}
};

}  // namespace ZQ
