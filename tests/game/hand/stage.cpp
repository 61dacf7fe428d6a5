/*
 * Runs one game inside this process: settings and clocks first, then start, frames and end. The
 * constructor puts the stage's own date and ticks under the game's clocks, and the destructor
 * quits the game before it takes clocks and settings away again. Start quits a running game first,
 * and Quit does nothing if none runs, so a restart is one call.
 */
#include "hand/stage.h"

#include <utility>

#include "base/clock.h"
#include "base/setting.h"
#include "engine/clock.h"
#include "game/app/start_game.h"
#include "net/custom_pomelo_client.h"
#include "net/msg_recver.h"

namespace ZQ::Hand {

Stage::Stage(const std::string& home, std::function<void(int)> passFrame) : passFrame(std::move(passFrame)) {
    current = this;
    CustomPomeloClient::connectTimeout = 60'000;
    Set("guideDone", "1");
    Set("language", "en");
    // Later settings win: the program's arguments may change the guide and the language, but not
    // home and video, which are set after them.
    for (const auto& [setting, value] : arguments) Set(setting, value);
    Set("home", home);
    Set("video", "offscreen");
    SetDeviceClock([this] { return date.load(); });
    SetSteadyClock([this] { return _ticks; });
}

Stage::~Stage() {
    Quit();
    SetDeviceClock({});
    SetSteadyClock({});
    for (const auto& [setting, value] : _settings) ForgetSetting(setting);
    current = nullptr;
}

void Stage::Set(const std::string& setting, const std::string& value) {
    _settings[setting] = value;
    SetSetting(setting, value);
}

void Stage::Start() {
    Quit();
    StartGame(eye.Open());
    engine::SeedRandom(seed);
    _isRunning = true;
}

void Stage::Quit() {
    if (!std::exchange(_isRunning, false)) return;
    EndGame();
    eye.Close();
}

void Stage::RunFrame(int milliseconds) {
    _ticks += milliseconds;
    if (!_isRunning) return;
    if (PomeloMsgRecver::instance) PomeloMsgRecver::instance->HoldBack();
    const bool goesOn = engine::Engine::Frame(static_cast<float>(milliseconds) / 1000);
    if (PomeloMsgRecver::instance) PomeloMsgRecver::instance->LetIn();
    if (!goesOn) return Quit();
    eye.Glance();
}

}  // namespace ZQ::Hand
