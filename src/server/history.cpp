/*
 * Stores finished battles under consecutive numbers and serves them again as lists, replays and
 * things to vote on. AddToHistory saves a battle, then ShelveNewBattles files its number on the
 * shelves of its players and of its mode. Lists start from a shelf and look each battle up by
 * number, while replays and votes go straight to the battle. Both steps share the count in
 * Shelved: the next number is derived from it and only shelving raises it, so a battle must be
 * shelved before another is added.
 */
#include "server/history.h"

#include <algorithm>
#include <ranges>
#include <set>

#include "base/text.h"
#include "server/daily.h"
#include "server/refusals.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

constexpr int votesPerDay = 5;
constexpr int noSuchRecord = 404;
// Stands in the grade's place in a shelf name, so a list request with grade -1 reads the shelf of
// the whole mode.
constexpr int allGrades = -1;
// A battle pushed off a shelf stays stored under its number and can still be replayed or voted on.
constexpr std::size_t longestShelf = 100;

struct Kept : FinishedBattle {
    static constexpr std::string_view keptAs = "battle";
    long long endTime = 0;
    int replayCount = 0, goodCount = 0, badCount = 0;
};
BOOST_DESCRIBE_STRUCT(Kept, (FinishedBattle), (endTime, replayCount, goodCount, badCount))

// The latest battles of a player, or of a mode and grade. A list reads these and no others.
struct Shelf {
    static constexpr std::string_view keptAs = "battleShelf";
    std::vector<int> recordIds;  // the latest last
};
BOOST_DESCRIBE_STRUCT(Shelf, (), (recordIds))

struct Shelved {
    static constexpr std::string_view keptAs = "shelvedBattles";
    int count = 0;  // battles are numbered from 1, without gaps
};
BOOST_DESCRIBE_STRUCT(Shelved, (), (count))

struct Votes {
    static constexpr std::string_view keptAs = "votes";
    int up = 0, down = 0;
    // One set serves both directions: an up vote on a battle also rules out a down vote on it.
    std::set<int> records;
};
BOOST_DESCRIBE_STRUCT(Votes, (), (up, down, records))

Kept* Find(World& world, int recordId) {
    // The pointer leads to the stored battle itself, so counters raised through it are kept.
    std::optional<Kept>& battle = world.Under<Kept>(Str(recordId));
    return battle ? &*battle : nullptr;
}

std::string ShelfOfPlayer(int numberID) { return Str("player ", numberID); }

std::string ShelfOfMode(int gameMode, int grade) { return Str("mode ", gameMode, " grade ", grade); }

// A set, because players may share a grade. In mode 1, players 7 and 8, both of grade 3, give four
// names: "mode 1 grade -1", "mode 1 grade 3", "player 7" and "player 8". With duplicates, the
// battle would be filed twice on one shelf.
std::set<std::string> ShelvesFor(const Protocol::History1V1& battle) {
    std::set<std::string> names{ShelfOfMode(battle.gameMode, allGrades)};
    for (const auto& player : battle.playerList)
        names.insert({ShelfOfPlayer(player.numberID), ShelfOfMode(battle.gameMode, player.previousGrade)});
    return names;
}

// The battle that has just ended; at the start, those of a file that is older than the shelves.
void ShelveNewBattles(World& world) {
    int& count = world.Of<Shelved>().count;
    // Stops at the first number without a battle. With count 0 and battles 1 to 3 stored, it files
    // all three and ends with count 3; a gap would hide whatever comes after it.
    while (const Kept* battle = Find(world, count + 1)) {
        ++count;
        for (const std::string& name : ShelvesFor(battle->summary)) {
            std::optional<Shelf>& shelf = world.Under<Shelf>(name);
            if (!shelf) shelf = Shelf{};
            shelf->recordIds.push_back(count);
            if (shelf->recordIds.size() > longestShelf) shelf->recordIds.erase(shelf->recordIds.begin());
        }
    }
}

bool HasPlayed(const Kept& battle, int numberID) {
    const auto& players = battle.summary.playerList;
    return std::any_of(players.begin(), players.end(), [&](const auto& p) { return p.numberID == numberID; });
}

// The latest first.
template <class Entry>
List<Entry> Latest(World& world, const std::string& shelfName, int top) {
    List<Entry> list = std::vector<Entry>();
    const Shelf shelf = world.Under<Shelf>(shelfName).value_or(Shelf{});
    for (const int recordId : std::views::reverse(shelf.recordIds)) {
        // A top of zero or less gives an empty list. Battles that are not found don't count
        // towards it.
        if (static_cast<int>(list.size()) >= top) break;
        const Kept* battle = Find(world, recordId);
        if (!battle) continue;
        Entry& entry = list.emplace_back();
        static_cast<Protocol::History1V1&>(entry) = battle->summary;
        // The time elapsed since the end, not the time of the end: ended at 1000 and read at 1060
        // gives "60". A clock that was set back gives "0".
        entry.pastTime = Str(std::max(0LL, world.now() - battle->endTime));
        if constexpr (std::is_same_v<Entry, Protocol::TVHistory>) {
            entry.replayCount = battle->replayCount;
            entry.goodCount = battle->goodCount;
            entry.badCount = battle->badCount;
        }
    }
    return list;
}

