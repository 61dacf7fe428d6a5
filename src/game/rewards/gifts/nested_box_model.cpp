/*
 * Keeps the series of gifts with the current one and its index. SetList makes the last gift that
 * can be received current, or else the first marked NO_CAN_RECEIVE; ClaimCurrentBox then goes on
 * by one.
 */
#include "game/rewards/gifts/nested_box_model.h"

#include "game/shop/protocol_award_data_convert_helper.h"
#include "net/messages/activity.h"

namespace ZQ {

void NestedBoxModel::SetList(const Reply& reply) {
    _nestedBoxList.clear();
    _currentBox = nullptr;
    _boxIndex = 0;
    for (const auto& entry : reply.nestedBoxList) {
        const auto box = std::make_shared<Nestedbox>(
            entry.boxId, static_cast<NestedBoxState>(entry.boxState),
            ProtocolAwardDataConvertHelper::ConvertToProtocolAwardDataList(entry.awardList));
        if (box->boxState == NestedBoxState::CAN_RECEIVE) {
            _currentBox = box;
            _boxIndex = _nestedBoxList.size();
        }
        _nestedBoxList.push_back(box);
    }
    for (const auto& box : _nestedBoxList)
        if (!_currentBox && box->boxState == NestedBoxState::NO_CAN_RECEIVE) _currentBox = box;
}

void NestedBoxModel::ClaimCurrentBox() {
    if (!_currentBox) return;
    // The list shares this object, so the claimed state shows in the series too.
    _currentBox->boxState = NestedBoxState::ALREADY_RECEIVE;
    // Of three gifts, claiming index 1 makes index 2 current, and claiming that one clears the
    // list. _currentBox then still holds the claimed gift, so CurrentBoxCanGet stays false.
    if (++_boxIndex < _nestedBoxList.size())
        _currentBox = _nestedBoxList[_boxIndex];
    else
        _nestedBoxList.clear();
}

bool NestedBoxModel::CurrentBoxCanGet() const {
    return _currentBox && _currentBox->boxState == NestedBoxState::CAN_RECEIVE;
}

}  // namespace ZQ
