#pragma once
#include <boost/describe/enum.hpp>
#include <functional>
#include <memory>
#include <string>
#include <vector>

namespace ZQ {

class BattleGuideMgr;

BOOST_DEFINE_ENUM_CLASS(GuideType, AutoMoveCamera, MoveCameraGuide, ShowDialogue, RushGuide, AddGold, ClickBtnGuide,
                        SelectSubstrateGuide, DisableBtnGuide, DisableAction, MoveCameraToFront, DragCard,
                        ClickHomeBaseAction, HideBtn, ShowBtn, ShowTips, HideTips, ShowTextures, HideTextures,
                        ShowWindows, HideWindows, DelayFrame, CreateCharacter, ShowAutoDialogue, ShowCharacterHelpTips,
                        PlayCrystalEffect, ShowGuider, ShowCharacterDisplay, BackToBattleUI)

enum class GuideState { WaitStart, Executing, Finished };

// A step of a battle's tutorial: a row of SDBattleGuide. The kinds stand in steps/, and docs/tutorial.md lists their
// parameters.
class GuideAction : public std::enable_shared_from_this<GuideAction> {
public:
    static constexpr int setUpFrame = -2, endFrame = -1;

    virtual ~GuideAction() = default;

    void Init(int frame, GuideType guideType, const std::vector<std::string>& param);
    virtual void DoGuide();
    virtual bool CheckGuideIsFinish() const { return _guideState == GuideState::Finished; }
    virtual void StopGuide() { _stoped = true; }  // what it still waits for no longer counts

    void SetFinishCallback(std::function<void()> callback) { _finishCallback = std::move(callback); }

    int frame() const { return _frame; }
    GuideState guideState() const { return _guideState; }
    GuideType guideType() const { return _guideType; }

protected:
    static BattleGuideMgr& tutorial();  // there is one until the step is stopped
    void Finish();                      // the next step may run inside this call
    std::function<void()> Finisher();   // Finish, for who is waited for

    const std::string& Param(std::size_t index) const;  // empty where there is none
    int IntParam(std::size_t index) const;

    // For routines, which keep their step alive.
    template <class Step>
    std::shared_ptr<Step> Self() {
        return std::static_pointer_cast<Step>(shared_from_this());
    }

    int _frame = 0;
    GuideState _guideState = GuideState::WaitStart;
    GuideType _guideType{};
    std::vector<std::string> _params;
    bool _stoped = false;
    std::function<void()> _finishCallback;
};

}  // namespace ZQ
