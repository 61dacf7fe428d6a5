/*
 * Runs the guilds: founding and joining, ranks, the message board with its talk, begging and
 * giving of cards, and battles between members. Membership is held twice, in Guild::members and in
 * Belonging::guild, so both must change together, as AddMember and RemoveMember do. News goes out
 * through Tell, which pushes to all members and keeps it on the board, or through Mention, which
 * only pushes. Begs, applications and invitations to battle are board messages found by type and
 * sender, and their state lives in the text of those messages. Reactions of simulated members run
 * through Afterwards and check again whether the request is still open.
 */
#include "server/guild.h"

#include <algorithm>
#include <climits>
#include <set>
#include <stdexcept>
#include <utility>

#include "base/json.h"
#include "base/names.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/guild.h"
#include "net/messages/fight.h"
#include "net/messages/guild.h"
#include "server/daily.h"
#include "server/find.h"
#include "server/friend.h"
#include "server/history.h"
#include "server/holdings.h"
#include "server/match.h"
#include "server/refusals.h"
#include "server/simulated.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::Scene;
namespace Outside = Protocol::ServerInterFace::SceneConnector::UnionHandler;
using Protocol::UnionMessage;
using Type = ConsortiaMessageType;
using WarState = ConsortiaFriendshipWarState;
using Position = ConsortiaPosition;

// Checked where a player joins or is admitted, but not in AddMember itself.
constexpr int mostMembers = 30;
// Emblems run from 1 to this.
constexpr int lastEmblem = 5;
constexpr int longestDescription = 100, longestSlogan = 30;
// A limit for news only: requests are never pushed out, so a board full of them can grow beyond
// it.
constexpr std::size_t longestBoard = 300;
constexpr std::size_t firstPage = 20;  // messages of the talk that a member gets at once, at most

struct Member {
    // The smaller value is the higher rank; the comparisons of positions below rest on that.
    Position position = Position::Normal;
    long long joinTime = 0;
    int donated = 0;
    // Counts for the current week; read and raised through ThisWeek.
    Weekly<int> donatedLately;
};
BOOST_DESCRIBE_STRUCT(Member, (), (position, joinTime, donated, donatedLately))

struct Guild {
    static constexpr std::string_view keptAs = "guild";
    Protocol::UnionInfo info;  // what its leaders set; the rest is counted when it is asked for
    // By player number, so loops run from the lowest number to the highest.
    std::map<int, Member> members;
    std::vector<UnionMessage> board;
    // Time given to the latest message. It can run ahead of the clock, see Mention.
    long long lastMessage = 0;  // ms since 1970
    // Number of the latest talk message. Each message of the talk carries its own in detail, and
    // clients page by it.
    int lastPage = 0;
};
BOOST_DESCRIBE_STRUCT(Guild, (), (info, members, board, lastMessage, lastPage))

// What a player has to do with guilds, whichever it is.
struct Belonging {
    static constexpr std::string_view keptAs = "guild member";
    // Must agree with the members of that guild; ExpectMembers throws when it does not.
    int guild = 0;               // 0: none
    long long nextBeg = 0;       // ms since 1970
    // By the giver's number. Emptied when a new beg is put up.
    std::map<int, int> givers;   // copies that members have given to the open beg
    Daily<int> givenExperience;  // by giving cards
    // Cards given but not yet collected; they join the holdings only in CollectGifts.
    std::vector<Protocol::ServerResponseInterFace::Scene::UnionHandler::AcquireCardsDonatedToMe::donateCardInfo> gifts;
    // Source of the gifts' ids. It is not reset when gifts are collected.
    int lastGift = 0;
};
BOOST_DESCRIBE_STRUCT(Belonging, (), (guild, nextBeg, givers, givenExperience, gifts, lastGift))

Rows<Guild>& Guilds(World& world) { return world.RowsOf<Guild>(); }

Guild* FindGuild(World& world, int id) { return Guilds(world).Find(id); }

// Null for a player without a guild, whose id is 0. Most handlers take this as their check of
// membership.
Guild* GuildOf(Account& account) { return FindGuild(account.world, account.Of<Belonging>().guild); }

// at throws for somebody who is not a member, so the guild should come from GuildOf for that
// account or the membership be known.
Position PositionOf(const Guild& guild, const Account& account) {
    return guild.members.at(account.info.numberID).position;
}

Protocol::UnionInfo Describe(const World& world, const Guild& guild) {
    Protocol::UnionInfo info = guild.info;
    info.peopleCount = static_cast<int>(guild.members.size());
    info.maxPeopleCount = mostMembers;
    for (const auto& [number, member] : guild.members) {
        const Protocol::LoginData& player = world.accounts().at(number).info;
        // Adds to the copied value, so the guild's stored info has to keep its total at 0.
        info.totalIntegral += player.integral;
        if (member.position == Position::Boss) info.bossName = player.nickname;
    }
    return info;
}

// Serves any message type that has these fields in this order, here UnionMembers and MemberData.
template <class Told>
Told Describe(const Account& account, Position position) {
    return {.numberID = account.info.numberID,
            .nickname = account.info.nickname,
            .position = static_cast<int>(position),
            .onlineState = static_cast<int>(StateOf(account)),
            .integral = account.info.integral};
}

// Ranked among each other, by falling points; of two with equal points the older account is ahead.
List<Protocol::UnionMembers> MembersOf(const World& world, const Guild& guild) {
    List<Protocol::UnionMembers> members{};
    // A copy of each member: the guild is const, while ThisWeek hands out a counter that can be
    // changed.
    for (auto [number, member] : guild.members) {
        auto& told =
            members.emplace_back(Describe<Protocol::UnionMembers>(world.accounts().at(number), member.position));
        // Capped at the present, so that nobody seems to have joined in the future if the clock
        // was set back.
        told.joinTime = Str(std::min(member.joinTime, world.now()));
        told.donateCardCount = member.donated;
        told.weekDonateCardCount = member.donatedLately.ThisWeek(world);
    }
    // The members arrive by rising number and a stable sort keeps that order among equals. With
    // 50, 70 and 70 points for players 1, 2 and 3 the order is 2, 3, 1. Equal points still get
    // different ranks.
    std::ranges::stable_sort(members, std::greater(), &Protocol::UnionMembers::integral);
    int rank = 0;
    for (Protocol::UnionMembers& member : members) member.rank = ++rank;
    return members;
}

