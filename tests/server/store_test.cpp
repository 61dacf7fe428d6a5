// The server remembers: over its end, its sudden death and a full disk.

#include <SQLiteCpp/SQLiteCpp.h>
#include <fcntl.h>
#include <gmock/gmock.h>
#include <spawn.h>
#include <sys/wait.h>

#include <csignal>
#include <random>
#include <set>

#include "full_disk.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"
#include "net/messages/guild.h"
#include "net/messages/history.h"
#include "net/messages/mail.h"
#include "net/messages/shop.h"
#include "net/messages/training.h"
#include "server/daily.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/history.h"
#include "server/holdings.h"
#include "server/local_server.h"
#include "server/mail.h"
#include "server/match.h"
#include "server/outside_player.h"
#include "server/world.h"
#include "server_fixture.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using namespace Protocol::ServerInterFace::SceneConnector;
using Server::Account;
using Server::Store;
using Server::World;

// Runs a server that a test can stop and start over the same file. Between the two a test may
// change the file by SQL, or leave the place to a server in a process of its own.
class Remembering : public NetTest, public PlayersGround {
protected:
    // The tables are loaded before the first server starts.
    Remembering() {
        StaticDataLoader::LoadAllJson();
        Restart();
    }
    // The time limit in the second argument is not used here.
    bool Until(const std::function<bool()>& holds, int) override { return NetTest::Until(holds); }
    // The server of the fixture goes first. A test that wants to reach the separate process must
    // therefore reset server beforehand.
    int port() const override { return server ? server->port() : portOfProcess; }
    // The old server must be gone before the next one starts, because a file in use is refused.
    // The clock is a function that reads now at each call, so a test can move the time of a
    // running server.
    void Restart() {
        server.reset();
        server.emplace(
            0, [this] { return now.load(); }, 1);
    }
    // The account must exist. Its reference is meant for the action only and should not be kept
    // beyond it.
    void OnAccount(int number, const std::function<void(Account&)>& action) {
        server->Do([&](World& world) { action(*world.FindAccount(number)); });
    }

    const SourceContent content;
    // Atomic, because the server may read the time while the test changes it. It stands before
    // server and so is destroyed after it, which the clock function needs.
    std::atomic<long long> now = 1'700'000'000'000;
    std::optional<LocalServer> server;
    int portOfProcess = 0;
};

TEST(KeptKinds, HaveNamesOfTheirOwnAndNothingThatCannotBeWritten) {
    std::set<std::string_view> names;
    for (const Server::KeptKind* kind : Server::KeptKind::All()) {
        // insert reports false for a name that is there already. The name is what tells the kinds
        // apart in the file.
        EXPECT_TRUE(names.insert(kind->name).second) << kind->name;
        EXPECT_TRUE(IsWritable(kind->type())) << kind->name;
    }
    // Without this the test would also pass if the list of kinds were empty.
    EXPECT_TRUE(names.contains("holdings"));
}

