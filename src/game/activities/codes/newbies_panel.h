/*
 * Declares the window for entering an inviter's code. The controller creates it, hands itself over
 * in Init, and later calls it when an award is pressed or a code has been accepted. The two nodes
 * alreadyGetAwardObj and notGetAwardObj exclude each other, following one flag of the controller's
 * model.
 */
#pragma once
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/ui/ui_list.h"

namespace ZQ {

class BattlePressedBtns;
class PopularizeController;

// Where a newcomer enters the code of who invited him.
class NewbiesPanel : public UIBaseWindow {
public:
    static constexpr const char* NEWBIES_PANEL_NAME = "NewbiesPanel";

    void Init(PopularizeController* controller);
    void RefreshUI() override;
    // Empties the input and redraws; it does not close the window, which the controller does next
    // through OnBackClick.
    void GetNewbiesCallback();
    void OnBackClick();
    void OnShowNewbiesAwardInfo(BattlePressedBtns* btn, bool isVisible);

protected:
    void Created() override;

private:
    void OnGetNewbiesClick();

    engine::Ref<engine::Button> closeBtn, getNewbiesBtn;
    engine::Ref<engine::InputField> inputVirusLabel;
    engine::Ref<engine::Label> desLabel, getDesLabel;
    engine::Ref<engine::Node> alreadyGetAwardObj, notGetAwardObj;
    engine::Ref<UIList> awardList;
    engine::Ref<DetaiInfoUI> awardInfoObj;
    // Null until Init, and not owned.
    PopularizeController* _controller = nullptr;

    BOOST_DESCRIBE_CLASS(NewbiesPanel, (UIBaseWindow), (), (),
                         (closeBtn, getNewbiesBtn, inputVirusLabel, desLabel, getDesLabel, alreadyGetAwardObj,
                          notGetAwardObj, awardList, awardInfoObj))
};

}  // namespace ZQ
