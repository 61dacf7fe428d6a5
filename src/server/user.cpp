/*
 * Answers requests about a player's profile, portrait, name, props and feedback, and books the
 * battles that other server code reports. CountBattle fills the Career that TellPlayer reads back
 * for anybody who asks, so the two must agree on what its fields hold. The handlers that change
 * something check the whole request first, and a refused one leaves the account as it was.
 */
#include "net/messages/user.h"

#include <algorithm>

#include "base/names.h"
#include "base/text.h"
#include "data/tables/general.h"
#include "data/tables/profile.h"
#include "net/messages/fight.h"
#include "server/box.h"
#include "server/career.h"
#include "server/daily.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/holdings.h"
#include "server/mission.h"
#include "server/ranking.h"
#include "server/refusals.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

constexpr std::size_t recentBattles = 20;
constexpr int feedbacksADay = 5;

UserHandler::UserDetail::Reply TellPlayer(Session& session, const UserHandler::UserDetail& request) {
    Account* player = session.world.FindAccount(request.numberID);
    if (!player) return Refuse(notPossible);
    const Protocol::LoginData& info = player->info;
    const Career& career = player->Of<Career>();
    UserHandler::UserDetail::Reply reply{Done, info.numberID, info.nickname, info.integral, info.grade};
    // CountBattle raises the record only when a battle is booked, so the present points may be
    // ahead of it: with a record of 1200 and 1250 points the player is shown 1250.
    reply.highestIntegral = std::max(career.highestIntegral, info.integral);
    reply.victoryBattle1v1 = career.victories;
    reply.totalBattle1v1 = career.battles;
    reply.portrait = info.portrait;
    reply.cardCount = static_cast<int>(HoldingsOf(*player).cards.size());
    // Seen from the one who asks, not from the player shown.
    reply.isFriend = FriendsOf(*session.account).contains(info.numberID);
    reply.userBattleCardGroup = DeckOf(*player);
    reply.unionNickname = GuildNameOf(*player);
    reply.vipGrade = info.vipGrade;
    // The entries are 1 for a victory and 0 for a defeat, so counting the ones gives the victories
    // among the last battles.
    reply.recentBattleVictoryCount = static_cast<int>(std::count(career.recent.begin(), career.recent.end(), 1));
    reply.recentBattleCount = static_cast<int>(career.recent.size());
    reply.rank = RankOf(*player);
    return reply;
}

UserHandler::UpdatePortrait::Reply ChangePortrait(Session& session, const UserHandler::UpdatePortrait& request) {
    const SDPortrait* portrait = SDPortrait::GetElement(Str(request.portrait));
    if (!portrait) return Refuse(notPossible);
    // The request names a row of the table, but the account keeps the number of its icon. Where
    // the icon is no number, the requested id stands in.
    session.account->info.portrait = ParseNumber<int>(portrait->PortraitIcon).value_or(request.portrait);
    return Done;
}

// The system's own lines in a chat begin with it.
bool IsNameOfTheSystem(const std::string& name) {
    // Without this row no name is reserved. Only the English name is compared regardless of case.
    const SDText* system = SDText::GetElement("IDS_SYSTEM");
    return system && (ToLower(name) == ToLower(system->EN) || name == system->ZH_CN || name == system->ZH_TW);
}

UserHandler::UpdateNickname::Reply Rename(Session& session, const UserHandler::UpdateNickname& request) {
    if (!IsName(request.nickname, longestNickname)) return Refuse(badName);
    // The player's own account is skipped, so sending the present name again is not refused as
    // taken.
    const auto isTaken = [&](const auto& player) {
        return &player.second != session.account && player.second.info.nickname == request.nickname;
    };
    if (std::ranges::any_of(session.world.accounts(), isTaken) || IsNameOfTheSystem(request.nickname))
        return Refuse("IDS_User_NicknameExisted");
    session.account->info.nickname = request.nickname;
    // Comes after the change, so that the account already has its new name when the guild is told.
    TellGuildOfNews(*session.account);
    return {Done, request.nickname};
}

UserHandler::GetKnapsackInfo::Reply ListProps(Session& session, const UserHandler::GetKnapsackInfo&) {
    UserHandler::GetKnapsackInfo::Reply reply{Done, {}};
    for (const auto& [type, prop] : HoldingsOf(*session.account).props) reply.propsInfoList.push_back(prop);
    return reply;
}

struct Feedbacks {
    static constexpr std::string_view keptAs = "feedbacks";
    Daily<int> count;
};
BOOST_DESCRIBE_STRUCT(Feedbacks, (), (count))

FeedbackHandler::GetRestFeedbackCountToday::Reply TellFeedbacksLeft(Session& session,
                                                                    const FeedbackHandler::GetRestFeedbackCountToday&) {
    // Does not fall below 0, since TakeFeedback stops counting at the limit.
    return {Done, feedbacksADay - session.account->Of<Feedbacks>().count.Today(session.world)};
}

// Nobody reads it here; the limit holds all the same.
FeedbackHandler::Feedback::Reply TakeFeedback(Session& session, const FeedbackHandler::Feedback& request) {
    // A reference into the account, so the increment below is what uses up one of the day's five.
    // An empty text uses up none.
    int& count = session.account->Of<Feedbacks>().count.Today(session.world);
    if (request.content.empty() || count >= feedbacksADay) return Refuse(notPossible);
    ++count;
    return Done;
}

}  // namespace

// The record is taken from the account's present points, so a caller has to book the points of the
// battle first, or the record lags behind until the next one.
void CountBattle(Account& account, int gameMode, bool isWon) {
    Career& career = account.Of<Career>();
    ++career.battles;
    career.victories += isWon;
    career.highestIntegral = std::max(career.highestIntegral, account.info.integral);
    career.recent.push_back(isWon);
    // One battle is added per call, so dropping the oldest one is enough: 20 become 21 and then 20
    // again.
    if (career.recent.size() > recentBattles) career.recent.erase(career.recent.begin());
    Count(account, Deed::FinishBattle);
    if (isWon) Count(account, Deed::WinBattle);
    const auto mode = static_cast<GAME_MODE_CLIENT>(gameMode);
    // This relies on the order of the enum: whatever stands before CHAMPIONSHIP_RANDOM, except
    // ONE_VERSUS_ONE, counts as a battle with a friend. A mode added there would count as well.
    if (mode != GAME_MODE_CLIENT::ONE_VERSUS_ONE && mode < GAME_MODE_CLIENT::CHAMPIONSHIP_RANDOM)
        Count(account, Deed::FriendBattle);
    if (isWon) LeaveBox(account);
}

void AnswerUser() {
    Handle<UserHandler::UserDetail>(TellPlayer);
    Handle<UserHandler::UpdatePortrait>(ChangePortrait);
    Handle<UserHandler::UpdateNickname>(Rename);
    Handle<UserHandler::GetKnapsackInfo>(ListProps);
    Handle<FeedbackHandler::Feedback>(TakeFeedback);
    Handle<FeedbackHandler::GetRestFeedbackCountToday>(TellFeedbacksLeft);
}

}  // namespace ZQ::Server
