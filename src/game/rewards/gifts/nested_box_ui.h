/*
 * Ties the widgets of the gifts window to the controller whose model they show. Init supplies the
 * controller, after which RefreshUI can redraw the current gift and the series at any time.
 */
#pragma once
#include <string>
#include <vector>

#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/ui_list.h"
#include "game/rewards/gifts/nested_box_card_cell.h"

namespace ZQ {

class BattlePressedBtns;
class NestedBoxController;

// The gift that is next, above the whole series.
class NestedBoxUI : public UIBaseWindow {
public:
    static constexpr const char* NESTEDBOX_PANEL_NAME = "NestedBoxPanel";

    void Init(NestedBoxController* controller);
    void RefreshUI() override;

protected:
    void Created() override;

private:
    void RefreshCurrentBox();
    void RefreshProgressState();
    void ShowNestedBoxInfo(BattlePressedBtns* btn, bool isVisible);
    void OnBtnClick();
    void OnGetAwardClick();
    void OnClose();

    engine::Ref<engine::Button> getBtn, close;
    std::vector<engine::Ref<NestedBoxCardCell>> cardInfoList, boxList;  // by day, and by position in the series
    // Goes by position in the series like boxList, but may be shorter.
    std::vector<engine::Ref<engine::Node>> progressList;
    engine::Ref<UIList> awardList;
    // One of these shows while a gift is held: thirdDayInfo for the wrapping "gift_1",
    // secondDayInfo for "gift_2" and SeventhDayInfo for "gift_3".
    engine::Ref<engine::Node> secondDayInfo, thirdDayInfo, SeventhDayInfo;
    engine::Ref<engine::Label> rareInfoName, rareInfoDes;
    engine::Ref<DetaiInfoUI> awardInfo;
    // The patterns of rareInfoName and rareInfoDes, as they were before a day was filled in.
    std::string _rareNameStr, _rareDesStr;
    // Not owned. It is null until Init, and the refreshes and the claim use it without a test.
    NestedBoxController* _controller = nullptr;

    BOOST_DESCRIBE_CLASS(NestedBoxUI, (UIBaseWindow), (), (),
                         (getBtn, close, cardInfoList, boxList, progressList, awardList, secondDayInfo, thirdDayInfo,
                          SeventhDayInfo, rareInfoName, rareInfoDes, awardInfo))
};

}  // namespace ZQ
