#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/cards/cells/upgrade_progress.h"

namespace ZQ {

class ServerCard;

// A card on sale as the player holds it: picture, name, level and copies. It follows the card's upgrades.
class ShopCardFace : public engine::Component {
public:
    const SDCard* Show(int cardID);  // the row that it shows; without one it is empty

    engine::Ref<engine::Sprite> frameSprite;  // for its owner to draw

protected:
    void Created() override;

private:
    void CardUpgradeCallback(const std::shared_ptr<ServerCard>& card);

    engine::Ref<engine::Sprite> cardSprite;
    engine::Ref<engine::Label> cardName, levelLabel;
    engine::Ref<UpgradeProgress> progress;
    int _cardID = 0;

    BOOST_DESCRIBE_CLASS(ShopCardFace, (), (frameSprite), (), (cardSprite, cardName, levelLabel, progress))
};

}  // namespace ZQ
