/*
 * Registers the components for development and testing, as one step of RegisterGame.
 */
#include "core/developer/assetbundle_load_test.h"
#include "core/developer/developer_panel.h"
#include "core/developer/frame_helper.h"
#include "core/developer/idle_components.h"
#include "core/developer/list_test.h"
#include "core/developer/memory_test.h"
#include "core/developer/random_move.h"
#include "core/developer/rotary_test.h"
#include "core/developer/test_rotate.h"

namespace ZQ {

void RegisterDeveloper() {
    // SceneObjLoader, Test, AppstoreCommentHelper and ListTestRow have no header of their own name
    // above; they come in through the others.
    engine::RegisterComponents<AssetbundleLoadTest, DeveloperPanel, FrameHelper, SceneObjLoader, Test,
                               AppstoreCommentHelper, ListTest, ListTestRow, MemoryTest, RandomMove, rotaryTest,
                               TestRotate>();
}

}  // namespace ZQ
