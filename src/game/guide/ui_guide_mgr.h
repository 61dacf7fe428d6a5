#pragma once
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/node.h"
#include "game/guide/guide_name.h"

namespace ZQ {

struct SDGuide;
struct SDGuideClickBtn;

// Leads a new player through the menus, a step of SDGuide at a time. The server keeps which one he is at.
class UIGuideMgr : public std::enable_shared_from_this<UIGuideMgr> {
public:
    static inline std::shared_ptr<UIGuideMgr> instance;

    static UIGuideMgr& Create();  // in place of any other

    // All that a window needs, whether there is a guide or not:
    //     if (!UIGuideMgr::Allows(name)) return;
    //     … what the click does …
    //     UIGuideMgr::Advance(name);
    // and where it reaches the goal of a step, UIGuideMgr::FinishIfAt(GuideName::openbox).
    static bool Allows(const std::string& btnName);
    static void Advance(const std::string& btnName);
    static void FinishIfAt(GuideName step);
    static bool Insists();           // on one click, and allows no other
    static GuideName CurrentStep();  // the account's; Default once the guide is over
    static engine::Node* WindowOnTop();

    void DoGuide(const std::string& guideID);  // starts that step, unless it runs or its time has not come
    bool CheckGuideCanDisplay(const SDGuide& guide);
    bool isInGuide() const { return _isInGuide; }
    bool CheckBtnCanClick(const std::string& name) const;
    void OnGuideBtnClick();
    // Reports the account's step. The callback runs with the reply, be it a refusal.
    void FinishGuide(std::function<void()> callback = nullptr);
    void Clear();

private:
    static engine::Routine StartClickBtnGuide(std::weak_ptr<UIGuideMgr> weak, int run);
    bool hasClicksLeft() const { return _guideIndex < _guideParams.size(); }
    bool FindClickIn(const std::string& windowName);
    bool ShowBtnGuideFinger(engine::Node* window);  // false while the window does not show the button
    void DropLostFinger(const engine::Node* window);
    void HideFinger();

    std::string _curGuide;
    bool _isInGuide = false;
    std::size_t _guideIndex = 0;
    std::vector<const SDGuideClickBtn*> _guideParams;
    std::string _guideBtn;
    engine::Ref<engine::Node> _pointedAt;
    bool _isPointing = false, _isForceToClick = false, _forceRefresh = false, _isNewGuide = false;
    int _run = 0;  // a routine that was started for an earlier one ends
};

}  // namespace ZQ
