/*
 * Fills the window of a single mail. SetMail stores the mail and calls RefreshUI, which writes the
 * texts, lets ShowAttachments rebuild the award cells and sets the claim button from the award
 * list and the isGetAward flag. A click disables the button and passes the same mail to
 * MailController; the next RefreshUI enables it again and goes by isGetAward.
 */
#include "game/social/mail/mail_info_panel.h"

#include "base/text.h"
#include "data/ids_helper.h"
#include "engine/collider.h"
#include "game/core/dialogs/detai_info_ui.h"
#include "game/core/widgets/tint.h"
#include "game/rewards/awards/award_cell.h"
#include "game/rewards/awards/award_info.h"
#include "game/rewards/awards/show_award.h"
#include "game/social/mail/mail.h"
#include "game/social/mail/mail_controller.h"

namespace ZQ {

void MailInfoPanel::Created() {
    Init();
    backBtn->clicked.Add(this, &MailInfoPanel::CloseUI);
    receieveBtn->clicked.Add(this, &MailInfoPanel::OnReceieveClick);
}

void MailInfoPanel::SetMail(std::shared_ptr<Mail> mail) {
    _mailInfo = std::move(mail);
    RefreshUI();
    for (const auto& part : {scrollview, attachmentsObj}) part->ToStart();
}

void MailInfoPanel::RefreshUI() {
    // Without a mail there is nothing to draw, so a refresh that comes before SetMail leaves the
    // widgets as they are.
    if (!_mailInfo) return;
    titleLabel->text(IDSHelper::GetText(_mailInfo->title));
    contentLabel->text(IDSHelper::GetText(_mailInfo->content));
    ShowAttachments();

    const bool hasAwards = !_mailInfo->awardList.empty();
    attachmentsObj->node()->active(hasAwards);
    noAttachmentsObj->active(!hasAwards);
    receieveBtn->node()->active(hasAwards);
    receieveBtn->enabled(true);
    // enabled(true) undoes the lock of OnReceieveClick; for a claimed mail the collider is
    // switched off instead, and the button stays visible in grey.
    receieveBtn->node()->Get<engine::BoxCollider>()->enabled(!_mailInfo->isGetAward);
    SetGrey(receieveBtn, _mailInfo->isGetAward);
}

// Boxes behind the other awards, and the cards last.
void MailInfoPanel::ShowAttachments() {
    const auto is = [](const Protocol::Award& award, AwardType type) {
        return award.awardType == static_cast<int>(type);
    };
    // Three passes over the same list give the order: a card award with two cards, a box and a
    // common award become common, box, card, card.
    _awardCellList.Clear();
    for (const Protocol::Award& award : _mailInfo->awardList)
        if (!is(award, AwardType::Box) && !is(award, AwardType::Card))
            AddAwardCell(ShowCommonAward(award.awardType, award.awardDetail, award.awardDescriptionId));
    for (const Protocol::Award& award : _mailInfo->awardList)
        if (is(award, AwardType::Box))
            AddAwardCell(ShowBoxAward(award.awardType, 1, award.awardDetail, award.awardDescriptionId));
    // Each entry of cardList gets a cell with its own count and cid, so one award can fill several
    // cells.
    for (const Protocol::Award& award : _mailInfo->awardList)
        if (is(award, AwardType::Card))
            for (const Protocol::Card& card : award.cardList)
                AddAwardCell(ShowCardAward(award.awardType, card.count, card.cid));
    awardGrid->Reposition();
}

void MailInfoPanel::AddAwardCell(const ShowAward& award) {
    AwardCell* cell = _awardCellList.Add(Str(Constant::UI_MAIL_PATH, AwardCell::AWARD_CELL_NAME), awardGrid->node());
    // An award whose cell could not be made is skipped, and the others still appear.
    if (!cell) return;
    cell->Init(award);
    SetHoldHandler(cell->node(), TellIn(awardInfoObj));
}

void MailInfoPanel::OnReceieveClick() {
    // Disabled before the request goes out, so that a second click does not send it twice.
    receieveBtn->enabled(false);
    MailController::instance->SendGetMailAward(_mailInfo);
}

}  // namespace ZQ
