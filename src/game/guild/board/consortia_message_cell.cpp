/*
 * Takes a cell of the board through its life: Init gives it a message and redraws it, locking
 * refreshes its buttons, and PlayDisappear ends with a callback. The grid places each cell by the
 * edges of the one above.
 */
#include "game/guild/board/consortia_message_cell.h"

#include <utility>

#include "engine/animation.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

void ConsortiaMessageCell::Init(const Message& message, engine::Node* parent) {
    UIBaseWindow::Init();
    if (_animator) _animator->enabled(false);
    // A cell taken back into use drops the pending callback, so nobody is told of an ending that
    // no longer applies.
    animationCallback = nullptr;
    _isLocked = false;
    _message = message;
    if (message) _msgID = message->msgID;
    _parent = parent;
    index = message ? message->sendTime : 0;
    Refresh();
    RefreshButtons();
}

float ConsortiaMessageCell::GetUpLimb() const { return _parent->ToLocal(upBenchmark->position()).y; }
float ConsortiaMessageCell::GetBottomLimb() const { return _parent->ToLocal(bottomBenchmark->position()).y; }

void ConsortiaMessageCell::PlayDisappear(std::function<void(ConsortiaMessageCell*)> callback) {
    animationCallback = std::move(callback);
    // Without an animator the callback comes at once, inside this call.
    if (!_animator) return AnimationFinishedCallback();
    _animator->enabled(true);
    _animator->Play("begcardout");
}

void ConsortiaMessageCell::AnimationFinishedCallback() {
    if (_animator) _animator->enabled(false);
    // The field is emptied before the call, so the callback runs once and may itself start a new
    // disappearance.
    if (const auto callback = std::exchange(animationCallback, nullptr)) callback(this);
}

void ConsortiaMessageCell::SetCellBtnIsTouchable(bool isToul) {
    _isLocked = !isToul;
    RefreshButtons();
}

float ConsortiaMessageGrid::Height(const engine::Node* cell, const engine::Node* above, int row) const {
    const auto* own = cell->Get<ConsortiaMessageCell>();
    const auto* previous = above ? above->Get<ConsortiaMessageCell>() : nullptr;
    if (!own || !previous) return ZQGrid::Height(cell, above, row);
    // With the bottom edge above at -56, a gap of 50 and a half height of 56, the cell is put at
    // -162, which brings the top of a centred cell to -106.
    return previous->GetBottomLimb() - Consortia().cellSpace() - own->GetCellHalfHeight();
}

}  // namespace ZQ
