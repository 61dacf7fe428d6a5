/*
 * Makes this folder's components known to the engine in one call, the idle ones included. A new
 * component needs both its header above and its name in the list of types, or the engine is not
 * told of it here.
 */
#include "game/core/developer/assetbundle_load_test.h"
#include "game/core/developer/developer_panel.h"
#include "game/core/developer/frame_helper.h"
#include "game/core/developer/idle_components.h"
#include "game/core/developer/list_test.h"
#include "game/core/developer/memory_test.h"
#include "game/core/developer/random_move.h"
#include "game/core/developer/rotary_test.h"
#include "game/core/developer/test_rotate.h"

namespace ZQ {

void RegisterDeveloper() {
    engine::RegisterComponents<AssetbundleLoadTest, DeveloperPanel, FrameHelper, SceneObjLoader, Test,
                               AppstoreCommentHelper, ListTest, ListTestRow, MemoryTest, RandomMove, rotaryTest,
                               TestRotate>();
}

}  // namespace ZQ
