/*
 * Shows a note and a title as given; the button uses LeaveForLogin of the base class.
 */
#include "game/core/dialogs/server_not_run.h"

namespace ZQ {

void ServerNotRun::Created() { serverNotRunBTN->clicked.Add(this, &ServerNotRun::LeaveForLogin); }

void ServerNotRun::SetPromptNote(const std::string& note, const std::string& title) {
    tipsLabel->text(note);
    titleLabel->text(title);
}

}  // namespace ZQ
