/*
 * Shows a box for sale as a live scene drawn into a texture, and frees that scene before the cell
 * is reused.
 */
#include "game/shop/window/shop_box_cell.h"

#include <utility>

#include "base/text.h"
#include "game/core/widgets/price_label.h"
#include "game/rewards/boxes/box.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/shop/shop_controller.h"

namespace ZQ {

void ShopBoxCell::Init(std::shared_ptr<ShopBoxModel> item) {
    _model = std::move(item);
    // The same Box object opens the scene here and closes it in releaseScenePrefab, so it is kept.
    residentBox = std::make_shared<Box>(_model->boxId, _model->grade);
    boxTexture->texture(
        BoxSceneMgr::instance->CreateResidentBoxScene(residentBox, BoxAnimType::stand, BoxSceneType::shopBox));
    boxName->text(residentBox->name());
    gradeLabel->text(Str(_model->grade));
    Refresh();
}

void ShopBoxCell::Refresh() { PriceLabel::ShowDiamonds(cellCostLabel, _model->costDiamond); }

// The widget lets go of the texture before the scene behind it is destroyed. The exchange leaves
// residentBox null, so the cell holds no box until the next Init.
void ShopBoxCell::releaseScenePrefab() {
    boxTexture->texture(nullptr);
    BoxSceneMgr::instance->DestroyResidentBoxScene(std::exchange(residentBox, nullptr), BoxSceneType::shopBox);
}

void ShopBoxCell::OnBuyClick() { ShopController::instance->OpenBuyBoxPanel(_model); }

}  // namespace ZQ
