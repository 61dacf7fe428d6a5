/*
 * A window with one input field and two buttons that keeps only the number of the deck it renames,
 * not its record.
 */
#pragma once
#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class BattleCardGroupData;

// Asks for a deck's new name.
class BattleCardGroupRenameUI : public UIBaseWindow {
public:
    static constexpr const char* BATTLE_CARD_GROUP_RENAME_PREFAB_NAME = "BattleArrayRenameWindow";

    // Hides the base class's Init, which Created therefore calls by its full name,
    // UIBaseWindow::Init.
    void Init(const BattleCardGroupData& data);

protected:
    void Created() override;

private:
    void OnValueChange();
    void SetConfirmBtnState(bool isClick);
    void OnConfirmBtnClick();
    void OnCloseBtnClick();

    engine::Ref<engine::InputField> nameInput;
    engine::Ref<engine::Button> confirmBtn, closeBtn;
    int _groupID = -1;

    BOOST_DESCRIBE_CLASS(BattleCardGroupRenameUI, (UIBaseWindow), (), (), (nameInput, confirmBtn, closeBtn))
};

}  // namespace ZQ
