/*
 * Hands each cell the box of its seat again every frame, or null while there is no box controller.
 */
#include "game/rewards/boxes/box_panel.h"

#include "game/core/assets/zq_loader.h"
#include "game/rewards/boxes/box_controller.h"

namespace ZQ {

void BoxPanel::OnBGClick() { ZQLoader::DestroyGameObject(node()); }

void BoxPanel::Frame() {
    const auto& boxes = BoxController::instance;
    for (BoxCell* cell : cells) cell->InitBox(boxes ? boxes->GetBoxBySeat(cell->seat) : nullptr);
}

}  // namespace ZQ
