/*
 * Declares the sign-in calendar window, which reads its content from the controller's model and
 * keeps no copy of it. The controller calls Init once the window exists, and from then on a
 * refresh redraws everything.
 */
#pragma once
#include <string>

#include "engine/lists.h"
#include "game/activities/sign_in/sign_cell.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/pool/pooled_cells.h"

namespace ZQ {

class SignActivityController;

// The month as a calendar of awards, beside the hero of the month.
class SignActivityPanel : public UIBaseWindow {
public:
    static constexpr const char* ACTIVITY_PANEL_NAME = "ActivityPanel";

    void Init(SignActivityController* controller);
    // Discards the cells and makes new ones, so a pointer to a cell must not be kept across this
    // call.
    void RefreshUI() override;
    void ShowUI(bool setCurrent) override;
    void PlaySignAnim();
    void OnShowAwardInfo(BattlePressedBtns* btn, bool isVisible);

protected:
    void Created() override;

private:
    void FillDays(const SignActivityModel& model);
    void ScrollToToday();
    void OnCloseClick();
    void OnGetAwardClick();
    void OnShowHelperInfo(bool isVisible);

    engine::Ref<engine::Button> close, getAward;
    engine::Ref<engine::Grid> signGrid;
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<engine::Slider> scrollviewBar;
    engine::Ref<engine::Label> signDays, monthLabel, signinHeroName, signinHeroDescription, helpinfoLabel;
    engine::Ref<engine::Sprite> todayCanSignSpirte, signinHeroSprite;
    engine::Ref<BattlePressedBtns> helpBtn;
    engine::Ref<engine::Node> helpObj;
    engine::Ref<DetaiInfoUI> awardInfoObj;

    // Not owned. It is null until Init, and RefreshUI uses it unchecked.
    SignActivityController* _controller = nullptr;
    // Format patterns for the day count and the month, taken from the labels in Created.
    std::string _signDaysStr, _monthsStr;
    int _rowCount = 5;  // days in a row
    PooledCells<SignCell> _signCellGo;
    // The cell found by the last FillDays; the scrolling and PlaySignAnim do nothing while it is
    // null.
    engine::Ref<SignCell> _todayCell;

    BOOST_DESCRIBE_CLASS(SignActivityPanel, (UIBaseWindow), (), (),
                         (close, getAward, signGrid, scrollView, scrollviewBar, signDays, monthLabel, signinHeroName,
                          signinHeroDescription, todayCanSignSpirte, signinHeroSprite, helpBtn, helpObj, helpinfoLabel,
                          awardInfoObj))
};

}  // namespace ZQ
