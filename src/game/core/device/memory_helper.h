#pragma once
#include "engine/component.h"

namespace ZQ {

// Frees what can be made again when the device runs out of memory, so that the system does not end the game.
class MemoryHelper : public engine::Component {
public:
    static inline MemoryHelper* instance = nullptr;

    void ClearPool();
    static bool NeedClearMemory();

    // For developers.
    static int GetLeftMemory();        // of the device, in its own unit
    static int GetThresold();          // below which that is low
    static float GetProfilerMemory();  // in use by the game, in MiB

protected:
    void Created() override { instance = this; }
    void Frame() override;
    void Destroyed() override {
        if (instance == this) instance = nullptr;
    }

private:
    double _lastCheckedTime = 0;  // game time

    BOOST_DESCRIBE_CLASS(MemoryHelper, (), (), (), ())
};

}  // namespace ZQ
