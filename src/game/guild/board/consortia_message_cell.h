#pragma once
#include <functional>
#include <memory>
#include <string>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct ConsortiaMessageData;

// Base of the board's cells.
class ConsortiaMessageCell : public ZQCell {
public:
    using Message = std::shared_ptr<ConsortiaMessageData>;

    // Also again, for a message that has changed: the cell stops disappearing and is no longer locked.
    void Init(const Message& message, engine::Node* parent);
    const Message& message() const { return _message; }
    const std::string& msgID() const { return _msgID; }

    // Its edges, in the space of the grid.
    float GetUpLimb() const;
    float GetBottomLimb() const;
    float GetCellHalfHeight() const { return (GetUpLimb() - GetBottomLimb()) / 2; }

    void PlayDisappear(std::function<void(ConsortiaMessageCell*)> callback);
    void AnimationFinishedCallback();

    // Locks its buttons, or gives each its own state back.
    void SetCellBtnIsTouchable(bool isToul);

protected:
    virtual void Refresh() {}
    virtual void RefreshButtons() {}
    bool isLocked() const { return _isLocked; }
    // The board gives each kind of cell its own kind of message.
    template <class Record>
    const Record& messageAs() const {
        return static_cast<const Record&>(*_message);
    }

    engine::Ref<engine::Node> upBenchmark, bottomBenchmark;

private:
    Message _message;
    std::string _msgID;
    engine::Ref<engine::Node> _parent;
    std::function<void(ConsortiaMessageCell*)> animationCallback;
    bool _isLocked = false;

    BOOST_DESCRIBE_CLASS(ConsortiaMessageCell, (ZQCell), (AnimationFinishedCallback), (upBenchmark, bottomBenchmark),
                         ())
};

// Stacks cells of any height.
class ConsortiaMessageGrid : public ZQGrid {
protected:
    float Height(const engine::Node* cell, const engine::Node* above, int row) const override;

    BOOST_DESCRIBE_CLASS(ConsortiaMessageGrid, (ZQGrid), (), (), ())
};

}  // namespace ZQ
