/*
 * Declares the mailbox window. Creation fills the list once through RefreshUI, and each later
 * refresh rebuilds it from the model.
 */
#pragma once
#include "game/core/pool/pooled_cells.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

class MailCell;

// The mailbox: unread mails first.
class MailUIPanel : public UIBaseWindow {
public:
    static constexpr const char* MAIL_UI_NAME = "MailPanel";

    void RefreshUI() override;

protected:
    void Created() override;
    // Touches only the scroll position; the cells stay as the last RefreshUI left them.
    void Enabled() override { scrollView->ToStart(); }

private:
    engine::Ref<engine::ScrollView> scrollView;
    engine::Ref<ZQGrid> mailGrid;
    engine::Ref<engine::Button> backBtn;
    engine::Ref<engine::Node> noMailTips;
    PooledCells<MailCell> mailCellList;

    BOOST_DESCRIBE_CLASS(MailUIPanel, (UIBaseWindow), (), (), (scrollView, mailGrid, backBtn, noMailTips))
};

}  // namespace ZQ
