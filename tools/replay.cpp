// Runs a recorded battle without a display: replay RECORD.json
// Prints the state of each second and the result. Where two builds or machines differ, so do their lines.

#include <cstdio>

#include "base/files.h"
#include "base/json.h"
#include "base/setting.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/record.h"
#include "battle/frame/server_game_mgr.h"

using namespace ZQ;

// Reads the record named on the command line, has one manager judge it, then begins a battle from
// it and runs the lock-step engine in a single call up to MAX_GAME_TIME. A listener on the end of
// each frame prints the battle's hash, and the result follows once Update returns.
int main(int argc, char** argv) {
    LoadSettings(argc, argv);
    const auto text = argc > 1 ? ReadWholeFile(argv[1]) : std::nullopt;
    // A missing argument, an unreadable file and unusable JSON all become an empty optional, which
    // leads to the usage text.
    const auto record = text ? FromJson<Record>(*text) : std::nullopt;
    // A disagreement goes to stderr and doesn't stop the run. The judge is gone before Begin.
    if (ServerGameMgr judge; record && judge.InitMgr(*record) == BattleResult::Unbelievable)
        std::fprintf(stderr, "the record names frame %d as its last, not %d\n", record->endFrame,
                     judge.battleEndFrame());
    const auto battle = record ? ServerGameMgr::Begin(*record, record->mainPlayerNumberID) : nullptr;
    if (!battle) {
        std::fprintf(stderr, "usage: replay RECORD.json [streaming=FOLDER]\n");
        return 1;
    }
    struct : Listener {
    } printer;
    LockStepEngine::instance->OnFrameUpdateFinish.Add(&printer, [&](int frame) {
        if (frame % LockStepEngine::frameEachSecond() == 0)
            std::printf("%d %016lx\n", frame, static_cast<unsigned long>(battle->StateHash()));
    });
    LockStepEngine::Update(ServerGameMgr::MAX_GAME_TIME);
    std::printf("result %d in frame %d, state %016lx\n", static_cast<int>(battle->result()), battle->endFrame(),
                static_cast<unsigned long>(battle->StateHash()));
}
