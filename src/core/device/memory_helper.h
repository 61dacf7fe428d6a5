#pragma once
#include "engine/component.h"

namespace ZQ {

// Frees what can be made again when the device runs out of memory.
class MemoryHelper : public engine::Component {
public:
    static inline MemoryHelper* instance = nullptr;

    void ClearPool() {}

    BOOST_DESCRIBE_CLASS(MemoryHelper, (), (), (), ())
};

}  // namespace ZQ
