/*
 * Declares the full grade window, which builds on the paging base and refreshes the main screen's
 * grade tips when it is disabled.
 */
#pragma once
#include "game/activities/vip/vip_page.h"

namespace ZQ {

// The window of the VIP grade.
class AristocratGradeUI : public VipPage {
public:
    static constexpr const char* ARISTOCRAT_GRADE_PREFAB_NAME = "AristocratGradeUI";

    void RefreshGradeAndExp() override;

protected:
    void Created() override;
    void Disabled() override;

private:
    void OnClose();
    static void OnHelpClick();

    engine::Ref<engine::Button> closeBtn, helpBtn, goldBtn, diamondBtn;
    engine::Ref<engine::Label> curGradeLabel, nextGradeLabel, curExpLabel, expTips;
    // The format taken from expTips in Created: the missing experience, then the next grade.
    std::string _expTipsStr;

    BOOST_DESCRIBE_CLASS(AristocratGradeUI, (VipPage), (), (),
                         (closeBtn, helpBtn, goldBtn, diamondBtn, curGradeLabel, nextGradeLabel, curExpLabel, expTips))
};

}  // namespace ZQ