// To all members, the sender too. Each message has a time of its own: clients tell them apart by it.
UnionMessage Mention(World& world, Guild& guild, UnionMessage message) {
    // Rises by at least 1 whatever the clock does: after 1000, a second message in the same
    // millisecond gets 1001, and one sent after the clock went back to 900 gets 1002.
    guild.lastMessage = std::max(world.now(), guild.lastMessage + 1);
    message.sendTime = Str(guild.lastMessage);
    for (const auto& [number, member] : guild.members)
        Push(world.accounts().at(number), Protocol::ServerPushInterface::OnReceiveUnionMsg{{message}});
    return message;
}

// These stay on the board until they are answered or withdrawn.
bool IsRequest(const UnionMessage& message) {
    const auto type = static_cast<Type>(message.type);
    return type == Type::BegCard || type == Type::ApplyJoin || type == Type::FriendshipWar;
}

// The same, and the board keeps it for those who come later. A full board loses its oldest news.
void Tell(World& world, Guild& guild, UnionMessage message) {
    auto& board = guild.board;
    // Mention returns the message with its time filled in, so the board holds exactly what was
    // pushed. The board may reallocate here, which makes pointers from FindMessage invalid.
    board.push_back(Mention(world, guild, std::move(message)));
    // At most one message goes for each that comes. If the board holds 300 requests and nothing
    // else, the new piece of news is itself the oldest and is dropped again, though members have
    // received it.
    const auto oldest = std::find_if_not(board.begin(), board.end(), IsRequest);
    if (board.size() > longestBoard && oldest != board.end()) board.erase(oldest);
}

// The meaning of content, options and detail depends on the type. The time stays empty until
// Mention sets it.
UnionMessage MessageOf(Type type, std::string content = {}, std::string options = {}, std::string detail = {},
                       int sender = 0, int receiver = 0) {
    return {static_cast<int>(type), std::move(content), std::move(options), std::move(detail), sender, receiver, {}};
}

// Type and sender together identify a request, which is why a member can have only one open of
// each kind.
auto IsFrom(Type type, int sender) {
    return [=](const UnionMessage& message) {
        return message.type == static_cast<int>(type) && message.senderNumberID == sender;
    };
}

// The open one of that kind by that player; or none.
UnionMessage* FindMessage(Guild& guild, Type type, int sender) {
    // Points into the board, so it holds only until a message is added or removed.
    const auto found = std::ranges::find_if(guild.board, IsFrom(type, sender));
    return found == guild.board.end() ? nullptr : &*found;
}

void RemoveMessage(Guild& guild, Type type, int sender) { std::erase_if(guild.board, IsFrom(type, sender)); }

// Checks neither room nor an earlier guild; callers must have done so. Both records of the
// membership are written before anything is told, so the newcomer hears the news too.
void AddMember(Account& account, int id, Position position) {
    World& world = account.world;
    Guild& guild = *FindGuild(world, id);
    const int number = account.info.numberID;
    account.Of<Belonging>().guild = id;
    guild.members[number] = {position, world.now(), 0, {}};
    // Takes the player's applications off every board, this guild's included, so that no other
    // leader can still admit somebody who has joined. The loop sees guilds as const, hence the
    // second lookup for the change.
    for (const auto& [otherId, other] : Guilds(world).all())
        if (std::ranges::any_of(other.board, IsFrom(Type::ApplyJoin, number)))
            RemoveMessage(*FindGuild(world, otherId), Type::ApplyJoin, number);
    const auto member = Describe<Protocol::MemberData>(account, position);
    Tell(world, guild, MessageOf(Type::AddMember, Str(number), ToJson(member), {}, number));
}

// Does not look after the former leader: whoever makes a new Boss has to move the old one.
void SetPosition(World& world, Guild& guild, int number, Position position) {
    guild.members.at(number).position = position;
    Tell(world, guild,
         MessageOf(Type::UpdateMemberPosition, Str(number), world.FindAccount(number)->info.nickname,
                   Str(static_cast<int>(position))));
}

// Takes numbers rather than references because a battle calls it back later. By then the guild may
// have ended or the inviter left, and the call does nothing.
void SetWarState(World& world, int guildId, int inviter, int accepter, WarState state) {
    Guild* guild = FindGuild(world, guildId);
    UnionMessage* war = guild ? FindMessage(*guild, Type::FriendshipWar, inviter) : nullptr;
    if (!war) return;
    auto data = *FromJson<Protocol::GameInvitationData>(war->content);
    data.invitationState = static_cast<int>(state);
    // Changes the message on the board too, so that members who look later see the new state and
    // IsWaiting no longer holds.
    war->content = ToJson(data);
    // After this war points to nothing usable; only the numbers are needed below.
    if (state == WarState::End) RemoveMessage(*guild, Type::FriendshipWar, inviter);
    Mention(world, *guild,
            MessageOf(Type::UpdateFriendshipWarState, Str(inviter), Str(static_cast<int>(state)), Str(accepter)));
}

bool IsWaiting(const UnionMessage& war) {
    return FromJson<Protocol::GameInvitationData>(war.content)->invitationState == static_cast<int>(WarState::Waiting);
}

// False: the member has no invitation that still waits.
bool WithdrawWar(World& world, Guild& guild, int inviter) {
    // An invitation that was accepted is beyond withdrawal; WithdrawRequests ends that one through
    // SetWarState.
    const UnionMessage* war = FindMessage(guild, Type::FriendshipWar, inviter);
    if (!war || !IsWaiting(*war)) return false;
    RemoveMessage(guild, Type::FriendshipWar, inviter);
    Mention(world, guild, MessageOf(Type::CancleFriendshipWar, {}, {}, {}, inviter));
    return true;
}

