#pragma once
#include <string>

#include "game/cards/cells/portrait_cell.h"

namespace ZQ {

// A card of a deck in the list of decks. Heroes stand by seat, skill cards by number; none answers a tap.
class DebutCardCell : public PortraitCell {
public:
    static constexpr const char* DEBUT_CARD_CELL_NAME = "DebutCardCell";

    void Init(const std::shared_ptr<ServerCard>& shown);

protected:
    void Created() override { _defaultLevelTips = level->text(); }

private:
    std::string _defaultLevelTips;

    BOOST_DESCRIBE_CLASS(DebutCardCell, (PortraitCell), (), (), ())
};

}  // namespace ZQ
