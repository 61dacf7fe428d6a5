#pragma once
#include <memory>
#include <vector>

#include "game/rewards/awards/protocol_award_data.h"

namespace ZQ {

enum class NestedBoxState;
namespace Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler {
struct GetNestedBoxList;
}

// The gift of one day.
struct Nestedbox {
    int boxId = 0;  // its day, from 1 on
    NestedBoxState boxState{};
    List<ProtocolAwardData> awardList;
};

// The series of daily gifts.
class NestedBoxModel {
public:
    using Reply = Protocol::ServerResponseInterFace::SceneConnector::ActivityHandler::GetNestedBoxList;

    void SetList(const Reply& reply);
    void ClaimCurrentBox();  // the next becomes current; after the last the list is empty

    const std::vector<std::shared_ptr<Nestedbox>>& nestedBoxList() const { return _nestedBoxList; }
    const Nestedbox* currentBox() const { return _currentBox.get(); }  // or none
    bool DontHaveNestedbox() const { return _nestedBoxList.empty(); }
    bool CurrentBoxCanGet() const;

private:
    std::vector<std::shared_ptr<Nestedbox>> _nestedBoxList;
    std::shared_ptr<Nestedbox> _currentBox;
    std::size_t _boxIndex = 0;
};

}  // namespace ZQ
