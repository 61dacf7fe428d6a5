/*
 * Builds scenes of boxes, keeps them in a resident and a temporary list, and hands out the texture
 * that a scene's camera draws into. Both Create calls go through PlayOrBuild, which reuses the
 * scene a box already has in that list or builds one from prefabs. The references in the lists
 * turn null when a scene is destroyed, so dead ones are dropped or tested for before use.
 */
#include "game/rewards/boxes/box_scene_mgr.h"

#include <algorithm>

#include "base/text.h"
#include "data/constant.h"
#include "data/tables/rewards.h"
#include "game/core/assets/zq_loader.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/boxes/box_scene_container.h"

namespace ZQ {
namespace {

// Gives null when the box has no row or either prefab can't be made. The model is destroyed if its
// holder fails, so no half-built scene stays behind.
BoxSceneContainer* InstantiatePrefabs(const std::shared_ptr<Box>& box) {
    const SDBox* row = box->row();
    engine::Node* model = row ? ZQLoader::Instantiate(Str(Constant::BOX_ROOT_PATH, row->Icon)) : nullptr;
    if (!model) return nullptr;
    engine::Node* holder = ZQLoader::Instantiate(Str(Constant::BOX_ROOT_PATH, Constant::BOX_PREFAB_PATH));
    if (!holder) {
        ZQLoader::DestroyGameObject(model);
        return nullptr;
    }
    model->parent(holder, engine::Node::Keep::World);
    auto* scene = holder->Get<BoxSceneContainer>();
    // Init searches for the animator below the holder, so the model has to be its child by now.
    scene->Init(box);
    return scene;
}

}  // namespace

std::shared_ptr<engine::Texture> BoxSceneMgr::CreateResidentBoxScene(const std::shared_ptr<Box>& box, BoxAnimType type,
                                                                     BoxSceneType boxSceneType) {
    BoxSceneContainer* scene = PlayOrBuild(_residentBoxScene, box, type);
    if (!scene) return nullptr;
    scene->sceneType = boxSceneType;
    return scene->rendertexture();
}

std::shared_ptr<engine::Texture> BoxSceneMgr::CreateTemporaryBoxScene(const std::shared_ptr<Box>& box,
                                                                      BoxAnimType type) {
    const BoxSceneContainer* scene = PlayOrBuild(_tempBoxScene, box, type);
    return scene ? scene->rendertexture() : nullptr;
}

BoxSceneContainer* BoxSceneMgr::PlayOrBuild(Scenes& scenes, const std::shared_ptr<Box>& box, BoxAnimType type) {
    ForgetDestroyed();
    // Compares pointers: a second Box object with equal data gets a scene of its own.
    const auto found = std::ranges::find(scenes, box, &BoxSceneContainer::box);
    BoxSceneContainer* scene = found != scenes.end() ? found->get() : InstantiatePrefabs(box);
    if (!scene) return nullptr;
    if (found == scenes.end()) scenes.emplace_back(scene);
    scene->PlayAnimation(type);
    // Runs for reused scenes too, which closes the gaps that destroyed ones left.
    Reposition();
    return scene;
}

void BoxSceneMgr::DestroyResidentBoxScene(const std::shared_ptr<Box>& box, BoxSceneType) {
    ForgetDestroyed();
    const auto found = std::ranges::find(_residentBoxScene, box, &BoxSceneContainer::box);
    // The entry stays in the list; a later ForgetDestroyed drops it.
    if (found != _residentBoxScene.end()) ZQLoader::DestroyGameObject((*found)->node());
}

void BoxSceneMgr::DestroyTempBoxScene() {
    ForgetDestroyed();
    if (!_tempBoxScene.empty()) ZQLoader::DestroyGameObject(_tempBoxScene.front()->node());
}

void BoxSceneMgr::PlayTemporaryBoxRetractAnim() {
    ForgetDestroyed();
    if (!_tempBoxScene.empty()) _tempBoxScene.front()->PlayAnimation(BoxAnimType::retract);
}

void BoxSceneMgr::Clear() {
    _residentBoxScene.clear();
    _tempBoxScene.clear();
}

void BoxSceneMgr::ForgetDestroyed() {
    for (Scenes* scenes : {&_residentBoxScene, &_tempBoxScene})
        std::erase_if(*scenes, [](const auto& scene) { return !scene; });
}

// A camera sees one unit at most, so none sees its neighbour's box.
void BoxSceneMgr::Reposition() {
    // The count runs on from the residents to the temporary scenes: two of the first and one of
    // the second stand at (0, 0, 0), (1, 1, 1) and (2, 2, 2).
    float place = 0;
    for (const Scenes* scenes : {&_residentBoxScene, &_tempBoxScene})
        for (const auto& scene : *scenes) scene->node()->position(engine::Vec3(place++));
}

void BoxSceneMgr::SwitchCameras(BoxSceneType type, bool on) {
    // Nothing drops dead references beforehand here, so each is tested. Temporary scenes keep
    // their cameras as they are.
    for (const auto& scene : _residentBoxScene)
        if (scene && scene->sceneType == type) scene->renderCam->enabled(on);
}

}  // namespace ZQ
