/*
 * Fills the labels for a box and shows it in a temporary scene, where _hasScene records that this
 * preview has one to end.
 */
#include "game/shop/window/box_preview.h"

#include <utility>

#include "base/text.h"
#include "data/ids_helper.h"
#include "data/tables/rewards.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/boxes/box_scene_mgr.h"

namespace ZQ {

void BoxPreview::Show(const SDBox* box) {
    EndScene();
    boxName->text(box ? IDSHelper::GetText(box->Name) : "");
    cardNum->text(box ? Str(box->Total) : "");
    rareNum->text(box ? Str(box->RareMin) : "");
    epicNum->text(box ? Str(box->EpicMin) : "");
    if (!box) return;
    boxTexture->texture(BoxSceneMgr::instance->CreateTemporaryBoxScene(std::make_shared<Box>(box->Bid, box->Grade),
                                                                       BoxAnimType::spawn));
    _hasScene = true;
}

void BoxPreview::EndScene() {
    // Clearing the flag here makes repeated calls harmless, and a preview without a scene leaves
    // the manager's alone.
    if (!std::exchange(_hasScene, false)) return;
    // Destroyed also comes here, when the widget or manager may already be gone.
    if (boxTexture) boxTexture->texture(nullptr);
    if (BoxSceneMgr::instance) BoxSceneMgr::instance->DestroyTempBoxScene();
}

}  // namespace ZQ
