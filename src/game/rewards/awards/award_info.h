#pragma once
// Awards that tell what they are while they are held. A window ends its layout with
//   <use template="Prefab/UI/GeneralUI/AwardInfo" field="detaiInfoUI"/>
// and hands its cells `TellIn(detaiInfoUI)`:
//   FillAwardList(*awardList, task.awardList, TellIn(detaiInfoUI));   a fixed row of DanCells
//   SetHoldHandler(cell->node(), TellIn(detaiInfoUI));                one DanCell or AwardCell

#include <functional>
#include <optional>
#include <vector>

#include "game/rewards/awards/award_look.h"

namespace engine {
class Node;
}

namespace ZQ {

class BattlePressedBtns;
class DanCell;
class DetaiInfoUI;
class UIList;
namespace Protocol {
struct Award;
}

using HoldHandler = std::function<void(BattlePressedBtns* held, bool isVisible)>;

// Beside `cell`; hidden when it is not visible or there is no look.
void ShowAwardInfo(DetaiInfoUI* box, const engine::Node* cell, const std::optional<AwardLook>& look, bool isVisible);
void ShowAwardInfo(DetaiInfoUI* box, BattlePressedBtns* held, bool isVisible);  // of the award cell that is held
HoldHandler TellIn(DetaiInfoUI* box);
// For cells that know their controller, but not their window: `TellThrough(&MissionController::OnShowAwardInfo)`.
template <class Controller>
HoldHandler TellThrough(void (Controller::*tell)(BattlePressedBtns*, bool)) {
    return [tell](BattlePressedBtns* held, bool isVisible) {
        if (const auto controller = Controller::instance) (*controller.*tell)(held, isVisible);
    };
}
void SetHoldHandler(engine::Node* cell, HoldHandler onHold);

// Shows as many DanCells of the list as there are awards, and hides the others. `fill` gets each with its position.
void FillAwardList(UIList& list, std::size_t count, const std::function<void(DanCell&, int)>& fill,
                   const HoldHandler& onHold);
void FillAwardList(UIList& list, const std::vector<Protocol::Award>& awards, const HoldHandler& onHold);
void FillAwardList(UIList& list, const std::vector<ProtocolAwardData>& awards, const HoldHandler& onHold);
void FillAwardList(UIList& list, const std::vector<const SDAward*>& awards, const HoldHandler& onHold);

}  // namespace ZQ
