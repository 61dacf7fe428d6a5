#include "game/rewards/awards/item_award_ui.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/app/coroutine_helper.h"
#include "game/core/pool/pool_mgr.h"
#include "game/rewards/awards/award_rows.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "game/rewards/awards/item_award_cell.h"

namespace ZQ {

void ItemAwardUI::Created() { back->clicked.Add(this, &ItemAwardUI::OnBackClick); }

void ItemAwardUI::Init(ItemAwarController* controller) {
    UIBaseWindow::Init();
    _controller = controller;
}

void ItemAwardUI::Refresh(const ItemAwardList& list) {
    if (!PoolMgr::instance) return;
    for (const auto& cell : std::exchange(_cellList, {}))
        if (cell) PoolMgr::instance->Despawn(cell->node(), Constant::UI_POOL, true);
    const std::string path = Str(Constant::UI_TRAVEN_PATH, ItemAwardCell::ITEM_AWARD_CELL_NAME);
    for (const auto& entry : list) {
        engine::Node* made = PoolMgr::instance->Spawn(path, Constant::UI_POOL);
        if (!made) break;
        auto* cell = made->Get<ItemAwardCell>();
        cell->Init(*entry);
        cell->SetIndex(static_cast<int>(_cellList.size()));
        made->parent(grid->node());
        _cellList.emplace_back(cell);
    }
    PlayerItemEffect();
}

void ItemAwardUI::PlayerItemEffect() {
    const AwardRows rows(static_cast<int>(_cellList.size()));
    grid->perLine = rows.perRow;
    grid->node()->localScale(engine::Vec3(rows.scale));
    grid->Reposition();
    CoroutineHelper::StopCoroutineBehaviour(_reveal);
    _playedItemEffectCnt = 0;
    _reveal = CoroutineHelper::StartCoroutineBehaviour(Reveal(this));
}

engine::Routine ItemAwardUI::Reveal(engine::Ref<ItemAwardUI> window) {
    while (window && window->_playedItemEffectCnt < window->_cellList.size()) {
        if (ItemAwardCell* cell = window->_cellList[window->_playedItemEffectCnt++]) cell->PlayEffect();
        co_await engine::Seconds{window->blinkTime};
    }
}

void ItemAwardUI::OnBackClick() {
    if (_playedItemEffectCnt != _cellList.size()) return;
    CoroutineHelper::StopCoroutineBehaviour(_reveal);
    _playedItemEffectCnt = 0;
    _controller->OnClose();
    ShowLastWindow();
    CloseUI();
}

}  // namespace ZQ
