// A battle with 60 units on the board, as a player sees it: a whole frame with simulation, looks, HUD and drawing. With
// shadows and a camera that never rests the window must still hold 45 frames a second on software OpenGL, and
// 19 frames in 20 are to take less than 16 ms. Afterwards the last one lies as a picture in the build folder.

#include <unistd.h>

#include <cmath>
#include <filesystem>

#include "base/clock.h"
#include "base/log.h"
#include "base/setting.h"
#include "battle/frame/a_star_util.h"
#include "battle/match/player_mgr.h"
#include "battle/units/character_mgr.h"
#include "battle/units/team_helper.h"
#include "data/constant.h"
#include "data/tables/cards.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "engine/scene.h"
#include "engine/window/back_end.h"
#include "frame_times.h"
#include "game/app/start_game.h"
#include "game/core/settings/setting_controller.h"
#include "game/hud/camera_mgr.h"
#include "game/match/debug/debug_game_mgr.h"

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

// On a clock of its own, which passes with the frames.
class SeenBattle {
public:
    SeenBattle(bool inWindow, bool withShadows) {
        SetSetting("streaming", BINARY_DIR "/streaming");
        SetSetting("video", "offscreen");
        SetSetting("home", _home);
        SetSteadyClock([this] { return _now; });
        StartGame(inWindow ? engine::MakeWindowBackEnd("battle") : nullptr);
        while (engine::CurrentScene() != "Login") Frame();
        SettingController::instance->SetShadowOn(withShadows);
        for (const char* kept : {"LoginScene", "LoginPanel"}) engine::Node::Destroy(engine::Node::Find(kept));
        engine::LoadScene("Battle_01");
        Frame();
        GameMgr::Create<DebugGameMgr>(Constant::DEBUG_BATTLE_ID);
        Frame();
    }
    ~SeenBattle() {
        EndGame();
        SetSteadyClock({});
        std::filesystem::remove_all(_home);
    }

    void Play(bool movesCamera) {
        FillBoard(60);
        for (Team* team : TeamHelper::instance->teamList()) team->InitHP(team->hpMax());  // it must not end
        CameraMgr& camera = *CameraMgr::instance;
        const float x = 10 + (movesCamera ? 3 * std::sin(static_cast<float>(engine::Time().now)) : 0);
        camera.MoveCamera(x - camera.node()->position().x);
        Frame();
    }

private:
    void Frame() {
        _now += 20;
        engine::Engine::Frame(0.02f);
    }

    const LogCapture _quiet{[](std::string_view) {}};
    const std::string _home = std::filesystem::temp_directory_path() / ("bench" + std::to_string(getpid()));
    long long _now = SteadyNow();
};

void BattleOf60Units(benchmark::State& state, bool inWindow, bool withShadows, bool movesCamera) {
    SeenBattle battle(inWindow, withShadows);
    for (int i = 0; i < 200; ++i) battle.Play(movesCamera);
    TimeFrames(state, [&] { battle.Play(movesCamera); });
    if (inWindow) engine::Engine::backEnd()->SavePicture(BINARY_DIR "/battle.png");
}

BENCHMARK_CAPTURE(BattleOf60Units, headless, false, false, false)->Apply(AsFrames<600>);
BENCHMARK_CAPTURE(BattleOf60Units, drawn, true, false, false)->Apply(AsFrames<600>);
BENCHMARK_CAPTURE(BattleOf60Units, moving, true, false, true)->Apply(AsFrames<600>);
BENCHMARK_CAPTURE(BattleOf60Units, moving_with_shadows, true, true, true)->Apply(AsFrames<600>);

}  // namespace
}  // namespace ZQ
