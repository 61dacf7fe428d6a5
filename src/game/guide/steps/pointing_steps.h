#pragma once
#include "engine/node.h"
#include "game/guide/guide_action.h"

namespace ZQ {
class SubStrate;
struct SDGuideClickBtn;
}  // namespace ZQ

// Steps that point at something, allow nothing else, and wait until the player has touched it.
namespace ZQ::GuideSteps {

// A button or card of the HUD.
class ClickBtnGuide : public GuideAction {
public:
    void DoGuide() override;
    void OnBtnClick(const std::string& name);

private:
    static engine::Routine CheckGuide(std::shared_ptr<ClickBtnGuide> step);
    bool PointAtButton() const;  // false while the HUD does not show it

    const SDGuideClickBtn* _click = nullptr;
    bool _clicked = false;
};

// Something on the board.
class BoardTapStep : public GuideAction {
protected:
    std::function<void()> TapListener();
    void PointAndWait(const engine::Node& target, const std::string& text);  // the first parameter is the guider

private:
    static engine::Routine CheckGuide(std::shared_ptr<BoardTapStep> step);

    bool _clicked = false;
};

struct ClickHomeBaseAction : BoardTapStep {
    void DoGuide() override;
};

class SelectSubstrateGuide : public BoardTapStep {
public:
    void DoGuide() override;

private:
    const SubStrate* ChooseSlot() const;  // or none
};

// A skill card, which is to be dragged onto the board.
class DragCard : public GuideAction {
public:
    void DoGuide() override;
    void StopGuide() override;
    void OnSkillRelease() { _skillReleased = true; }

private:
    static engine::Routine CheckGuide(std::shared_ptr<DragCard> step);

    engine::Ref<engine::Node> _fingerPanel;
    bool _skillReleased = false;
};

}  // namespace ZQ::GuideSteps
