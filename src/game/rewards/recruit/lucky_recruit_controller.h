/*
 * Declares the controller that joins the wheel's model, its three windows and the server requests.
 * The windows read the model through a const reference and send their wishes back through the
 * public methods, while replies arrive in the private callbacks.
 */
#pragma once
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/rewards/recruit/lucky_recruit_model.h"

namespace ZQ {

class AccurateTimer;
class LuckyRecruitExtraAwardUI;
class LuckyRecruitUI;
class TurnTableUI;

// The tavern's wheel, spun for diamonds, and its milestones.
class LuckyRecruitController : public BaseUIController {
public:
    static inline std::shared_ptr<LuckyRecruitController> instance;

    const LuckyRecruitModel& luckyRecruitModel() const { return _model; }
    void AttempOpenLuckyRecruitUI(UIBaseWindow* lastWindow);
    void AttempDirectOpenLuckyRecruitUI(UIBaseWindow* lastWindow);  // by way of the tavern
    // A count of 1 is charged the single price, any other the price for ten.
    void SendBuyRoulette(int cnt);                                  // 1 or 10
    void OpenLuckyRecruitExtraAwardUI(int recruitCnt);
    void AcquireRouletteWeekAward(int recruitCnt);
    // Fetches the list without noting an awaited opening, so this request by itself opens no
    // window.
    void RequestFirstData() override { SendGetLuckyRecruitList(); }
    void Clear(bool clearInstance) override;

private:
    void SendGetLuckyRecruitList();
    void OnInfo(const LuckyRecruitModel::Info& reply);
    void StartResetTimer();
    void StopResetTimer();
    void OpenLuckyRecruitUI();

    void SendBuyRouletteCallback(const LuckyRecruitModel::Purchase& reply, int cnt);
    void OpenTurnTabelUI();
    void TurnOneFinishedCallback();
    void HandleTurnAwardAndMainAward();
    void AcquireRouletteWeekAwardCallback(const Protocol::AwardReply& reply, int recruitCnt);

    LuckyRecruitModel _model;
    // Each is tested before use, since a window may not be open when a reply comes.
    engine::Ref<LuckyRecruitUI> luckyRecruitUI;
    engine::Ref<TurnTableUI> turnTableUI;
    engine::Ref<LuckyRecruitExtraAwardUI> luckyRecruitExtraAwardUI;
    std::shared_ptr<AccurateTimer> _resetTimer;
    // Filled when a player's wish to open waits for the list, and taken out by OnInfo.
    AwaitedOpening _opening;
};

}  // namespace ZQ
