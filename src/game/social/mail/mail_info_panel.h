/*
 * Declares the window that shows a mail's title, text and awards and lets the player claim them.
 * SetMail has to supply the mail first; until then RefreshUI does nothing.
 */
#pragma once
#include <memory>

#include "engine/lists.h"
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class AwardCell;
class DetaiInfoUI;
class ShowAward;
struct Mail;

// One mail with its attachments.
class MailInfoPanel : public UIBaseWindow {
public:
    static constexpr const char* MAIL_INFO_NAME = "MailInfoPanel";

    void SetMail(std::shared_ptr<Mail> mail);
    void RefreshUI() override;

protected:
    void Created() override;
    // Scrolls only the text back; SetMail also resets the attachments.
    void Enabled() override { scrollview->ToStart(); }

private:
    void ShowAttachments();
    void AddAwardCell(const ShowAward& award);
    void OnReceieveClick();

    engine::Ref<engine::Button> receieveBtn, backBtn;
    engine::Ref<engine::Label> titleLabel, contentLabel;
    engine::Ref<engine::Grid> awardGrid;
    engine::Ref<engine::Node> noAttachmentsObj;
    engine::Ref<DetaiInfoUI> awardInfoObj;
    engine::Ref<engine::ScrollView> scrollview, attachmentsObj;
    // Shared ownership: the mail stays alive while it is displayed, even if the mailbox list drops
    // it.
    std::shared_ptr<Mail> _mailInfo;
    PooledCells<AwardCell> _awardCellList;

    // Boost.Describe exposes the listed widget members by name; one that is left out is invisible
    // to code that walks the description.
    BOOST_DESCRIBE_CLASS(MailInfoPanel, (UIBaseWindow), (), (),
                         (receieveBtn, backBtn, titleLabel, contentLabel, awardGrid, attachmentsObj, noAttachmentsObj,
                          awardInfoObj, scrollview))
};

}  // namespace ZQ
