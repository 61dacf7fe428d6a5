#pragma once
#include <memory>

#include "game/core/ui/zq_cell.h"

namespace ZQ {

class ServerCard;
struct SDCard;

// A card's small portrait with a mark that says that it is chosen. In the editor of decks a tap chooses it.
class PortraitCell : public ZQCell {
public:
    static constexpr const char* PORTRAIT_CELL_NAME = "Card_Cell";

    void Init(const std::shared_ptr<ServerCard>& shown);
    const SDCard* sdCard() const { return _sdCard; }  // none while it shows no card

    bool GetBlueFocusVisible() const;
    void SetBlueFocusVisible(bool isVisible);
    void SetSpriteGray(bool isGray);

    std::shared_ptr<ServerCard> card;

protected:
    void Created() override;

    engine::Ref<engine::Label> level;

private:
    void OnPortraitClick();
    void ShowInDetail();
    bool ToggleSkillCard();
    void ChooseHero();

    engine::Ref<engine::Sprite> portrait, frameSprite, iconSprite, blueFocus;
    engine::Ref<engine::Label> cardName;
    engine::Ref<engine::Button> btn;
    const SDCard* _sdCard = nullptr;

    BOOST_DESCRIBE_CLASS(PortraitCell, (ZQCell), (), (level),
                         (portrait, frameSprite, iconSprite, blueFocus, cardName, btn))
};

}  // namespace ZQ
