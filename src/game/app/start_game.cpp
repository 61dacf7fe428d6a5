/*
 * Frames the engine's life: registration comes before the engine starts, and the first scene comes
 * last. EndGame signals quitting first and then runs the two lists of resets, one on each side of
 * Engine::Stop.
 */
#include "game/app/start_game.h"

#include <utility>
#include <vector>

#include "base/setting.h"
#include "battle/frame/on_key_frame_msg_handler.h"
#include "engine/host.h"
#include "engine/scene.h"
#include "game/core/register.h"

namespace ZQ {
namespace {

std::vector<void (*)()> resetsOnEnd, resetsAfterEnd;  // of this start

void RunAll(std::vector<void (*)()>& resets) {
    // Empties the list before running it, so that the registrations of the next start do not add
    // to old entries and run resets twice.
    for (const auto reset : std::exchange(resets, {})) reset();
}

}  // namespace

void StartGame(std::unique_ptr<engine::BackEnd> backEnd) {
    RegisterGame();
    OnKeyFrameMsgHandler::SetClientStartDelayFrame(SettingInt("clientStartDelay", 10));  // no server tells the lessons
    engine::Engine::Start(std::move(backEnd));
    engine::LoadScene(Setting("scene", "Start"));
}

void EndGame() {
    engine::Host::Current().quitting();
    RunAll(resetsOnEnd);
    engine::Engine::Stop();
    RunAll(resetsAfterEnd);
}

void OnEnd(void (*reset)()) { resetsOnEnd.push_back(reset); }
void AfterEnd(void (*reset)()) { resetsAfterEnd.push_back(reset); }

}  // namespace ZQ
