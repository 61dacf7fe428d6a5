/*
 * Carries out the confirmation windows: the base wires the buttons, and each derived window sends
 * its own request. The closing step travels with the request as a callback.
 */
#include "game/guild/members/consortia_confirm_ui.h"

#include <utility>

#include "game/guild/consortia_helpers.h"

namespace ZQ {

void ConsortiaConfirmUI::Created() {
    Init();
    confirmBtn->clicked.Add(this, &ConsortiaConfirmUI::OnConfirmClick);
    cancleBtn->clicked.Add(this, &ConsortiaConfirmUI::CloseUI);
    closeBtn->clicked.Add(this, &ConsortiaConfirmUI::CloseUI);
}

void ConsortiaConfirmUI::OnConfirmClick() {
    // The reference is tested because the window may already be gone when the callback runs.
    Confirm([window = engine::Ref(this)] {
        if (window) window->CloseUI();
    });
}

void ConsortiaPromoteConfirmUI::InitData(int member, std::function<void()> callback) {
    numberID = member;
    promoteCallback = std::move(callback);
}

void ConsortiaPromoteConfirmUI::Confirm(std::function<void()> close) {
    // Nothing is sent then, and promoteCallback is not called.
    if (!Consortia().consortiaModel.FindMember(numberID)) return close();  // he has left meanwhile
    Consortia().SetSomeBodyPosition(numberID, PositionChangeType::Promote, promoteCallback, std::move(close));
}

void ConsortiaQuitConfirmUI::Confirm(std::function<void()> close) { Consortia().SendQuitConsortia(std::move(close)); }

}  // namespace ZQ
