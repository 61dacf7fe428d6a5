#include "engine/scene.h"

#include <algorithm>

#include "engine/assets.h"
#include "engine/clock.h"
#include "engine/node.h"
#include "engine/world.h"

namespace engine {
namespace {

struct Wanted {
    std::string name;
    std::shared_ptr<const Node> scene;
};

struct Scenes {
    std::string current;
    Wanted next;                         // at the end of this frame
    Wanted coming;                       // over several frames,
    std::shared_ptr<SceneLoad> loading;  // and how far it is
};
Scenes& TheScenes() {
    static Scenes scenes;
    return scenes;
}

Wanted Ask(const std::string& name) { return {name, LoadTemplate("scene/" + name + ".scene")}; }

// Whoever waits for a load that another one replaced must not wait for ever.
void GiveUpLoading() {
    Scenes& scenes = TheScenes();
    if (scenes.loading) *scenes.loading = {1, true};
    scenes.loading = nullptr;
    scenes.coming = {};
}

void Replace(Wanted by) {
    const auto dies = [](const Node* node) { return !node->kept(); };
    const auto& top = Node::Top();  // may grow: pools park their instances there when they go
    for (auto old = top.begin(); (old = std::find_if(top.begin(), top.end(), dies)) != top.end();) Node::Destroy(*old);
    Time().scale = 1;
    TheScenes().current = by.name;
    Node::EnterScene(by.scene.get());
}

}  // namespace

bool LoadScene(const std::string& name) {
    Wanted wanted = Ask(name);
    if (!wanted.scene) return false;
    GiveUpLoading();
    TheScenes().next = std::move(wanted);
    return true;
}

std::shared_ptr<const SceneLoad> LoadSceneAsync(const std::string& name) {
    Wanted wanted = Ask(name);
    if (!wanted.scene) return nullptr;
    GiveUpLoading();
    TheScenes().coming = std::move(wanted);
    TheScenes().loading = std::make_shared<SceneLoad>();
    return TheScenes().loading;
}

const std::string& CurrentScene() { return TheScenes().current; }

void SwitchScene() {
    Scenes& scenes = TheScenes();
    if (scenes.next.scene) return Replace(std::exchange(scenes.next, {}));
    if (!scenes.loading) return;
    // A scene stands within one frame. The steps are for the loading screen, which shows a way to go.
    const auto loading = scenes.loading;
    loading->progress = std::min(loading->progress + 0.25f, 1.0f);
    if (loading->progress < 1) return;
    scenes.loading = nullptr;
    Replace(std::exchange(scenes.coming, {}));
    loading->done = true;
}

void ForgetScene() { TheScenes() = {}; }

}  // namespace engine
