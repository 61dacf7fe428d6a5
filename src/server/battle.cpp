/*
 * Leads a battle through four stages: matched, loading, running and over. Match puts a shared
 * battle into the account of each player who is not simulated; once both are Ready, Prepare sends
 * the start data, and once both scenes stand, Begin sets the clock. From then on SendKeyFrame
 * calls itself by timer and releases what Take has queued in _upcoming, until the reports lead to
 * Decide, Settle and Finish. Timers are not cancelled, so what they call checks the stage first
 * and does nothing if the battle has moved on.
 */
#include "server/battle.h"

#include <algorithm>
#include <set>
#include <utility>

#include "base/json.h"
#include "base/log.h"
#include "base/setting.h"
#include "base/text.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/on_key_frame_msg_handler.h"
#include "battle/frame/record.h"
#include "data/card_helper.h"
#include "data/tables/battle.h"
#include "server/battle_awards.h"
#include "server/battle_plan.h"
#include "server/career.h"
#include "server/championship.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/history.h"
#include "server/holdings.h"
#include "server/mail.h"
#include "server/ranking.h"
#include "server/simulated.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerPushInterface;
using Protocol::ServerInterFace::Fight::FightHandler::Fight;

constexpr int winPoints = 30, perfectWinPoints = 36, losePoints = -20;
constexpr int mostWaiting = 100;  // commands of a player that are still to come
constexpr std::size_t mostParameters = 8;

// Numbers without a card among the holdings are skipped, so the list can be shorter than the deck.
// With isEqual each card counts as level 1, whatever its owner has reached.
std::string CardIds(const Holdings& holdings, const List<int>& numbers, bool isEqual) {
    List<std::string> ids = std::vector<std::string>();
    for (const int number : numbers)
        if (const auto card = holdings.cards.find(number); card != holdings.cards.end())
            ids.push_back(SDStaticDataHelper::GetSDDataIDByLevelAndCid(isEqual ? 1 : card->second.level, number));
    return ToJson(ids);
}

Protocol::PlayerInfo InfoOf(Account& account, int seat, bool isEqual) {
    const Holdings& holdings = HoldingsOf(account);
    List<int> held, deck;
    for (const auto& [number, card] : holdings.cards) held.push_back(number);
    for (const auto& group : holdings.decks.openCardsGroupList)
        if (group.isBattle) deck = group.cardsList;
    return {.numberID = account.info.numberID,
            .nickname = account.info.nickname,
            .integral = account.info.integral,
            .portrait = account.info.portrait,
            .seat = seat,
            .cardIds = CardIds(holdings, held, isEqual),
            .battleCardGroup = CardIds(holdings, deck, isEqual),
            .isAI = IsSimulated(account)};
}

// Who would miss a battle if the server ended now.
struct Fighting {
    static constexpr std::string_view keptAs = "fighting";
    std::set<int> players;
};
// A new member has to be listed here too, or code that walks the described members will not see
// it.
BOOST_DESCRIBE_STRUCT(Fighting, (), (players))

void SetGaming(Account& player, bool isGaming) {
    player.info.isGaming = isGaming;
    auto& players = player.world.Of<Fighting>().players;
    if (isGaming)
        players.insert(player.info.numberID);
    else
        players.erase(player.info.numberID);
}

// Decide uses this both to fill in a missing report and to compare two. Perfect results mirror
// only each other, so a PerfectWin against a plain Lose counts as a disagreement.
BattleResult AsSeenByTheOther(BattleResult result) {
    switch (result) {
        case BattleResult::Win:
            return BattleResult::Lose;
        case BattleResult::Lose:
            return BattleResult::Win;
        case BattleResult::PerfectWin:
            return BattleResult::PerfectLose;
        case BattleResult::PerfectLose:
            return BattleResult::PerfectWin;
        default:
            return BattleResult::Draw;
    }
}

// A PerfectLose costs the same 20 points as a Lose.
int PointsFor(BattleResult result) {
    if (result == BattleResult::Draw) return 0;
    return result == BattleResult::PerfectWin ? perfectWinPoints : IsWin(result) ? winPoints : losePoints;
}

}  // namespace

BattleWaits::BattleWaits() : opponent(SettingInt("matchWait", 5000)), frame(LockStepEngine::frameInterval()) {}

// The row is kept by reference and has to outlive the battle. A simulated side starts out ready
// and started, through the defaults of Side.
Battle::Battle(const Players& players, GAME_MODE_CLIENT gameMode, const SDBattle& row, bool isInvited, const Tell& tell)
    : _gameMode(gameMode),
      _row(row),
      _isInvited(isInvited),
      _tell(tell),
      _sides{Side{players[0], IsSimulated(*players[0])}, Side{players[1], IsSimulated(*players[1])}} {}

