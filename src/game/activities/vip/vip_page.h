#pragma once
#include <string>

#include "game/activities/vip/vip_privileges.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class AristocratGradeModel;

// Base of the windows that page through the VIP grades and hand out the weekly award. It answers its three buttons and
// runs the count-down. The layout holds <widget style="vip page"/> (1220 by 400), a bar `expProcess` and an AwardInfo
// in `awardInfo`. An heir's Created calls this one's and SetHeader. It opens on the player's own page.
class VipPage : public UIBaseWindow, public VipPrivileges {
public:
    virtual void RefreshGradeAndExp();  // the header, and curGradeIndex
    virtual void RefreshBranch();       // the page showBranchGradeIndex
    void RefreshUI() override;

protected:
    void Created() override;
    void Enabled() override;
    void Frame() override;
    virtual void RefreshTimeClock();  // which is also what frees the button
    // Their texts are formats: of the grade, of the next one, of the experience and its goal.
    void SetHeader(engine::Label* grade, engine::Label* nextGrade, engine::Label* experience);
    static AristocratGradeModel* vipModel();  // or none

    engine::Ref<engine::Button> nextBtn, lastBtn, getAward;
    engine::Ref<engine::Label> curSelectGrade, towerMaxCnt, vipLvlCanGetAward, leftTime;
    engine::Ref<engine::Sprite> expProcess;
    engine::Ref<engine::Grid> awardOnceGrid;
    engine::Ref<engine::Node> bottomNone, bottomAward;
    engine::Ref<DetaiInfoUI> awardInfo;
    int curGradeIndex = 0, showBranchGradeIndex = 0;  // rows of SDVipExp: the player's, and the one that is shown

private:
    void TurnPage(int step);
    void SetLastBtnObjAndNextBtnObj(bool isLastVisible, bool isNextVisible);
    void RefreshClaim();
    void OnGetAwardClick();

    engine::Ref<engine::Label> _gradeLabel, _nextGradeLabel, _expLabel;
    engine::Ref<engine::Sprite> _btnSprite;
    std::string _curGradeStr, _nextGradeStr, _expStr, _curSelectLvlStr, _vipLvlCanGetAwardStr;
    AwardCells _onceAwardCellList;

    BOOST_DESCRIBE_CLASS(VipPage, (UIBaseWindow, VipPrivileges), (),
                         (nextBtn, lastBtn, getAward, curSelectGrade, towerMaxCnt, vipLvlCanGetAward, leftTime,
                          expProcess, awardOnceGrid, bottomNone, bottomAward, awardInfo),
                         ())
};

}  // namespace ZQ