TEST_F(Remembering, AllThatWasBookedOutlastsTheServerButNoBattle) {
    // Collects whole replies as JSON, so that one comparison covers every field in them. The board
    // is kept out of it, because an open invitation to a battle is meant to disappear from there.
    const auto whatAnnKnows = [](Player& ann) {
        return std::vector{ToJson(*ann.Ask(CardHandler::CardList{})), ToJson(*ann.Ask(MailHandler::GetMailList{})),
                           ToJson(*ann.Ask(Scene::FriendHandler::InitFriendsList{})),
                           ToJson(*ann.Ask(Scene::UnionHandler::GetOwnUnionMembers{})),
                           ToJson(*ann.Ask(HistoryHandler::GetHistory1V1List{10}))};
    };
    const auto board = [](Player& ann) { return ToJson(*ann.Ask(Scene::UnionHandler::InitUnion{})); };
    Player ann(*this, "ann");
    const int number = ann.info.numberID;
    OnAccount(number, [&](Account& account) {
        // Enough of both currencies for the box and the guild below.
        account.info.gold = account.info.jewel = 100'000;
        // Pretends that ann is in a battle. No battle survives the server, so the mark must be
        // cleared after the start.
        account.info.isGaming = 1;
        // Puts one battle into the history; otherwise the list compared below would be empty.
        Server::FinishedBattle battle;
        battle.summary.playerList.push_back({number, "Ann"});
        Server::AddToHistory(account.world, battle);
    });
    ASSERT_EQ(ann.Ask(ShopHandler::BuyBox{2})->code, 1);
    ASSERT_EQ(ann.Ask(UnionHandler::CreateUnion{"Mimes", "Quiet", 1, 1, 0})->code, 1);
    ASSERT_EQ(ann.Ask(Scene::UnionHandler::SendChatMsg{"see you"})->code, 1);
    ASSERT_EQ(
        ann.Ask(Scene::UnionHandler::SendUnionGameInvitation{
                    .gameMode = static_cast<int>(GAME_MODE_CLIENT::UNION_MATCH_ONE), .grade = 1, .slogan = "en garde"})
            ->code,
        1);
    // Taken after the last booking, so it holds what the next server has to know.
    const auto before = whatAnnKnows(ann);
    std::size_t accounts = 0;
    server->Do([&](World& world) { accounts = world.accounts().size(); });

    Restart();
    Player again(*this, "ann");
    EXPECT_EQ(again.info.numberID, number);
    // The mark set above is gone, while the rest of what was booked is compared as a whole.
    EXPECT_EQ(again.info.isGaming, 0);
    EXPECT_EQ(whatAnnKnows(again), before);
    // The chat message is kept but the invitation to a battle is not.
    EXPECT_THAT(board(again), testing::AllOf(testing::HasSubstr("see you"), Not(testing::HasSubstr("en garde"))));
    // Neither the login of ann nor the start itself has added an account.
    server->Do([&](World& world) { EXPECT_EQ(world.accounts().size(), accounts); });
    // New numbers go on behind the old ones, so no old account can be taken over.
    EXPECT_GT(Player(*this, "bob").info.numberID, number);
    EXPECT_THAT(log, testing::IsEmpty());
}

TEST_F(Remembering, ABattleThatEndsWithTheServerIsCalledOffByMail) {
    const auto mails = [](Player& player) {
        const auto list = player.Ask(MailHandler::GetMailList{})->mails;
        return std::ranges::count(list, "IDS_Mail_Called_Off", &MailHandler::GetMailList::Reply::Mail::title);
    };
    {
        // eve takes no part in the battle; she shows that the mail goes to the two players only.
        Player ann(*this, "ann"), bob(*this, "bob"), eve(*this, "eve");
        server->Do([&](World& world) {
            Server::StartInvitedMatch(*world.FindAccount(ann.info.numberID), *world.FindAccount(bob.info.numberID),
                                      static_cast<int>(GAME_MODE_CLIENT::FRIEND_MATCH_ONE), 1);
        });
        // The battle has connections of its own, besides those that the players logged in with.
        Player anns(*this), bobs(*this);
        for (const auto& [player, fight] : {std::pair{&ann, &anns}, {&bob, &bobs}}) {
            const GameConnector::EntryHandler::EnterFightAreaAfterInvited entry{player->info.numberID};
            ASSERT_EQ(fight->Ask(entry)->code, 1);
            // Both are ready, so the battle is under way when the block ends and the connections
            // close.
            ASSERT_EQ(fight->Ask(Fight::FightHandler::Ready{})->code, 1);
        }
    }
    // The first start sends the mail. The second must not send it again, so the count stays at 1.
    for (int start = 0; start < 2; ++start) {
        Restart();
        Player ann(*this, "ann"), bob(*this, "bob"), eve(*this, "eve");
        EXPECT_EQ(mails(ann), 1);
        EXPECT_EQ(mails(bob), 1);
        EXPECT_EQ(mails(eve), 0);
    }
}

