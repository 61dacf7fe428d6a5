#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/cards/cells/upgrade_progress.h"
#include "game/core/ui/ui_base_window.h"
#include "game/rewards/talents/talent_tag.h"

namespace ZQ {

class BattlePressedBtns;
class ServerCard;
struct SDCard;

// All about one hero: its figure, its forms, its values, skills and talents. Here it is upgraded.
class CardInfoPanel : public UIBaseWindow {
public:
    static constexpr const char* CARD_INFO_PREFAB_NAME = "CardInfoUI";

    // Shows the card in the form and level of that row; without one, in its own.
    void InitServerCard(const std::shared_ptr<ServerCard>& serverCard, const SDCard* exactSDCard);
    const SDCard* sdCard() const { return _sdCard; }  // the row that is shown
    int cardID() const;

    engine::Ref<TalentTag> talentTag;

private:
    const SDCard* _sdCard = nullptr;

    BOOST_DESCRIBE_CLASS(CardInfoPanel, (UIBaseWindow), (talentTag), (), ())
};

}  // namespace ZQ