// Off all boards. The end of an invitation that was accepted also frees the one who accepted it.
void WithdrawRequests(World& world, Guild& guild, int number) {
    if (FindMessage(guild, Type::BegCard, number)) {
        // Cards already given stay among the beggar's gifts.
        RemoveMessage(guild, Type::BegCard, number);
        Mention(world, guild, MessageOf(Type::CancleBegCard, {}, {}, {}, number));
    }
    // Without any invitation this changes nothing, as SetWarState finds no message. The accepter
    // is told as 0, since it is not known here.
    if (!WithdrawWar(world, guild, number)) SetWarState(world, guild.info.unionID, number, 0, WarState::End);
}

// A guild without members ends; one without a leader gets the next in rank.
void RemoveMember(Account& account) {
    World& world = account.world;
    Guild& guild = *GuildOf(account);
    const int number = account.info.numberID;
    // Has to be read before the erase, after which PositionOf would throw.
    const bool wasBoss = PositionOf(guild, account) == Position::Boss;
    // Done while the player is still a member, so that the one who leaves also receives the
    // withdrawals.
    WithdrawRequests(world, guild, number);
    account.Of<Belonging>().guild = 0;
    guild.members.erase(number);
    if (guild.members.empty()) {
        // The reference guild is dead after this, hence the return.
        Guilds(world).Erase(guild.info.unionID);
        return;
    }
    Tell(world, guild, MessageOf(Type::MemberQuit, Str(number), account.info.nickname, {}, number));
    if (!wasBoss) return;
    // The smallest value is the highest rank left. Among equals the first in the map wins: of
    // deputies 7 and 12, player 7 takes over.
    const auto next = std::min_element(guild.members.begin(), guild.members.end(), [](const auto& a, const auto& b) {
        return a.second.position < b.second.position;
    });
    SetPosition(world, guild, next->first, Position::Boss);
}

// ---- Outside a guild

template <class Request, class Fits>
typename Request::Reply ListGuilds(World& world, std::size_t count, const Fits& fits) {
    typename Request::Reply reply{Done, {}};
    // Marks the list as present even when no guild fits and it stays empty.
    reply.unionInfoList.present(true);
    // Goes through the guilds in the order of their ids and stops adding at count; there is no
    // ranking.
    for (const auto& [id, guild] : Guilds(world).all())
        if (reply.unionInfoList.size() < count && fits(guild)) reply.unionInfoList.push_back(Describe(world, guild));
    return reply;
}

Outside::GetRecommendedUnions::Reply Recommend(Session& session, const Outside::GetRecommendedUnions& request) {
    // A negative count becomes 0 before it turns into an unsigned size, where -1 would be a huge
    // number.
    return ListGuilds<Outside::GetRecommendedUnions>(session.world, std::max(0, request.unionCount),
                                                     [](const Guild&) { return true; });
}

Outside::SearchUnions::Reply Search(Session& session, const Outside::SearchUnions& request) {
    // Matches a whole id or any part of a name, regardless of capitals. An empty search fits every
    // name and so lists the first 30 guilds.
    return ListGuilds<Outside::SearchUnions>(
        session.world, 30, [wanted = ToLower(request.searchString)](const Guild& guild) {
            return wanted == Str(guild.info.unionID) ||
                   ToLower(guild.info.unionNickname).find(wanted) != std::string::npos;
        });
}

Outside::GetUnionDetail::Reply TellGuild(Session& session, const Outside::GetUnionDetail& request) {
    const Guild* guild = FindGuild(session.world, request.unionID);
    if (!guild) return Refuse(notPossible);
    return {Done, Describe(session.world, *guild)};
}

Outside::GetOtherUnionMembers::Reply ListOthers(Session& session, const Outside::GetOtherUnionMembers& request) {
    const Guild* guild = FindGuild(session.world, request.unionID);
    if (!guild) return Refuse(notPossible);
    return {Done, MembersOf(session.world, *guild)};
}

// Shared by founding and configuring, whose requests have these fields in common. The name is
// checked in Create, since it cannot be changed afterwards.
template <class Request>
bool AreSettings(const Request& request) {
    return request.portrait > 0 && request.portrait <= lastEmblem && request.joinType >= 1 && request.joinType <= 3 &&
           request.requestIntegral >= 0 && IsPlainText(request.unionDescription, longestDescription);
}

Outside::CreateUnion::Reply Create(Session& session, const Outside::CreateUnion& request) {
    Account& account = *session.account;
    const SDUnion* row = SDUnion::GetElement("1");
    if (GuildOf(account)) return Refuse("IDS_Union_AlreadyEnterUnion");
    if (!row || !AreSettings(request)) return Refuse(notPossible);
    if (!IsName(request.unionName, longestGuildName)) return Refuse(badName);
    // Compares exactly, so names that differ only in their capitals can exist side by side.
    for (const auto& [id, guild] : Guilds(session.world).all())
        if (guild.info.unionNickname == request.unionName) return Refuse("IDS_User_NicknameExisted");
    // The last check, because it takes the gold: any other refusal costs the player nothing.
    if (!PayGold(account, row->CreateCostGold)) return Refuse(tooLittleGold);
    FoundGuild(account, {.unionNickname = request.unionName,
                         .portrait = request.portrait,
                         .description = request.unionDescription,
                         .requestIntegral = request.requestIntegral,
                         .joinType = request.joinType});
    return {Done, account.Of<Belonging>().guild};
}

// The push is for the applicant, who made no request just now. Somebody who joins an open guild
// learns it from the reply to Join.
void Admit(Account& applicant, int id) {
    AddMember(applicant, id, Position::Normal);
    Push(applicant, Protocol::ServerPushInterface::OnAcceptEnterUnion{});
}