TEST_F(Remembering, TheFileIsPrivateAndHoldsNothingThatOpensAnAccount) {
    Player ann(*this, "device-of-ann"), bob(*this);
    ASSERT_EQ(bob.Ask(UserHandler::Register{"bob", "digest-of-bob"})->code, 1);
    Restart();
    // The login works after a restart, so what is needed to check it was kept, though the digest
    // itself is not in the file.
    EXPECT_EQ(Player(*this).Ask(UserHandler::Login{"bob", "digest-of-bob"})->code, 1);
    // Closing the database brings its write-ahead log into the main file, so the search below sees
    // what was written.
    server.reset();
    using std::filesystem::perms;
    // The comparison is exact: reading and writing for the owner and nothing for anybody else.
    EXPECT_EQ(std::filesystem::status(Store::Path()).permissions(), perms::owner_read | perms::owner_write);
    for (const char* secret : {"device-of-ann", "digest-of-bob"})
        EXPECT_EQ(ReadWholeFile(Store::Path())->find(secret), std::string::npos) << secret;
}

TEST_F(Remembering, OldAccountsGetWhatTheStarterHasGainedOnce) {
    // Only the sizes are compared, which is enough to notice a thing that is still missing or was
    // added twice.
    const auto counts = [](Player& ann) {
        return std::vector{ann.Ask(CardHandler::CardList{})->cardList.size(),
                           ann.Ask(MailHandler::GetMailList{})->mails.size(),
                           ann.Ask(TrainingHandler::GetTrainingInfo{})->chapterList.size(),
                           ann.Ask(TrainingHandler::GetTrainingInfo{})->chapterList[0].stageData.size()};
    };
    Player ann(*this, "ann");
    const auto full = counts(ann);
    // The server must let go of the file before the test writes to it.
    server.reset();
    // Takes away one card, one mail, the last chapter and the last stage of the first chapter. In
    // SQLite [#-1] is the last element, and json_remove passes over a path that does not exist, so
    // the statement can run over rows of every kind.
    SQLite::Database(Store::Path(), SQLite::OPEN_READWRITE).exec(R"(UPDATE kept SET json = json_remove(json,
        '$.cards.1', '$.mails[0]', '$.academy.chapterList[#-1]', '$.academy.chapterList[0].stageData[#-1]'))");
    // The first start fills the gaps; the second would show if it did so again.
    for (int start = 0; start < 2; ++start) {
        Restart();
        Player again(*this, "ann");
        EXPECT_EQ(counts(again), full);
    }
}

TEST_F(Remembering, AnOlderFileGainsTheSimulatedPlayersThatItLacksOnce) {
    const auto guilds = [](Player& ann) {
        std::string list;
        const auto reply = ann.Ask(UnionHandler::GetRecommendedUnions{10});
        for (const auto& guild : reply->unionInfoList) list += Str(guild.unionNickname, ':', guild.peopleCount, ' ');
        return list;
    };
    Player ann(*this, "ann"), bob(*this, "bob");
    ASSERT_EQ(ann.Ask(UnionHandler::JoinUnion{1})->code, 1);
    ASSERT_EQ(bob.Ask(UnionHandler::CreateUnion{"Mimes", "Quiet", 1, 1, 0})->code, 1);
    // ann's guild stays in the file, so its board must not gain a message when the other players
    // are added.
    const std::string board = ToJson(*ann.Ask(Scene::UnionHandler::InitUnion{}));
    server.reset();
    // Removes ten simulated players and three of their guilds. Owners are compared as text, which
    // agrees with their order as numbers here because they have the same length. AND binds before
    // OR, so only guilds are removed by the short numbers.
    SQLite::Database(Store::Path(), SQLite::OPEN_READWRITE).exec(R"(DELETE FROM kept
        WHERE owner BETWEEN '20003' AND '20012' OR kind = 'guild' AND owner IN ('2', '3', '4'))");
    for (int start = 0; start < 2; ++start) {
        Restart();
        Player again(*this, "ann");
        // Commedia has its two simulated members and ann. The three guilds that were put back have
        // 4 + 3 + 3 = 10 members, the ten players who had been removed.
        EXPECT_EQ(guilds(again), "Commedia:3 Mimes:1 Lanterns:4 OldGuard:3 Dragons:3 ");
        EXPECT_EQ(ToJson(*again.Ask(Scene::UnionHandler::InitUnion{})), board);
        // Twelve simulated players, ann and bob, after the second start too.
        server->Do([](World& world) { EXPECT_EQ(world.accounts().size(), 14u); });
    }
}