HistoryHandler::GetHistory1V1List::Reply ListOwn(Session& session, const HistoryHandler::GetHistory1V1List& request) {
    const int number = session.account->info.numberID;
    // These are copies, so moving the player to the front leaves the stored order alone.
    auto entries = Latest<Protocol::History1V1>(session.world, ShelfOfPlayer(number), request.top);
    // A row shows the result and the points of its first player.
    for (auto& entry : entries)
        std::ranges::stable_partition(entry.playerList, [&](const auto& player) { return player.numberID == number; });
    return {Done, std::move(entries)};
}

HistoryHandler::GetTVList::Reply ListForTV(Session& session, const HistoryHandler::GetTVList& request) {
    const std::string shelf = ShelfOfMode(request.gameMode, request.grade);
    const Votes& votes = session.account->Of<Daily<Votes>>().Today(session.world);
    // Each direction has its own allowance: after two up votes and no down vote, 3 and 5 remain.
    return {Done, Latest<Protocol::TVHistory>(session.world, shelf, request.top), votesPerDay - votes.up,
            votesPerDay - votes.down};
}

template <class Request>
typename Request::Reply TellRecord(Session& session, const Request& request) {
    typename Request::Reply reply{Done};
    Kept* battle = Find(session.world, request.recordId);
    if (!battle) {
        reply.code = noSuchRecord;
        reply.errorMsg = notPossible;
        return reply;
    }
    // Only the TV request counts as a replay; the other two requests handled here leave the
    // counter alone.
    if constexpr (std::is_same_v<Request, HistoryHandler::GetTV1v1Record>) ++battle->replayCount;
    reply.randomSeed = battle->start.randomSeed;
    for (const auto& player : battle->start.playerInfoList)
        reply.playerRecordList.push_back({player.numberID, player.cardIds, player.battleCardGroup});
    reply.keyFrameRange = battle->start.keyFrameRange;
    reply.clientStartDelay = battle->start.clientStartDelay;
    reply.commands = battle->commands;
    return reply;
}

HistoryHandler::VoteTVRecord::Reply Vote(Session& session, const HistoryHandler::VoteTVRecord& request) {
    Votes& votes = session.account->Of<Daily<Votes>>().Today(session.world);
    int& given = request.isUpVote ? votes.up : votes.down;
    Kept* battle = Find(session.world, request.recordId);
    if (!battle) return Refuse(notPossible);
    if (given >= votesPerDay) return Refuse("IDS_TV_VoteCountOver");
    // Inserting both tests and records the vote, so it comes after the other refusals. Otherwise a
    // vote refused for a spent allowance would still mark the battle as voted on.
    if (!votes.records.insert(request.recordId).second) return Refuse("IDS_TV_AlreadyVoted");
    ++given;
    ++(request.isUpVote ? battle->goodCount : battle->badCount);
    return Done;
}

}  // namespace

void AddToHistory(World& world, FinishedBattle battle) {
    // The number goes into the summary before the battle is moved into storage. The count itself
    // is not raised here, since shelving looks for the battle at count + 1.
    const int recordId = battle.summary.recordId = world.Of<Shelved>().count + 1;
    world.Under<Kept>(Str(recordId)) = Kept{std::move(battle), world.now()};
    ShelveNewBattles(world);
}

std::optional<Protocol::HistoryForShare> BattleToShare(Account& player, int recordId) {
    const Kept* battle = Find(player.world, recordId);
    // An unknown number and a battle the player took no part in get the same empty answer.
    if (!battle || !HasPlayed(*battle, player.info.numberID)) return std::nullopt;
    return Protocol::HistoryForShare{battle->summary, Str(battle->endTime), Str(battle->duration)};
}

void AnswerHistory() {
    Handle<HistoryHandler::GetHistory1V1List>(ListOwn);
    Handle<HistoryHandler::GetTVList>(ListForTV);
    Handle<HistoryHandler::Get1V1Record>(TellRecord);
    Handle<HistoryHandler::GetShare1v1Record>(TellRecord);
    Handle<HistoryHandler::GetTV1v1Record>(TellRecord);
    Handle<HistoryHandler::VoteTVRecord>(Vote);
    OnStart(ShelveNewBattles);
}

}  // namespace ZQ::Server
