/*
 * Hooks the social features into the program: their controllers, the server pushes they react to,
 * their widget classes and one developer button. RegisterSocial is the entry point and calls the
 * rest. A friend push goes from the SceneServer client through OnFriendPush, which looks up the
 * FriendUIController, to a small handler that turns the record into one or two controller calls.
 * The handlers keep no state, and a friend push that arrives while there is no FriendUIController
 * is dropped.
 */
#include "game/account/accout.h"
#include "game/core/developer/developer_buttons.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/controllers.h"
#include "game/profile/player_info_controller.h"
#include "game/social/chat/chat_cell.h"
#include "game/social/chat/friend_chat_ui.h"
#include "game/social/forum/forum_ui.h"
#include "game/social/forum/share.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/friends/friend_cell.h"
#include "game/social/friends/friend_confirm_ui.h"
#include "game/social/friends/friend_grid.h"
#include "game/social/friends/friend_list_ui.h"
#include "game/social/friends/friend_panel.h"
#include "game/social/mail/mail_cell.h"
#include "game/social/mail/mail_controller.h"
#include "game/social/mail/mail_info_panel.h"
#include "game/social/mail/mail_ui_panel.h"
#include "game/social/match/friend_match_ui.h"
#include "game/social/match/on_friend_matched.h"
#include "game/social/news/announce_controller.h"
#include "game/social/news/announce_panel.h"
#include "game/social/news/announce_toggle.h"
#include "game/social/news/announcement_controller.h"
#include "game/social/news/announcement_panel.h"
#include "game/social/requests/add_friend_cell.h"
#include "game/social/requests/add_friend_panel.h"
#include "game/social/requests/add_friend_ui.h"
#include "game/social/requests/application_list_ui.h"
#include "game/social/requests/friend_invite_cell.h"
#include "game/social/requests/search_friend_list_ui.h"
#include "game/social/trumpets/consortia_list_ui.h"
#include "game/social/trumpets/screen_announce_controller.h"
#include "game/social/trumpets/screen_announce_ui.h"
#include "game/social/trumpets/world_chat_cell.h"
#include "game/social/trumpets/world_chat_mgr.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"
#include "net/registry.h"

