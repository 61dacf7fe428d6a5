/*
 * Declares a flat tile that shows one card's picture, level, name and progress towards its next
 * upgrade. It keeps no pointer to the card, so a changed count appears after another InitCardData.
 */
#pragma once
#include <memory>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class ServerCard;

// A card as a flat tile.
class CardDebut : public UIBaseWindow {
public:
    static constexpr const char* CARD_DEBUT_NAME = "CardDebut";

    void InitCardData(const std::shared_ptr<ServerCard>& card, bool isCollection);

protected:
    void Created() override;

private:
    void OnSelectCard();

    engine::Ref<engine::Sprite> icon, portrait, frame, upgradeCountProcess;
    engine::Ref<engine::Label> level, count, cardName;
    engine::Ref<engine::Button> selectBtn;

    // Boost.Describe reports the members named here; a widget added above has to be listed too.
    BOOST_DESCRIBE_CLASS(CardDebut, (UIBaseWindow), (), (),
                         (icon, portrait, frame, upgradeCountProcess, level, count, cardName, selectBtn))
};

}  // namespace ZQ
