/*
 * Declares the controller that owns the invitation model and holds the windows drawn from it.
 * Methods beginning with Attemp or Attempt first make sure that the data is there, and ask the
 * server if not; their Open counterparts show the window at once from what the model holds. The
 * windows get read access to the model and send changes back through the methods here.
 */
#pragma once
#include "game/activities/codes/popularize_model.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class BattlePressedBtns;
class NewbiesPanel;
class PopularizeHelpWindow;
class PopularizePanel;

// Invitation codes: from the referral grade on a player hands one out, below it he may enter one.
class PopularizeController : public BaseUIController {
public:
    // May be null, which is why cells and windows test it and keep a copy of the pointer during
    // the call.
    static inline std::shared_ptr<PopularizeController> instance;

    static int ReferralGrade();

    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    // A reference to the live model, so a redraw through it sees the latest reply.
    const PopularizeModel& popularizeModel() const { return _popularizeModel; }
    bool IsPopularizeAward() const { return _popularizeModel.IsPopularizeAward(); }

    // The missions
    void GetDataFromServer();
    // The window is remembered even when the panel can open at once.
    void AttemptOpenPopularizeUI(UIBaseWindow* lastWindow);
    void OpenPopularizeUI();
    void SendClearVirus(int virusType, int virusID);
    void ReceiveFinishVirusRecruit(int isFinish, int virusCount);
    void OnShowPopularizeAwardInfo(BattlePressedBtns* btn, bool isVisible);

    // The own code
    void AttempOpenPopularizeWindow();
    void OpenPopularizeWindow();

    // Somebody else's
    void AttempNewbiesUI();
    void OpenNewbiesUI();
    void SendGetNewbies(const std::string& virusCode);
    void OnShowNewbiesAwardInfo(BattlePressedBtns* btn, bool isVisible);

private:
    void GetVirusListFromServerCallback(const PopularizeModel::Missions& reply);
    void SendClearVirusCallback(int clearVirusID, const PopularizeModel::FollowUp& reply);
    void MissionsChanged();
    void GetRecruitAward();
    void GetNewbiesResponse();
    void OpenHelpWindow(const std::string& title, const std::string& text);

    PopularizeModel _popularizeModel;
    engine::Ref<PopularizePanel> _popularizePanel;
    engine::Ref<PopularizeHelpWindow> _popularizeHelpUI;
    engine::Ref<NewbiesPanel> _newbiesPanel;
    // One for each list, as the two replies arrive independently and each may only open its own
    // panel.
    AwaitedOpening _openingMissions, _openingNewbies;
    bool _inited = false;
};

}  // namespace ZQ
