/*
 * Registers developer buttons that open card windows and cells with a card the player really
 * holds, so their look can be checked without playing up to them. AddSample ties a button to
 * SampleHero, which both supplies the card and decides whether the button applies. Whole windows
 * open directly, while single cells are placed inside the "CardSample" window.
 */
#include "game/cards/card_samples.h"

#include "base/text.h"
#include "data/constant.h"
#include "game/account/main_ui_controller.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/card_debut.h"
#include "game/cards/cells/card_level_ui.h"
#include "game/cards/cells/portrait_cell.h"
#include "game/cards/collection/new_card_ui.h"
#include "game/cards/collection/upgrade_card_panel.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/developer/developer_buttons.h"
#include "game/core/ui/ui_manager.h"

namespace ZQ {
namespace {

using SampleCard = const std::shared_ptr<ServerCard>&;

// The first held hero that has a next level, or none.
std::shared_ptr<ServerCard> SampleHero() {
    if (!CardUIController::instance) return nullptr;
    // Cards without a table row are passed over, so the samples may use sdCard() of the result
    // without a test.
    for (const auto& card : CardUIController::instance->heroCollectedCards())
        if (card->sdCard() && !IsTopLevel(*card->sdCard())) return card;
    return nullptr;
}

// None when the main menu is not there.
UIBaseWindow* BehindSample() { return MainUIController::instance ? MainUIController::instance->mainUI() : nullptr; }

template <class Window>
Window* OpenSampleWindow(const char* name) {
    return UIManager::Open<Window>(Str(Constant::UI_CARD_PATH, name), true);
}

// Opens the host window first, because the cell's prefab is created under its place. The prefab
// has to carry a Cell component.
template <class Cell>
Cell* OpenSampleCell(const char* name) {
    const auto* window = OpenSampleWindow<CardSampleUI>("CardSample");
    return ZQLoader::Instantiate(Str(Constant::UI_CARD_PATH, name), window->place)->Get<Cell>();
}

// The hero is looked up at each press and not at registration, so a sample follows the collection
// as it changes. The samples use the card untested and rely on the second function, which asks for
// a hero. As show is a plain function pointer, a sample cannot capture anything.
void AddSample(const std::string& title, void (*show)(SampleCard)) {
    RegisterDeveloperButton(
        title, [show] { show(SampleHero()); }, [] { return SampleHero() != nullptr; });
}

}  // namespace

// No card is picked here, so this may run before the player's cards are known.
void RegisterCardSamples() {
    AddSample("Upgrade preview", [](SampleCard card) {
        auto* window = OpenSampleWindow<UpgradeCardPanel>(UpgradeCardPanel::UPDATE_INFO_PREFAB_NAME);
        window->InitCard(*card->sdCard());
        window->SetBackUI(BehindSample());
    });
    AddSample("New card", [](SampleCard card) {
        OpenSampleWindow<NewCardUI>(NewCardUI::NEW_CARD_PANEL_NAME)->Init(BehindSample(), *card);
    });
    AddSample("Flat card tile",
              [](SampleCard card) { OpenSampleCell<CardDebut>(CardDebut::CARD_DEBUT_NAME)->InitCardData(card, true); });
    AddSample("Card level row", [](SampleCard card) { OpenSampleCell<CardLevelUI>("CardLevelUI")->Init(card); });
    AddSample("Card portrait",
              [](SampleCard card) { OpenSampleCell<PortraitCell>(PortraitCell::PORTRAIT_CELL_NAME)->Init(card); });
    AddSample("Hero from the shop",
              [](SampleCard card) { CardUIController::instance->OpenCardInfoUIFromBuyCardUI(card); });
    AddSample("Skill card from the shop", [](SampleCard) {
        // Needs no test: a hero can be found only through this controller, and the button asks for
        // one.
        CardUIController& cards = *CardUIController::instance;
        // The hero handed in is ignored. With no skill card held, the press does nothing.
        if (!cards.skillCollectedCards().empty())
            cards.OpenSkillInfoPanelFromBuyCardPanel(cards.skillCollectedCards().front());
    });
}

}  // namespace ZQ
