#include "game/guild/hub/consortia_ui.h"

#include <utility>

#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/core/dialogs/help_window.h"
#include "game/core/ui/controllers.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/consortia_helpers.h"
#include "game/guild/hub/add_consortia_ui.h"
#include "game/guild/hub/create_consortia_ui.h"
#include "game/shop/shop_controller.h"

namespace ZQ {
namespace {

using JoinedTab = JoinedConsortiaState::JoinedStateToggles;
using NotJoinedTab = NotJoinedConsortiaStateMgr::NotJoinedStateToggles;

template <class State>
State* StateAs() {
    return dynamic_cast<State*>(Consortia().unionStateMgr());
}

// Whether that is another tab of the face that shows.
template <class State, class Tab>
bool ChangeTab(Tab tab) {
    State* state = StateAs<State>();
    if (!state) ZQLogger::LogError(LogModule::Debug, "ConsortiaState error");
    return state && std::exchange(state->toggle, tab) != tab;
}

void SwitchOn(engine::Button* tab) { tab->node()->Get<engine::Toggle>()->on(true); }

}  // namespace

void ConsortiaUI::Created() {
    Init();
    _showAgain = true;
    addConsortBtn->clicked.Add(this, &ConsortiaUI::OnAddClick);
    createConsortiaBtn->clicked.Add(this, &ConsortiaUI::OnCreateClick);
    chatBtn->clicked.Add(this, &ConsortiaUI::OnChatClick);
    findConsortiaBtn->clicked.Add(this, &ConsortiaUI::OnFindClick);
    closeConBtn->clicked.Add(this, &ConsortiaUI::OnCloseClick);
    myConsortiaInfoBtn->clicked.Add(this, &ConsortiaUI::OnHelpClick);
    goldBtn->clicked.Add(this, &ConsortiaUI::OnGoldClick);
    diamondBtn->clicked.Add(this, &ConsortiaUI::OnDiamondClick);
    Accout::OnGoldChanged.Add(this, [this] { RefreshGoldAndDiamond(); });
    Accout::OnDiamondChanged.Add(this, [this] { RefreshGoldAndDiamond(); });
    RefreshGoldAndDiamond();
}

void ConsortiaUI::Destroyed() {
    Accout::OnGoldChanged.Remove(this);
    Accout::OnDiamondChanged.Remove(this);
}

void ConsortiaUI::RefreshGoldAndDiamond() {
    goldLabel->text(Accout::FormatGold());
    diamondLabel->text(Accout::FormatDiamond());
}

// Also the shop and the cards show this window again, and the player may have joined or been kicked meanwhile.
void ConsortiaUI::RefreshUI() {
    if (joinedConsortiaObj->active() != Consortia().consortiaModel.isJoined())
        Consortia().CheckIsChangeConsortiaUIToggle();
}

void ConsortiaUI::SwitchConsortState() {
    SwitchConsortStateObj();
    SwitchConsortUIRefresh();
}

void ConsortiaUI::SwitchConsortStateObj() {
    joinedConsortiaObj->active(StateAs<JoinedConsortiaState>());
    notJoinedConsortiaObj->active(StateAs<NotJoinedConsortiaStateMgr>());
}

// The pages of the other face will be out of date when that one shows again.
void ConsortiaUI::SwitchConsortUIRefresh() {
    if (const auto* joined = StateAs<JoinedConsortiaState>()) {
        const bool isChat = joined->toggle == JoinedTab::ChatToggle;
        SwitchOn(isChat ? chatBtn : findConsortiaBtn);
        isChat ? ShowBoard() : ShowList(*findConsortiaUI);
        addConsortiaUI->isFirstOpenAddConsortiaUI = true;
    } else if (const auto* notJoined = StateAs<NotJoinedConsortiaStateMgr>()) {
        const bool isAdd = notJoined->toggle == NotJoinedTab::AddConsortiaToggle;
        SwitchOn(isAdd ? addConsortBtn : createConsortiaBtn);
        if (isAdd) ShowList(*addConsortiaUI);
        messageListUI->isFirstOpenMessageListUI = true;
        findConsortiaUI->isFirstOpenAddConsortiaUI = true;
    }
}

void ConsortiaUI::ShowBoard() {
    if (std::exchange(messageListUI->isFirstOpenMessageListUI, false)) messageListUI->InitMessageListUI();
}

void ConsortiaUI::ShowList(AddConsortiaUI& list) {
    if (std::exchange(list.isFirstOpenAddConsortiaUI, false))
        list.CreateRecommendConsortiaUI();
    else
        list.ResetPosition();
}

void ConsortiaUI::OnAddClick() {
    if (ChangeTab<NotJoinedConsortiaStateMgr>(NotJoinedTab::AddConsortiaToggle)) ShowList(*addConsortiaUI);
}

void ConsortiaUI::OnCreateClick() { ChangeTab<NotJoinedConsortiaStateMgr>(NotJoinedTab::CreateConsortiaToggle); }

void ConsortiaUI::OnChatClick() {
    if (ChangeTab<JoinedConsortiaState>(JoinedTab::ChatToggle)) ShowBoard();
}

void ConsortiaUI::OnFindClick() {
    if (!ChangeTab<JoinedConsortiaState>(JoinedTab::FindConsortiaToggle)) return;
    if (Consortia().consortiaModel.getRecommendListDataSucess) return ShowList(*findConsortiaUI);
    Consortia().attempOpenConsortiaUI = true;
    Consortia().SendGetRecommendConsortiaList();
}

void ConsortiaUI::OnCloseClick() {
    CloseUI();
    Consortia().OnClose();
}

void ConsortiaUI::OnHelpClick() {
    MakeController<HelpWindowController>().OpenHelpWindow(Constant::CONSORTIA_TITLE, Constant::CONSORTIA_HELP);
}

void ConsortiaUI::OnGoldClick() {
    if (const auto shop = ShopController::instance) shop->AttemptOpenShopUI(this, ShopItemTable::Gold, false, nullptr);
}

void ConsortiaUI::OnDiamondClick() {
    if (const auto shop = ShopController::instance) shop->AttemptOpenShopUI(this, ShopItemTable::Jewel, false, nullptr);
}

}  // namespace ZQ
