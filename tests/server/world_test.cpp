// How requests reach their answers, whatever these do.

#include "net/messages/card.h"
#include "net/messages/championship.h"
#include "net/messages/user.h"
#include "server/holdings.h"
#include "server/simulated.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Server::Override;

struct Enter {
    static constexpr std::string_view InterfaceName = "fight.testHandler.enter";
    using Reply = Protocol::PlainReply;
    int numberID = 0;
};
BOOST_DESCRIBE_STRUCT(Enter, (), (numberID))

struct OnSpent {
    static constexpr std::string_view InterfaceName = "on_test_spent";
    int left = 0;
};
BOOST_DESCRIBE_STRUCT(OnSpent, (), (left))

struct Spend {
    static constexpr std::string_view InterfaceName = "scene.testHandler.spend";
    static constexpr auto flags = Protocol::Resend;
    struct Reply : Protocol::PlainReply {
        int left = 0;
    };
    int gold = 0;
    // Drawn when a Spend is made, so a copy or a second sending is the same report, while a fresh
    // Spend{100} is a new one.
    int reportNumber = Protocol::NewReportNumber();
};
BOOST_DESCRIBE_STRUCT(Spend::Reply, (Protocol::PlainReply), (left))
BOOST_DESCRIBE_STRUCT(Spend, (), (gold, reportNumber))

class WorldTest : public ServerTest {
protected:
    WorldTest() {
        // A static, because the fixture is built anew for each test while the handlers need
        // registering only once in a process.
        static const bool registered = [] {
            using namespace Server;
            Register<Enter, OnSpent, Spend>();
            Handle<Enter>(
                [](Session& session, const Enter& request) -> Enter::Reply {
                    if (!session.world.EnterFight(session, request.numberID)) return Refuse("no");
                    return Done;
                },
                Access::Everyone);
            Handle<Spend>([](Session& session, const Spend& request) -> Spend::Reply {
                // A reference into the account: the subtraction below is the booking itself. A
                // refusal returns before it and so neither takes gold nor pushes.
                int& gold = session.account->info.gold;
                if (gold < request.gold) return Refuse("no");
                gold -= request.gold;
                Push(*session.account, OnSpent{gold});
                return {Done, gold};
            });
            return true;
        }();
        (void)registered;
        // An account that no connection logs in to, for tests that need a player who is absent.
        server.Do([](Server::World& world) { world.NewAccount(); });  // 10001
    }
    // An order holds for its route until another replaces it; an empty Override gives the handler
    // its say again.
    void Order(std::string_view route, const Override& order) {
        server.Do([&](Server::World& world) { world.overrides[std::string(route)] = order; });
    }
};

TEST_F(WorldTest, AConnectionToABattleSpeaksForThePlayerOnlyThere) {
    Player ann(*this, "ann"), battle(*this), later(*this), last(*this);
    const int number = ann.info.numberID;
    EXPECT_EQ(battle.Ask(Enter{10001})->code, 0);  // nobody is logged in there
    EXPECT_EQ(ann.Ask(Enter{number})->code, 0);    // not on the same connection
    EXPECT_EQ(battle.Ask(Enter{number})->code, 1);
    // The same connection may enter its battle twice without losing it.
    EXPECT_EQ(battle.Ask(Enter{number})->code, 1);
    // Having entered a battle is no login: a request for the scene gets no answer here.
    EXPECT_FALSE(battle.Ask(Spend{1}, 100));

    // A newer connection takes the battle over, and the server closes the one before.
    EXPECT_EQ(later.Ask(Enter{number})->code, 1);
    EXPECT_TRUE(Until([&] { return !battle.closed.empty(); }));
    // Logging in as bob must not disturb ann, whose battle this connection held until now.
    later.Login("bob");
    EXPECT_TRUE(ann.Ask(Spend{1}));
    ann.Leave();
    // Asked repeatedly, since the server learns of ann's leaving at a time of its own.
    EXPECT_TRUE(Until([&] { return last.Ask(Enter{number})->code == 0; }));
}

TEST_F(WorldTest, AnUnreadableRequestClosesItsConnectionAndLeavesNoTrace) {
    Player ann(*this, "ann"), bob(*this, "bob");
    ann.Send(UserHandler::UpdateNickname::InterfaceName, R"({"nickname":"not enciphered"})");
    EXPECT_TRUE(Until([&] { return !ann.closed.empty(); }));
    EXPECT_TRUE(bob.Ask(Spend{1}));
    // The whole log is compared: one line for ann, and nothing about bob, whose request was served
    // as usual.
    EXPECT_EQ(log, std::vector<std::string>{"connection closed for an unreadable request: "
                                            "sceneConnector.userHandler.updateNickname cannot decipher nickname"});
}

TEST_F(WorldTest, NobodyGetsTheNumberOfAnother) {
    server.Do([](Server::World& world) {
        const std::string name = world.FindAccount(Server::firstSimulated)->info.nickname;
        // Ends when a newcomer's number reaches or passes firstSimulated, so the numbers handed
        // out have by then met those of the simulated players. Each must exceed the one before,
        // which also rules out duplicates among the newcomers.
        for (int number = 0; number < Server::firstSimulated;) {
            const Server::Account& newcomer = world.NewAccount();
            EXPECT_GT(newcomer.info.numberID, number);
            number = newcomer.info.numberID;
        }
        EXPECT_EQ(world.FindAccount(Server::firstSimulated)->info.nickname, name);
    });
}

