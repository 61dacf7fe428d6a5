#pragma once
#include "engine/node.h"
#include "engine/widget.h"

namespace ZQ {

class RankingCardCell;

// The button of one grade in the ladder's strip.
class RankingBattleSceneCell : public engine::Component {
public:
    void InitData(int grade, RankingCardCell* cellWindow);

protected:
    void Created() override;

private:
    void OnBtnClick();

    engine::Ref<engine::Button> gradeBtn;
    engine::Ref<engine::Label> gradeLab;              // may be none
    engine::Ref<engine::Node> currentObj, unlockObj;  // the player's grade; one above it, may be none
    engine::Ref<RankingCardCell> _cellWindow;
    int _grade = 0;

    BOOST_DESCRIBE_CLASS(RankingBattleSceneCell, (), (), (), (gradeBtn, gradeLab, currentObj, unlockObj))
};

}  // namespace ZQ
