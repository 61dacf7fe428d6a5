#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/widget.h"
#include "game/cards/hero/card_page.h"
#include "game/cards/server_card.h"
#include "game/rewards/talents/talent_grid.h"

namespace ZQ {

struct SDTalentCards;

// The talents of a card, in the card's window: a tree of three or four floors, and the reels that pay for them.
class TalentTag : public CardPage {
public:
    void Init(std::shared_ptr<ServerCard> serverCard);
    void Refresh() override;

    const std::shared_ptr<ServerCard>& serverCard() const { return _serverCard; }  // the card on display
    std::vector<std::string> GetTalents() const;                                   // those that are chosen
    bool IsChosen(const std::string& talentID) const;
    int GetMaxFloor() const;  // the highest on which one is chosen, or 0

protected:
    void Enabled() override;

private:
    void ShowReels();
    void OnBtnClick();

    engine::Ref<TalentGrid> threeTalent, fourTalent;
    engine::Ref<engine::Label> talentReel;
    engine::Ref<engine::Button> addTalentReelBtn;
    engine::Ref<engine::Node> emptyNote;
    const SDTalentCards* _sdTalentCards = nullptr;
    std::shared_ptr<ServerCard> _serverCard;

    BOOST_DESCRIBE_CLASS(TalentTag, (), (), (),
                         (threeTalent, fourTalent, talentReel, addTalentReelBtn, emptyNote, OnBtnClick))
};

}  // namespace ZQ
