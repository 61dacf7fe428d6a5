#pragma once
#include <string>
#include <vector>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

class BegCardCell;

// The player picks the card to ask the guild for.
class BegCardUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "BegCardPanel";

    void ShowAnew() {  // with no card picked, and from the first
        selected = 0;
        RefreshUI();
        scrollView->ToStart();
    }
    void RefreshUI() override;
    void SwitchBegCardCellSelected(BegCardCell* cell);

protected:
    void Created() override;

private:
    void RefreshTips();

    engine::Ref<engine::Grid> cardGrid;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Button> closeBtn;
    engine::Ref<engine::Label> detailLabel;
    engine::Ref<engine::Node> emptyObj;
    std::vector<engine::Ref<BegCardCell>> list;
    int selected = 0;  // a card's number
    std::string _detailFormat;

    BOOST_DESCRIBE_CLASS(BegCardUI, (UIBaseWindow), (), (), (cardGrid, scrollView, closeBtn, detailLabel, emptyObj))
};

}  // namespace ZQ