TEST_F(Remembering, AListReadsOnlyItsOwnBattlesAlsoOfAFileWithoutShelves) {
    // This player disconnects at once; only the account and its number are needed.
    const int number = Player(*this, "ann").info.numberID;
    server->Do([&](World& world) {
        // The battles get the numbers 1 to 4 in this order: ann's are 1 and 3, and grade 2 was
        // played in 3 and 4.
        for (const auto& [player, grade] : {std::pair{number, 1}, {20001, 3}, {number, 2}, {20001, 2}}) {
            Server::FinishedBattle battle;
            battle.summary.gameMode = 1;
            battle.summary.playerList.push_back({.numberID = player, .previousGrade = grade});
            Server::AddToHistory(world, battle);
        }
    });
    const auto ids = [](const auto& reply) {
        std::vector<int> ids;
        for (const auto& entry : reply.value().history1V1List) ids.push_back(entry.recordId);
        return ids;
    };
    // The second battle is in none of these lists, so it may as well be unreadable.
    for (const char* change : {"DELETE FROM kept WHERE kind IN ('battleShelf', 'shelvedBattles')",
                               "UPDATE kept SET json = '?' WHERE kind = 'battle' AND owner = '2'"}) {
        // Names the statement in a failure message, since both rounds share the checks below.
        SCOPED_TRACE(change);
        server.reset();
        SQLite::Database(Store::Path(), SQLite::OPEN_READWRITE).exec(change);
        Restart();
        Player ann(*this, "ann");
        // Her own battles, the newest first.
        EXPECT_THAT(ids(ann.Ask(HistoryHandler::GetHistory1V1List{20})), testing::ElementsAre(3, 1));
        // Grade 2 only, whoever played.
        EXPECT_THAT(ids(ann.Ask(HistoryHandler::GetTVList{2, 20, 1})), testing::ElementsAre(4, 3));
        // -1 takes any grade, but the limit of two is reached before battle 2 would have to be
        // read.
        EXPECT_THAT(ids(ann.Ask(HistoryHandler::GetTVList{-1, 2, 1})), testing::ElementsAre(4, 3));
    }
    // Had a list opened the unreadable battle, the log would tell.
    EXPECT_THAT(log, testing::IsEmpty());
}

TEST_F(Remembering, SimulatedPlayersAnswerWhatTheyWereThinkingAbout) {
    // The guild lets nobody in without consent, so both requests wait for an answer by simulated
    // players.
    constexpr int isabella = 20003, herGuild = 2;
    Player ann(*this, "ann");
    ASSERT_EQ(ann.Ask(Scene::FriendHandler::SendAddFriendMsg{isabella})->code, 1);
    ASSERT_EQ(ann.Ask(UnionHandler::JoinUnion{herGuild})->code, 1);
    Restart();
    // Nothing waits after the restart: the friendship and the membership must be booked by the
    // time this action runs.
    OnAccount(ann.info.numberID, [&](Account& account) {
        EXPECT_TRUE(Server::FriendsOf(account).contains(isabella));
        EXPECT_EQ(Server::GuildNameOf(account), "Lanterns");
    });
}

TEST_F(Remembering, AFailedWriteRefusesAndChangesNothing) {
    Player ann(*this, "ann"), bob(*this);
    const std::string cards = ToJson(*ann.Ask(CardHandler::CardList{}));
    {
        // Writing fails for as long as this object lives, so the block sets the limits of the full
        // disk.
        const FullDisk full(1);
        EXPECT_EQ(ann.Ask(ShopHandler::BuyBox{2})->errorMsg, "IDS_Server_Write_Failed");
        EXPECT_EQ(bob.Ask(UserHandler::Register{"bob", "digest"})->errorMsg, "IDS_Server_Write_Failed");
        // Reading still works, and the box that could not be booked has added no card.
        EXPECT_EQ(ToJson(*ann.Ask(CardHandler::CardList{})), cards);
    }
    // The price must not be missing either, which ann's reply about cards would not show.
    OnAccount(ann.info.numberID, [&](Account& account) { EXPECT_EQ(account.info.jewel, ann.info.jewel); });
    EXPECT_EQ(ann.Ask(ShopHandler::BuyBox{2})->code, 1);
    // The refused attempt has not used up the name, so the same registration now succeeds.
    EXPECT_EQ(bob.Ask(UserHandler::Register{"bob", "digest"})->code, 1);
}

