#include <cstdio>

#include "core/base/setting.h"
#include "core/register.h"
#include "data/static_data_loader.h"
#include "engine/assets.h"
#include "engine/camera.h"
#include "engine/engine.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "engine/window/back_end.h"

using namespace engine;

int main(int argc, char** argv) {
    ZQ::LoadSettings(argc, argv);
    RunGameComponents(false);
    ZQ::RegisterGame();
    ZQ::StaticDataLoader::LoadAllJson();
    auto backEnd = MakeWindowBackEnd("Layout viewer");
    if (!backEnd) return 1;
    Engine::Start(std::move(backEnd));
    Node* root = Node::Create("UIRoot");
    root->localScale(Vec3(0.0026f));
    root->layer(Layer::UI);
    root->Add<UIRoot>();
    auto* camera = Node::Create("UICamera")->Add<Camera>();
    camera->node()->position({0, 0, -10});
    camera->orthographic = true;
    camera->size = 0.975f;
    camera->sees = {Layer::UI};
    const auto layout = LoadTemplate(ZQ::Setting("layout"));
    if (layout && ZQ::Setting("layout").ends_with(".scene")) Node::EnterScene(layout.get());
    else if (layout) Node::Copy(layout.get(), root);
    for (int i = 0; i < 40; ++i) Engine::Frame(0.05f);
    Engine::backEnd()->SavePicture(ZQ::Setting("save", "/tmp/e5.png"));
    Engine::Stop();
}
