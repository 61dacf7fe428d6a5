/*
 * Declares the windows for collected gifts, built up in layers: a cell shows one giver, a card
 * panel shows one card with a cell for each of its givers, and a window holds one or two such
 * panels. Refresh is passed down from window to panel with the card's number. The windows keep no
 * copy of the gifts; the panels read them from the guild model.
 */
#pragma once
#include <vector>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

class UpgradeProgress;
struct RecvedCardInfoData;

// One giver.
class ConsortiaRecvedCardCell_New : public ZQCell {
public:
    static constexpr const char* CELL_NAME = "ConsortiaRecvedCardCell_New";

    void Init(const RecvedCardInfoData& data);

private:
    engine::Ref<engine::Label> nameLabel, cntLabel;

    BOOST_DESCRIBE_CLASS(ConsortiaRecvedCardCell_New, (ZQCell), (), (), (nameLabel, cntLabel))
};

// A card that the player has collected, and who gave it.
class ConsortiaRecvedCardUI_New_CardItemUI : public UIBaseWindow {
public:
    // Can be called again with another card; the former card's cells are despawned first.
    void Refresh(int cid);

private:
    void CreateRecvedCardCells(int cid);

    engine::Ref<engine::Label> nameLabel, totalCntLabel;
    engine::Ref<engine::Sprite> portraitSprite, frameSprite;
    engine::Ref<UpgradeProgress> progress;
    engine::Ref<engine::Grid> grid;
    // Keeps the spawned cells so that the next refresh can return them to the pool.
    std::vector<engine::Ref<ConsortiaRecvedCardCell_New>> recvedCardCellList;

    BOOST_DESCRIBE_CLASS(ConsortiaRecvedCardUI_New_CardItemUI, (UIBaseWindow), (), (),
                         (nameLabel, totalCntLabel, portraitSprite, frameSprite, progress, grid))
};

// For a collection of a single card, however many members gave it. Refresh only passes the card on
// to the panel.
class ConsortiaRecvedCardUI_New : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ConsortiaRecvedCardUI_New";

    void Refresh(int cid) { itemUI->Refresh(cid); }

private:
    void Created() override;

    engine::Ref<engine::Button> closeBtn;
    engine::Ref<ConsortiaRecvedCardUI_New_CardItemUI> itemUI;

    BOOST_DESCRIBE_CLASS(ConsortiaRecvedCardUI_New, (UIBaseWindow), (), (), (closeBtn, itemUI))
};

// For a collection of exactly two different cards, shown side by side in panels that are refreshed
// independently.
class ConsortiaRecvedCardUI_New_ManyCards : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ConsortiaRecvedCardUI_New_ManyCards";

    // The order matters: cid1 goes to itemUI1 and cid2 to itemUI2.
    void Refresh(int cid1, int cid2);

private:
    void Created() override;

    engine::Ref<engine::Button> closeBtn;
    engine::Ref<ConsortiaRecvedCardUI_New_CardItemUI> itemUI1, itemUI2;

    BOOST_DESCRIBE_CLASS(ConsortiaRecvedCardUI_New_ManyCards, (UIBaseWindow), (), (), (closeBtn, itemUI1, itemUI2))
};

}  // namespace ZQ
