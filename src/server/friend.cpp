/*
 * Keeps friendships, requests to become friends, private chat and invitations to friendly battles,
 * and tells others whether a player is there. A friendship is stored with both accounts, so
 * Befriend and Unfriend change the two sets together, while a request is stored only with the
 * player who was asked. An invitation to a battle is a pair of numbers in transient state, one on
 * each side, which WithdrawGameInvitation clears together. Where a simulated player is addressed,
 * Afterwards carries the reaction, and such a reaction checks again what may have changed
 * meanwhile. StateOf works the state out from the connections, so TellState belongs after a change
 * to them.
 */
#include "server/friend.h"

#include <algorithm>
#include <utility>

#include "base/names.h"
#include "base/text.h"
#include "net/messages/fight.h"
#include "server/guild.h"
#include "server/match.h"
#include "server/refusals.h"
#include "server/simulated.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace;
using namespace Protocol::ServerPushInterface;

// IsFull compares with >=, so a player with 99 friends may add one more and a player with 100 may
// not.
constexpr std::size_t mostFriends = 100;
constexpr int friendlyBattle = static_cast<int>(GAME_MODE_CLIENT::FRIEND_MATCH_ONE);
constexpr const char* tooManyFriends = "IDS_Friend_ExceedMaxFriendCount";
constexpr const char* otherIsFull = "IDS_Friend_Other_Is_Full";
constexpr const char* calledOff = "IDS_Friendship_Battle_Cancle";

struct Friends {
    static constexpr std::string_view keptAs = "friends";
    // Mutual: if this holds another player's number, that player's set holds this one's.
    std::set<int> numbers;
    // In order of arrival. Invite keeps out a second request by the same player.
    std::vector<int> invitations;  // players who want to become friends
    // Stays true from the first login on, so that MeetSimulatedPlayers runs once for an account.
    bool hasMetSimulated = false;
};
// Boost.Describe shows just the members listed here, so a new field must be added for code that
// works by the description to see it.
BOOST_DESCRIBE_STRUCT(Friends, (), (numbers, invitations, hasMetSimulated))

// The one invitation to a battle that a player can have open, sent or received. 0: nobody.
struct Games {
    // The two sides mirror each other: when A has invited B, A's invited holds B's number and B's
    // inviter holds A's. InviteToGame refuses if either player has either number set, so at most
    // one of the two is set.
    int invited = 0, inviter = 0;
};

Games& GamesOf(Account& account) { return account.Transient<Games>(); }

bool HasOpenGame(Account& account) { return GamesOf(account).invited || GamesOf(account).inviter; }

Friends& Of(Account& account) { return account.Of<Friends>(); }

bool IsFull(Account& account) { return FriendsOf(account).size() >= mostFriends; }

Scene::FriendHandler::InitFriendsList::Reply ListFriends(Session& session,
                                                         const Scene::FriendHandler::InitFriendsList&) {
    Scene::FriendHandler::InitFriendsList::Reply reply{Done, {}, {}, recruiterGrade};
    // Dereferences without a check, so every number kept in Friends must belong to an account.
    // ExpectFriends names them all to the world.
    const auto info = [&](int number) -> const Protocol::LoginData& { return session.world.FindAccount(number)->info; };
    for (const int number : FriendsOf(*session.account))
        reply.friendInfoList.push_back({number, info(number).nickname, info(number).portrait,
                                        static_cast<int>(StateOf(*session.world.FindAccount(number)))});
    for (const int number : Of(*session.account).invitations)
        reply.addFriendInvitationList.push_back({number, info(number).nickname, info(number).portrait});
    return reply;
}

// Befriend also clears the request, so it is not erased here. The closing 1 in the push means
// agreed; AnswerInvitation sends 0 for a refusal.
void Accept(Account& invitee, Account& inviter) {
    Befriend(invitee, inviter);
    Push(inviter,
         OnReceiveReplyAddFriendInvitation{invitee.info.numberID, invitee.info.nickname, invitee.info.portrait, 1});
}

// Looks only at the inviter's room, which may have filled up since the request. If it has, the
// request stays open.
void AcceptIfThereIsRoom(Account& invitee, Account& inviter) {
    if (!IsFull(inviter)) Accept(invitee, inviter);
}

