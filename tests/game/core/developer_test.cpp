// The scene for trying things out: ./play scene=Developer

#include "engine/developer.h"

#include <gmock/gmock.h>

#include "base/log.h"
#include "engine/scene.h"
#include "game/app/game_state_controller.h"
#include "game/app/start_game.h"
#include "game/core/ui/ui_root_manager.h"
#include "source_content.h"
#include "temp_home.h"

namespace ZQ {
namespace {

using engine::Engine;
using Item = engine::Developer::Item;

// The scene lists its items anew on each Run, so the button is looked up by its text every time
// and its index used at once. The click takes effect in the second Run, and five frames give it
// 0.1 seconds to show. A button that is not found ends only this function, while the test goes on.
void Click(std::string_view button) {
    const std::vector<Item> items = engine::Developer::Run();
    const auto found = std::ranges::find(items, button, &Item::text);
    ASSERT_NE(found, items.end()) << button;
    engine::Developer::Click(static_cast<std::size_t>(found - items.begin()));
    engine::Developer::Run();
    for (int frame = 0; frame < 5; ++frame) Engine::Frame(0.02f);
}

TEST(DeveloperScene, EveryButtonDoesSomething) {
    const TempHome home;
    const SourceContent content;
    std::vector<std::string> logged;
    const LogCapture log([&](std::string_view line) { logged.emplace_back(line); });
    SetSetting("scene", "Developer");
    StartGame();
    for (int frame = 0; frame < 5; ++frame) Engine::Frame(0.02f);
    // The start has to be silent, so that the lines looked for later come from the clicks.
    EXPECT_THAT(logged, testing::IsEmpty());

    // Used only before LoadScene is clicked, as the node belongs to the scene shown until then.
    const engine::Node* spinning = engine::Node::Find("king");
    for (const char* button : {"Add", "Spawn", "GC", "LoadTxt", "Start Rotate"}) Click(button);
    EXPECT_THAT(logged, testing::Contains(testing::StartsWith("txt is This text")));
    EXPECT_GT(spinning->localAngles().z, 0);
    Click("LoadPrefab");
    EXPECT_TRUE(UIRootManager::instance()->node()->Child("Gallery"));
    Click("LoadScene");
    EXPECT_EQ(engine::CurrentScene(), "scene1");
    Click("Start the game");
    EXPECT_EQ(GameStateController::instance->curStateType(), GameStateType::Login);
    // Set just around the two clicks whose debug line is looked for below.
    SetSetting("verbose", "1");
    for (const char* button : {"Update", "Update by list"}) Click(button);
    ForgetSetting("verbose");
    EXPECT_THAT(logged, testing::Contains("Log Debug: Begin download version files"));
    Click("Guild war");
    EXPECT_EQ(GameStateController::instance->curStateType(), GameStateType::UnionWarState);
    EndGame();
    // The setting was changed for this test and is put back for whoever starts the game next.
    SetSetting("scene", "Start");
}

}  // namespace
}  // namespace ZQ
