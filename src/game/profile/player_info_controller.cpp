/*
 * Opens the profile windows and keeps what they share: the fetched profiles, the opening that is
 * shown now, and the players already invited as friends. The ways to open a profile meet in
 * AttempOpen, which uses a stored profile at once and asks the server for a fresh one. Open then
 * picks the own window or the one for others by the account's number. The windows read their
 * player back from this controller, and changes to guild name or portrait are written into the
 * stored profile as well.
 */
#include "game/profile/player_info_controller.h"

#include "base/convert_helper.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/tables/profile.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/core/on_reply.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/ui_manager.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/profile/players/other_player_info_ui.h"
#include "game/profile/players/player_info_model.h"
#include "game/profile/players/player_info_ui.h"
#include "game/profile/players/portrait_change_ui.h"

namespace ZQ {

PlayerInfoController::PlayerInfoController() : _playerInfoModel(std::make_shared<PlayerInfoModel>()) {}

PlayerInfoController::~PlayerInfoController() = default;

// The windows go before the profiles they read. The instance is released last, as this may be what
// keeps the controller alive.
void PlayerInfoController::Clear(bool clearInstance) {
    if (playerInfoUI) playerInfoUI->DestroyUI();
    if (otherPlayerInfoUI) otherPlayerInfoUI->DestroyUI();
    _playerInfoModel->Clear();
    if (clearInstance) ClearInstance(instance);
}

void PlayerInfoController::AttempOpenPlayerInfoUI(int numberID, bool isUnion, bool isMyUnion, Action onOpened) {
    AttempOpen({numberID, isUnion, isMyUnion, std::move(onOpened), {}});
}

// What is known already shows until the reply. The model ends with this controller, and answers only while it lives.
void PlayerInfoController::AttempOpen(const Opening& opening) {
    // Settled before the request and carried into the reply. A stored profile opens now, and its
    // reply only redraws; an unknown one opens on the reply, and only if that opening is still
    // due. Checking again in the reply would find the new profile every time.
    const bool isKnown = _playerInfoModel->Find(opening.numberID) != nullptr;
    if (isKnown) Open(opening);
    _playerInfoModel->GetPlayerInfo(opening.numberID, [this, opening, isKnown, asked = AwaitedOpening::Here()] {
        if (isKnown)
            DataChanged();
        else if (asked.IsDue())
            Open(opening);
    });
}

void PlayerInfoController::RequestFirstData() {
    // Nothing is asked when the last profile isn't stored, as after Clear or before the first
    // opening.
    if (_playerInfoModel->Find(_shown.numberID))
        _playerInfoModel->GetPlayerInfo(_shown.numberID, [this] { DataChanged(); });
}

void PlayerInfoController::DataChanged() {
    if (playerInfoUI) playerInfoUI->DataChanged();
    if (otherPlayerInfoUI) otherPlayerInfoUI->DataChanged();
}

void PlayerInfoController::AttempOpenConsortiaMemberUI(int numberID, bool isMyUnion, Action onOpened) {
    AttempOpenPlayerInfoUI(numberID, true, isMyUnion, std::move(onOpened));
}

void PlayerInfoController::OpenUnderName(int numberID, const std::string& name) {
    // The guild flags stay false and there is no callback, so the window shows no guild buttons.
    AttempOpen({.numberID = numberID, .name = name});
}

// _shown has to be set before a window opens, because the windows take the number and the guild
// flags from it. The callback runs last: a SetlastWindow call made in it survives the reset of
// _lastWindow here.
void PlayerInfoController::Open(const Opening& opening) {
    _shown = opening;
    _lastWindow = nullptr;
    if (opening.numberID == Accout::numberID())
        OpenPlayerInfoUI();
    else
        OpenOtherPlayerInfoUI();
    if (opening.onPlayerInfoUIOpened) opening.onPlayerInfoUIOpened();
}

void PlayerInfoController::OpenPlayerInfoUI() {
    if (UIManager::OpenOrShow(playerInfoUI, Str(Constant::UI_MAINUI_PATH, PlayerInfoUI::PLAYER_INFO_NAME)))
        playerInfoUI->ToFirstPage();
}

void PlayerInfoController::OpenOtherPlayerInfoUI() {
    // Must come before the opening, since the window draws its invite button from this set. It
    // empties the set for all players, not just for this one.
    ClearAlreadyApplyAddFriendDic();  // he may have refused, or ended the friendship
    const std::string path = Str(Constant::UI_MAINUI_PATH, OtherPlayerInfoUI::OTHER_PLAYER_INFO_NAME);
    UIManager::OpenOrShow(otherPlayerInfoUI, path);
}

void PlayerInfoController::OpenPortraitChangeUI() {
    const std::string path = Str(Constant::UI_MAINUI_PATH, PortraitChangeUI::PLAYER_PORTRAIT_CHANGE);
    if (UIManager::OpenOrShow(portraitChangeUI, path)) portraitChangeUI->InitPortrait();
}

void PlayerInfoController::SetlastWindow(UIBaseWindow* window) { _lastWindow = window; }

void PlayerInfoController::UpdateMyUserDetailConsortiaName(const std::string& name) {
    // There is nothing to change if the own profile was never fetched; a later fetch brings the
    // server's name.
    if (PlayerDetail* own = _playerInfoModel->Find(Accout::numberID())) own->unionNickname = name;
    DataChanged();
}

void PlayerInfoController::OnConsortiaPositionChanged() {
    if (otherPlayerInfoUI && otherPlayerInfoUI->running()) otherPlayerInfoUI->RefreshConsortiaButtons();
}

void PlayerInfoController::SendChangePortrait(const SDPortrait& choice) {
    // The row holds two numbers. With Id "3" and PortraitIcon "1007", the server is sent 3, while
    // 1007 is what the account and the profile keep.
    const int portrait = ConvertHelper::ConvertToInt(choice.PortraitIcon);
    const auto onReply = [this, portrait](const Protocol::PlainReply&) { ApplyPortrait(portrait); };
    PomeloMsgSender::SendChangePortrait(ConvertHelper::ConvertToInt(choice.Id), OnReply(this, onReply));
}

// The account comes first, because ShowAccountPortrait reads it. The stored profile is changed
// too, or the next redraw from it would bring the old portrait back.
void PlayerInfoController::ApplyPortrait(int portrait) {
    Accout::SetGoldPortrait(portrait);
    if (PlayerDetail* own = _playerInfoModel->Find(Accout::numberID())) own->portrait = portrait;
    if (playerInfoUI) playerInfoUI->ShowAccountPortrait();
    if (const auto hub = MainUIController::instance) hub->RefreshMainUI();
}

// The window is found by climbing from the held node, so the same cell works in both profiles. A
// node under neither is ignored.
void PlayerInfoController::OnShowSignRewardInfo(BattlePressedBtns* held, bool isVisible) {
    if (auto* own = held->node()->Above<PlayerInfoUI>())
        own->OnShowAwardInfo(held, isVisible);
    else if (auto* other = held->node()->Above<OtherPlayerInfoUI>())
        other->OnShowAwardInfo(held, isVisible);
}

}  // namespace ZQ
