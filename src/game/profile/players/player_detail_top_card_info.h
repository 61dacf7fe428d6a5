#pragma once
#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"
#include "game/rewards/awards/award_look.h"

namespace ZQ {

// A hero of the deck in a profile. It can be held.
class PlayerDetailTopCardInfo : public ZQCell, public AwardView {
public:
    static constexpr const char* PLAYER_DETAIL_CARD_NAME = "Card_Portrait";

    void InitCardData(const SDCard& sdCard);

protected:
    void Created() override;

private:
    engine::Ref<engine::Sprite> portrait, raritySprite;

    BOOST_DESCRIBE_CLASS(PlayerDetailTopCardInfo, (ZQCell), (), (), (portrait, raritySprite))
};

}  // namespace ZQ
