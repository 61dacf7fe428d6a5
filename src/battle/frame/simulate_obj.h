#pragma once
#include <memory>

namespace ZQ {

class StateHash;

inline namespace LockStep {

// What the lock step moves on, frame by frame: the battle's rules, units, bullets. All objects run one phase before any
// runs the next. Made as a shared object, since SimulateMgr keeps what it lists.
class SimulateObj : public std::enable_shared_from_this<SimulateObj> {
public:
    virtual ~SimulateObj() = default;

    virtual void Register();    // takes part from the next frame on
    virtual void UnRegister();  // gets no further call, not even in this frame
    virtual void BeforeUpdate(int /*frame*/) {}
    virtual void Update(int /*frame*/) {}
    virtual void LateUpdate(int /*frame*/) {}
    virtual void RenderFrameUpdate() {}  // once per rendered frame; only for show
    virtual void AddTo(StateHash&) const {}

private:
    friend class SimulateMgr;
    bool _leaving = false;  // waits for its removal
};

}  // namespace LockStep
}  // namespace ZQ