void AdmitIfWaiting(Account& leader, Account& applicant) {
    // Time has passed since the application. The leader may have left, the guild may be full, or
    // the applicant may have joined another guild, which took the application off the board.
    Guild* led = GuildOf(leader);
    if (led && led->members.size() < mostMembers && FindMessage(*led, Type::ApplyJoin, applicant.info.numberID))
        Admit(applicant, led->info.unionID);
}

void Apply(Account& applicant, Guild& guild) {
    const Protocol::LoginData& info = applicant.info;
    // A second application is passed over without an error, and Join still answers Done.
    if (FindMessage(guild, Type::ApplyJoin, info.numberID)) return;
    Tell(applicant.world, guild,
         MessageOf(Type::ApplyJoin, Str(info.numberID), info.nickname, Str(info.integral), info.numberID));
    for (const auto& [number, member] : guild.members)
        if (member.position == Position::Boss)
            Afterwards(*applicant.world.FindAccount(number), applicant, AdmitIfWaiting);
}

// The server has ended while a simulated leader was thinking, and nobody can apply twice.
void AnswerOpenApplications(World& world) {
    for (int number = firstSimulated; number <= lastSimulated; ++number) {
        Account* simulated = world.FindAccount(number);
        const Guild* guild = simulated ? GuildOf(*simulated) : nullptr;
        if (!guild || PositionOf(*guild, *simulated) != Position::Boss) continue;
        // Loops over a copy, since admitting somebody removes the application and adds news to the
        // board itself.
        for (const UnionMessage& message : std::vector(guild->board))
            if (message.type == static_cast<int>(Type::ApplyJoin))
                AdmitIfWaiting(*simulated, *world.FindAccount(message.senderNumberID));
    }
}

Outside::JoinUnion::Reply Join(Session& session, const Outside::JoinUnion& request) {
    Account& account = *session.account;
    Guild* guild = FindGuild(session.world, request.unionID);
    if (GuildOf(account)) return Refuse("IDS_Union_AlreadyEnterUnion");
    if (!guild) return Refuse(notPossible);
    if (account.info.integral < guild->info.requestIntegral) return Refuse("IDS_Guild_Too_Few_Points");
    if (guild->members.size() >= mostMembers) return Refuse("IDS_Consortia_Member_Count_Reached_Max");
    // An open guild takes the player at once; with NeedReview the player remains outside, and the
    // application waits for a member of sufficient rank.
    switch (static_cast<ConsortiaJoinLimitType>(guild->info.joinType)) {
        case ConsortiaJoinLimitType::EveryOneCanJoin:
            AddMember(account, request.unionID, Position::Normal);
            return Done;
        case ConsortiaJoinLimitType::NeedReview:
            Apply(account, *guild);
            return Done;
        default:
            return Refuse("IDS_Guild_Is_Closed");
    }
}

// ---- Membership

Outside::ExitUnion::Reply Leave(Session& session, const Outside::ExitUnion&) {
    if (!GuildOf(*session.account)) return Refuse(notPossible);
    RemoveMember(*session.account);
    return Done;
}

// The other member of the player's guild, when the player is a leader of higher rank; or none.
Account* Subordinate(Account& leader, int number) {
    Guild* guild = GuildOf(leader);
    if (!guild || !guild->members.contains(number)) return nullptr;
    // Strictly smaller, so neither the player nor an equal in rank is ever returned.
    const Position position = PositionOf(*guild, leader);
    return position <= Position::Deputy_Boss && position < guild->members.at(number).position
               ? leader.world.FindAccount(number)
               : nullptr;
}

Outside::KickMember::Reply Expel(Session& session, const Outside::KickMember& request) {
    Account* member = Subordinate(*session.account, request.targetNumberID);
    if (!member) return Refuse(notPossible);
    RemoveMember(*member);
    // The player has left the guild by now and no longer receives its messages, so this push is
    // what tells them.
    Push(*member, Protocol::ServerPushInterface::OnIsKickedFromUnion{});
    return Done;
}

// One step up or down, and nobody up to the player's own rank but by the leader, who then hands the guild over.
UnionHandler::SetSomebodyPosition::Reply Promote(Session& session, const UnionHandler::SetSomebodyPosition& request) {
    Account& account = *session.account;
    const Account* member = Subordinate(account, request.targetNumberID);
    if (!member) return Refuse(notPossible);
    Guild& guild = *GuildOf(account);
    const int own = static_cast<int>(PositionOf(guild, account)), target = request.targetPosition;
    const bool isBoss = own == static_cast<int>(Position::Boss);
    // Widened first, because the target comes from the client and an extreme value could overflow
    // an int.
    const long long step = static_cast<long long>(target) - static_cast<int>(PositionOf(guild, *member));
    // Take ranks as numbers, 1 being the Boss. A player at 2 may raise a member from 4 to 3, but
    // not from 3 to 2, as that would equal the player's own rank. A Boss may raise a member from 2
    // to 1.
    if ((step != 1 && step != -1) || target > static_cast<int>(Position::Normal) || (target <= own && !isBoss))
        return Refuse(notPossible);
    // The old leader steps down first, so that the guild never has two at once.
    if (target == static_cast<int>(Position::Boss))
        SetPosition(session.world, guild, account.info.numberID, Position::Deputy_Boss);
    SetPosition(session.world, guild, request.targetNumberID, static_cast<Position>(target));
    return Done;
}

UnionHandler::ConfigUnion::Reply Configure(Session& session, const UnionHandler::ConfigUnion& request) {
    Guild* guild = GuildOf(*session.account);
    if (!guild || PositionOf(*guild, *session.account) > Position::Deputy_Boss || !AreSettings(request))
        return Refuse(notPossible);
    guild->info.description = request.unionDescription;
    guild->info.portrait = request.portrait;
    guild->info.joinType = request.joinType;
    guild->info.requestIntegral = request.requestIntegral;
    // Only pushed, not kept: members who come later read the settings from the guild's info.
    Mention(session.world, *guild, MessageOf(Type::UpdateMyUnionInfo, request.unionDescription, Str(request.portrait)));
    return Done;
}

