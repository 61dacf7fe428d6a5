/*
 * Lists the mailbox by rebuilding a pooled cell for each mail in MailController's model, in the
 * order of mailList, which is not sorted here.
 */
#include "game/social/mail/mail_ui_panel.h"

#include "base/text.h"
#include "engine/lists.h"
#include "game/social/mail/mail_cell.h"
#include "game/social/mail/mail_controller.h"

namespace ZQ {

void MailUIPanel::Created() {
    Init();
    backBtn->clicked.Add(this, &MailUIPanel::CloseUI);
    RefreshUI();
}

void MailUIPanel::RefreshUI() {
    mailCellList.Clear();
    for (const auto& mail : MailController::instance->mailModel().mailList)
        if (MailCell* cell = mailCellList.Add(Str(Constant::UI_MAIL_PATH, MailCell::MAIL_CELL_NAME), mailGrid->node()))
            cell->Init(mail);
    // Goes by the cells that were added, not by the length of mailList.
    noMailTips->active(mailCellList.empty());
    mailGrid->Reposition();
}

}  // namespace ZQ
