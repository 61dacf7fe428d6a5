// Changing scenes, and the loading screen that covers it.

#include "data/tables/general.h"
#include "engine/scene.h"
#include "game/app/level_load_controller.h"
#include "game/app/load_ui.h"
#include "game/app/random_ui_helper.h"
#include "running_game.h"

namespace ZQ {
namespace {

using Level = LevelLoadController;

// Bar and Percentage reach through LoadUI::instance, so they may be called only while the loading
// screen stands.
class SceneLoading : public RunningGame {
protected:
    static float Bar() { return LoadUI::instance->node()->Below<engine::Slider>()->value(); }
    static std::string Percentage() {
        return LoadUI::instance->node()->Child("node/percentage")->Get<engine::Label>()->text();
    }
    // Returns void because a failed ASSERT_TRUE leaves the function with a bare return.
    static void OpenLoadingScreen() {
        ASSERT_TRUE(Level::LoadLevel("Load"));
        Frames(2);
        ASSERT_TRUE(LoadUI::instance);
    }
};

TEST_F(SceneLoading, AFailedLoadChangesNothing) {
    EXPECT_TRUE(Level::LoadLevelAsync("Load"));
    EXPECT_TRUE(Level::isLoading());
    // The first failure also ends the wait for the load begun above: isLoading turns false and
    // asyncOperation null, while curLevelName still says "Load". The second attempt shows that a
    // failure leaves nothing behind that would let the next one pass.
    for (const auto load : {Level::LoadLevel, Level::LoadLevelAsync}) {
        for (int attempt = 0; attempt < 2; ++attempt) {
            EXPECT_FALSE(load("Nowhere"));
            EXPECT_EQ(Level::asyncOperation(), nullptr);
            EXPECT_FALSE(Level::isLoading());
            EXPECT_EQ(Level::curLevelName(), "Load");
        }
    }
    EXPECT_FALSE(Level::LoadLevel("../Start"));
    EXPECT_TRUE(Level::LoadLevel("Load")) << "it is there";
    Frames(6);
    EXPECT_EQ(engine::CurrentScene(), "Load");
}

TEST_F(SceneLoading, WithoutAMainSceneThePlayerReturnsToTheLogin) {
    SetBundleFile([](const std::string&) { return ""; });
    Enter(GameStateType::MainUI);
    // The way back to the login is a change of state of its own, so it needs frames to happen.
    Frames(2);
    EXPECT_EQ(states().curStateType(), GameStateType::Login);
}

TEST_F(SceneLoading, TheBarNeverJumps) {
    OpenLoadingScreen();
    EXPECT_EQ(Bar(), 0);
    EXPECT_TRUE(Level::LoadLevelAsync("Login"));
    EXPECT_FALSE(Level::loadFinish());
    Frames(5);  // the scene stands
    EXPECT_FALSE(Level::isLoading());
    const auto grows = [](float frame) {
        const float before = Bar();
        Frames(1, frame);
        return Bar() - before;
    };
    // The bar grows by the time of the frame, but by no more than 0.05: a frame of 0.01 s adds
    // 0.01, one of a whole second adds 0.05.
    EXPECT_NEAR(grows(0.01f), 0.01f, 1e-5f);
    EXPECT_NEAR(grows(1), 0.05f, 1e-5f);
    // The percentage is cut, not rounded: a bar at 0.069 reads "6%".
    EXPECT_EQ(Percentage(), std::to_string(static_cast<int>(Bar() * 100)) + "%");

    int closed = 0;
    LoadUI::instance->OnLoadUIClose = [&closed] { ++closed; };
    // Asked twice to close, the screen must still call OnLoadUIClose once.
    LoadUI::instance->DestroyUICoroutine();
    LoadUI::instance->DestroyUICoroutine();
    // Five frames of 0.05 add at most 0.25, which must leave the bar short of full. The twenty
    // after them can add 1.0, enough from wherever it stands.
    Frames(5, 0.05f);
    EXPECT_TRUE(LoadUI::instance) << "not before the bar is full";
    Frames(20, 0.05f);
    EXPECT_FALSE(LoadUI::instance);
    EXPECT_EQ(closed, 1);
}

TEST_F(SceneLoading, AScreenThatIsGoneClosesNothing) {
    OpenLoadingScreen();
    bool closed = false;
    LoadUI::instance->OnLoadUIClose = [&closed] { closed = true; };
    LoadUI::instance->DestroyUICoroutine();
    Enter(GameStateType::Login);  // it would cover the login
    EXPECT_FALSE(LoadUI::instance);
    // The closing was already asked for, so the wait gives a leftover callback the time to show
    // itself.
    Wait(2);
    EXPECT_FALSE(closed);
}

TEST_F(SceneLoading, AnotherPictureTakesThePlaceOfTheFormer) {
    OpenLoadingScreen();
    // Joins the names of all pictures on the screen. If the former one stayed beside the new one,
    // the joined name would not be found in LoadingPicList below.
    const auto picture = [] {
        std::string names;
        for (const engine::Node* child : LoadUI::instance->node()->children())
            if (child->name().starts_with("Loading")) names += child->name();
        return names;
    };
    const std::string first = picture();
    EXPECT_TRUE(Level::LoadLevelAsync("Login"));
    Frames(20);
    EXPECT_NE(Percentage(), "0%");
    OpenLoadingScreen();
    EXPECT_NE(picture(), first);
    EXPECT_EQ(Percentage(), "0%");
    EXPECT_THAT(SDUIConfig::GetElement("1")->LoadingPicList, testing::Contains(picture()));
}

TEST_F(SceneLoading, NoTipComesTwiceInARow) {
    // Reads into the static SDTips::table before it builds the helper, so the test is done with
    // one helper before it reads the next list.
    const auto tipsOf = [](const std::string& list) {
        SDTips::table.Read(R"([{"Id": "1", "Tips": [)" + list + "]}]");
        return RandomUIHelper();
    };
    std::string last;
    RandomUIHelper three = tipsOf(R"("a", "b", "c")");
    // Thirty draws make luck an unlikely reason to pass: free draws from three tips would avoid a
    // repeat less than once in 100,000 runs.
    for (int i = 0; i < 30; ++i) {
        const std::string tip = three.GetRandomTips();
        EXPECT_NE(tip, last);
        last = tip;
    }
    // With a single tip the rule gives way, and the tip comes again.
    RandomUIHelper one = tipsOf(R"("a")");
    EXPECT_EQ(one.GetRandomTips() + one.GetRandomTips(), "aa");
    EXPECT_EQ(tipsOf("").GetRandomTips(), "");
}

}  // namespace
}  // namespace ZQ