void Battle::Match(const Players& players, GAME_MODE_CLIENT gameMode, const SDBattle& row, bool isInvited,
                   const Tell& tell) {
    const std::shared_ptr<Battle> battle(new Battle(players, gameMode, row, isInvited, tell));
    const OnMatched matched{Str(players[0]->info.numberID, "-", players[1]->info.numberID)};
    for (Account* player : players) {
        if (IsSimulated(*player)) continue;  // fights as often as it is asked
        // Has to come before the new battle is stored: Leave gives up whatever battle the account
        // holds, which would then be this one.
        Leave(*player);
        WithdrawInvitations(*player);
        player->Transient<std::shared_ptr<Battle>>() = battle;
        Push(isInvited ? player->scene : player->fight, matched);
    }
    battle->After(battle->world().Transient<BattleWaits>().ready, &Battle::GiveUpWaiting);
}

void Battle::CallOffLost(World& world) {
    for (const int player : std::exchange(world.Of<Fighting>().players, {})) {
        world.Expect(player);
        SendMail(*world.FindAccount(player), "IDS_Mail_Called_Off", "IDS_Mail_Called_Off_Info", {});
    }
}

Battle* Battle::Of(Account& player) { return player.Transient<std::shared_ptr<Battle>>().get(); }

// The pointer is taken out before Lose runs, so that ClientOf no longer finds this player there,
// while the local copy keeps the battle alive. Finish passes over a player who has left, hence the
// SetGaming here.
void Battle::Leave(Account& player) {
    if (const auto battle = std::exchange(player.Transient<std::shared_ptr<Battle>>(), nullptr)) battle->Lose(player);
    SetGaming(player, false);
}

// A player counts as present only while this is his last battle. Match stores none for simulated
// players, so they have no client either.
Session* Battle::ClientOf(const Side& side) const { return Of(*side.account) == this ? side.account->fight : nullptr; }

// The captured pointer keeps the battle alive until the timer has run, even if both accounts have
// let go of it.
void Battle::After(int delay, void (Battle::*action)()) {
    world().RunAfter(delay, [self = shared_from_this(), action] { (self.get()->*action)(); });
}

// If one of two strangers was ready, he is told to match again and the other that he was too late.
// After an invitation both hear the latter.
void Battle::GiveUpWaiting() {
    if (!isMatched()) return;
    for (const Side& side : _sides)
        Kick(ClientOf(side), side.isReady && !_isInvited ? DisconnectError::ReMatch : DisconnectError::ReadyTimeout);
    Finish();
}

void Battle::Ready(Account& player) {
    SideOf(player).isReady = true;
    // Against a simulated player one call is enough. The stage check keeps a repeated call from
    // preparing the battle twice.
    if (isMatched() && _sides[0].isReady && _sides[1].isReady) Prepare();
}

