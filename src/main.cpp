/*
 * Loads the settings before anything else, then runs the engine between StartGame and EndGame;
 * without a window it exits with 1.
 */
#include "base/setting.h"
#include "engine/window/back_end.h"
#include "game/app/start_game.h"

int main(int argc, char** argv) {
    ZQ::LoadSettings(argc, argv);
    ZQ::NoteStrangeArguments(argc, argv);
    auto window = engine::MakeWindowBackEnd("Toy Theatre");
    if (!window) return 1;
    ZQ::StartGame(std::move(window));
    engine::Engine::Run();
    ZQ::EndGame();
}
