/*
 * Plays a second game in a process of its own, started from the same program and joined to this
 * one by a pair of sockets. Run sends a script, and Ask serves the other side until the answer
 * comes: failures are reported here, and a wish for a frame is passed to the stage of this
 * process, so that all games share one clock. PlayOtherGame is the loop on the far side. The words
 * also carry the date one way and the traffic balance back, which WaitUntilQuiet needs.
 */
#include "hand/other_game.h"

#include <fcntl.h>
#include <gtest/gtest-spi.h>
#include <spawn.h>
#include <sys/prctl.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <optional>

#include "hand/hand.h"
#include "hand/stage.h"
#include "net/traffic.h"

namespace ZQ::Hand {

// The two processes talk in turns. The first asks; the second says Done, or PassFrame while its script waits, and then
// answers further questions until it hears GoOn.
struct OtherGame::Word {
    // The kinds up to End go to the second process, the rest come from it. Traffic asks for
    // nothing but an answer, since the balance travels in its head.
    enum class Kind { Script, Frame, Traffic, GoOn, End, Done, PassFrame, Failure, GaveUp };
    struct Head {
        Kind kind;
        long long number = 0;  // a script's place in the program, a frame's length, a failure's line
        long long state = 0;   // of the first: the date. Of the second: its traffic
        std::size_t size = 0;
    } head;
    std::string text;

    // Size and state are filled in here, whatever the head holds. The head goes as plain bytes,
    // which works because both ends are the same program. MSG_NOSIGNAL keeps a dead partner from
    // ending this process too; Hear then finds the connection closed.
    void Say(int socket, long long state) const {
        const Head sent{head.kind, head.number, state, text.size()};
        const std::string bytes = ToBytes(sent) + text;
        send(socket, bytes.data(), bytes.size(), MSG_NOSIGNAL);
    }

    static std::optional<Word> Hear(int socket) {
        Word word;
        if (recv(socket, &word.head, sizeof word.head, MSG_WAITALL) != sizeof word.head) return std::nullopt;
        word.text.resize(word.head.size);
        if (word.head.size) recv(socket, word.text.data(), word.text.size(), MSG_WAITALL);
        return word;
    }
};

namespace {

std::vector<OtherGame*> others;

// Both processes run the same program, each at an address of its own.
std::intptr_t Anchor() { return reinterpret_cast<std::intptr_t>(&PlayOtherGame); }

}  // namespace

// Counts the others before adding itself, so the first one lives in "/other0".
OtherGame::OtherGame() : _home(Str(Stage::current->settings().at("home"), "/other", others.size())) {
    others.push_back(this);
}

OtherGame::~OtherGame() {
    try {
        // Lets the other game close its stage in order. Kill then collects the process, or does
        // nothing if Ask has done so already. No exception may leave a destructor, hence the
        // catch.
        if (_process) Ask({{Word::Kind::End}});
    } catch (const testing::AssertionException&) {  // told already
    }
    Kill();
    std::erase(others, this);
}

void OtherGame::Launch() {
    int sockets[2];
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, sockets)) GiveUp("no way to another process");
    auto settings = Stage::current->settings();
    settings["otherGame"] = _home;
    if (settings.contains("pictures")) settings["pictures"] += "/other";
    std::vector<std::string> words{"test_game"};
    for (const auto& [name, value] : settings) words.push_back(name + "=" + value);
    std::vector<char*> arguments;
    // Only once all words are there: adding another could move the strings and leave these
    // pointers behind.
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);

    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    // The other process finds its end of the pair as standard input. That copy survives the start,
    // while the original closes itself.
    posix_spawn_file_actions_adddup2(&files, sockets[1], STDIN_FILENO);
    posix_spawn_file_actions_addclosefrom_np(&files, STDERR_FILENO + 1);  // or our connections would never close
    const int failure = posix_spawn(&_process, "/proc/self/exe", &files, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&files);
    // Otherwise this process would hold the far end open itself, and Hear would wait forever after
    // a crash.
    close(sockets[1]);
    _socket = sockets[0];
    if (failure) GiveUp("the other game does not start");
}

void OtherGame::Kill() {
    if (!_process) return;
    kill(_process, SIGKILL);
    // With the process at 0, the next Run launches a new one in the same home, as a game that is
    // opened again after a crash.
    waitpid(std::exchange(_process, 0), nullptr, 0);
    close(_socket);
}

