/*
 * Draws a skill card's window from the held card and its table row, and answers its buttons.
 * InitCard stores the card and drops the old property cells; RefreshUI then fetches the row, fills
 * the labels and the upgrade part, and makes or refills the cells. An upgrade click locks the
 * button and hands the work to the controller, whose animation steps the window then plays.
 * Closing runs as a routine, because it waits between its steps.
 */
#include "game/cards/skills/skill_card_info_panel.h"

#include "base/text.h"
#include "base/zq_logger.h"
#include "battle/skills/skill_controller.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_offers.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/cells/property_cell.h"
#include "game/cards/collection/cards_panel_ui.h"
#include "game/cards/skills/skill_columns.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/audio/audio_mgr.h"
#include "game/core/widgets/tint.h"
#include "game/core/widgets/ui_button_shield_helper.h"

namespace ZQ {
namespace {

// None when the card is null, its skill has no data or the column holds nothing. Of a list only
// the first text counts: a column with 5 and 7 gives 5.
std::optional<std::string> SkillCardValue(const SDSkillCard* card, std::string_view column) {
    const SkillBase* skill = card ? SkillController::GetSkillData(card->SkillId) : nullptr;
    if (!skill) return std::nullopt;
    const std::vector<std::string> values = SkillColumn(*skill, column);
    return values.empty() ? std::nullopt : std::optional(values.front());
}

}  // namespace

std::vector<DisplaySkillProperty> SkillCardInfoPanel::ParseDisplaySkillProperty(const std::string& sdCardId) {
    std::vector<DisplaySkillProperty> properties;
    const SDSkillCard* card = SDSkillCard::GetElement(sdCardId);
    if (!card) return properties;
    for (const std::string& entry : card->DisplaySkillProperty) {
        const auto parts = Fields(entry, '|');
        // An entry reads as column, bar, text id, so "Range|range_name" gives the column Range and
        // the text id range_name. Entries with fewer than two parts are dropped, as are those
        // whose column has no value, so the result can be shorter than the row's list.
        if (parts.size() < 2) continue;
        if (const auto value = SkillCardValue(card, parts[0]))
            properties.push_back({std::string(parts[0]), *value, std::string(parts[1])});
    }
    return properties;
}

std::optional<std::string> SkillCardInfoPanel::GetNextLevelPropertyValue(const std::string& propertyStr) const {
    if (!_sdCard || IsTopLevel(*_sdCard)) return std::nullopt;
    // The next row is found by the card's number and the shown level plus one: a card shown at
    // level 3 is compared with its row for level 4. At the top level there is no such row, hence
    // the early return.
    const std::string id = SDStaticDataHelper::GetSDDataIDByLevelAndCid(_sdCard->Level + 1, _serverCard->cardID());
    return SkillCardValue(SDSkillCard::GetElement(id), propertyStr);
}

void SkillCardInfoPanel::Created() {
    Init();
    closeBtn->clicked.Add(this, &SkillCardInfoPanel::OnClose);
    upgradeBtn->clicked.Add(this, &SkillCardInfoPanel::OnUpgradeClick);
    goToBtn->clicked.Add(this, &SkillCardInfoPanel::OnGoToBtn);
    // Whether the upgrade button is grey depends on the gold too, not just on the card.
    Accout::OnGoldChanged.Add(this, [this] { DataChanged(); });
}

// Left for the shop in the middle of an upgrade, its clips would never report their ends.
void SkillCardInfoPanel::Disabled() {
    // Only the window that the controller currently holds may reset the animations; another
    // instance being disabled must not stop them.
    if (CardUIController::instance && CardUIController::instance->skillCardInfoUI() == this)
        CardUIController::instance->ReSetAllAnims();
}

// The -1 stands for no card yet.
int SkillCardInfoPanel::cardID() const { return _serverCard ? _serverCard->cardID() : -1; }

void SkillCardInfoPanel::InitCard(const std::shared_ptr<ServerCard>& card) {
    ZQLogger::Log(LogModule::Debug, "cardID = ", card->cardID());
    _serverCard = card;
    // RefreshUI makes cells only when the list is empty, and another card may show a different
    // number of properties. Without this the old cells would be kept and their number would not
    // fit.
    DestroyPropertyCells();
    RefreshUI();
}

// ---- Drawing

void SkillCardInfoPanel::RefreshUI() {
    // During an upgrade nothing is redrawn: the row of the former level has to stay, as the
    // animation still counts with its cost, and a redraw would show the new level too early.
    if (!_serverCard || !CardUIController::instance || CardUIController::instance->isUpgradingSkill()) return;
    _sdCard = _serverCard->sdCard();
    ShowCard();
    const bool canUpdate = ShowUpgrade();
    _dspList = ParseDisplaySkillProperty(_sdCard->Id);
    // Later refreshes of the same card reuse the cells and only fill them again.
    if (_propertyCellList.empty()) CreatePropertyCells();
    FillPropertyCells(canUpdate);
}

void SkillCardInfoPanel::ShowCard() {
    if (frameSprite) frameSprite->spriteName(CardFrameSprite(_sdCard->Rarity));
    nameLabel->text(IDSHelper::GetText(_sdCard->Name));
    nameInofLabel->text(nameLabel->text());
    // In spite of the label's name, what it shows is the card's cost.
    if (const SDSkillCard* card = SDSkillCard::GetElement(_sdCard->Id)) cardTypeLabel->text(Str(card->Cost));
    descriptionLabel->text(IDSHelper::GetText(_sdCard->Describe));
    portrait->spriteName(_sdCard->IconName);
    rarityLabel->text(RarityName(_sdCard->Rarity));
}

// True when the copies suffice.
bool SkillCardInfoPanel::ShowUpgrade() {
    const bool top = IsTopLevel(*_sdCard);
    levelLabel->text(Str(_sdCard->Level));
    const bool enough = progress->Show(*_sdCard, _serverCard->cardCnt());
    // The drain of an upgrade ends with the green bar at 0, so it is filled again here.
    progress->greenObj->Get<engine::Sprite>()->fill(1);
    // Grey for want of copies or of gold, while the result speaks of copies alone: with enough
    // copies and 400 gold for a cost of 500 the button is grey, yet the method returns true.
    SetGrey(upgradeBtn, !enough || Accout::gold() < _sdCard->UpgradeGoldCost);
    canUpgradeObj->active(!top);
    notUpgradeObj->active(top);
    costLabel->text(top ? "" : Str(_sdCard->UpgradeGoldCost));
    expObj->active(!top);
    expLabel->text(top ? "" : CardUIController::instance->NextLevelExpText(*_sdCard, _serverCard->level()));
    return enough;
}

void SkillCardInfoPanel::CreatePropertyCells() {
    const std::string path = Str(Constant::UI_SKILL_CARD_PATH, PropertyCell::PROPERTY_CELL_PREFAB_NAME);
    // A cell that cannot be made is left out, so there may be fewer cells than properties.
    // FillPropertyCells therefore stops at the end of the shorter list.
    for (std::size_t i = 0; i < _dspList.size(); ++i)
        if (engine::Node* cell = ZQLoader::Instantiate(path, propertyGrid->node()))
            _propertyCellList.emplace_back(cell->Get<PropertyCell>());
}

void SkillCardInfoPanel::FillPropertyCells(bool canUpdate) {
    for (std::size_t i = 0; i < _propertyCellList.size() && i < _dspList.size(); ++i)
        _propertyCellList[i]->Init(this, _dspList[i], canUpdate);
    propertyGrid->Reposition();
}

void SkillCardInfoPanel::DestroyPropertyCells() {
    // The list is emptied before the nodes go, so the member never holds cells that are being
    // destroyed, and the next RefreshUI makes new ones.
    for (const auto& cell : std::exchange(_propertyCellList, {})) ZQLoader::DestroyGameObject(cell->node());
}

// ---- Buttons

void SkillCardInfoPanel::OnUpgradeClick() {
    CardUIController& cards = *CardUIController::instance;
    // The copies are read from the controller's collection at the moment of the click; a card that
    // is not found there counts as 0 copies.
    const auto held = cards.GetServerCardByCid(_serverCard->cardID());
    if (!CheckCanUpgrade(_sdCard, held ? held->cardCnt() : 0, this)) return;
    // Locked so that a second click cannot start the same upgrade again. UpgradeSkillCardCallback
    // unlocks it, called by the callback below, at the end of the card's slide or by
    // CloseAllAnims.
    UIButtonShieldHelper::SetBtnUnTouchable(upgradeBtn);
    // The window may be gone by the time the callback runs, so it is held by a reference that can
    // be tested and not by a bare this.
    cards.UpgradeSkillCard(_serverCard->cardID(), _sdCard, [window = Self(this)] {
        if (window) window->UpgradeSkillCardCallback();
    });
    if (AudioMgr::instance) AudioMgr::instance->PlayAudio(Constant::UPDATE_CARD_MUSIC_ID, node()->position());
}

void SkillCardInfoPanel::UpgradeSkillCardCallback() { UIButtonShieldHelper::SetBtnTouchable(upgradeBtn); }

void SkillCardInfoPanel::OnGoToBtn() {
    CardsPanelUI* collection = CardUIController::instance->cardsPanelUI();
    // The collection is passed on only while it is running; otherwise the shop call gets null in
    // its place.
    OfferCardInShop(_serverCard->cardID(), collection && collection->running() ? collection : nullptr, this);
}

void SkillCardInfoPanel::OnClose() {
    // Further clicks while the window is closing are ignored, so the steps of Close run once.
    if (!engine::IsRunning(_closing)) _closing = CoroutineHelper::StartCoroutineBehaviour(Close(this));
}

// The controller lives as long as the window does.
engine::Routine SkillCardInfoPanel::Close(Self window) {
    CardUIController::instance->FinishAllAnims();
    co_await engine::NextFrame{};
    // Each wait can outlast the window, so the reference is tested again before the members are
    // used.
    if (!window) co_return;
    window->DestroyPropertyCells();
    window->CloseUI();
    co_await engine::Seconds{0.1f};
    if (window) window->ShowLastWindow();
    // After the last wait the window may be gone and the controller with it, so this looks at the
    // instance anew.
    if (CardUIController::instance) CardUIController::instance->ReSetAllAnims();
}

}  // namespace ZQ