UnionHandler::HandleApplyMsg::Reply AnswerApplication(Session& session, const UnionHandler::HandleApplyMsg& request) {
    Guild* guild = GuildOf(*session.account);
    // Pioneers may answer applications, though Subordinate does not let them expel or promote
    // anybody.
    if (!guild || PositionOf(*guild, *session.account) > Position::Pioneer) return Refuse(notPossible);
    if (!request.isAgree) {  // clients still show the application of somebody who has joined elsewhere
        RemoveMessage(*guild, Type::ApplyJoin, request.applicantNumberID);
        return Done;
    }
    // Also refuses when the applicant has joined another guild meanwhile, as AddMember removed the
    // application then.
    if (!FindMessage(*guild, Type::ApplyJoin, request.applicantNumberID)) return Refuse(notPossible);
    if (guild->members.size() >= mostMembers) return Refuse("IDS_Consortia_Member_Count_Reached_Max");
    Admit(*session.world.FindAccount(request.applicantNumberID), guild->info.unionID);
    return Done;
}

// ---- The board

bool IsTalk(const UnionMessage& message) {
    // Just these two types carry a page number in detail.
    const auto type = static_cast<Type>(message.type);
    return type == Type::ChatMessage || type == Type::RecordSharing;
}

// The last messages of the talk before that page, oldest first.
List<UnionMessage> Talk(const Guild& guild, int beforePage, std::size_t count) {
    List<UnionMessage> talk;
    talk.present(true);  // members hear that there is no more
    // Collects from the newest backwards and turns the result round afterwards. With pages 1 to
    // 50, beforePage 51 and a count of 20 this gives 31 to 50, and asking again before 31 gives 11
    // to 30.
    for (auto message = guild.board.rbegin(); message != guild.board.rend() && talk.size() < count; ++message)
        if (IsTalk(*message) && ParseNumber<int>(message->detail).value_or(0) < beforePage) talk.push_back(*message);
    std::reverse(talk.begin(), talk.end());
    return talk;
}

UnionHandler::InitUnion::Reply TellOwnGuild(Session& session, const UnionHandler::InitUnion&) {
    const Guild* guild = GuildOf(*session.account);
    if (!guild) return session.world.Starter<UnionHandler::InitUnion>();
    // One past the latest page, so that the latest message is included.
    UnionHandler::InitUnion::Reply reply{Done, Talk(*guild, guild->lastPage + 1, firstPage),
                                         Describe(session.world, *guild)};
    for (const UnionMessage& message : guild->board)
        if (!IsTalk(message)) reply.unionMsgList.push_back(message);
    // The times are compared as text, which orders them rightly while they have the same number of
    // digits.
    std::stable_sort(reply.unionMsgList.begin(), reply.unionMsgList.end(),
                     [](const auto& a, const auto& b) { return a.sendTime < b.sendTime; });
    return reply;
}

UnionHandler::GetOwnUnionMembers::Reply ListMembers(Session& session, const UnionHandler::GetOwnUnionMembers&) {
    const Guild* guild = GuildOf(*session.account);
    if (!guild) return Refuse(notPossible);
    return {Done, MembersOf(session.world, *guild)};
}

UnionHandler::GetChatHistory::Reply TellHistory(Session& session, const UnionHandler::GetChatHistory& request) {
    const Guild* guild = GuildOf(*session.account);
    // A negative count has to be refused here, before it is converted to an unsigned size.
    if (!guild || request.count < 0) return Refuse(notPossible);
    const std::size_t count = std::min<std::size_t>(request.count, firstPage);
    // A page index that is not a number starts from the newest message.
    return {Done, Talk(*guild, ParseNumber<int>(request.pageIndex).value_or(guild->lastPage + 1), count)};
}

UnionHandler::SendChatMsg::Reply Say(Session& session, const UnionHandler::SendChatMsg& request) {
    if (!GuildOf(*session.account) || request.content.empty() || !IsPlainText(request.content, longestChat))
        return Refuse(notPossible);
    SayToGuild(*session.account, request.content);
    return Done;
}

UnionHandler::ShareRecord::Reply ShareBattle(Session& session, const UnionHandler::ShareRecord& request) {
    Guild* guild = GuildOf(*session.account);
    const auto battle = BattleToShare(*session.account, request.recordId);
    if (!guild || !battle) return Refuse(notPossible);
    const std::string content = ToJson(*battle);
    // Looks for the same content from any member. Once the earlier share has dropped off a full
    // board, the battle can be shared again.
    for (const UnionMessage& message : guild->board)
        if (message.type == static_cast<int>(Type::RecordSharing) && message.content == content)
            return Refuse("IDS_Union_AlreadyShared");
    Tell(session.world, *guild,
         MessageOf(Type::RecordSharing, content, {}, Str(++guild->lastPage), session.account->info.numberID));
    return Done;
}

// ---- Cards for each other

using BegCardInfo = UnionHandler::GetBegCardInfo::Reply;

// What the rarity of a card allows; none: the player does not hold it.
const BegCardInfo::begCardLimit* LimitOf(Account& account, const BegCardInfo& info, int card) {
    // The result points into info, so the caller must keep that alive as long as it uses the
    // limit.
    if (!HoldingsOf(account).cards.contains(card)) return nullptr;
    const SDCard* row = CardHelper::GetSDCardElement(card, 1);
    return row ? Find(info.begCardLimitList, &BegCardInfo::begCardLimit::rarity, row->Rarity) : nullptr;
}

