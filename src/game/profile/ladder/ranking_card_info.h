#pragma once
#include "engine/widget.h"
#include "game/rewards/awards/award_look.h"

namespace ZQ {

// A card on a grade's page; grey until the player has it.
class RankingCardInfo : public engine::Component, public AwardView {
public:
    void InitData(const SDCard& row);

private:
    engine::Ref<engine::Sprite> cardIcon, frame;
    engine::Ref<engine::Label> cardName;

    BOOST_DESCRIBE_CLASS(RankingCardInfo, (), (), (), (cardIcon, frame, cardName))
};

}  // namespace ZQ