namespace ZQ {
namespace {

namespace Push = Protocol::ServerPushInterface;

void OnReceiveAddFriendInvitationHandler(FriendUIController& friends, const Push::OnReceiveAddFriendInvitation& push) {
    // The braces fill the argument by position: nickname, number, portrait. FriendData in the next
    // handler begins with the number instead, so the two lists are not interchangeable.
    friends.ReceieveFriendInvatation({push.inviterNickname, push.inviterNumberID, push.inviterPortrait});
}

void OnReceiveReplyAddFriendInvitationHandler(FriendUIController& friends,
                                              const Push::OnReceiveReplyAddFriendInvitation& push) {
    // The state is set to Online here and not read from the push. The invitee is passed on
    // whatever he answered; just the value 1 counts as agreement, so 0 or 2 reach AddFriend as
    // false.
    const FriendData invitee(push.inviteeNumberID, push.inviteeNickname, push.inviteePortrait, FriendState::Online);
    friends.AddFriend(invitee, push.isAgree == 1);
}

void OnReceiveDeleteFriendMsgHandler(FriendUIController& friends, const Push::OnReceiveDeleteUserFriend& push) {
    // The friend is taken out before the profile data is asked for again. The friends controller
    // is known to exist here, the profile controller is not, hence the separate check.
    friends.DeleteFriend(push.numberID);
    if (const auto profiles = PlayerInfoController::instance) profiles->RequestFirstData();  // his may stand open
}

void OnMainStateChanged(FriendUIController& friends, const Push::OnMainStateChanged& push) {
    // The number is cast straight to FriendState, so the values of its enumerators have to match
    // what the server sends. Reordering them would show friends in the wrong state.
    friends.ChangeFriendState(push.friendNumberID, static_cast<FriendState>(push.mainState));
}

void OnChatMsgHandler(FriendUIController& friends, const Push::OnChat& push) {
    // Sender first, then the player's own number as the receiver, since this line comes in to him.
    friends.Chat(push.from, Accout::numberID(), push.content);
}

void OnReceiveFriendGameInvitationMsgHandler(FriendUIController& friends,
                                             const Push::OnReceiveFriendGameInvitation& push) {
    friends.ReceiveFriendMatch(push.inviterNumberID, FriendBattleInviteType::inactiveInvited);
}

void OnReceiveCancelFriendGameInvitationHandler(FriendUIController& friends,
                                                const Push::OnReceiveCancelFriendGameInvitation&) {
    // The push serves as a bare signal. Its parameter has no name but must stay, because
    // OnFriendPush deduces the record type from it.
    friends.ReceiveCancleFriendGameInvitation();
}

void OnRecvScreenAnnounceMsgHandler(const Push::OnReceivedTrumpet& push) {
    if (const auto channel = ScreenAnnounceController::instance)
        channel->PushScreenAnnounce(push.priority, push.type, push.paramsStr);
}

// Record is deduced from the handler's signature, so passing a function is enough to choose the
// push it listens to. The controller is looked up when a push arrives and not at registration,
// because it may be made or replaced in between. That check is also why the handlers can take it
// by reference.
template <class Record>
void OnFriendPush(void (*handler)(FriendUIController&, const Record&)) {
    OnPush<Record>(PomeloClientType::SceneServer, [handler](const Record& push) {
        if (const auto friends = FriendUIController::instance) handler(*friends, push);
    });
}

void ListenToSocialPushes() {
    OnFriendPush(OnReceiveAddFriendInvitationHandler);
    OnFriendPush(OnReceiveReplyAddFriendInvitationHandler);
    OnFriendPush(OnReceiveDeleteFriendMsgHandler);
    OnFriendPush(OnMainStateChanged);
    OnFriendPush(OnChatMsgHandler);
    OnFriendPush(OnReceiveFriendGameInvitationMsgHandler);
    OnFriendPush(OnReceiveCancelFriendGameInvitationHandler);
    // These two do not take a FriendUIController, so they are registered directly. The match
    // handler needs nothing from the record; the trumpet handler looks up its own controller.
    OnPush<Push::OnMatched>(PomeloClientType::SceneServer, [](const auto&) { OnFriendMatchedMsgHandler(); });
    OnPush<Push::OnReceivedTrumpet>(PomeloClientType::SceneServer, OnRecvScreenAnnounceMsgHandler);
}

void MakeShareFrames() {
    // The controller comes first, then one node that carries both share components.
    MakeController<ShareController>();
    engine::Node* share = engine::Node::Create("Share");
    share->Add<ShareMgr>();
    share->Add<ShareUI>();
}

}  // namespace

void RegisterSocial() {
    RegisterController<FriendUIController>();
    RegisterController<WorldChatMgr>();
    RegisterController<ScreenAnnounceController>();
    RegisterController<MailController>();
    RegisterController<AnnouncementController>();
    RegisterController<AnnounceController>();
    // Forum and share are marked as made by a developer button, unlike the six controllers above.
    RegisterController<ForumController>(MadeBy::DeveloperButton);
    RegisterController<ShareController>(MadeBy::DeveloperButton);
    ListenToSocialPushes();
    engine::RegisterComponents<FriendPanel, FriendListUI, FriendGrid, FriendCell, FriendConfirmUI, FriendMatchUI>();
    engine::RegisterComponents<AddFriendPanel, SearchFriendListUI, AddFriendCell, ApplicationListUI, FriendInviteCell,
                               AddFriendUI>();
    engine::RegisterComponents<FriendChatUI, ChatGrid, ChatCell>();
    engine::RegisterComponents<ConsortiaListUI, WorldChatGrid, WorldChatCell, ScreenAnnounceUI>();
    engine::RegisterComponents<MailUIPanel, MailCell, MailInfoPanel>();
    engine::RegisterComponents<AnnouncementPanel, AnnouncePanel, AnnounceToggle, ForumUI>();
    // The condition holds while there is no ShareController. Once MakeShareFrames has made one, it
    // turns false, which keeps a second Share node from being built beside the first.
    RegisterDeveloperButton("Share", MakeShareFrames, [] { return !ShareController::instance; });
}

}  // namespace ZQ
