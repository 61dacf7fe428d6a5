// The way to the login with every feature absent, and what the running program hears from the device.

#include "base/accurate_timer_mgr.h"
#include "base/files.h"
#include "base/setting.h"
#include "data/constant.h"
#include "data/tables/general.h"
#include "engine/host.h"
#include "engine/input.h"
#include "engine/scene.h"
#include "game/account/login_scene_mgr.h"
#include "game/app/global_mgr.h"
#include "game/app/login_helper.h"
#include "game/app/states/login_state.h"
#include "running_game.h"

namespace ZQ {
namespace {

using testing::ElementsAre;

using Start = RunningGame;

TEST_F(Start, LeadsToTheLogin) {
    EXPECT_EQ(states().curStateType(), GameStateType::Login);
    EXPECT_EQ(engine::CurrentScene(), "Login");
    EXPECT_EQ(Constant::RES_VERSION(), SDConstant::GetValue("RES_VERSION"));
    EXPECT_FALSE(LoginSceneMgr::instacne->loginCharacterInAnimFinished());
    // The character is still moving in when the login appears; 1.2 seconds are enough for it to
    // finish.
    Wait(1.2f);
    EXPECT_TRUE(LoginSceneMgr::instacne->loginCharacterInAnimFinished());
    EXPECT_THAT(logged, testing::IsEmpty());
}

TEST_F(Start, CanHappenAgain) {
    // The managers must be gone in between, or the second start would meet those of the first.
    EndGame();
    EXPECT_EQ(AccurateTimerMgr::instance, nullptr);
    EXPECT_EQ(GlobalMgr::instance, nullptr);
    StartGame();
    Frames(2);
    EXPECT_EQ(states().curStateType(), GameStateType::Login);
    EXPECT_EQ(engine::CurrentScene(), "Login");
}

TEST_F(Start, ALongTimeInTheBackgroundEndsAtTheLogin) {
    const GameState* login = states().curState();
    // The entry number stands for one stay in the state. Entering the login anew leaves the type
    // at Login, so only IsCurrent(entry) can tell the two stays apart.
    const long long entry = login->entry();
    const auto stayAway = [&](long long milliseconds) {
        engine::Host::Current().paused();
        // The clock of the device moves only between pause and resume, so the game sees one long
        // absence and no frames within it.
        deviceNow += milliseconds;
        engine::Host::Current().resumed();
        Frames(1);
        return login->IsCurrent(entry);
    };
    // 7,200,000 ms are exactly two hours and still allowed; one second more is too long.
    EXPECT_TRUE(stayAway(7'200'000));
    EXPECT_FALSE(stayAway(7'201'000)) << "the login begins anew even where it was open";
    EXPECT_EQ(states().curStateType(), GameStateType::Login);
}

TEST_F(Start, TheBackKeyAsksWhetherToLeave) {
    const auto asks = [] {
        engine::Input::BackKey();
        Frames(1);
        return UIRootManager::kept()->node()->Child("QuitGameConfirmUI") != nullptr;
    };
    // The platform that must not ask comes first: a window opened under "Android" would still be
    // found afterwards.
    SetSetting("platform", "Other");
    EXPECT_FALSE(asks());
    SetSetting("platform", "Android");
    EXPECT_TRUE(asks());
}

TEST_F(Start, ReturningToTheLoginWaitsForThePlayer) {
    LoginState::SetAutoLogin();
    GlobalMgr::instance->BackToLogin();
    EXPECT_FALSE(LoginState::autoLogin());
    // No frame has passed since BackToLogin, so the login is the next state here and not yet an
    // entered one.
    EXPECT_EQ(states().nextStateType(), GameStateType::Login);
    // The flag is static and outlasts this test, so it is set again after BackToLogin has cleared
    // it.
    LoginState::SetAutoLogin();
}

TEST_F(Start, TheDeviceFindsWhatItCallsByName) {
    // These names reach Call as plain text, so their spelling has to match letter for letter, odd
    // capitals included; the compiler would not notice a renamed method.
    for (const char* operation : {"WXLoginCallback", "WXRefreshCallback", "OnQQJarCallBack"})
        EXPECT_TRUE(LoginHelper::instance->Call(operation, "failed")) << operation;
    EXPECT_TRUE(GlobalMgr::instance->Call("DidMemeoryWarning", ""));
    EXPECT_EQ(logged.back(), "Receieve Memory warning from ios");
}

}  // namespace
}  // namespace ZQ
