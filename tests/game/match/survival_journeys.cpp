// Two games fight with random orders, and in every battle one of them is cut off, killed or sent to sleep.
//   tools/journey Survival battles=100 seed=7

#include <algorithm>
#include <random>

#include "base/setting.h"
#include "base/text.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/units/team.h"
#include "engine/input.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "game/match/game_mgr.h"
#include "hand/other_game.h"
#include "hud/board_steps.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "server/battle.h"
#include "server/career.h"
#include "server/world.h"

namespace ZQ {
namespace {

// ---- In either game

struct Ending {
    // The hash and the frame must agree between two games of one battle, whereas the result is
    // told from each side's own view.
    std::uint64_t hash;
    BattleResult result;
    int frame;
};

// Reads the battle's managers, so it has to be called before the battle is left.
Ending EndingNow() {
    return {FightCommonMgr::instance->StateHash(), FightCommonMgr::instance->result(), LockStepHelper::curFrame()};
}

// The manager is tested for null first, and a lost connection counts as not taking orders. Other
// steps use this as the sign that a player is at the board.
bool TakesOrders() {
    const GameMgr* manager = GameMgr::Instance;
    return manager && manager->gameStart() && !manager->gameOver() && manager->isBattleUIOpen() &&
           GameStateController::instance->isConnected();
}

bool HasLeftTheBoard() { return Find("GameEnd") || Find("MainUIPanel"); }

// Needs a GameMgr, which is used here without a test for null.
bool IsNearItsEnd() {
    // A third of the hit points or less is weak: of 100, 33 is and 34 is not.
    const auto isWeak = [](const Team* team) { return team->hp() * 3 <= team->hpMax(); };
    return GameMgr::Instance->gameOver() || isWeak(PlayerMgr::instance->ownTeam()) ||
           isWeak(PlayerMgr::instance->competitorTeam());
}

// The list must not be empty, since the remainder is taken by its size. The reference points into
// the list and lives no longer than it. The engine's numbers are fixed by the standard, unlike
// those of the library's distributions, so a seed picks the same everywhere.
template <class T>
const T& AnyOf(std::mt19937& random, const std::vector<T>& all) {
    return all[random() % all.size()];
}

// Needs a running battle with at least one slot for the player's seat.
engine::Vec2 AnyOwnSlot(std::mt19937& random) {
    std::vector<int> ids;
    for (const auto& slot : SubStrateGroupData::allSubStrate())
        if (slot->seat() == PlayerMgr::instance->ownPlayer()->seat()) ids.push_back(slot->id());
    return OnScreen(PlaceOfSlot(AnyOf(random, ids)));
}

// A drag in few frames, since each costs turns of three processes.
void Throw(engine::Vec2 from, engine::Vec2 to) {
    PressAt(from);
    // The finger goes halfway and then to the target, with a frame after each step so that the
    // move is noticed. From (100, 100) to (300, 200) it passes (200, 150).
    for (const engine::Vec2 point : {(from + to) / 2.0f, to}) {
        engine::Input::Move(point);
        Frame();
    }
    Release(0);
}

// No touch waits for its target: the battle may end or stall under the finger.
void GiveAnyOrder(unsigned seed) {
    // Has to come first, because picking a slot reads the player of the running battle.
    if (!TakesOrders()) return;
    std::mt19937 random(seed);
    // Nodes whose name is a number, such as 11001, are cards, and the rest are buttons. A backHome
    // button takes precedence: it is tapped at once and the order is dropped.
    std::vector<engine::Vec2> cards, buttons;
    for (const Touchable& each : Touchables()) {
        if (each.node->name() == "backHome") return TapAt(each.point, 0);
        (ParseNumber<int>(each.node->name()) ? cards : buttons).push_back(each.point);
    }
    const engine::Vec2 slot = AnyOwnSlot(random);
    // Of eight values three throw a card, one taps a card, three tap a button and one taps the
    // slot. Without cards the first four fall through to the buttons, and without buttons as well
    // everything ends at the slot.
    const unsigned choice = random() % 8;
    if (choice < 3 && !cards.empty()) {
        Throw(AnyOf(random, cards), slot);
    } else if (choice < 4 && !cards.empty()) {
        TapAt(AnyOf(random, cards), 0);
    } else if (choice < 7 && !buttons.empty()) {
        TapAt(AnyOf(random, buttons), 0);
    } else {
        TapAt(slot, 0);
    }
}

void LeaveForMainScreen() {
    LeaveBattle();
    ClosePopups();
}

Ending WatchLastBattle() {
    Tap("RecordButton");
    Tap("RecordCell/view");
    if (!Until([] { return GameMgr::Instance && GameMgr::Instance->isBattleUIOpen(); })) GiveUp("no replay began");
    // The buttons are called again before the second tap, as they may have hidden themselves after
    // the first.
    for (int faster = 0; faster < 2; ++faster) {
        TapAt(At(667, 420));  // calls the buttons
        Tap("RecordGamePanel/TimeScale", 0.1f);
    }
    PlayToTheEnd();
    // Read before leaving, while the replayed battle still exists.
    const Ending ending = EndingNow();
    LeaveForMainScreen();
    return ending;
}

// ---- Beside the server

enum class Mishap { BattleCut, BothCut, Killed, Asleep };

class Survival : public Journey {
protected:
    struct Side {
        OtherGame game;
        int number = 0;
        int victories = 0;  // by its own game's word

