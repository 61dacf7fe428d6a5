/*
 * Declares the window through which a player joins a championship: it holds labels for the mode
 * and the cost, views of the final and the one-time awards, and the buttons to enroll or close.
 * SetBackWindow works with HideBackWindowLater, whose routine is kept by its id so that it can be
 * told apart from others.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class BattlePressedBtns;
class EvolutFinalAwardUI;
class OnceAwardCell;
struct SDBox;

// All that a run can bring, and the button that pays for it.
class JoinChampionshipUI : public UIBaseWindow {
public:
    void Init();
    void RefreshUI() override;
    void SetBackWindow(UIBaseWindow* lastWindow, UIBaseWindow* topWindow) override;  // hides it once this has opened
    void OnShowDetailInfo(BattlePressedBtns* button, bool pressed, int winCount);

protected:
    void Created() override;

private:
    void CreateOnceAwardCells();
    engine::Routine HideBackWindowLater();
    void ShowBoxInfo(const SDBox& box);
    void OnCloseClick();
    void OnEnrollClick();

    engine::Ref<engine::Label> modeNameLabel, descriptionLabel, costDiamondLabel;
    engine::Ref<engine::Button> closeBtn, enrollBtn, miniBtn, maxiBtn;
    engine::Ref<EvolutFinalAwardUI> minFinalAward, maxFinalAward;
    engine::Ref<ZQGrid> onceGrid;
    engine::Ref<engine::Node> barObj, emptyNote, boxInfoObj;
    engine::Ref<engine::Label> cardNumLabel, nameLabel, rareLabel, epicLabel, legendLabel;
    engine::Ref<engine::Sprite> iconSprite;
    PooledCells<OnceAwardCell> _onceAwardList;
    engine::RoutineId _hidingBackWindow = 0;

    // Boost.Describe makes the listed members known by name, so a field that is renamed above must
    // be renamed here too. _onceAwardList and _hidingBackWindow are not listed and stay plain
    // runtime state.
    BOOST_DESCRIBE_CLASS(JoinChampionshipUI, (UIBaseWindow), (), (),
                         (modeNameLabel, descriptionLabel, costDiamondLabel, closeBtn, enrollBtn, miniBtn, maxiBtn,
                          minFinalAward, maxFinalAward, onceGrid, barObj, emptyNote, boxInfoObj, cardNumLabel,
                          nameLabel, rareLabel, epicLabel, legendLabel, iconSprite))
};

}  // namespace ZQ