Scene::FriendHandler::SendAddFriendMsg::Reply Invite(Session& session,
                                                     const Scene::FriendHandler::SendAddFriendMsg& request) {
    Account& account = *session.account;
    Account* invitee = session.world.FindAccount(request.inviteeNumberID);
    const int number = account.info.numberID;
    if (!invitee || invitee == &account) return Refuse(notPossible);
    if (FriendsOf(account).contains(request.inviteeNumberID)) return Refuse("IDS_Friend_Already");
    if (IsFull(account)) return Refuse(tooManyFriends);
    if (IsFull(*invitee)) return Refuse(otherIsFull);
    auto& invitations = Of(*invitee).invitations;
    // One open request in each direction. The other player may have asked too; that does not stop
    // this one, and Befriend later clears both.
    if (std::find(invitations.begin(), invitations.end(), number) != invitations.end())
        return Refuse("IDS_Friend_AlreadySendInvitation");
    invitations.push_back(number);
    Push(*invitee, OnReceiveAddFriendInvitation{number, account.info.nickname, account.info.portrait});
    Afterwards(*invitee, account, AcceptIfThereIsRoom);
    return Done;
}

// The server has ended while a simulated player was thinking, and nobody may ask twice.
void AnswerOpenInvitations(World& world) {
    for (int number = firstSimulated; number <= lastSimulated; ++number) {
        Account* simulated = world.FindAccount(number);
        if (!simulated) continue;
        // Loops over a copy, because accepting erases the request from the list itself.
        for (const int inviter : std::vector(Of(*simulated).invitations))
            AcceptIfThereIsRoom(*simulated, *world.FindAccount(inviter));
    }
}

// A refusal erases the request here, while agreement leaves that to Befriend. If either side is
// full the request stays, and can be answered again once there is room.
Scene::FriendHandler::ReplyAddFriendInvitation::Reply AnswerInvitation(
    Session& session, const Scene::FriendHandler::ReplyAddFriendInvitation& request) {
    Account& account = *session.account;
    // The player has asked in return meanwhile, and was accepted. The client still shows the request.
    if (FriendsOf(account).contains(request.inviterNumberID))
        return {Done, StateOf(*session.world.FindAccount(request.inviterNumberID)) != FriendState::Offline};
    auto& invitations = Of(account).invitations;
    const auto invitation = std::find(invitations.begin(), invitations.end(), request.inviterNumberID);
    if (invitation == invitations.end()) return Refuse(notPossible);
    Account& inviter = *session.world.FindAccount(request.inviterNumberID);
    if (!request.isAgree) {
        invitations.erase(invitation);
        Push(inviter,
             OnReceiveReplyAddFriendInvitation{account.info.numberID, account.info.nickname, account.info.portrait, 0});
        return {Done, 0};
    }
    if (IsFull(account)) return Refuse(tooManyFriends);
    if (IsFull(inviter)) return Refuse(otherIsFull);
    Accept(account, inviter);
    // Tells the client whether the new friend is there; one who is in a battle counts as there.
    return {Done, StateOf(inviter) != FriendState::Offline};
}

Scene::FriendHandler::DeleteUserFriend::Reply Unfriend(Session& session,
                                                       const Scene::FriendHandler::DeleteUserFriend& request) {
    Account& account = *session.account;
    // The erase is also the check: it removes nothing when the two are not friends.
    if (!FriendsOf(account).erase(request.friendNumberID)) return Refuse(notPossible);
    Account& former = *session.world.FindAccount(request.friendNumberID);
    // The other half of the friendship; without it the former friend would still list this player.
    FriendsOf(former).erase(account.info.numberID);
    Push(former, OnReceiveDeleteUserFriend{account.info.numberID, account.info.nickname, account.info.portrait});
    return Done;
}

Scene::FriendHandler::Chat::Reply Say(Session& session, const Scene::FriendHandler::Chat& request) {
    Account& account = *session.account;
    if (!FriendsOf(account).contains(request.targetNumberID) || request.content.empty() ||
        !IsPlainText(request.content, longestChat))
        return Refuse(notPossible);
    Account& listener = *session.world.FindAccount(request.targetNumberID);
    // Needs the scene connection: a listener with only a fight connection is refused like one who
    // is offline. Simulated players are exempt and answer below.
    if (!listener.scene && !IsSimulated(listener)) return Refuse("IDS_Friend_Is_Offline");
    Push(listener, OnChat{request.content, account.info.numberID});
    // The friendship may have ended before the answer is due, so it is checked again.
    Afterwards(listener, account, [](Account& simulated, Account& speaker) {
        if (FriendsOf(speaker).contains(simulated.info.numberID))
            Push(speaker, OnChat{SmallTalk(simulated.world), simulated.info.numberID});
    });
    return Done;
}

