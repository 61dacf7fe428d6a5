// A battle with 60 units on the board, as a player sees it: a whole frame with simulation, looks and drawing. The looks
// may take 10 ms of it.

#include <benchmark/benchmark.h>

#include "base/log.h"
#include "base/setting.h"
#include "battle/frame/a_star_util.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "data/tables/cards.h"
#include "engine/window/back_end.h"
#include "game/app/start_game.h"

namespace ZQ {
namespace {

// New ones come for those that fall.
void FillBoard(std::size_t count) {
    constexpr const char* cards[] = {"1001", "1002", "1003", "1004", "1005", "1011", "1012", "1014"};
    static int made = 0;
    while (CharacterMgr::instance->GetAllCharacter().size() < count) {
        const int side = ++made % 2;
        AStarNode* cell = AStarUtil::GetAStarNode(1 + made % 10, side ? 12 + made % 7 : 27 - made % 7);
        CharacterMgr::instance->CreateCharacter(PlayerMgr::instance->playerList()[1 - side], cell,
                                                SDCard::GetElement(cards[made % std::size(cards)]));
    }
}

void BattleOf60Units(benchmark::State& state, bool inWindow) {
    const LogCapture quiet([](std::string_view) {});
    SetSetting("streaming", BINARY_DIR "/streaming");
    SetSetting("video", "offscreen");
    SetSetting("scene", "Show");
    StartGame(inWindow ? engine::MakeWindowBackEnd("battle") : nullptr);
    while (!FightCommonMgr::instance) engine::Engine::Frame(0.02f);
    for (int i = 0; i < 200; ++i) {
        FillBoard(60);
        engine::Engine::Frame(0.02f);
    }
    for (auto _ : state) {
        FillBoard(60);
        engine::Engine::Frame(0.02f);
    }
    EndGame();
    SetSetting("scene", "Start");
}
BENCHMARK_CAPTURE(BattleOf60Units, headless, false)
    ->Unit(benchmark::kMicrosecond)
    ->Iterations(2000)
    ->MeasureProcessCPUTime();
BENCHMARK_CAPTURE(BattleOf60Units, drawn, true)
    ->Unit(benchmark::kMicrosecond)
    ->Iterations(2000)
    ->MeasureProcessCPUTime();

}  // namespace
}  // namespace ZQ
