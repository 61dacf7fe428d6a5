/*
 * Declares a base for confirmation windows and its two uses, handing over the guild and leaving
 * it. The base handles the clicks and calls Confirm, which a derived class overrides to send its
 * request.
 */
#pragma once
#include <functional>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// A question whose window stays until the server has agreed.
class ConsortiaConfirmUI : public UIBaseWindow {
protected:
    void Created() override;
    // An override must see that close gets called, or the window stays open after confirming. This
    // default never calls it.
    virtual void Confirm(std::function<void()> /*close*/) {}

private:
    void OnConfirmClick();

    engine::Ref<engine::Button> confirmBtn, cancleBtn, closeBtn;

    BOOST_DESCRIBE_CLASS(ConsortiaConfirmUI, (UIBaseWindow), (), (), (confirmBtn, cancleBtn, closeBtn))
};

// Before the boss hands the guild over.
class ConsortiaPromoteConfirmUI : public ConsortiaConfirmUI {
public:
    static constexpr const char* UI_NAME = "ConsortiaPromoteConfirmUI";

    // Must be called before the player confirms, as it names the member to promote.
    void InitData(int member, std::function<void()> callback);

private:
    void Confirm(std::function<void()> close) override;

    std::function<void()> promoteCallback;
    // Stays -1 until InitData.
    int numberID = -1;

    BOOST_DESCRIBE_CLASS(ConsortiaPromoteConfirmUI, (ConsortiaConfirmUI), (), (), ())
};

class ConsortiaQuitConfirmUI : public ConsortiaConfirmUI {
public:
    static constexpr const char* UI_NAME = "ConsortiaQuitConfirmUI";

private:
    void Confirm(std::function<void()> close) override;

    BOOST_DESCRIBE_CLASS(ConsortiaQuitConfirmUI, (ConsortiaConfirmUI), (), (), ())
};

}  // namespace ZQ