// Neither side waits any longer.
void WithdrawGameInvitation(Account& inviter) {
    // Works from the inviter's side, whose number leads to the invitee. Tells nobody: callers push
    // to whoever has to hear of it, and without an open invitation nothing happens.
    Games& games = GamesOf(inviter);
    if (!games.invited) return;
    // Must come before games.invited is cleared, as that number finds the other side.
    GamesOf(*inviter.world.FindAccount(games.invited)).inviter = 0;
    games.invited = 0;
}

// False: the inviter has gone into another battle meanwhile, which nobody else may end.
bool AcceptGame(Account& invitee, Account& inviter) {
    // Comes first, so that both players are free for new invitations even when no battle starts.
    WithdrawGameInvitation(inviter);
    if (StateOf(inviter) != FriendState::Online) return false;
    StartInvitedMatch(inviter, invitee, friendlyBattle, inviter.info.grade);
    return true;
}

Scene::FriendHandler::SendFriendGameInvitation::Reply InviteToGame(
    Session& session, const Scene::FriendHandler::SendFriendGameInvitation& request) {
    Account& account = *session.account;
    if (request.gameMode != friendlyBattle || !FriendsOf(account).contains(request.inviteeNumberID))
        return Refuse(notPossible);
    Account& invitee = *session.world.FindAccount(request.inviteeNumberID);
    // Online alone will do: a player in a battle is Gaming and cannot be invited.
    if (StateOf(invitee) != FriendState::Online) return Refuse(notPossible);
    if (HasOpenGame(account) || HasOpenGame(invitee)) return Refuse("IDS_Friend_Has_Invitation");
    GamesOf(account).invited = request.inviteeNumberID;
    GamesOf(invitee).inviter = account.info.numberID;
    Push(invitee, OnReceiveFriendGameInvitation{account.info.numberID});
    Afterwards(invitee, account, [](Account& simulated, Account& inviter) {
        // The inviter may have withdrawn and asked somebody else meanwhile. If invited now holds
        // another number, this simulated player does nothing.
        if (GamesOf(inviter).invited == simulated.info.numberID) AcceptGame(simulated, inviter);
    });
    return Done;
}

Scene::FriendHandler::CancelFriendGameInvitation::Reply CancelGame(
    Session& session, const Scene::FriendHandler::CancelFriendGameInvitation&) {
    // Read before the withdrawal, which sets it to 0.
    const int invited = GamesOf(*session.account).invited;
    if (!invited) return Refuse(notPossible);
    WithdrawGameInvitation(*session.account);
    Push(*session.world.FindAccount(invited), OnReceiveCancelFriendGameInvitation{});
    return Done;
}

Scene::FriendHandler::ReplyFriendGameInvitation::Reply AnswerGame(
    Session& session, const Scene::FriendHandler::ReplyFriendGameInvitation& request) {
    // 0 as soon as the inviter has cancelled or gone, which the player learns as a battle called
    // off.
    const int number = GamesOf(*session.account).inviter;
    if (!number) return Refuse(calledOff);
    Account& inviter = *session.world.FindAccount(number);
    if (request.accept) {
        if (!AcceptGame(*session.account, inviter)) return Refuse(calledOff);
    } else {
        WithdrawGameInvitation(inviter);
        Push(inviter, OnReceiveCancelFriendGameInvitation{});
    }
    return Done;
}

SceneConnector::FriendHandler::Search::Reply Search(Session& session,
                                                    const SceneConnector::FriendHandler::Search& request) {
    // Starts as a refusal that each hit overwrites. For "anna", an account "Anna" is taken for the
    // time being and a later "anna" replaces it and ends the search. With only "Anna" and "ANNA"
    // the later of the two is returned.
    SceneConnector::FriendHandler::Search::Reply reply = Refuse("IDS_Friend_NotFound");
    reply.code = 404;
    const std::string lowerInput = ToLower(request.input);
    for (const auto& [number, account] : session.world.accounts()) {
        const std::string& name = account.info.nickname;
        const bool isExact = request.input == Str(number) || request.input == name;
        if (!isExact && lowerInput != ToLower(name)) continue;
        reply = {Done, number, name, account.info.portrait, FriendsOf(*session.account).contains(number)};
        if (isExact) break;  // two names may differ in their capitals alone
    }
    return reply;
}

