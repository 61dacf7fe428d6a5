#pragma once
#include <string>
#include <vector>

#include "battle/match/sub_strate.h"
#include "game/hud/battle_bottom_base.h"
#include "game/hud/hand/character_card_ui.h"

namespace ZQ {

class SkillCardUI;

// The hand: the cards to build with, or the skill cards; for a crystal slot the crystal cards.
class BattleBuildUI : public BattleBottomBase {
public:
    void Show() override;
    void Hide() override;

    bool isHeroCard() const { return _isHeroCard; }  // no skill cards
    bool showsTroops() const { return isShow() && _isHeroCard && _curSubstrateType == SubStrateType::hero; }
    bool OnSkillBtnClick();
    void FollowSelectedSlot();  // with the cards for its kind
    void RefreshCardSeat(int numberID);
    void RefreshCrystalCards();
    void ClearDrag();
    engine::Node* GetCardGo(const std::string& cardID) const;  // of that card number, or none

    engine::Ref<engine::Button> refreshBtn, skillbtn;

protected:
    void Created() override;
    void Enabled() override;
    void Started() override;
    void Frame() override;

private:
    bool OnRefreshCard();
    void SwitchCardToSkill();
    void ShowHeroCards();
    void ShowCrystalCards();
    void ShowSkillCards();
    void CreateSkillCards();
    void FillRow(const std::vector<const SDCard*>& heroCards, const std::vector<const SDCard*>& skillCards);

    static constexpr int _battleCardCnt = 7, _skillCardCnt = 7;
    static constexpr double switchDt = 0.5;  // seconds between two switches

    engine::Ref<engine::Sprite> refreshBtnCD;
    engine::Ref<engine::Node> skillbtnMask, emptyNote;
    engine::Ref<engine::Grid> cardPanel;
    engine::Ref<engine::Label> switchCardBtnText;
    CharacterCardUI::Row _battleCard;
    std::vector<engine::Ref<SkillCardUI>> _skillCardUI;     // made when they are first shown
    SubStrateType _curSubstrateType = SubStrateType::hero;  // what the row was filled for
    bool _isHeroCard = true;
    double switchBtnLastClick = -switchDt;

    BOOST_DESCRIBE_CLASS(BattleBuildUI, (BattleBottomBase), (refreshBtn, skillbtn), (),
                         (refreshBtnCD, skillbtnMask, emptyNote, cardPanel, switchCardBtnText))
};

}  // namespace ZQ
