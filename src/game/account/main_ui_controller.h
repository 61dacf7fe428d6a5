#pragma once
#include <memory>
#include <string>

#include "battle/match/battle_result.h"
#include "engine/routine.h"
#include "game/account/main_ui.h"
#include "game/account/main_ui_model.h"
#include "game/core/ui/base_ui_controller.h"
#include "game/social/friend_war_type.h"

namespace ZQ {

class ArenaUpgradeUI;
class Box;
class BoxContainer;
class BoxInfoUI;
class FriendData;

// The hub of the main screen: makes the features' controllers once a login, waits for their first data, opens the main
// window, and clears them all again.
class MainUIController : public BaseUIController {
public:
    static inline std::shared_ptr<MainUIController> instance;

    // The friendly battle that is being arranged, and the guild member who is its opponent.
    FriendWarType friendWarType = FriendWarType::Default;
    std::shared_ptr<FriendData> consortiaOpponentData;

    void RequestFirstData() override;  // makes the other controllers, then Init
    bool inited() const override { return _inited; }
    void Init();  // waits for the first data, then opens the main window
    void Clear(bool clearInstance) override;

    // Whatever a window shows is what a restart would show: after each reconnect, each battle and each midnight of the
    // server's, every controller asks for its first data anew; after a refusal, too, once the main window shows again.
    void ReSendInitMsg();
    void ReConnect();
    void SetNeedReconnect() { _needReconnect = true; }  // ReConnect once the main window is there again
    bool FollowServer(bool isBack = false);  // each frame, and when the main window is back: whether it has asked

    // The main window. What is redrawn while it is hidden waits for its next showing; without it nothing happens.
    MainUI* mainUI() const { return _mainUI; }
    void OpenMainUI();
    void ShowUI();
    void HideUI();
    void RefreshMainUI();
    void RefreshAccountInfo();
    void RefreshAristocratGrade();
    void OnSignIn() { RefreshMainUI(); }
    void SetNewTaskAward(bool waiting);
    void SetNewAchievementAward(bool waiting);
    bool isNewTaskAward() const { return _isNewTaskAward; }
    bool isNewAchievemetnAward() const { return _isNewAchievemetnAward; }
    bool mainUIFirstEnable() const { return _mainUIFirstEnable; }
    void mainUIFirstEnable(bool value) { _mainUIFirstEnable = value; }
    bool CheckShopHasRedDot() const;
    const SDUIConfig* sdUIConfig() const { return _mainUIModel.sdUIConfig(); }
    std::string mainUIMusicID() const;

    // Into battles and back
    void BeginMatch();
    void SetLastBattleResult(BattleResult result) { _lastBattleResult = result; }
    BattleResult lastBattleResult() const { return _lastBattleResult; }
    ArenaUpgradeUI* OpenArenaUpgradeUI();
    ArenaUpgradeUI* upgradeUI() const { return _upgradeUI; }  // while it is open
    void ShowGuide();
    void CheckTrainingFirst();
    bool checkTrainingFirst() const { return _checkTrainingFirst; }  // the window opens the academy when shown next
    void checkTrainingFirst(bool value) { _checkTrainingFirst = value; }

    // The box slots
    void AttempOpenBoxInfoUI(BoxContainer* container);
    void OpenBoxInfoUI(BoxContainer* container);
    void SendUnlockBox(std::shared_ptr<Box> box);
    void SendOpenBoxByKeys(std::shared_ptr<Box> box, int count);
    void RefreshBox();

private:
    void OnFirstData();
    void GetBoxList();
    void RedrawWhenShown(void (MainUI::*redraw)());
    static engine::Routine WaitInitDataFromServer(std::weak_ptr<MainUIController> hub);

    engine::Ref<MainUI> _mainUI;
    engine::Ref<BoxInfoUI> _boxInfoUI;
    engine::Ref<ArenaUpgradeUI> _upgradeUI;
    MainUIModel _mainUIModel;
    engine::RoutineId _wait = 0;
    long long _askedOnDay = 0;  // the server's
    int _refusals = 0;          // that came before the last asking
    BattleResult _lastBattleResult = BattleResult::Default;
    bool _inited = false, _needReconnect = false, _checkTrainingFirst = false;
    bool _isNewTaskAward = false, _isNewAchievemetnAward = false;
    bool _mainUIFirstEnable = true;
};

}  // namespace ZQ