void Battle::Prepare() {
    _stage = Stage::Loading;
    _start.randomSeed = world().Random(1'000'000'000);
    // At least 1, since with 0 the released frame would never advance and SendKeyFrame would be
    // due again at once, for ever.
    _start.keyFrameRange = std::max(1, SettingInt("keyFrameRange", 5));
    _start.clientStartDelay = SettingInt("clientStartDelay", 10);
    _start.battleID = ParseNumber<int>(_row.Id).value_or(0);
    for (const Side& side : _sides) {
        const int seat = &side == &_sides[0] ? 1 : 2;
        const bool isEqual = _gameMode == GAME_MODE_CLIENT::UNION_MATCH_ONE_EQUAL;
        // Comes before InfoOf, which copies cards and decks as they are at that moment.
        if (side.isSimulated) Equip(*side.account, *Other(side).account);
        auto& info = _start.playerInfoList.emplace_back(InfoOf(*side.account, seat, isEqual));
        if (side.isSimulated)
            for (Command& command : PlanBattle(world(), _row, info))
                _upcoming.emplace(command.executeFrame, std::move(command));
        else
            SetGaming(*side.account, true);
        // Has to follow PlanBattle, which reads integral as points to judge how well a simulated
        // player plays: 1200 points mean no weakness, while 3 wins in their place would make him
        // the weakest.
        if (_gameMode >= GAME_MODE_CLIENT::CHAMPIONSHIP_RANDOM)  // the versus screen shows wins in place of points
            info.integral = VictoriesInChampionship(*side.account);
    }
    // A loop of its own, because the message must already hold both players.
    for (const Side& side : _sides) Push(ClientOf(side), OnAllPlayersReady{_start});
}

void Battle::Start(Account& player) {
    if (!isRunning()) return;
    // Lose and Return call this as well, so it may come several times for one player; only his
    // first call may set the timer.
    const bool isFirst = !std::exchange(SideOf(player).hasStarted, true);
    if (_sides[0].hasStarted && _sides[1].hasStarted)
        Begin();
    else if (isFirst)
        After(world().Transient<BattleWaits>().start, &Battle::Begin);
}

void Battle::Begin() {
    if (_stage != Stage::Loading) return;
    _stage = Stage::Running;
    _begun = world().ticks();
    if (_tell) _tell(ConsortiaFriendshipWarState::Running);
    SendKeyFrame();
}

// Releases the frames below the new _released. With a range of 5 the first call sends the commands
// of frames 0 to 4; one for frame 5 waits for the next call. What is sent also goes into the
// history, for players who come back and for the record.
void Battle::SendKeyFrame() {
    if (_stage != Stage::Running) return;
    _released += _start.keyFrameRange;
    OnKeyFrame keyFrame{_released, {}};
    const auto end = _upcoming.lower_bound(_released);
    for (auto next = _upcoming.begin(); next != end; ++next) keyFrame.commands.push_back(next->second);
    _upcoming.erase(_upcoming.begin(), end);
    _history.insert(_history.end(), keyFrame.commands.begin(), keyFrame.commands.end());
    for (const Side& side : _sides) Push(ClientOf(side), side.isBehind ? OnKeyFrame{_released, {}} : keyFrame);

    // Counted from the start, so that no delay adds up.
    const long long next = _begun + static_cast<long long>(_released) * world().Transient<BattleWaits>().frame;
    // If 100 ms separate two key frames and this one ran 10 ms late, the next is due in 90 ms.
    After(static_cast<int>(next - world().ticks()), &Battle::SendKeyFrame);
}

void Battle::Take(Account& player, const Fight& wish) {
    if (_stage != Stage::Running || wish.paramsList.size() > mostParameters) return;
    // No honest client is further ahead.
    const int latest =
        _released + _start.clientStartDelay + _start.keyFrameRange + OnKeyFrameMsgHandler::networkDelayFrame();
    // A wish that comes too late moves to the first frame still open: with 20 released, one for
    // frame 12 runs in 20.
    int frame = std::clamp(wish.expectedExecuteFrame, _released, latest);
    // A player gets one command per frame, and further ones move on to his next free frame. Both
    // players may share a frame, which is why _upcoming is a multimap.
    const auto isTaken = [&] {
        const auto [first, last] = _upcoming.equal_range(frame);
        return std::any_of(first, last, [&](const auto& c) { return c.second.numberID == player.info.numberID; });
    };
    while (isTaken()) ++frame;
    // The clamp ends at latest, so a frame beyond it means that the player's own commands fill
    // those before it.
    if (frame > latest + mostWaiting) return;  // a flood; the other client would drown in it too
    _upcoming.emplace(frame, Command{frame, player.info.numberID, wish.paramsList, wish.type});
}

// Before the start a loss ends the battle; later it goes on without the player, who may still
// Return.
void Battle::Lose(Account& player) {
    if (isMatched()) {
        Session* other = ClientOf(Other(SideOf(player)));
        Push(other, OnLeave{player.info.numberID});
        if (_isInvited) Kick(other, DisconnectError::ReadyTimeout);  // others look for another opponent by themselves
        Finish();
    } else if (isRunning()) {
        Start(player);  // nobody waits for his scene
        _lastLoss = world().ticks();
        After(world().Transient<BattleWaits>().desertion, &Battle::DropDeserted);
    }
}

// Each loss sets its own timer, and only one that finds the full wait since the latest loss may
// end the battle. With losses at 0 s and 100 s, the timer at 300 s does nothing and the one at 400
// s decides. Nothing is settled then, so nobody wins or loses points.
void Battle::DropDeserted() {
    const bool isDeserted = !ClientOf(_sides[0]) && !ClientOf(_sides[1]) &&
                            world().ticks() - _lastLoss >= world().Transient<BattleWaits>().desertion;
    if (isRunning() && isDeserted) Finish();
}

void Battle::Return(Account& player) {
    SideOf(player).isBehind = true;
    Start(player);  // a client that comes back does not say so itself
}

// Clearing the flag and handing out the history belong together: commands released so far are in
// the list, later ones come with key frames, and none is missed or sent twice. The reference is to
// the live list, which grows with the next key frame.
const List<Command>& Battle::CatchUp(Account& player) {
    SideOf(player).isBehind = false;
    return _history;
}

void Battle::Report(Account& player, BattleResult result) {
    // Answers a report that comes after the decision. The list is empty if the battle ended
    // without being settled.
    if (_stage == Stage::Over && !_gameOver.playerResultStringList.empty()) return Push(player.fight, _gameOver);
    if (_stage != Stage::Running || result < BattleResult::Lose || result > BattleResult::PerfectLose) return;
    Side& side = SideOf(player);
    const bool isFirst = !side.result;
    // Until the decision a player may report again, and the last report counts.
    side.result = result;
    if (Other(side).result || Other(side).isSimulated)
        Decide();
    else if (isFirst)
        After(world().Transient<BattleWaits>().result, &Battle::Decide);
}

// Needs at least one report, from which a missing one is derived. Win and Lose agree; Win and Win
// do not, and become a draw for both.
void Battle::Decide() {
    if (_stage != Stage::Running) return;
    auto& [left, right] = _sides;
    if (!left.result) left.result = AsSeenByTheOther(*right.result);
    if (!right.result) right.result = AsSeenByTheOther(*left.result);
    const bool isDoubtful = *left.result != AsSeenByTheOther(*right.result);
    if (isDoubtful) {
        Protocol::AllPlayersReady start = _start;
        for (auto& info : start.playerInfoList) info.nickname.clear();  // no names in the log
        EngineLog("The players of a battle disagree, ", static_cast<int>(*left.result), " and ",
                  static_cast<int>(*right.result), ": ", ToJson(RecordOf(start, _history)));
        left.result = right.result = BattleResult::Draw;
    }
    // Registered before Settle changes anything. The reports stay in _sides, so DecideLater can
    // decide again without new ones.
    world().IfTakenBack([self = shared_from_this()] { self->DecideLater(); });
    Settle(isDoubtful);
    Finish();
}

void Battle::DecideLater() {
    _stage = Stage::Running;
    // Settle appends to the results, so the former ones have to go.
    _gameOver = {};
    for (const Side& side : _sides)
        if (Of(*side.account) == this) side.account->info.isGaming = 1;
    After(world().Transient<BattleWaits>().result, &Battle::Decide);
}

void Battle::Settle(bool isDoubtful) {
    const bool countsForLadder = _row.ResolveIntegral == 1 && !isDoubtful;
    FinishedBattle finished{{}, _start, _history, _released * LockStepEngine::frameInterval()};
    finished.summary = {.battleId = _start.battleID, .canReplay = 1, .gameMode = static_cast<int>(_gameMode)};
    _gameOver.fightAreaName = Str(_sides[0].account->info.numberID, "-", _sides[1].account->info.numberID);
    for (const Side& side : _sides) {
        Protocol::LoginData& info = world().FindAccount(side.account->info.numberID)->info;
        // Remembered before the points change: the gold depends on the grade in which the battle
        // was fought, and the history shows the points from before it.
        const int result = static_cast<int>(*side.result), formerIntegral = info.integral, formerGrade = info.grade;
        if (countsForLadder && !side.isSimulated) {  // else those near a good player would sink below him
            // Points do not fall below 0. Who loses with 10 points ends at 0, and the change he is
            // told is -10, not -20.
            info.integral = std::max(0, info.integral + PointsFor(*side.result));
            info.grade = GradeFor(info.integral);
        }
        if (_gameMode == GAME_MODE_CLIENT::ONE_VERSUS_ONE) ++info.totalBattleCount1v1;

        OnGameOver::PlayerResult told{info.numberID, info.integral - formerIntegral, info.integral, info.grade, result};
        told.ignoreComputeIntegral = isDoubtful;
        // Writes awards into told, so it has to run before told becomes text.
        const int gold = AwardBattle(*side.account, formerGrade, _gameMode, told);
        _gameOver.playerResultStringList.push_back(ToJson(told));
        finished.summary.playerList.push_back({.numberID = info.numberID,
                                               .nickname = info.nickname,
                                               .integral = formerIntegral,
                                               .portrait = info.portrait,
                                               .seat = &side == &_sides[0] ? 1 : 2,
                                               .result = result,
                                               .changeIntegral = told.changeIntegral,
                                               .previousGrade = formerGrade,
                                               .getGold = gold,
                                               .isAI = side.isSimulated});
        CountBattle(*side.account, static_cast<int>(_gameMode), IsWin(*side.result));
        if (_gameMode >= GAME_MODE_CLIENT::CHAMPIONSHIP_RANDOM) CountChampionshipBattle(*side.account, *side.result);
    }
    AddToHistory(world(), std::move(finished));
    for (const Side& side : _sides) Push(ClientOf(side), _gameOver);
    if (countsForLadder)
        for (const Side& side : _sides) TellGuildOfNews(*side.account);
}

// The accounts keep their pointer, so that a late Report still finds the result. A player who is
// already in another battle stays marked as gaming. The listener hears of the end even if the
// battle never began.
void Battle::Finish() {
    _stage = Stage::Over;
    for (const Side& side : _sides)
        if (Of(*side.account) == this) SetGaming(*side.account, false);
    if (_tell) _tell(ConsortiaFriendshipWarState::End);
}

}  // namespace ZQ::Server