        // The question is a template argument, so the function sent to the other game needs no
        // captures.
        template <bool (*question)()>
        bool Finds() {
            return game.Do([] { return question(); });
        }
    };

    void SetUp() override {
        Announce("not answered without a login");
        // Ten minutes without an opponent from the server, so that the two games meet each other.
        OnServer([](Server::World& world) { world.Transient<Server::BattleWaits>().opponent = 600'000; });
        for (Side& side : _sides)
            side.number = side.game.Do([] {
                LogIn();
                return Accout::numberID();
            });
    }

    // Gives 0 to limit - 1. The limit must be positive.
    int Below(int limit) { return static_cast<int>(_random() % static_cast<unsigned>(limit)); }

    // The first in the queue gets the left seat, so drawing the order varies the seats. Both must
    // be in the queue before either battle is awaited, or the first wait would have no opponent to
    // end it.
    void Meet() {
        const int left = Below(2);
        for (const int each : {left, 1 - left}) _sides[each].game.Do([] { BeginLadderMatch(); });
        for (Side& side : _sides) side.game.Do([] { AwaitBattle(); });
    }

    // A touch of each player. False: one of them is not at the board.
    bool GiveOrders() {
        // Gathered with &= and not &&, so the second player gets his touch even if the first is
        // away. Two seeds are thus drawn in each turn, whatever the screens show.
        bool areBothThere = true;
        for (Side& side : _sides)
            areBothThere &= side.game.Do([seed = static_cast<unsigned>(_random())] {
                GiveAnyOrder(seed);
                return TakesOrders();
            });
        return areBothThere;
    }

    // That, and two seconds.
    void PlayTurn() {
        // Either way the turn lasts two seconds: 4 frames of 0.5 or 20 of 0.1.
        const int frames = GiveOrders() ? 4 : 20;  // a login takes many
        for (int frame = 0; frame < frames; ++frame) Frame(2.0f / static_cast<float>(frames));
    }

    void Suffer(Side& side, Mishap mishap) {
        if (mishap == Mishap::Killed) {
            side.game.Kill();
            // The game stays dead for 0 to 1.9 seconds before it is started again.
            Wait(static_cast<float>(Below(20)) / 10);
            return side.game.Do([] { Start(); });
        }
        if (mishap == Mishap::Asleep) {
            side.game.isAsleep = true;
            // A sleep of up to 59 seconds. The flag has to be taken back before the game is asked
            // anything.
            Wait(static_cast<float>(Below(60)));
            side.game.isAsleep = false;
            // After waking, the game must catch up until nothing strays by 1 or more.
            EXPECT_TRUE(side.game.Do([] { return Until([] { return FurthestStray() < 1; }, 3); }));
            return;
        }
        // Cuts the connection outside the battle as well and then goes on to the battle's own,
        // which is the whole of the milder mishap.
        if (mishap == Mishap::BothCut) Cut(side.number);
        CutBattle(side.number);
    }

    // Anywhen in a battle of the usual length; in one that is about to end earlier, within its last stretch.
    void PlayUntilAnyMoment(Side& victim) {
        constexpr int usualTurns = 150, lastTurns = 8;
        int turns = Below(usualTurns);
        // Up to 149 turns, or 298 seconds, unless the end comes near. Turns left over tell the
        // next loop that this one stopped early; it then draws up to 7 more, so that the mishap
        // can also hit the final stretch.
        for (; turns > 0 && !victim.Finds<IsNearItsEnd>(); --turns) PlayTurn();
        for (turns = turns ? Below(lastTurns) : 0; turns > 0 && victim.Finds<TakesOrders>(); --turns) PlayTurn();
        GiveOrders();  // which may still be on their way
        // Up to 9 frames of 0.05 seconds shift the mishap to a point between sending and arrival
        // of the last orders.
        for (int frames = Below(10); frames > 0; --frames) Frame(0.05f);
    }

    // False: the battle has ended before the mishap's moment.
    bool Fight(Mishap mishap) {
        constexpr int mostTurns = 300;
        Side& victim = _sides[Below(2)];
        PlayUntilAnyMoment(victim);
        // Noted before the mishap, since afterwards the victim may be away from the board although
        // the battle goes on.
        const bool isRunning = victim.Finds<TakesOrders>();
        if (isRunning) Suffer(victim, mishap);
        for (int turns = 0; !_sides[0].Finds<HasLeftTheBoard>() || !_sides[1].Finds<HasLeftTheBoard>(); ++turns) {
            // 300 turns of two seconds allow ten minutes after the mishap.
            if (turns == mostTurns) GiveUp("the battle does not end");
            PlayTurn();
        }
        return isRunning;
    }

    void ExpectBooked(Side& side, int battles) {
        // Filled on the server's side and then passed by value, because the other game can't reach
        // variables of this one.
        int gold = 0, points = 0;
        const auto look = [&](Server::Account& account) {
            EXPECT_EQ(account.Of<Server::Career>().battles, battles);
            EXPECT_EQ(account.Of<Server::Career>().victories, side.victories);
            EXPECT_EQ(account.info.isGaming, 0);
            gold = account.info.gold, points = account.info.integral;
        };
        OnAccount(look, side.number);
        side.game.Do([gold, points] {
            // The outcome of the wait is ignored on purpose: the comparison after it reports the
            // two numbers.
            Until([=] { return Accout::gold() == gold; });  // it may still be flying
            EXPECT_EQ(Accout::gold(), gold);
            EXPECT_EQ(Accout::intergral(), points);
        });
    }

    // One side is enough, as both share the battle on the server. It is asked while the players
    // are still in it.
    int CommandsOfLastBattle() {
        int count = 0;
        const auto look = [&](Server::Account& account) {
            count = static_cast<int>(Server::Battle::Of(account)->CatchUp(account).size());
        };
        OnAccount(look, _sides[0].number);
        return count;
    }

    Side _sides[2];
    // The mishap's moment, the victim, the seats and the touches are drawn from here, so the seed
    // setting is what varies a run.
    std::mt19937 _random{static_cast<unsigned>(SettingInt("seed", 1))};
};

TEST_F(Survival, BattlesEndAlikeAreBookedOnceAndReplay) {
    constexpr Mishap mishaps[] = {Mishap::Killed, Mishap::Asleep, Mishap::BattleCut, Mishap::Killed,
                                  Mishap::BothCut};
    int battle = 0, survived = 0, commands = 0;
    while (survived < SettingInt("battles", 2) && !HasFailure()) {
        SCOPED_TRACE(Str("battle ", ++battle));
        Meet();
        // The index moves on only when a mishap took place. A battle that ended too early is
        // followed by one with the same mishap, and the loop runs until enough have been survived
        // or something fails.
        survived += Fight(mishaps[survived % std::size(mishaps)]);

        const auto ending = [] {
            if (!Find("GameEnd")) GiveUp("the battle has ended without this player");
            return EndingNow();
        };
        const Ending one = _sides[0].game.Do(ending), other = _sides[1].game.Do(ending);
        EXPECT_EQ(one.hash, other.hash);
        EXPECT_EQ(one.frame, other.frame);
        // Comparing both ways round catches two winners as well as two losers.
        EXPECT_EQ(IsWin(one.result), IsLoss(other.result));
        EXPECT_EQ(IsLoss(one.result), IsWin(other.result));
        _sides[0].victories += IsWin(one.result);
        _sides[1].victories += IsWin(other.result);
        commands += CommandsOfLastBattle();

        for (Side& side : _sides) side.game.Do([] { LeaveForMainScreen(); });
        // The replay is computed from the recorded orders, on either side, and must reach the
        // state of the live battle.
        EXPECT_EQ(_sides[Below(2)].game.Do([] { return WatchLastBattle(); }).hash, one.hash);
        // Booked after the replay, so a replay that counted as a battle would show here. The
        // number includes battles that ended before their mishap.
        for (Side& side : _sides) ExpectBooked(side, battle);
    }
    EXPECT_GT(commands, 4 * battle) << "the touches give hardly any orders";
    std::printf("%d battles, %d of them with a mishap; %d commands\n", battle, survived, commands);
}

}  // namespace
}  // namespace ZQ
