#pragma once
#include "game/profile/records/battle_row.h"

namespace ZQ {

// A featured battle, of the ladder or of the championship.
class TVCell : public BattleRow {
public:
    static constexpr const char* RECORD_PANEL = "TVCell";

    void InitData(const Protocol::TVHistory& entry);
    int GetRecoredId() const { return _history.recordId; }
    void RefreshLikeNum();  // from the model, where likes are counted

protected:
    void Created() override;
    void OnPlayCallback() override;

private:
    const Participant* PlayerAt(std::size_t position) const;  // or none
    void OnPortraitClick(std::size_t position);
    void OnLeftPortraitBtnClick() { OnPortraitClick(0); }
    void OnRightPortraitBtnClick() { OnPortraitClick(1); }
    void OnLikeBtnClick();

    engine::Ref<engine::Label> leftResult, rightResult, viewNum, likesNum;
    engine::Ref<engine::Button> leftPortraitBtn, rightPortraitBtn, likeBtn;
    Protocol::TVHistory _history;

    BOOST_DESCRIBE_CLASS(TVCell, (BattleRow), (), (),
                         (leftResult, rightResult, viewNum, likesNum, leftPortraitBtn, rightPortraitBtn, likeBtn))
};

}  // namespace ZQ
