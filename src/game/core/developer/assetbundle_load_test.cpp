/*
 * Draws a developer panel whose buttons load a scene, a prefab and a text, with Draw both showing
 * the controls and acting on them.
 */
#include "game/core/developer/assetbundle_load_test.h"

#include "base/files.h"
#include "base/log.h"
#include "engine/developer.h"
#include "engine/scene.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/ui/ui_root_manager.h"

namespace ZQ {

void AssetbundleLoadTest::Created() {
    engine::Developer::Panel(this, [this] { Draw(); });
}

void AssetbundleLoadTest::Draw() {
    if (engine::Developer::Button("LoadScene")) engine::LoadScene("scene1");
    _prefabName = engine::Developer::Field("prefab", _prefabName);
    if (engine::Developer::Button("LoadPrefab")) {
        EngineLog("prefabName  is Prefabs/", _prefabName, ".prefab");
        engine::Node* made = ZQLoader::Instantiate(_prefabName);
        // Only a node on the UI layer goes under the UI root; another one, or one made while there
        // is no root, stays where Instantiate put it.
        if (UIRootManager* root = UIRootManager::instance(); made && root && made->layer() == engine::Layer::UI)
            root->AddUI(made);
    }
    if (engine::Developer::Button("LoadTxt"))
        EngineLog("txt is ", LoadText("StaticData/Test", ".txt").value_or("StaticData/Test.txt not exist"));
}

}  // namespace ZQ