TEST_F(Remembering, AFileThatCannotBeUsedStaysAsItIs) {
    using Reason = Store::Failure::Reason;
    // Tries to start a second server on the file and returns why it was refused. In every case it
    // must open no port and leave the file as it was, byte for byte.
    const auto refusal = [] {
        const std::string before = *ReadWholeFile(Store::Path());
        const LocalServer second(0);
        EXPECT_EQ(second.port(), 0);
        // Compared outside of the macro, as EXPECT_EQ would print both files on a failure.
        EXPECT_TRUE(*ReadWholeFile(Store::Path()) == before);
        return second.failure() ? std::optional(second.failure()->reason) : std::nullopt;
    };
    Player(*this, "ann");
    // The server of the fixture is still running and holds the file.
    EXPECT_EQ(refusal(), Reason::InUse);
    server.reset();
    const std::string whole = *ReadWholeFile(Store::Path());
    // Starts from the undamaged copy each time, so one damage never hides behind another.
    const auto edit = [&](const char* statement) {
        WriteWholeFile(Store::Path(), whole);
        SQLite::Database(Store::Path(), SQLite::OPEN_READWRITE).exec(statement);
    };
    // A file with a higher version is told apart from a broken one.
    edit("PRAGMA user_version = 99");
    EXPECT_EQ(refusal(), Reason::Newer);
    // Except for the last one, these leave a database with its table, and what is wrong is in the
    // rows: JSON that ends too early, a player who is missing, or two rows that disagree. In one
    // of them player 20001 claims guild 2 while guild 1 still lists that number as a member.
    for (const char* damage :
         {"UPDATE kept SET json = '{' WHERE kind = 'account'", "UPDATE kept SET json = '{' WHERE kind = 'holdings'",
          "DELETE FROM kept WHERE kind = 'account' AND owner = '20002'",     // a member and a friend
          R"(INSERT INTO kept VALUES ('fighting', '', '{"players":[7]}'))",  // nobody has that number
          "UPDATE kept SET json = json_set(json, '$.members', json('{}')) WHERE kind = 'guild' AND owner = '1'",
          "UPDATE kept SET json = json_set(json, '$.guild', 2) WHERE kind = 'guild member' AND owner = '20001'",
          "UPDATE kept SET json = json_replace(json, '$.board[#-1].content', '') WHERE kind = 'guild' AND owner = '1'",
          "UPDATE kept SET owner = '0' WHERE kind = 'guild' AND owner = '1'", "DROP TABLE kept"}) {
        edit(damage);
        EXPECT_EQ(refusal(), Reason::Damaged) << damage;
    }
    std::string otherKey = whole;
    // Changes a single bit in the third byte after the word, so the length and nearly all of the
    // content stay the same.
    otherKey[otherKey.find("identity") + 10] ^= 1;
    // Beside the changed key: a good beginning followed by rubbish, a file without its first 100
    // bytes, which are the header of SQLite, an empty one and a single letter. An empty file
    // counts as damaged, while a missing one is simply begun anew.
    for (const std::string& damaged : {whole.substr(0, 4096) + std::string(whole.size() - 4096, 'x'), whole.substr(100),
                                       otherKey, std::string(), std::string("S")}) {
        WriteWholeFile(Store::Path(), damaged);
        EXPECT_EQ(refusal(), Reason::Damaged) << damaged.size();
    }
    edit("DELETE FROM kept WHERE owner BETWEEN '20010' AND '20012' OR kind = 'guild' AND owner = '4'");
    {
        const FullDisk full(1);  // the server would add them
        EXPECT_EQ(refusal(), Reason::Unwritable);
    }
    // This is valid JSON, but a list where an object is needed. The server still starts, unlike
    // with the broken JSON above, and the fault shows only when ann logs in.
    edit("UPDATE kept SET json = '[]' WHERE kind = 'holdings'");
    Restart();
    EXPECT_EQ(Player(*this).Ask(QuickLoginHandler::AppleLoginWithUniqueID{1, "ann", "Android", "China", "1"})->errorMsg,
              "IDS_Server_Read_Failed");
}

