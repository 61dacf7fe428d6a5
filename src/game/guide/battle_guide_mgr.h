#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "base/listener.h"

namespace ZQ {

class GuideAction;
class SubStrateHomeBase;

// The tutorial of a scripted battle. It runs its steps one after the other, each at its frame and with the battle's
// clock stopped. While there is one, the HUD, the picker and the camera ask it before they act.
class BattleGuideMgr : public Listener, public std::enable_shared_from_this<BattleGuideMgr> {
public:
    static inline std::shared_ptr<BattleGuideMgr> instance;

    static BattleGuideMgr& Create();  // for the battle that stands, in place of any other

    void LoadAllBattleGuide(const std::vector<std::string>& battleGuideIDList);  // rows of SDBattleGuide
    void CheckGuideIsFinish();                                                   // a step has finished
    void StopGuide();  // the battle is over: only the end step may still run
    void DoEndAction(std::function<void()> finishCallback);
    void Clear();

    // The gates
    bool CheckBtnCanClick(const std::string& name) const;  // a disabled one shows its note
    bool CheckAllowDragCamera() const;
    bool isInGuide() const;  // a step runs
    bool isGuiding() const;  // the battle stands at the frame of the current step
    bool isLookRightGuide() const { return _allowBtnName == "LookRight"; }
    bool disableAllAction() const { return _disableAllAction; }
    int allowSubstrateID() const { return _allowSubstrateID; }  // 0: any slot; -1: none
    const std::vector<std::string>& hideBtns() const { return _hideBtns; }
    int delayFrame() const { return _delayFrame; }  // so many frames have passed when the battle begins
    int lastSubstrateID() const { return _lastSubstrateID; }
    const GuideAction* curAction() const { return _curAction.get(); }  // running, or waiting for its frame

    // What the player did
    void OnBtnClick(const std::string& name);
    void OnSubStrateSelected(int subStrateID);
    void OnHomebaseClicked(const SubStrateHomeBase* homebase);
    void OnReleaseSkill();

    // What the steps set
    void DisableAllbtn() { _allowBtnName = "NoneBtnCanClick"; }
    void EnableAllbtn() { _allowBtnName.clear(); }
    void SetAllowBtnName(const std::string& name);
    void SetDisableBtn(std::vector<std::string> disableBtns, std::vector<std::string> desc);  // a note's id, or ""
    void SetHideBtns(std::vector<std::string> btns) { _hideBtns = std::move(btns); }
    void SetDelayFrame(int frame) { _delayFrame = frame; }
    void SetLastSelectSubstrate(int lastID);
    void SetAllowSubstrateID(int subStrateID, std::function<void()> callback);
    void SetFreezeSelectSubstrate() { _allowSubstrateID = -1; }
    void SetUnfreezeSelectSubstrate() { _allowSubstrateID = 0; }
    void SetAllowHomebase(std::function<void()> callback) { _onHomebaseSelected = std::move(callback); }
    void UnRegisterBtnClick() { _onActionBtnClick = nullptr; }
    void DisableAction();
    void EnablAction();

private:
    void LoadGuide(const std::string& id);
    void DoGuide(int frame);
    void CheckGuideIsClickBtn();
    std::shared_ptr<GuideAction> GetNextGuideAction();
    static void ContinueFrame();

    int _lastSubstrateID = 0;
    std::vector<std::shared_ptr<GuideAction>> _battleGuideActions;
    std::shared_ptr<GuideAction> _battleEndAction;
    std::vector<std::string> _hideBtns;
    int _delayFrame = 0;
    std::size_t _nextIndex = 0;
    std::shared_ptr<GuideAction> _curAction;
    std::function<void(const std::string&)> _onActionBtnClick;
    std::vector<std::string> _disableBtns, _disableBtnsDesc;
    std::string _allowBtnName;  // empty: all that are not disabled
    bool _disableMoveCamera = false, _disableAllAction = false;
    int _allowSubstrateID = 0;
    std::function<void()> _onAllowedSubstrateClick, _onHomebaseSelected;
};

}  // namespace ZQ
