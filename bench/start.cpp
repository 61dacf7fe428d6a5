// The program itself, with its own local server, from its launch until the main screen is drawn and the login has left
// it. The game's own waits (the opening on the login stage, the filling of the bar) pass in frames that are as long as
// the clock allows and follow each other at once; all their work is done. Only a second run with the same `home` and
// `serverHome` is a returning player's.
//
//     build/play/bench_start home=/tmp/h serverHome=/tmp/s server=127.0.0.1:39017 launched=$(date +%s%3N)

#include <epoxy/gl.h>

#include <cstdio>

#include "base/clock.h"
#include "base/setting.h"
#include "base/text.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "engine/window/back_end.h"
#include "game/account/login_controller.h"
#include "game/app/start_game.h"

namespace {

void HurryUntil(bool (*holds)()) {
    while (!holds()) engine::Engine::Frame(engine::Clock::longestFrame);
}

}  // namespace

int main(int argc, char** argv) {
    using namespace ZQ;
    LoadSettings(argc, argv);
    const long long launched = ParseNumber<long long>(Setting("launched")).value_or(DeviceNow());
    SetSetting("guideDone", "1");
    auto window = engine::MakeWindowBackEnd("start");
    if (!window) return 1;
    StartGame(std::move(window));
    HurryUntil([] { return LoginController::instance && LoginController::instance->isLoginUIShow(); });
    if (LoginController::instance->isNewPlayer()) LoginController::instance->OnLoginBtnClick(LoginWay::QK);
    HurryUntil([] { return engine::Node::Find("MainUIPanel") && !LoginController::instance->isLoginUIShow(); });
    glFinish();
    std::printf("start_ms=%lld frames=%lld\n", DeviceNow() - launched, engine::Time().number);
    EndGame();
}
