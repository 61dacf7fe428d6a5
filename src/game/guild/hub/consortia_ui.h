#pragma once
#include "engine/widget.h"
#include "game/guild/hub/add_consortia_ui.h"

namespace ZQ {

class CreateConsortiaUI;
class MessageListUI;

// The guild's window. Without a guild it has tabs to find and to found one; with one, its board and the others.
class ConsortiaUI : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ConsortiaPanel";

    void RefreshUI() override;  // each page draws itself when it is shown
    void OnCloseClick();

    engine::Ref<AddConsortiaUI> addConsortiaUI;
    engine::Ref<FindConsortiaUI> findConsortiaUI;
    engine::Ref<CreateConsortiaUI> createConsortiaUI;
    engine::Ref<MessageListUI> messageListUI;
    float labelSpace = 8, cellSpace = 100;  // within a chat cell, and between the cells of the board
    float scrollviewSpeed = 3;              // lengths of the board a second

protected:
    void Created() override;

private:
    void RefreshGoldAndDiamond();
    void OnHelpClick();
    void OnGoldClick();
    void OnDiamondClick();

    engine::Ref<engine::Button> addConsortBtn, createConsortiaBtn, chatBtn, findConsortiaBtn;
    engine::Ref<engine::Node> notJoinedConsortiaObj, joinedConsortiaObj;
    engine::Ref<engine::Button> closeConBtn, myConsortiaInfoBtn, goldBtn, diamondBtn;
    engine::Ref<engine::Label> goldLabel, diamondLabel;

    BOOST_DESCRIBE_CLASS(
        ConsortiaUI, (UIBaseWindow),
        (addConsortiaUI, findConsortiaUI, createConsortiaUI, messageListUI, labelSpace, cellSpace, scrollviewSpeed), (),
        (addConsortBtn, createConsortiaBtn, chatBtn, findConsortiaBtn, notJoinedConsortiaObj, joinedConsortiaObj,
         closeConBtn, myConsortiaInfoBtn, goldBtn, diamondBtn, goldLabel, diamondLabel))
};

}  // namespace ZQ