TEST_F(WorldTest, PushesFollowTheReplyThatCausedThem) {
    Player ann(*this, "ann");
    // The reply is held back, which gives the push every chance to overtake it.
    Order(Spend::InterfaceName, {Override::Kind::Delay, 100});
    EXPECT_EQ(ann.Ask(Spend{100})->left, 900);
    EXPECT_EQ(ann.Hear<OnSpent>()->left, 900);
    // Only 900 are left of the 1000 at the start, so this is refused, and no push may follow.
    EXPECT_EQ(ann.Ask(Spend{1000})->errorMsg, "no");
    EXPECT_FALSE(ann.Hear<OnSpent>(50));
}

TEST_F(WorldTest, AReportThatComesAgainIsNotBookedAgain) {
    auto ann = std::make_unique<Player>(*this, "ann");
    const Spend first{100}, second{100};
    EXPECT_EQ(ann->Ask(first)->left, 900);
    EXPECT_EQ(ann->Ask(second)->left, 800);
    // The new player logs in before the assignment destroys the old one, so the reports must be
    // remembered beyond a single connection.
    ann = std::make_unique<Player>(*this, "ann");
    // The old answer comes again, 900, though the account holds 800 by now. Had a repeat been
    // booked, the fresh Spend below would leave less than 700.
    EXPECT_EQ(ann->Ask(first)->left, 900);
    EXPECT_EQ(ann->Ask(second)->left, 800);
    EXPECT_EQ(ann->Ask(Spend{100})->left, 700);
    Player bob(*this, "bob");
    // The same report number from another player is a new report: 1000 - 100 = 900.
    EXPECT_EQ(bob.Ask(first)->left, 900);
}

TEST_F(WorldTest, TestsCanSpoilAnyAnswer) {
    Player ann(*this, "ann");
    using Ask = UserHandler::GetKnapsackInfo;
    Order(Ask::InterfaceName, {Override::Kind::Refuse, 7, R"({"content":"c","title":"t"})"});
    const auto refused = ann.Ask(Ask{});
    EXPECT_EQ(refused->code, 7);
    EXPECT_EQ(refused->errorMsg, R"({"content":"c","title":"t"})");
    Order(Ask::InterfaceName, {Override::Kind::Silence});
    EXPECT_FALSE(ann.Ask(Ask{}, 50));
    Order(Ask::InterfaceName, {Override::Kind::Delay, 100});
    // The wait of 50 ends before the delay of 100, so the answer comes too late for this call.
    EXPECT_FALSE(ann.Ask(Ask{}, 50));
    Order(Ask::InterfaceName, {});
    EXPECT_EQ(ann.Ask(Ask{})->code, 1);
    Order(Ask::InterfaceName, {Override::Kind::Kick, 0, "ServerMaintaining"});
    EXPECT_FALSE(ann.Ask(Ask{}));
    EXPECT_TRUE(Until([&] { return ann.closed == "ServerMaintaining"; }));
    Player bob(*this, "bob");
    Order(Ask::InterfaceName, {Override::Kind::Close});
    EXPECT_FALSE(bob.Ask(Ask{}));
}

TEST_F(WorldTest, TimesOfStarterAnswersLieAheadWheneverTheyAreAsked) {
    Player ann(*this, "ann");
    constexpr long long hour = 3'600'000;  // at whose beginning the championship begins
    // The second round, an hour later, must move the end along by an hour. With now at 5,400,000
    // the hour began at 3,600,000, and 48 hours more give 176,400,000.
    for (int twice = 0; twice < 2; ++twice, now += hour)
        EXPECT_EQ(ann.Ask(ChampionshipHandler::InitChampionship{})->endTimestamp, Str(now / hour * hour + 48 * hour));
}

TEST_F(WorldTest, AwardsAreBookedAsClientsDo) {
    server.Do([this](Server::World& world) {
        Server::Account& account = *world.FindAccount(10001);
        const auto& holdings = Server::HoldingsOf(account);
        const int gold = account.info.gold, cards = holdings.cards.at(1).count;
        const auto award = [](AwardType type, int detail, int description, List<Protocol::Card> cards = {}) {
            return Protocol::Award{static_cast<int>(type), detail, description, std::move(cards), "60000"};
        };
        // The box has an unknown description as well, yet its cards are booked one by one: two of
        // card 1, three of card 2, while card 999 is passed over. The two month cards add up,
        // 60,000 each, to an expiry 120,000 after now.
        Server::Give(account,
                     {award(AwardType::Gold, 50, 1), award(AwardType::Gold, 70, 999),
                      award(AwardType::Box, 1, 999, {{1, 2}, {2, 3}, {999, 1}}), award(AwardType::MonthCard, 1, 4),
                      award(AwardType::MonthCard, 1, 4), award(AwardType::Horn, 2, 6)});
        EXPECT_EQ(account.info.gold, gold + 50);  // a kind without a description is skipped
        EXPECT_EQ(holdings.cards.at(1).count, cards + 2);
        EXPECT_EQ(holdings.cards.at(2).level, 1);
        EXPECT_FALSE(holdings.cards.contains(999));
        EXPECT_EQ(holdings.props.at(0).propsExpiredTime, Str(now + 120'000));
        EXPECT_EQ(holdings.props.at(3).propsCount, 5);
    });
}

}  // namespace
}  // namespace ZQ
