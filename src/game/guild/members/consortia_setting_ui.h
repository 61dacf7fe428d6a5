/*
 * Declares the window for changing the guild's portrait, announcement and joining terms. The input
 * fields, portrait and limits hold the edits, and filled holds the values they started from.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"
#include "game/guild/consortia_data.h"

namespace ZQ {

class JoinLimitChoice;

class ConsortiaSettingUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "UnionSettingPanel";

    // Overwrites all fields, edits included, so it belongs to the opening of the window.
    void ShowConsortiaDefaultUI();
    void RefreshUI() override;  // but for what the player has changed
    // Saves nothing.
    void OnCloseClick() { CloseUI(); }

protected:
    void Created() override;

private:
    void SetPortraitSprite(int logo);
    void OnChangeClick();
    void OnSaveBtnClick();

    engine::Ref<engine::Label> nameLabel;
    engine::Ref<engine::InputField> announceInput;
    engine::Ref<engine::Sprite> portraitSprite;
    engine::Ref<engine::Button> changeBtn, saveBtn, closeBtn;
    engine::Ref<JoinLimitChoice> limits;
    // The portrait shown and sent on saving; changed only through SetPortraitSprite.
    int portrait = 1;
    MyConsortiaData filled{ConsortiaData::noConsortia};  // the guild as the fields were last filled from it

    BOOST_DESCRIBE_CLASS(ConsortiaSettingUI, (UIBaseWindow), (), (),
                         (nameLabel, announceInput, portraitSprite, changeBtn, saveBtn, closeBtn, limits))
};

}  // namespace ZQ
