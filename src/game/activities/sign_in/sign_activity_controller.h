/*
 * Declares the sign-in controller, which owns the month's model and refers to the panel that shows
 * it. Outside code reads the model through const access and changes it by asking for data or a
 * signature, whose replies arrive in the private callbacks.
 */
#pragma once
#include "engine/routine.h"
#include "game/activities/sign_in/sign_activity_model.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/awards/item_award_data.h"

namespace ZQ {

class BattlePressedBtns;
class SignActivityPanel;

// One award a day for coming by.
class SignActivityController : public BaseUIController {
public:
    static inline std::shared_ptr<SignActivityController> instance;

    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    const SignActivityModel& signModel() const { return _signModel; }
    bool TodayCanSign() const { return _signModel.todayCanSign; }
    void GetDataFromServer();
    void Sign();

    // Opens at once if the month is loaded, otherwise asks for it and opens when the reply comes.
    void AttemptOpenSignActivityUI(UIBaseWindow* backWindow);
    // Doesn't check for data, so call it once the month is there.
    void OpenSignActivityUI();
    void Refresh();
    void OnShowSignRewardInfo(BattlePressedBtns* btn, bool isVisible);
    bool panelIsOpen() const;
    bool isPlayAnim() const { return _isPlayAnim; }  // from a signature until its award is shown

private:
    using Self = std::weak_ptr<SignActivityController>;

    void GetSignDataCallback(const SignActivityModel::Month& reply);
    void ShowSignData(const NetworkMsgResponse& response);
    void OnSignTodayCallback(const SignActivityModel::Signature& reply);
    void GetSignTodayCallback(const NetworkMsgResponse& response);
    // Static with a weak Self, as the controller may be cleared while it waits.
    static engine::Routine OpenItemAwardUI(Self self, ItemAwardList awardData);

    SignActivityModel _signModel;
    engine::Ref<SignActivityPanel> _signUI;
    // Set while a requested opening waits for the month, emptied by the next reply.
    AwaitedOpening _opening;
    bool _inited = false, _isPlayAnim = false;
};

}  // namespace ZQ
