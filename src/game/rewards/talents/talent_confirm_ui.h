#pragma once
#include <functional>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

struct SDTalentTree;

// Asks before reels are spent on a talent. Each question has a window of its own.
class TalentConfirmUI : public UIBaseWindow {
protected:
    void Created() override;
    void Ask(int cost, std::function<void()> callback);

private:
    void OnConfirm();
    void OnClose();

    engine::Ref<engine::Button> confirm, cancel, close;
    std::function<void()> _confirmCallback;

    BOOST_DESCRIBE_CLASS(TalentConfirmUI, (UIBaseWindow), (), (), (confirm, cancel, close))
};

// For the first talent of a floor.
class TalentSelectConfirmUI : public TalentConfirmUI {
public:
    static constexpr const char* UI_NAME = "TalentSelectConfirmUI";

    void InitData(const SDTalentTree& talent, std::function<void()> callback);

private:
    engine::Ref<engine::Label> AddCost, AddTalentName;

    BOOST_DESCRIBE_CLASS(TalentSelectConfirmUI, (TalentConfirmUI), (), (), (AddCost, AddTalentName))
};

// For the other one in its place.
class TalentChangeConfrimUI : public TalentConfirmUI {
public:
    static constexpr const char* UI_NAME = "TalentChangeConfirmUI";

    void InitData(const SDTalentTree& talent, std::function<void()> callback);

private:
    engine::Ref<engine::Label> changeCost, targetTalentName;

    BOOST_DESCRIBE_CLASS(TalentChangeConfrimUI, (TalentConfirmUI), (), (), (changeCost, targetTalentName))
};

}  // namespace ZQ