// Also called by Beg and Give, so that they judge by the same limits and remaining times that the
// client is shown.
BegCardInfo TellBegInfo(Session& session, const UnionHandler::GetBegCardInfo&) {
    Account& account = *session.account;
    Belonging& belonging = account.Of<Belonging>();
    BegCardInfo info = session.world.Starter<UnionHandler::GetBegCardInfo>();
    const SDGrade* grade = SDGrade::GetElement(Str(account.info.grade));
    info.todayGiveCardCount = belonging.givenExperience.Today(session.world);
    // 0 for an unknown grade, which leaves no room for experience in Give.
    info.todayMaxGiveCount = grade ? grade->MaxDonatePerDay : 0;
    info.todayGiveCardCountRefreshCD = Str(NextDay(session.world) - session.world.now());
    info.needRefreshBegCardInfoTime = Str(NextDay(session.world));
    info.begCardCD =
        Str(session.world.Left(belonging.nextBeg, ParseNumber<long long>(info.officialBegCardCD).value_or(0)));
    info.canAcquireCards = !belonging.gifts.empty();
    return info;
}

// The copies that are still missing.
int Missing(const UnionMessage& beg) {
    // options counts the copies given so far, as text. With 10 expected and "4" given, 6 are
    // missing.
    return FromJson<Protocol::BegCardJson>(beg.content)->expectedCount - ParseNumber<int>(beg.options).value_or(0);
}

// The cards wait for the beggar. A beg that is fulfilled leaves the board.
void Donate(Account& giver, Account& beggar, int card, int count) {
    // The giver must be in the guild where the beggar's beg is open; both callers check this,
    // since nothing is checked here.
    Guild& guild = *GuildOf(giver);
    const int from = giver.info.numberID, to = beggar.info.numberID;
    UnionMessage& beg = *FindMessage(guild, Type::BegCard, to);
    Belonging& belonging = beggar.Of<Belonging>();
    belonging.givers[from] += count;
    beg.detail.clear();
    // Writes the givers as a JSON object by hand, for example {"7":2,"12":1}.
    for (const auto& [number, copies] : belonging.givers)
        beg.detail += Str(beg.detail.empty() ? "{\"" : ",\"", number, "\":", copies);
    beg.detail += "}";
    beg.options = Str(ParseNumber<int>(beg.options).value_or(0) + count);
    // beg must not be used after this, as its message may be gone.
    if (Missing(beg) <= 0) RemoveMessage(guild, Type::BegCard, to);
    // The cards go to the gifts and not to the holdings, and taking them from the giver is up to
    // the caller.
    belonging.gifts.push_back({Str(++belonging.lastGift), card, count, from, to});
    guild.members.at(from).donated += count;
    guild.members.at(from).donatedLately.ThisWeek(giver.world) += count;
    Mention(giver.world, guild, MessageOf(Type::GiveCard, Str(card), Str(count), {}, from, to));
}

UnionHandler::BegCard::Reply Beg(Session& session, const UnionHandler::BegCard& request) {
    Account& account = *session.account;
    const BegCardInfo info = TellBegInfo(session, {});
    const auto* limit = LimitOf(account, info, request.cid);
    Belonging& belonging = account.Of<Belonging>();
    // TellBegInfo reports "0" once the waiting time is over; any other value means it is too early
    // to beg again.
    if (!GuildOf(account) || !limit || limit->maxBegCount < 1 || info.begCardCD != "0") return Refuse(notPossible);
    belonging.nextBeg = session.world.now() + ParseNumber<long long>(info.officialBegCardCD).value_or(0);
    // Before the loop below, as simulated members look for this message on the board.
    PutUpBeg(account, request.cid, limit->maxBegCount);
    for (const auto& [number, member] : GuildOf(account)->members)
        Afterwards(*session.world.FindAccount(number), account, [](Account& giver, Account& beggar) {
            // The beggar's guild is checked for null first, or two players without any guild would
            // count as being in the same one.
            if (!GuildOf(beggar) || GuildOf(beggar) != GuildOf(giver)) return;
            // Gone when others have given enough already or the beg was withdrawn. The card is
            // read from the message as it stands now, and a simulated giver gives one copy.
            const UnionMessage* beg = FindMessage(*GuildOf(beggar), Type::BegCard, beggar.info.numberID);
            if (beg) Donate(giver, beggar, FromJson<Protocol::BegCardJson>(beg->content)->cid, 1);
        });
    return Done;
}

UnionHandler::GiveCard::Reply Give(Session& session, const UnionHandler::GiveCard& request) {
    Account& account = *session.account;
    Guild* guild = GuildOf(account);
    const BegCardInfo info = TellBegInfo(session, {});
    const auto* limit = LimitOf(account, info, request.cid);
    if (!guild || !limit || request.count < 1 || request.beggarNumberID == account.info.numberID)
        return Refuse(notPossible);

    const UnionMessage* beg = FindMessage(*guild, Type::BegCard, request.beggarNumberID);
    // Refuses more than is still missing instead of giving a part, for instance when another
    // member was quicker.
    if (!beg || FromJson<Protocol::BegCardJson>(beg->content)->cid != request.cid || Missing(*beg) < request.count) {
        // The client has booked the gold already and takes so much back.
        UnionHandler::GiveCard::Reply reply = Refuse("IDS_Union_BeyondBegCount");
        // Multiplied as long long and then capped, because the count comes from the client:
        // 2000000000 cards at 5 gold would be 10000000000 and are reported as INT_MAX.
        reply.outputGold = static_cast<int>(std::min<long long>(1LL * request.count * limit->goldPerCard, INT_MAX));
        return reply;
    }
    Account& beggar = *session.world.FindAccount(request.beggarNumberID);
    const int before = beggar.Of<Belonging>().givers[account.info.numberID];
    // References into the kept records, here and in the next lines, so the changes further down
    // are stored directly.
    int& experience = account.Of<Belonging>().givenExperience.Today(session.world);
    // at cannot throw, since LimitOf gave a limit only because the player holds the card.
    int& held = HoldingsOf(account).cards.at(request.cid).count;
    long long& joined = guild->members.at(account.info.numberID).joinTime;
    session.world.Left(joined, 0);
    // A new member must wait as long after joining before giving as a beggar waits between two
    // begs.
    const long long mayGiveFrom = joined + ParseNumber<long long>(info.officialBegCardCD).value_or(0);
    // The count is compared with the cards held before it is multiplied. For the day's limit: with
    // 40 experience so far, 3 cards at 10 each and a maximum of 60, the sum is 70 and the gift is
    // refused.
    if (session.world.now() < mayGiveFrom || held < request.count ||
        before + request.count > limit->maxGiveCountPerMsg ||
        experience + request.count * limit->expPerCard > info.todayMaxGiveCount)
        return Refuse(notPossible);
    // Cards, experience and gold change only after all checks have passed, so a refusal leaves
    // them as they were.
    held -= request.count;
    experience += request.count * limit->expPerCard;
    account.info.gold += request.count * limit->goldPerCard;
    Donate(account, beggar, request.cid, request.count);
    return {Done, request.count * limit->goldPerCard};
}

