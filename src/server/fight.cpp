/*
 * Answers the messages that bring a player into a battle and those sent during one. A player who
 * wants a random opponent meets the one already waiting for the same mode, or joins a queue in the
 * world's transient state, where a timer later supplies a simulated opponent. Invited and
 * reconnecting players skip the queue and look for the Battle they already belong to. During play
 * the handlers find the battle through Battle::Of and pass the message on, so the rules of play
 * are decided there.
 */
#include "net/messages/fight.h"

#include <algorithm>
#include <vector>

#include "base/text.h"
#include "data/tables/battle.h"
#include "data/tables/general.h"
#include "server/battle.h"
#include "server/championship.h"
#include "server/friend.h"
#include "server/match.h"
#include "server/refusals.h"
#include "server/simulated.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace;
using namespace GameConnector;
using Mode = GAME_MODE_CLIENT;

// ---- Into a battle

struct Waiting {
    Account* player;
    Mode gameMode;
    // Names this one stay in the queue, so that a timer set for an earlier stay of the same player
    // finds nothing.
    int ticket;
};

struct Queue {
    std::vector<Waiting> players;
    // Raised before use, so the first ticket is 1.
    int lastTicket = 0;
};

// Among the oneVersusOne rows ResolveIntegral decides: 1 serves the queue's mode, 0 serves friend
// and guild matches. A mode not listed, such as a stray number cast from a request, fits no row,
// and BattleFor then gives null.
bool Fits(const SDBattle& row, Mode gameMode) {
    switch (gameMode) {
        case Mode::ONE_VERSUS_ONE:
            return row.BattleType == "oneVersusOne" && row.ResolveIntegral == 1;
        case Mode::FRIEND_MATCH_ONE:
        case Mode::UNION_MATCH_ONE:
        case Mode::UNION_MATCH_ONE_EQUAL:
            return row.BattleType == "oneVersusOne" && row.ResolveIntegral == 0;
        case Mode::CHAMPIONSHIP_RANDOM:
            return row.BattleType == "championshipsRandom";
        case Mode::CHAMPIONSHIP_DOUBLE_GOLD:
            return row.BattleType == "championshipsDoubleCards";
        case Mode::CHAMPIONSHIP_DOUBLE_CRYSTAL:
            return row.BattleType == "championshipsDoubleCrystal";
        default:
            return false;
    }
}

// The mode's battle on the stage of that grade, else its first.
const SDBattle* BattleFor(Mode gameMode, int grade) {
    // Null for an unknown grade; the stage is then ignored and the first fitting row wins.
    const SDGrade* gradeRow = SDGrade::GetElement(Str(grade));
    const SDBattle* first = nullptr;
    for (const SDBattle& row : SDBattle::GetDataList()) {
        if (!Fits(row, gameMode)) continue;
        if (gradeRow && row.SceneName == gradeRow->SceneName) return &row;
        if (!first) first = &row;
    }
    // Null only when no row fits the mode, whatever the grade.
    return first;
}

// Does nothing for a player who is not waiting, so callers need not check first.
void LeaveQueue(Account& player) {
    std::erase_if(player.world.Transient<Queue>().players,
                  [&](const Waiting& other) { return other.player == &player; });
}

// Runs when the wait of a ticket is over. The timer is not cancelled when the player is matched or
// leaves; the missing ticket ends it here.
void MatchWithSimulated(World& world, int ticket) {
    const auto& waiting = world.Transient<Queue>().players;
    const auto found = std::find_if(waiting.begin(), waiting.end(), [&](const auto& w) { return w.ticket == ticket; });
    if (found == waiting.end()) return;
    // A copy, because LeaveQueue erases the element that found points to.
    const Waiting player = *found;
    LeaveQueue(*player.player);
    // BattleFor cannot give null here: EnterQueue found a row for this mode before queueing, and
    // the grade only affects which row is chosen.
    Battle::Match({player.player, &SimulatedOpponentFor(*player.player)}, player.gameMode,
                  *BattleFor(player.gameMode, player.player->info.grade), false);
}

EntryHandler::EnterMatchQueue::Reply EnterQueue(Session& session, const EntryHandler::EnterMatchQueue& request) {
    World& world = session.world;
    const Mode gameMode = static_cast<Mode>(request.gameMode);
    Account* player = world.FindAccount(request.numberID);
    // Modes that come before CHAMPIONSHIP_RANDOM in the enum need no check by the championship.
    const bool mayFight =
        player && (gameMode < Mode::CHAMPIONSHIP_RANDOM || MayFightInChampionship(*player, request.gameMode));
    const SDBattle* battle = mayFight ? BattleFor(gameMode, player->info.grade) : nullptr;
    // EnterFight comes last, so a request that fails the other checks never reaches it.
    if (!battle || !world.EnterFight(session, request.numberID)) return Refuse(notPossible);
    Battle::Leave(*player);
    // Must come before the search below, or a player who asks twice would be found as their own
    // opponent.
    LeaveQueue(*player);
    TellState(*player);

    Queue& queue = world.Transient<Queue>();
    const int wait = world.Transient<BattleWaits>().opponent;
    // New entries go to the back, so this finds the one who has waited longest for the mode.
    const auto opponent = std::find_if(queue.players.begin(), queue.players.end(),
                                       [&](const Waiting& other) { return other.gameMode == gameMode; });
    if (opponent != queue.players.end()) {
        // Taken out before the erase, which invalidates the iterator.
        Account* first = opponent->player;
        queue.players.erase(opponent);
        // The stage follows the grade of the player who came second, since battle was chosen for
        // that one.
        Battle::Match({first, player}, gameMode, *battle, false);
    } else {
        queue.players.push_back({player, gameMode, ++queue.lastTicket});
        // Holds the ticket rather than the player, so that the entry is looked up afresh when the
        // time is over.
        world.RunAfter(wait, [&world, ticket = queue.lastTicket] { MatchWithSimulated(world, ticket); });
    }
    return {Done, wait, 0};
}

