/*
 * Declares the row of one mail, which renews the mail's age in every Frame but the title and read
 * mark only at Init.
 */
#pragma once
#include <memory>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct Mail;

class MailCell : public ZQCell {
public:
    static constexpr const char* MAIL_CELL_NAME = "MailCell";

    void Init(std::shared_ptr<Mail> mail);

protected:
    void Created() override;
    void Frame() override;

private:
    void ReadMailInfo();

    engine::Ref<engine::Label> title, passTimeLabel;
    engine::Ref<engine::Node> unreadMailSprite, readMailSprite;
    engine::Ref<engine::Button> cellBtn;
    // The same record that MailController holds and overwrites when the list is fetched again.
    std::shared_ptr<Mail> _mailInfo;

    BOOST_DESCRIBE_CLASS(MailCell, (ZQCell), (), (), (title, passTimeLabel, unreadMailSprite, readMailSprite, cellBtn))
};

}  // namespace ZQ