UnionHandler::AcquireCardsDonatedToMe::Reply CollectGifts(Session& session,
                                                          const UnionHandler::AcquireCardsDonatedToMe&) {
    UnionHandler::AcquireCardsDonatedToMe::Reply reply{Done, {}};
    reply.donateCardList.present(true);
    List<Protocol::Card> cards{};
    // The exchange empties the list while its old content is worked through, so no gift can be
    // collected twice.
    for (const auto& gift : std::exchange(session.account->Of<Belonging>().gifts, {})) {
        reply.donateCardList.push_back(gift);
        cards.push_back({gift.cid, gift.count, {}});
    }
    // Qualified because the plain name would find the handler Give above.
    Server::Give(*session.account, cards);
    return reply;
}

// ---- Friendly battles

// The open invitation of that member, when both could fight now; or none.
const UnionMessage* OpenWar(Account& accepter, int inviter) {
    Guild* guild = GuildOf(accepter);
    const UnionMessage* war = guild ? FindMessage(*guild, Type::FriendshipWar, inviter) : nullptr;
    // Nobody can accept an invitation of their own.
    if (!war || inviter == accepter.info.numberID) return nullptr;
    // The inviter must be Online, as one who is in a battle or has gone could not be matched now.
    return IsWaiting(*war) && StateOf(*accepter.world.FindAccount(inviter)) == FriendState::Online ? war : nullptr;
}

// Only to be called when OpenWar has just found the invitation, as its result is dereferenced
// here.
void AcceptWar(Account& accepter, Account& inviter) {
    const int guild = GuildOf(accepter)->info.unionID, from = inviter.info.numberID, by = accepter.info.numberID;
    // A copy of the data, taken before SetWarState rewrites the message.
    const auto invitation = *FromJson<Protocol::GameInvitationData>(OpenWar(accepter, from)->content);
    World& world = accepter.world;
    // Set before the match is made, so that the invitation no longer waits and nobody else can
    // accept it.
    SetWarState(world, guild, from, by, WarState::Ready);
    StartInvitedMatch(inviter, accepter, invitation.gameMode, invitation.grade,
                      [&world, guild, from, by](WarState state) { SetWarState(world, guild, from, by, state); });
}

UnionHandler::SendUnionGameInvitation::Reply CallForWar(Session& session,
                                                        const UnionHandler::SendUnionGameInvitation& request) {
    Account& account = *session.account;
    Guild* guild = GuildOf(account);
    const int number = account.info.numberID;
    const auto mode = static_cast<GAME_MODE_CLIENT>(request.gameMode);
    // Checks the grade against the table, since it later chooses the stage, and allows a member
    // one invitation at a time.
    if (!guild || (mode != GAME_MODE_CLIENT::UNION_MATCH_ONE && mode != GAME_MODE_CLIENT::UNION_MATCH_ONE_EQUAL) ||
        !SDGrade::GetElement(Str(request.grade)) || !IsPlainText(request.slogan, longestSlogan) ||
        FindMessage(*guild, Type::FriendshipWar, number))
        return Refuse(notPossible);
    const Protocol::GameInvitationData data{.gameMode = request.gameMode,
                                            .grade = request.grade,
                                            .slogan = request.slogan,
                                            .invitationState = static_cast<int>(WarState::Waiting)};
    Tell(session.world, *guild, MessageOf(Type::FriendshipWar, ToJson(data), {}, {}, number));
    // Several simulated members may react. The first accepts; for the others OpenWar finds an
    // invitation that no longer waits, and they do nothing.
    for (const auto& [member, _] : guild->members)
        Afterwards(*session.world.FindAccount(member), account, [](Account& simulated, Account& inviter) {
            if (OpenWar(simulated, inviter.info.numberID)) AcceptWar(simulated, inviter);
        });
    return Done;
}

UnionHandler::CancelUnionGameInvitation::Reply CancelWar(Session& session,
                                                         const UnionHandler::CancelUnionGameInvitation&) {
    Guild* guild = GuildOf(*session.account);
    if (!guild || !WithdrawWar(session.world, *guild, session.account->info.numberID)) return Refuse(notPossible);
    return Done;
}

UnionHandler::AcceptUnionGameInvitation::Reply AnswerWar(Session& session,
                                                         const UnionHandler::AcceptUnionGameInvitation& request) {
    if (!OpenWar(*session.account, request.inviterNumberID)) return Refuse(notPossible);
    AcceptWar(*session.account, *session.world.FindAccount(request.inviterNumberID));
    return Done;
}

// No battle, and nobody who waits for one, has outlasted the server.
void ClearWars(World& world) {
    const auto isWar = [](const UnionMessage& message) {
        return message.type == static_cast<int>(Type::FriendshipWar);
    };
    for (const auto& [id, guild] : Guilds(world).all())
        if (std::ranges::any_of(guild.board, isWar)) std::erase_if(FindGuild(world, id)->board, isWar);
}

}  // namespace

