/*
 * Leads the player through a list of new cards in a window of its own. Open creates the window and
 * hands it the card numbers, and InitCards shows the first. Each tap moves the index on, until the
 * tap after the last card destroys the window and triggers the closing event.
 */
#include "game/match/result/get_new_card_ui.h"

#include "base/event_mgr.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/animation.h"
#include "game/cards/card_types.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {

void GetNewCardUI::Open(const std::vector<int>& cardNumbers) {
    if (auto* window = UIManager::Open<GetNewCardUI>(Str(Constant::BATTLE_UI_PATH, PATH_NAME), true))
        window->InitCards(cardNumbers);
}

void GetNewCardUI::Created() {
    bgBtn->clicked.Add(this, &GetNewCardUI::OnBgClick);
    ShowBackground(nullptr);
}

void GetNewCardUI::InitCards(const std::vector<int>& cardNumbers) {
    _cardPortraits = cardNumbers;
    // An empty list shows no card, and the first tap closes the window.
    if (!_cardPortraits.empty()) ShowCard(_cardPortraits.front());
}

void GetNewCardUI::ShowCard(int cardNumber) {
    // Hides the former background first, because a number without a table row returns before a new
    // one is chosen.
    ShowBackground(nullptr);
    AudioMgr::instance->PlayAudio(GET_NEWCARD_AUDIO_ID);
    const SDCard* row = CardHelper::GetSDCardElement(cardNumber, 1);
    if (!row) return;
    card->spriteName(Str(cardNumber));
    frame->spriteName(Str("cardframe_", row->Rarity));
    cardName->text(IDSHelper::GetText(row->Name));
    const auto rarity = static_cast<RarityType>(row->Rarity);
    // Every rarity other than epic and Rare gets the normal background.
    ShowBackground(rarity == RarityType::epic ? epicBG : rarity == RarityType::Rare ? rareBG : normalBG);
}

void GetNewCardUI::ShowBackground(const engine::Node* shown) {
    for (engine::Node* background : {normalBG.get(), rareBG.get(), epicBG.get()})
        background->active(background == shown);
    if (auto* animator = shown ? shown->Below<engine::Animator>() : nullptr) animator->Play("newcardbg");
}

void GetNewCardUI::OnBgClick() {
    // The index is raised before the test: with 2 cards the first tap gives 1 and shows the second
    // card, the next gives 2 and closes.
    if (++_curIndex >= _cardPortraits.size()) {
        engine::Node::Destroy(node());
        return EventMgr::instance->TriggerAction(EventName::GetNewCardUIClosed);
    }
    if (auto* animator = node()->Get<engine::Animator>()) animator->Play("shownewcard");
    ShowCard(_cardPortraits[_curIndex]);
}

}  // namespace ZQ
