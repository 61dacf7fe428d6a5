/*
 * Shows the contents of a grade pack's box. Init finds the box through the pack's awards, gathers
 * its card numbers, and passes them on to the preview and the cells. Holding a cell brings up the
 * details of its card.
 */
#include "game/shop/window/grade_pack_box_info_ui.h"

#include <algorithm>

#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/rewards.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/rewards/awards/award_info.h"
#include "game/rewards/awards/award_look.h"
#include "game/shop/models/shop_sale_promotion_model.h"
#include "game/shop/protocol_award_data_convert_helper.h"
#include "game/shop/shop_helper.h"
#include "game/shop/window/grade_pack_card_cell.h"

namespace ZQ {
namespace {

// Such a box is the same at every grade.
const SDBox* BoxOf(const ShopGradePackModel* pack) {
    const ProtocolAwardData* award = pack ? ProtocolAwardDataConvertHelper::GetBoxData(pack->awardList()) : nullptr;
    // A detail of -1 names no box, so it must not reach the table lookup.
    if (!award || award->awardDetail == -1) return nullptr;
    return SDBox::GetElement(SDStaticDataHelper::GetSDDataIDByLevelAndCid(1, award->awardDetail));
}

// Empty when the box can give any card.
std::vector<int> AnaliseCards(const SDBox& box) {
    std::vector<int> cards;
    // Zeros are left out and the order runs from normal to legend: {12, 0}, {0, 7}, {0}, {0} gives
    // 12, 7.
    for (const List<int>* category :
         {&box.NormalCardCategories, &box.RareCardCategories, &box.EpicCardCategories, &box.LegendCardCategories})
        std::ranges::remove_copy(*category, std::back_inserter(cards), 0);
    return cards;
}

}  // namespace

void GradePackBoxInfoUI::Created() {
    // The base must be named, as this class's own Init hides the one without arguments.
    UIBaseWindow::Init();
    closeBtn->clicked.Add(this, &GradePackBoxInfoUI::DestroyUIAfterAnimation);
}

void GradePackBoxInfoUI::Init(const ShopGradePackModel* data) {
    const SDBox* box = BoxOf(data);
    const std::vector<int> cards = box ? AnaliseCards(*box) : std::vector<int>{};
    preview->Show(box);
    preview->epicInfo->active(box && box->EpicMin >= 1);
    // Without a box this stays hidden too, so that an empty window does not promise all cards.
    allCardsObj->active(box && cards.empty());
    CreateGradePackCells(cards);
}

void GradePackBoxInfoUI::CreateGradePackCells(const std::vector<int>& cardList) {
    // The cells of the former pack go first, or a second Init would add to them.
    _list.Clear();
    for (const int number : cardList) {
        const SDCard* card = CardHelper::GetSDCardElement(number, 1);
        GradePackCardCell* cell =
            card ? _list.Add(ShopHelper::Path(GradePackCardCell::GRADE_PACK_CARD_CELL), grid->node()) : nullptr;
        // A number without a card row gets no cell, and the rest still follow.
        if (!cell) continue;
        cell->InitData(*card);
        // The handler keeps a Ref instead of a bare this, and checks it in case the window has
        // gone.
        SetHoldHandler(cell->node(), [window = engine::Ref(this)](BattlePressedBtns* btn, bool isVisible) {
            if (window) window->OnShowGradeCardInfo(btn, isVisible);
        });
    }
    // The grid is laid out once all cells are in, and then the view is scrolled to its start.
    grid->Reposition();
    scrollView->ToStart();
}

void GradePackBoxInfoUI::OnShowGradeCardInfo(BattlePressedBtns* btn, bool isVisible) {
    const SDCard* card = btn->node()->Get<GradePackCardCell>()->card();
    std::optional<AwardLook> look = AwardLook::OfCard(card);
    // The card is read just when there is a look, and its own text replaces the description.
    if (look) look->description = card->Describe;
    ShowAwardInfo(cardInfoObj, btn->node(), look, isVisible);
}

}  // namespace ZQ
