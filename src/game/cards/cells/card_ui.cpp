/*
 * Draws a card as a collection tile or as a bare face, and answers taps on the tile. The public
 * InitCardData stores the card and whether it is collected, then fills the face, the lock and the
 * upgrade progress; these steps read the stored state. A tap opens the hero or skill window, or
 * shows a note on why the card is locked. Taps first pass the guide, which is told afterwards that
 * the step is done.
 */
#include "game/cards/cells/card_ui.h"

#include "base/format.h"
#include "base/text.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/node.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/ui/note_controller.h"
#include "game/core/widgets/tint.h"
#include "game/guide/ui_guide_mgr.h"

namespace ZQ {
namespace {

// Looked up by card number rather than by row id, so one entry serves the card at all its levels.
const SDCardDeblocking* DeblockingOf(const SDCard& card) {
    return SDCardDeblocking::GetElement(Str(CardNumberOf(card.Id)));
}

// How the player gets a card that is not collected.
std::string LockTextOf(const SDCard& card) {
    // A special way to get the card goes before the other texts. After it come cards that may be
    // looked at, then cards that no grade brings, and last the grade needed.
    if (const SDCardDeblocking* way = DeblockingOf(card)) return IDSHelper::GetText(way->DeblockingText);
    const CardUIController& cards = *CardUIController::instance;
    if (cards.isCardCanLookup(card)) return IDSHelper::GetText("IDS_Cards_Unattained");
    const auto grade = cards.cardsGrade().find(CardNumberOf(card.Id));
    if (grade == cards.cardsGrade().end()) return IDSHelper::GetText("IDS_Cards_Unobtainable");
    return Format(IDSHelper::GetText("IDS_Cards_Grade_Limit"), grade->second);
}

// Why it cannot be looked at.
std::string LockNoteOf(const SDCard& card) {
    const int grade = CardUIController::GetGradeBySDCardId(card);
    // A negative grade has no number worth showing, so the note falls back on the text of the
    // lock.
    if (DeblockingOf(card) || grade < 0) return LockTextOf(card);
    return Format(IDSHelper::GetText(Constant::CARDS_GRADE_TIPS), grade);
}

}  // namespace

void CardUI::Created() { _localScale = node()->localScale(); }

// Puts back the scale from creation, so a tile switched off while scaled does not come back at the
// wrong size.
void CardUI::Disabled() { node()->localScale(_localScale); }

void CardUI::InitHeroCard(const SDCard& cardData) {
    node()->name(cardData.IconName);
    if (portrait) portrait->spriteName(cardData.Portrait);
    level->text(Str(cardData.Level));
    frame->spriteName(CardFrameSprite(cardData.Rarity));
}

void CardUI::SetGray() { SetGrey(portrait, true); }

void CardUI::SetWhite() { SetGrey(portrait, false); }

void CardUI::InitCardData(const std::shared_ptr<ServerCard>& card, bool isCollection) {
    // Both fields are set before the row check and the filling, because the helpers and a later
    // tap read them.
    _serverCard = card;
    _isCollection = isCollection;
    const SDCard* row = card->sdCard();
    if (!row) return;
    InitCardData(*row);
    InitCount(*row);
}

void CardUI::InitCardData(const SDCard& cardData) {
    InitBaseCardData(cardData);
    if (icon) {
        icon->spriteName(cardData.IconName);
        SetGrey(icon, !_isCollection);
    }
    if (cardName) cardName->text(IDSHelper::GetText(cardData.Name));
    if (cardNameInfo) cardNameInfo->text(IDSHelper::GetText(cardData.Name));
    if (newTips) newTips->node()->active(CardUIController::instance->CheckCardWhetherShowNewTips(cardData.Id));
}

void CardUI::InitBaseCardData(const SDCard& cardData) {
    InitHeroCard(cardData);
    lockObj->active(!_isCollection);
    // Overwrites the plain level that InitHeroCard has just written; an uncollected card reads 1.
    level->text(_isCollection ? Format(IDSHelper::GetText("IDS_Cards_Grade"), cardData.Level) : "1");
    if (!_isCollection) lockText->text(LockTextOf(cardData));
    topFrame->spriteName(Str("cardflag_", cardData.Rarity));
}

void CardUI::InitCount(const SDCard& cardData) {
    progress->Show(cardData, _serverCard->cardCnt());
    // Show runs first, as it is the green mark's state that decides whether the count is coloured.
    // With 12 copies and a cost of 10 the label gets "[67FF00]12[-] / 10".
    if (progress->greenObj->active())
        progress->countLabel->text(Format("[67FF00]{0}[-] / {1}", _serverCard->cardCnt(), cardData.UpgradeCardCost));
}

// Needs a card from InitCardData, since the pointer is read without a check.
void CardUI::CheckFlowEffect() {
    if (const SDCard* row = _serverCard->sdCard()) progress->ShowGlowByGold(*row);
}

// A collected card can be opened in any case. An uncollected one needs permission to be looked at,
// and none with a special way to get it qualifies.
bool CardUI::CanCardClick(const SDCard& sdcard) const {
    return _isCollection || (!DeblockingOf(sdcard) && CardUIController::instance->isCardCanLookup(sdcard));
}

void CardUI::OnCardClick() {
    const std::string name = node()->name();
    if (!UIGuideMgr::Allows(name)) return;
    const SDCard* row = _serverCard ? _serverCard->sdCard() : nullptr;
    // No window opens while boxToCard is set, yet the guide still advances below.
    if (row && !CardUIController::instance->boxToCard()) OpenOrExplain(*row);
    UIGuideMgr::Advance(name);
}

void CardUI::OpenOrExplain(const SDCard& sdcard) {
    if (!CanCardClick(sdcard))
        NoteController::ShowNote(LockNoteOf(sdcard));
    else if (IsSkillCard(sdcard))
        CardUIController::instance->OpenSkillInfoPanelFromCardUI(_serverCard);
    else
        CardUIController::instance->OpenCardInfoUIFromCardUI(_serverCard);
}

}  // namespace ZQ