// Its connection closes, which takes the player out of whatever it is in.
void CancelMatch(Session& session, const Match::MatchHandler::CancelMatch&) {
    Kick(&session, DisconnectError::CancelMatch);
}

EntryHandler::EnterFightAreaAfterInvited::Reply EnterInvited(Session& session,
                                                             const EntryHandler::EnterFightAreaAfterInvited& request) {
    // session.account is read only after EnterFight has succeeded, here and in Reconnect.
    if (!session.world.EnterFight(session, request.numberID)) return Refuse(notPossible);
    TellState(*session.account);
    const Battle* battle = Battle::Of(*session.account);
    if (battle && battle->isMatched()) return Done;
    Kick(&session, DisconnectError::ReMatch);  // the other has gone
    return Refuse(notPossible);
}

EntryHandler::ReconnectFightArea::Reply Reconnect(Session& session, const EntryHandler::ReconnectFightArea& request) {
    if (!session.world.EnterFight(session, request.numberID)) return Refuse(notPossible);
    Battle* battle = Battle::Of(*session.account);
    if (!battle || !battle->isRunning()) {
        Kick(&session, DisconnectError::GameOver);  // else the client would try for ever
        return Refuse(notPossible);
    }
    TellState(*session.account);
    battle->Return(*session.account);
    return Done;
}

// Runs when a connection closes. Only the loss of a fight connection touches the queue or the
// battle; a closed scene connection leaves both alone.
void LoseClient(Account& player, bool isFight) {
    if (!isFight) return;
    LeaveQueue(player);
    if (Battle* battle = Battle::Of(player)) battle->Lose(player);
}

// ---- In a battle

Fight::FightHandler::Ready::Reply BeReady(Session& session, const Fight::FightHandler::Ready&) {
    Battle* battle = Battle::Of(*session.account);
    if (!battle) return Refuse(notPossible);
    battle->Ready(*session.account);
    return Done;
}

Fight::FightHandler::StartFight::Reply Start(Session& session, const Fight::FightHandler::StartFight&) {
    Battle* battle = Battle::Of(*session.account);
    // Unlike Ready, this needs a battle that is already running.
    if (!battle || !battle->isRunning()) return Refuse(notPossible);
    battle->Start(*session.account);
    return Done;
}

// This message has no reply, so a command from a player without a battle is dropped silently.
void Command(Session& session, const Fight::FightHandler::Fight& command) {
    if (Battle* battle = Battle::Of(*session.account)) battle->Take(*session.account, command);
}

void EndFight(Session& session, const Fight::FightHandler::EndFight& report) {
    if (Battle* battle = Battle::Of(*session.account))
        battle->Report(*session.account, static_cast<BattleResult>(report.gameResult));
}

Fight::FightHandler::GetActionsHistory::Reply TellHistory(Session& session,
                                                          const Fight::FightHandler::GetActionsHistory&) {
    Battle* battle = Battle::Of(*session.account);
    if (!battle) return Refuse(notPossible);
    return {Done, battle->CatchUp(*session.account)};
}

Fight::FightHandler::RecallOnAllPlayersReadyMessage::Reply RecallStart(
    Session& session, const Fight::FightHandler::RecallOnAllPlayersReadyMessage&) {
    const Battle* battle = Battle::Of(*session.account);
    if (!battle || !battle->isRunning()) return Refuse(notPossible);
    return {Done, battle->start()};
}

}  // namespace

// When no row fits the mode, no battle starts and tell is not passed on to anyone.
void StartInvitedMatch(Account& inviter, Account& invitee, int gameMode, int grade,
                       const std::function<void(ConsortiaFriendshipWarState)>& tell) {
    const Mode mode = static_cast<Mode>(gameMode);
    if (const SDBattle* battle = BattleFor(mode, grade)) Battle::Match({&inviter, &invitee}, mode, *battle, true, tell);
}

void AnswerFight() {
    // These three name their player by numberID and call EnterFight themselves, while the battle
    // handlers below read session.account at once.
    Handle<EntryHandler::EnterMatchQueue>(EnterQueue, Access::Everyone);
    Handle<EntryHandler::EnterFightAreaAfterInvited>(EnterInvited, Access::Everyone);
    Handle<EntryHandler::ReconnectFightArea>(Reconnect, Access::Everyone);
    Handle<Match::MatchHandler::CancelMatch>(CancelMatch);
    Handle<Fight::FightHandler::Ready>(BeReady);
    Handle<Fight::FightHandler::StartFight>(Start);
    Handle<Fight::FightHandler::Fight>(Command);
    Handle<Fight::FightHandler::EndFight>(EndFight);
    Handle<Fight::FightHandler::GetActionsHistory>(TellHistory);
    Handle<Fight::FightHandler::RecallOnAllPlayersReadyMessage>(RecallStart);
    OnStart(Battle::CallOffLost);
    OnClosed(LoseClient);
}

}  // namespace ZQ::Server
