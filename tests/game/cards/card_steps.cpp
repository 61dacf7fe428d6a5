/*
 * Lets the card journeys log in with chosen holdings and read what a grid or a picture shows,
 * giving up at the caller's place when the node is not there.
 */
#include "cards/card_steps.h"

#include "engine/lists.h"
#include "engine/node.h"
#include "server/holdings.h"

namespace ZQ::Hand {

void LogInHolding(const std::vector<Held>& cards, int gold, int reels) {
    LogIn([=](Server::Account& account) {
        Server::Holdings& holdings = HoldingsOf(account);
        // Replaces the entry of a card that the account already holds, so the copies are the new
        // total and not an addition.
        for (const Held& held : cards) holdings.cards[held.card] = {held.card, held.copies, held.level, {}};
        account.info.gold = gold;
        holdings.props[static_cast<int>(PropsType::Talent)].propsType = static_cast<int>(PropsType::Talent);
        holdings.props[static_cast<int>(PropsType::Talent)].propsCount = reels;
    });
}

std::string OrderIn(const Path& grid) {
    const engine::Node* node = Find(grid);
    if (!node) GiveUp("there is no " + grid.text, grid.place);
    std::string names;
    for (const engine::Node* cell : node->Get<engine::Grid>()->cells())
        names += (names.empty() ? "" : " ") + cell->name();
    return names;
}

bool IsGrey(const Path& picture) {
    const engine::Node* node = Find(picture);
    if (!node) GiveUp("there is no " + picture.text, picture.place);
    // Only the red part is looked at: 0 counts as grey.
    return node->Get<engine::Sprite>()->colour().r == 0;
}

}  // namespace ZQ::Hand
