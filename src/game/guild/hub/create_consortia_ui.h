/*
 * Declares the panel for founding a guild, which gathers the input and delegates the joining terms
 * to JoinLimitChoice.
 */
#pragma once
#include <string_view>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class JoinLimitChoice;

class CreateConsortiaUI : public UIBaseWindow {
public:
    // Static, so a name can be checked without a panel.
    static const char* FaultOfName(std::string_view name);  // a text id; none for a good name

protected:
    void Created() override;

private:
    void ShowCost();
    void SetPortraitSprite(int logo);
    void OnChangePortraitClick();
    void OnCreateClick();
    // Null when the request may be sent.
    const char* Fault() const;

    engine::Ref<engine::InputField> conNameInput, announceInput;
    engine::Ref<engine::Label> costGoldLabel;
    engine::Ref<engine::Button> changePortraitBtn, createConsortiaBtn;
    engine::Ref<engine::Sprite> portraitSprite;
    engine::Ref<JoinLimitChoice> limits;
    // Portrait 1 is sent if the player picks no other. Created replaces the cost from the table.
    int portrait = 1, costGold = 0;

    BOOST_DESCRIBE_CLASS(CreateConsortiaUI, (UIBaseWindow), (), (),
                         (conNameInput, announceInput, costGoldLabel, changePortraitBtn, createConsortiaBtn,
                          portraitSprite, limits))
};

}  // namespace ZQ
