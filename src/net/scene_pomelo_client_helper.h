#pragma once
#include <memory>

namespace ZQ {

// Brings the scene connection up, and back after a loss.
class ScenePomeloClientHelper {
public:
    static inline std::unique_ptr<ScenePomeloClientHelper> instance;

    void ReconnectSceneServer() {}
    void ReconnectDelay(float /*delay*/) {}  // seconds; with the waiting overlay
};

}  // namespace ZQ