OtherGame::Word OtherGame::Ask(const Word& question) {
    question.Say(_socket, Stage::current->date);
    for (;;) {
        const std::optional<Word> word = Word::Hear(_socket);
        if (!word) {
            Kill();
            GiveUp("the other game has crashed");
        }
        // A Failure brings 0 here, but a word with the true balance follows it.
        _traffic = word->head.state;
        if (word->head.kind == Word::Kind::Failure) {
            ADD_FAILURE() << "in the other game: " << word->text;
        } else if (word->head.kind == Word::Kind::PassFrame) {
            // This comes back to Ask from within: the stage's frame also runs the other games, so
            // Frame is asked and answered while the script still waits. GoOn may be said only
            // after that.
            Stage::current->passFrame(static_cast<int>(word->head.number));
            Word{{Word::Kind::GoOn}}.Say(_socket, Stage::current->date);
        } else {
            return *word;
        }
    }
}

std::string OtherGame::Run(Script script, const std::string& captured) {
    if (!_process) Launch();
    // The two processes may have the program at different addresses, so the distance from a known
    // function is sent: a script 64 bytes behind it goes as 64, and the other side adds its own
    // anchor.
    const Word answer = Ask({{Word::Kind::Script, reinterpret_cast<std::intptr_t>(script) - Anchor()}, captured});
    if (answer.head.kind == Word::Kind::GaveUp) GiveUp("the other game gave up");
    return answer.text;
}

void OtherGame::RunFrame(int milliseconds) {
    if (!_process || isAsleep) return;
    Ask({{Word::Kind::Frame, milliseconds}});
    // The answer to Frame has just brought the balance, so the next call of traffic() uses it
    // without asking. Later calls ask again, as it may have changed.
    _isTrafficNew = true;
}

long long OtherGame::traffic() {
    if (!_process) return 0;
    if (!std::exchange(_isTrafficNew, false)) Ask({{Word::Kind::Traffic}});
    return _traffic;
}

void RunFrameOfOtherGames(int milliseconds) {
    for (OtherGame* other : others) other->RunFrame(milliseconds);
}

long long TrafficOfOtherGames() {
    long long sum = 0;
    for (OtherGame* other : others) sum += other->traffic();
    return sum;
}

int PlayOtherGame() {
    using Word = OtherGame::Word;
    using Kind = Word::Kind;
    // If the first process dies without a word, this one is killed with it.
    prctl(PR_SET_PDEATHSIG, SIGKILL);
    testing::TestPartResultArray failures;
    const testing::ScopedFakeTestPartResultReporter reporter(&failures);
    int told = 0;
    // New failures go before the word itself, for the first process stops listening once it has
    // its answer. The count in told keeps them from being sent twice.
    const auto say = [&](const Word& word) {
        for (; told < failures.size(); ++told)
            Word{{Kind::Failure}, testing::PrintToString(failures.GetTestPartResult(told))}.Say(STDIN_FILENO, 0);
        word.Say(STDIN_FILENO, Traffic::balance());
    };
    std::optional<Stage> stage;
    const auto answer = [&](const Word& word) -> Word {
        if (word.head.kind == Kind::Frame) stage->RunFrame(static_cast<int>(word.head.number));
        if (word.head.kind == Kind::End) stage.reset();
        if (word.head.kind != Kind::Script) return {{Kind::Done}};
        try {
            return {{Kind::Done}, reinterpret_cast<OtherGame::Script>(Anchor() + word.head.number)(word.text)};
        } catch (const testing::AssertionException&) {
            return {{Kind::GaveUp}};
        }
    };
    // Runs inside itself when a script waits: the script's frame asks for PassFrame and listens
    // here until GoOn. The date is set before anything else, so both a question and the script
    // that goes on see the new one. A closed connection or the end of the stage ends the process
    // at once, however deep the calls are.
    const auto answerUntilGoOn = [&] {
        for (;;) {
            const std::optional<Word> word = Word::Hear(STDIN_FILENO);
            if (!word) _exit(0);
            stage->date = word->head.state;
            if (word->head.kind == Kind::GoOn) return;
            say(answer(*word));
            if (!stage) _exit(0);
        }
    };
    // Does not run the frame itself; the first process sends Frame for that when its turn comes.
    stage.emplace(Stage::arguments.at("otherGame"), [&](int milliseconds) {
        say({{Kind::PassFrame, milliseconds}});
        answerUntilGoOn();
    });
    answerUntilGoOn();
    return 0;
}

}  // namespace ZQ::Hand