TEST_F(Remembering, WhoIsKnownAsNobodyIsRefused) {
    const QuickLoginHandler::VerifyGameCenterToken token{"of ann"};
    // Ties the token to ann's account, which stores it as another way to be recognised.
    EXPECT_EQ(Player(*this, "ann").Ask(token)->needReLogin, 0);
    server.reset();
    // Turns both of ann's identities, the device and the token, to a number that no account has.
    SQLite::Database(Store::Path(), SQLite::OPEN_READWRITE)
        .exec("UPDATE kept SET json = json_set(json, '$.numberID', 7) WHERE kind = 'identity'");
    Restart();
    // bob's own identity is made after the change and is sound, so the refusal is due to the
    // token.
    EXPECT_EQ(Player(*this, "bob").Ask(token)->code, 0);
    // The device is known but leads nowhere. It must be refused and not be given a new account.
    EXPECT_EQ(Player(*this).Ask(QuickLoginHandler::AppleLoginWithUniqueID{1, "ann", "Android", "China", "1"})->code, 0);
}

TEST_F(Remembering, ADeletedFileLeavesNothingToTheNext) {
    const int number = Player(*this, "ann").info.numberID;
    // The write-ahead log is copied while the server runs, because a proper end would remove it.
    const std::string log = Store::Path() + "-wal", written = *ReadWholeFile(log);
    server.reset();
    std::filesystem::remove(Store::Path());
    // Puts the log beside a database that no longer exists. The next server must begin with
    // nothing and not bring old rows back from it.
    WriteWholeFile(log, written);  // the server was killed
    Restart();
    server->Do([&](World& world) { EXPECT_FALSE(world.FindAccount(number)); });
}