std::string GuildNameOf(Account& account) {
    const Guild* guild = GuildOf(account);
    return guild ? guild->info.unionNickname : std::string();
}

void TellGuildState(Account& account) {
    Guild* guild = GuildOf(account);
    if (!guild) return;
    // Gaming is told as Online, so the guild does not learn from this that a member is in a
    // battle.
    const Type type = StateOf(account) == FriendState::Offline ? Type::Offline : Type::Online;
    Mention(account.world, *guild, MessageOf(type, {}, {}, {}, account.info.numberID));
}

void WithdrawGuildInvitation(Account& inviter) {
    // Only an invitation that still waits is withdrawn; one already accepted goes on.
    if (Guild* guild = GuildOf(inviter)) WithdrawWar(inviter.world, *guild, inviter.info.numberID);
}

void TellGuildOfNews(Account& account) {
    // Names nobody: it makes clients fetch the list of members again.
    if (Guild* guild = GuildOf(account)) Mention(account.world, *guild, MessageOf(Type::ReGetMemberList));
}

void ExpectMembers(World& world) {
    // A beg's content is dereferenced without a check elsewhere, so one that cannot be read must
    // be found here.
    const auto isReadable = [](const UnionMessage& message) {
        return message.type != static_cast<int>(Type::BegCard) || FromJson<Protocol::BegCardJson>(message.content);
    };
    // Pairs of player and guild collected from both records and compared at the end. If player 5
    // names guild 2 but guild 2 does not list them, (5, 2) is in own alone and the sets differ. So
    // they do when two guilds list one player.
    std::set<std::pair<int, int>> listed, own;  // players and their guilds, as either side has it
    for (const auto& [number, belonging] : world.RowsOf<Belonging>().all())
        if (belonging.guild) own.emplace(number, belonging.guild);
    for (const auto& [id, guild] : Guilds(world).all()) {
        // The key and the id inside must be the same, because guilds are looked up and erased by
        // the id from their info.
        if (guild.info.unionID != id || !std::ranges::all_of(guild.board, isReadable))
            throw std::runtime_error(Str("guild ", id, " is damaged"));
        for (const auto& [number, member] : guild.members) {
            world.Expect(number);
            listed.emplace(number, id);
        }
        // Senders of requests need not be members, applicants above all, but their accounts are
        // looked up later too.
        for (const UnionMessage& message : guild.board)
            if (IsRequest(message)) world.Expect(message.senderNumberID);
    }
    if (listed != own) throw std::runtime_error("guilds and players disagree about who is a member");
}

void FoundGuild(Account& leader, const Protocol::UnionInfo& info) {
    const int id = Guilds(leader.world).nextKey();
    Guild& guild = Guilds(leader.world).Add(id);
    guild.info = info;
    // After the assignment above, which would overwrite it.
    guild.info.unionID = id;
    // Last, because AddMember looks the guild up by its id and tells its members.
    AddMember(leader, id, Position::Boss);
}

// Skips the checks that Join makes: room, points and an earlier guild are the caller's concern.
void JoinGuildOf(Account& leader, Account& newcomer, Position position) {
    AddMember(newcomer, leader.Of<Belonging>().guild, position);
}

// The member must have a guild. The page number goes up with each message, so the talk can be
// paged without gaps.
void SayToGuild(Account& member, const std::string& text) {
    Guild& guild = *GuildOf(member);
    Tell(member.world, guild, MessageOf(Type::ChatMessage, text, {}, Str(++guild.lastPage), member.info.numberID));
}

void PutUpBeg(Account& beggar, int card, int count) {
    Guild& guild = *GuildOf(beggar);
    // A new beg replaces the old one, and its givers are forgotten, so the limit for each giver
    // starts afresh.
    RemoveMessage(guild, Type::BegCard, beggar.info.numberID);
    beggar.Of<Belonging>().givers.clear();
    // The "0" is the number of copies given so far, which Missing and Donate read.
    Tell(beggar.world, guild,
         MessageOf(Type::BegCard, ToJson(Protocol::BegCardJson{card, count}), "0", {}, beggar.info.numberID));
}

// Nothing is registered here for a closed connection. The friends' side does that work: its SeeOff
// withdraws a waiting invitation through WithdrawGuildInvitation and reports the new state through
// TellGuildState.
void AnswerGuild() {
    Handle<Outside::GetRecommendedUnions>(Recommend);
    Handle<Outside::SearchUnions>(Search);
    Handle<Outside::GetUnionDetail>(TellGuild);
    Handle<Outside::GetOtherUnionMembers>(ListOthers);
    Handle<Outside::CreateUnion>(Create);
    Handle<Outside::JoinUnion>(Join);
    Handle<Outside::ExitUnion>(Leave);
    Handle<Outside::KickMember>(Expel);
    Handle<UnionHandler::SetSomebodyPosition>(Promote);
    Handle<UnionHandler::ConfigUnion>(Configure);
    Handle<UnionHandler::HandleApplyMsg>(AnswerApplication);
    Handle<UnionHandler::InitUnion>(TellOwnGuild);
    Handle<UnionHandler::GetOwnUnionMembers>(ListMembers);
    Handle<UnionHandler::GetChatHistory>(TellHistory);
    Handle<UnionHandler::SendChatMsg>(Say);
    Handle<UnionHandler::ShareRecord>(ShareBattle);
    Handle<UnionHandler::GetBegCardInfo>(TellBegInfo);
    Handle<UnionHandler::BegCard>(Beg);
    Handle<UnionHandler::GiveCard>(Give);
    Handle<UnionHandler::AcquireCardsDonatedToMe>(CollectGifts);
    Handle<UnionHandler::SendUnionGameInvitation>(CallForWar);
    Handle<UnionHandler::CancelUnionGameInvitation>(CancelWar);
    Handle<UnionHandler::AcceptUnionGameInvitation>(AnswerWar);
    OnStart(ClearWars);
    OnStart(AnswerOpenApplications);
}

}  // namespace ZQ::Server
