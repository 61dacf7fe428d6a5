/*
 * Shows which other account can be taken over and, on consent, makes it the stored guest account
 * and goes back to the login state. SetData must come before a confirmation counts, because the
 * account is kept in an optional that starts empty. Either button destroys the window's node.
 */
#include "game/account/platforms/accout_replace.h"

#include "base/format.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/general.h"
#include "engine/node.h"
#include "game/account/login_controller.h"
#include "game/app/game_state_controller.h"
#include "game/app/states/login_state.h"

namespace ZQ {

void AccoutReplace::Created() {
    confirm->clicked.Add(this, &AccoutReplace::OnConfirm);
    cancel->clicked.Add(this, &AccoutReplace::OnCancel);
}

void AccoutReplace::SetData(const GameCenterNewUserData& data) {
    // A grade without a table row gives an empty name rather than a failure.
    const SDGrade* row = SDGrade::GetElement(Str(data.grade));
    const std::string gradeName = row ? IDSHelper::GetText(row->BattleGrade) : "";
    content->text(Format(IDSHelper::GetText("IDS_GameCenter_Replace"), gradeName, data.nickName));
    _data = data;
}

void AccoutReplace::OnConfirm() {
    if (!_data) return;
    // The ID is stored before the login state is requested, so that the automatic login finds the
    // new account.
    LoginController::instance->SetGameCenterID(_data->guestID);
    engine::Node::Destroy(node());
    LoginState::SetAutoLogin();
    GameStateController::instance->SetNextState(GameStateType::Login);
}

void AccoutReplace::OnCancel() { engine::Node::Destroy(node()); }

}  // namespace ZQ