// Kills a server in a process of its own again and again while ann buys and collects. After each
// start her account must agree with the replies that she had received.
TEST_F(Remembering, AServerThatIsKilledHasBookedEachAnsweredRequestOnceAndNoneByHalves) {
    constexpr int diamonds = 1'000'000, price = 10, bought = 1000, mails = 600, gift = 7;
    const int number = Player(*this, "ann").info.numberID;
    int spentBefore = 0;
    OnAccount(number, [&](Account& account) {
        // From zero, the gold in the account can later be worked out from purchases and gifts
        // alone.
        account.info.gold = 0;
        account.info.jewel = diamonds;
        // Noted beforehand, so the last check can compare the growth of this counter with the
        // diamonds that are gone.
        spentBefore = account.Of<Server::Spent>().diamonds;
        for (int i = 0; i < mails; ++i)
            Server::SendMail(account, "gift", "", {{static_cast<int>(AwardType::Gold), gift, 1}});
    });
    // Frees the file for the process and makes port() return the port of that process.
    server.reset();

    // The fixed seed gives the same series of delays in each run, though not the same moment
    // within a request.
    std::mt19937 random(1);
    int purchases = 0, claims = 0;  // whose reply has arrived, or that were found booked
    for (int round = 0; round < 100; ++round) {
        // Opens a server on any free port only to learn the number, and closes it again at once.
        portOfProcess = PomeloServer(0, 0).port();
        // The words must live until the process is started, since the arguments below point into
        // them.
        std::string words[] = {"local_server", Str("server=127.0.0.1:", portOfProcess),
                               "serverHome=" + Setting("serverHome")};
        char* arguments[] = {words[0].data(), words[1].data(), words[2].data(), nullptr};
        int output[2];
        // Neither end of the pipe passes to the new process by itself. It gets only the copy made
        // as its standard error below.
        ASSERT_EQ(pipe2(output, O_CLOEXEC), 0);
        posix_spawn_file_actions_t files;
        posix_spawn_file_actions_init(&files);
        posix_spawn_file_actions_adddup2(&files, output[1], STDERR_FILENO);
        pid_t process;
        ASSERT_EQ(posix_spawn(&process, BINARY_DIR "/local_server", &files, nullptr, arguments, environ), 0);
        posix_spawn_file_actions_destroy(&files);
        // With the writing end closed here, read returns 0 if the process ends without a word;
        // otherwise it would wait forever.
        close(output[1]);
        char line[200] = {};
        // Blocks until the server reports, so nobody connects too early. One byte is left over to
        // keep the text terminated.
        ASSERT_GT(read(output[0], line, sizeof line - 1), 0);
        close(output[0]);
        if (!std::string_view(line).starts_with("playing")) {  // another test has taken the port meanwhile
            // Collects the process that has ended. The round is skipped, and the counts stay as
            // they were.
            waitpid(process, nullptr, 0);
            ASSERT_THAT(line, testing::StartsWith("cannot listen"));
            continue;
        }

        Player ann(*this, "ann");
        auto box = ann.Ask(MailHandler::GetMailList{})->mails;
        // Leaves the gifts that can still be collected; other mails and collected ones do not
        // count.
        std::erase_if(box, [](const auto& mail) { return mail.title != "gift" || mail.isGetAward; });
        // With 999'970 diamonds left, 30 are gone, which makes 3 purchases; with 598 gifts left, 2
        // were collected.
        const int bookedPurchases = (diamonds - ann.info.jewel) / price,
                  bookedClaims = mails - static_cast<int>(box.size());
        // What was answered before the kill must be booked.
        ASSERT_GE(bookedPurchases, purchases);
        ASSERT_GE(bookedClaims, claims);
        // ann sends one request at a time, so at most one can have been booked without its reply
        // reaching her.
        ASSERT_LE(bookedPurchases + bookedClaims, purchases + claims + 1);
        // Takes over that one, if there is one, so the next round starts from the booked numbers.
        purchases = bookedPurchases, claims = bookedClaims;
        // Three purchases and two gifts must give 3 * 1000 + 2 * 7 = 3014 gold. Diamonds taken
        // without gold, or a gift marked but not paid, would break the sum.
        ASSERT_EQ(ann.info.gold, purchases * bought + claims * gift);

        // Strikes after less than 12 milliseconds, before, between or within requests. The delay
        // is drawn in this thread, so the generator is not shared.
        std::jthread killer([process, after = random() % 12'000] {
            std::this_thread::sleep_for(std::chrono::microseconds(after));
            kill(process, SIGKILL);
        });
        // Buys and collects in turn until a reply fails to come, which means that the server is
        // dead.
        while (const auto reply = ann.Ask(ShopHandler::BuyGold{bought})) {
            purchases += reply->code == 1;
            if (box.empty()) continue;
            // Without a reply it is unknown whether the gift was booked, so it is not counted; the
            // next round finds out.
            if (!ann.Ask(MailHandler::GetMailAward{box.back().type, box.back().registerTime})) break;
            ++claims;
            box.pop_back();
        }
        // Waits until the process is really gone, as the next server needs the file that it held.
        waitpid(process, nullptr, 0);
    }
    Restart();
    OnAccount(number, [&](Account& account) {
        // The counter of spent diamonds is kept apart from the purse, so this shows that both were
        // booked together over all rounds.
        EXPECT_EQ(account.Of<Server::Spent>().diamonds - spentBefore, diamonds - account.info.jewel);
    });
    // If every kill came before the first purchase, the checks above would have proved nothing.
    EXPECT_GT(purchases, 0);
}

TEST_F(Remembering, TheDayBeginsAtMidnightEightHoursEastOfGreenwich) {
    constexpr long long newYear = 1'704'038'400'000;  // Monday, 1 January 2024, 0:00 there
    server->Do([&](World& world) {
        // One millisecond earlier the day, the week and the month all end at the same moment,
        // because this first of January is a Monday.
        now = newYear - 1;
        for (const auto next : {Server::NextDay, Server::NextWeek, Server::NextMonth}) EXPECT_EQ(next(world), newYear);
        // At midnight itself the new period has begun, so the next one is a full length away and
        // not now.
        now = newYear;
        EXPECT_EQ(Server::NextDay(world), newYear + Server::dayLength);
        EXPECT_EQ(Server::NextWeek(world), newYear + Server::weekLength);
        // January has 31 days; a month has no fixed length as the day and the week do.
        EXPECT_EQ(Server::NextMonth(world), newYear + 31 * Server::dayLength);
    });
}

}  // namespace
}  // namespace ZQ
