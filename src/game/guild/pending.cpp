// Bodies that are not written yet.
#include "game/guild/consortia_controller.h"
#include "net/messages/guild.h"

namespace ZQ {

// In the initialiser the outer `controller` is the member and the inner one the parameter of the
// same name.
ConsortiaModel::ConsortiaModel(ConsortiaController& controller) : controller(controller) {}
ConsortiaModel::~ConsortiaModel() = default;
// No id is matched here, so a caller has to cope with null whichever member it asks for.
ConsortiaMemberData* ConsortiaModel::FindMember(int) const { return nullptr; }

ConsortiaController::ConsortiaController() = default;
ConsortiaController::~ConsortiaController() = default;
// With false the call changes nothing and `instance` stays reachable for the push handlers.
void ConsortiaController::Clear(bool clearInstance) {
    if (clearInstance) ClearInstance(instance);
}
void ConsortiaController::OnClose() {}
void ConsortiaController::Update() {}
// The flag is set at once; no answer is awaited before it.
void ConsortiaController::SendInitMyConsortiaInfo() { _inited = true; }
void ConsortiaController::AttempOpenConsortiaUI(UIBaseWindow*) {}
// This check and the three after it answer false whatever is passed, so none of them grants a
// change of rank.
bool ConsortiaController::CheckIfHasPowerToSetPosition() const { return false; }
bool ConsortiaController::CheckIsHasPowerSetMemberPosition(int) const { return false; }
bool ConsortiaController::CheckCanPromotePosition(int) const { return false; }
bool ConsortiaController::CheckCanDemotePosition(int) const { return false; }
// Both actions are dropped without being called, so a caller must not wait for either of them
// before going on.
void ConsortiaController::SetSomeBodyPosition(int, PositionChangeType, Action, Action) {}
void ConsortiaController::OpenConsortiaPromoteConfirmUI(int, Action) {}
void ConsortiaController::ShotOffConsortiaMember(int, Action) {}
void ConsortiaController::SendConsortiaShareRecord(int) {}
void ConsortiaController::SendGetBegCardInfo() {}
void ConsortiaController::CheckIfNeedRefreshBegCardCnt(int) {}
void ConsortiaController::CheckIfNeedRefreshBegCardCnt(const std::vector<BoxCard>&) {}
void ConsortiaController::SetIsNeedRefreshBegCardCell() {}
void ConsortiaController::OpenConsortiaVersusUI() {}
void ConsortiaController::SetWaitTime(float) {}
void ConsortiaController::CloseConsortiaVersusUI() {}

}  // namespace ZQ
