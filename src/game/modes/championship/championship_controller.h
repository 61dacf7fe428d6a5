#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "battle/match/battle_result.h"
#include "engine/routine.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/awards/item_award_data.h"

namespace ZQ {

class BattlePressedBtns;
class ChampionshipEnrollUI;
class ChampionshipGameUI;
class ChampionshipModel;
class ChampionshipRecordPanel;
class ChampionshipRelifeUI;
class JoinChampionshipUI;
class TurnTableUI;
namespace Protocol {
struct Award;
struct AwardReply;
}  // namespace Protocol

// The daily championship: enrol, then win as often as possible before the lives are gone. Claiming its awards stands in
// championship_controller_awards.cpp.
class ChampionshipController : public BaseUIController {
public:
    using Action = std::function<void()>;

    static inline std::shared_ptr<ChampionshipController> instance;

    ChampionshipController();
    ~ChampionshipController() override;
    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override;
    void Clear(bool clearInstance) override;

    ChampionshipModel* championshipModel() const { return _championshipModel.get(); }
    void GetDataFromServer();
    // From the model
    void OnStateArrived();
    void EndOpening() { _opening = {}; }  // after a refusal

    // ---- Windows
    void AttempOpenChampionUI(UIBaseWindow* lastWindow);  // fetches the state first where it is missing
    void OpenChampionUI();                                // enrolment, or the run
    void OpenJoinChampionshipUI(UIBaseWindow* lastWindow);
    void OnShowDetailInfo(BattlePressedBtns* button, bool pressed, int winCount);
    ChampionshipGameUI* championshipGameUI() const { return _championshipGameUI; }

    void AttempOpenChampionRecordPanel();
    void OpenChampionRecordPanel();
    engine::Ref<ChampionshipRecordPanel> championshipRecordPanel;

    // ---- For diamonds
    void SignUpCurrentChampionship();
    void AttempOpenRelifeUI();
    void SendChampionshipRelife(Action callback);  // which runs after a success only

    // ---- Battles
    void SetChampionshipResult(BattleResult result);
    void ShowBattleResult(UIBaseWindow* mainWindow);  // back on the main screen; nothing when no result waits
    bool isChampionshipWin = false;                   // until the window of the run has taken note
    void ShieldAnimaCallback();

    // ---- Awards
    void AcquireSingleAward(int winCount);
    void AcquireFinalAward();

private:
    using Weak = std::weak_ptr<ChampionshipController>;

    UIBaseWindow* OpenChampionshipEnrollUI();
    UIBaseWindow* OpenChampionshipGameUI();
    bool CheckIfInChampionshipState() const;
    void OpenRelifeUI();
    static engine::Routine OpenRelifeUICorotine(Weak self);
    static engine::Routine WaitForGetInitChampionshipDataSuccess(Weak self);
    bool HasRunAndAwards() const;

    void AcquireSingleAwardCallback(const Protocol::AwardReply& reply, int winCount);
    void HandleSingleAward(const std::vector<Protocol::Award>& awards);
    void ShowBoxAward(const Protocol::Award& box, ItemAwardList entries);
    void AcquireFinalAwardCallback(const Protocol::AwardReply& reply);
    void OpenTurnTabelUI();
    void ChampionshipTurnFinishedCallback();
    void HandleTurnAward();
    ItemAwardList BookTurnAward();

    const std::unique_ptr<ChampionshipModel> _championshipModel;
    engine::Ref<ChampionshipEnrollUI> _championshipEnrollUI;
    engine::Ref<ChampionshipGameUI> _championshipGameUI;
    engine::Ref<JoinChampionshipUI> _joinChampionshipUI;
    engine::Ref<TurnTableUI> _turnTableUI;
    engine::Ref<ChampionshipRelifeUI> _championshipRelifeUI;
    BattleResult _battleResult = BattleResult::Default;
    AwaitedOpening _opening;
    bool _isRunOver = false;     // the next state opens its window, even when none is shown
    bool _isShowingWin = false;  // whose clips no new state disturbs
};

}  // namespace ZQ