SceneConnector::FriendHandler::GetRecommendFriendList::Reply Recommend(
    Session& session, const SceneConnector::FriendHandler::GetRecommendFriendList& request) {
    SceneConnector::FriendHandler::GetRecommendFriendList::Reply reply{Done, {}};
    for (const auto& [number, account] : session.world.accounts()) {
        // Also covers a count of 0 or below, which gives an empty list. Players come in the order
        // of the accounts, without any ranking.
        if (static_cast<int>(reply.friendList.size()) >= request.friendsCount) break;
        const Protocol::LoginData& info = account.info;
        if (&account != session.account && !FriendsOf(*session.account).contains(number))
            reply.friendList.push_back({number, info.nickname, info.integral, info.grade, info.portrait});
    }
    return reply;
}

void Welcome(Account& account) {
    // The exchange sets the flag and gives its old value in one step.
    if (!std::exchange(Of(account).hasMetSimulated, true)) MeetSimulatedPlayers(account);
    TellState(account);
}

// Runs for both kinds of connection. The end of a fight connection leaves invitations alone, but
// the state may change with it, from Gaming to Online for instance.
void SeeOff(Account& account, bool isFight) {
    if (!isFight) WithdrawInvitations(account);
    TellState(account);
}

}  // namespace

// The kept set itself, not a copy: callers insert and erase through it, and have to change the
// other player's set as well.
std::set<int>& FriendsOf(Account& account) { return Of(account).numbers; }

void Befriend(Account& one, Account& other) {
    // Both directions, since the two may have asked each other. A request left behind would show a
    // friend as somebody who still asks.
    std::erase(Of(one).invitations, other.info.numberID);
    std::erase(Of(other).invitations, one.info.numberID);
    FriendsOf(one).insert(other.info.numberID);
    FriendsOf(other).insert(one.info.numberID);
}

// Checks neither for a duplicate nor for room, unlike the handler Invite; the caller has to see to
// both.
void InviteFriend(Account& inviter, Account& invitee) { Of(invitee).invitations.push_back(inviter.info.numberID); }

void ExpectFriends(World& world) {
    for (const auto& [number, account] : world.accounts()) {
        // Looked up again because the loop's account is const and Of needs one that can be
        // changed.
        const Friends& friends = Of(*world.FindAccount(number));
        for (const int other : friends.numbers) world.Expect(other);
        for (const int other : friends.invitations) world.Expect(other);
    }
}

FriendState StateOf(const Account& account) {
    if (IsSimulated(account)) return FriendState::Online;
    // The fight connection goes first: a player with both connections is Gaming.
    return account.fight ? FriendState::Gaming : account.scene ? FriendState::Online : FriendState::Offline;
}

void TellState(Account& account) {
    const int state = static_cast<int>(StateOf(account));
    for (const int number : FriendsOf(account))
        Push(*account.world.FindAccount(number), OnMainStateChanged{account.info.numberID, state});
    TellGuildState(account);
}

void WithdrawInvitations(Account& account) {
    if (const int invited = GamesOf(account).invited) {
        WithdrawGameInvitation(account);
        Push(*account.world.FindAccount(invited), OnReceiveCancelFriendGameInvitation{});
    }
    // The player was the one invited here, so the withdrawal goes through the inviter, and it is
    // the inviter who hears of it.
    if (const int number = GamesOf(account).inviter) {
        Account& inviter = *account.world.FindAccount(number);
        WithdrawGameInvitation(inviter);
        Push(inviter, OnReceiveCancelFriendGameInvitation{});
    }
    WithdrawGuildInvitation(account);
}

void AnswerFriend() {
    Handle<Scene::FriendHandler::InitFriendsList>(ListFriends);
    Handle<Scene::FriendHandler::SendAddFriendMsg>(Invite);
    Handle<Scene::FriendHandler::ReplyAddFriendInvitation>(AnswerInvitation);
    Handle<Scene::FriendHandler::DeleteUserFriend>(Unfriend);
    Handle<Scene::FriendHandler::Chat>(Say);
    Handle<Scene::FriendHandler::SendFriendGameInvitation>(InviteToGame);
    Handle<Scene::FriendHandler::CancelFriendGameInvitation>(CancelGame);
    Handle<Scene::FriendHandler::ReplyFriendGameInvitation>(AnswerGame);
    Handle<SceneConnector::FriendHandler::Search>(Search);
    Handle<SceneConnector::FriendHandler::GetRecommendFriendList>(Recommend);
    OnStart(AnswerOpenInvitations);
    OnLogin(Welcome);
    OnClosed(SeeOff);
}

}  // namespace ZQ::Server
