#pragma once
#include <vector>

#include "game/core/ui/zq_cell.h"
#include "game/rewards/awards/item_award_data.h"

namespace ZQ {

class ItemAwarController;
class ItemAwardCell;

// Reveals awards one by one, and cannot be closed before the last.
class ItemAwardUI : public UIBaseWindow {
public:
    static constexpr const char* ITEM_AWARD_NAME = "ItemPanel";

    void Init(ItemAwarController* controller);
    void Refresh(const ItemAwardList& list);
    void SetBackWindow(UIBaseWindow* lastWindow, UIBaseWindow* topWindow) override;

protected:
    void Created() override;

private:
    static engine::Routine Reveal(engine::Ref<ItemAwardUI> window);
    void PlayerItemEffect();
    void OnBackClick();

    engine::Ref<ZQGrid> grid;
    engine::Ref<engine::Button> back;
    float blinkTime = 0.15f;  // seconds from one to the next
    ItemAwarController* _controller = nullptr;
    std::vector<engine::Ref<ItemAwardCell>> _cellList;
    std::size_t _playedItemEffectCnt = 0;
    engine::RoutineId _reveal = 0;

    BOOST_DESCRIBE_CLASS(ItemAwardUI, (UIBaseWindow), (), (), (grid, back, blinkTime))
};

}  // namespace ZQ
