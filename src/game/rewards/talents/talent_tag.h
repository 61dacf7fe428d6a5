#pragma once
#include <memory>

#include "engine/component.h"
#include "game/cards/server_card.h"

namespace ZQ {

// The talents of a card, in the card's window.
class TalentTag : public engine::Component {
public:
    const std::shared_ptr<ServerCard>& serverCard() const { return _serverCard; }  // the card on display
    void Init(std::shared_ptr<ServerCard> card) { _serverCard = std::move(card); }

private:
    std::shared_ptr<ServerCard> _serverCard;

    BOOST_DESCRIBE_CLASS(TalentTag, (), (), (), ())
};

}  // namespace ZQ
