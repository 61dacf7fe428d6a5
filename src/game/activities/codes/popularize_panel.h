#pragma once
#include "game/activities/codes/popularize_cell.h"
#include "game/core/dialogs/detai_info_ui.h"

namespace ZQ {

class BattlePressedBtns;
class PopularizeController;

// The missions of who invites others, and the ways to both codes.
class PopularizePanel : public UIBaseWindow {
public:
    static constexpr const char* POPULARIZE_INFO_NAME = "PopularizePanel";

    void Init(PopularizeController* controller);
    void CreatePopularizeCells();
    void ClearVirusCallback(int index, bool isRemoveVirus);
    void OnShowAwardInfo(BattlePressedBtns* btn, bool isVisible);
    void SetRefresh() { _needRefresh = true; }  // when it is shown next

protected:
    void Created() override;
    void Enabled() override;

private:
    void LayOut();
    void OnBackClick();
    void OnOwnCodeClick();

    engine::Ref<engine::Button> closeBtn, popularizeBtn, newbiesBtn;
    engine::Ref<ZQGrid> popularGrid;
    engine::Ref<engine::ScrollView> scrollview;
    engine::Ref<engine::Label> virusCountLabel;
    engine::Ref<engine::Node> emptyNote;
    engine::Ref<DetaiInfoUI> awardInfoObj;
    PopularizeController* _controller = nullptr;
    std::vector<engine::Ref<PopularizeCell>> _popularizeList;  // in the model's order
    bool _needRefresh = false;

    BOOST_DESCRIBE_CLASS(PopularizePanel, (UIBaseWindow), (), (),
                         (closeBtn, popularizeBtn, newbiesBtn, popularGrid, scrollview, virusCountLabel, emptyNote,
                          awardInfoObj))
};

}  // namespace ZQ
