/*
 * Takes the same figures from two places, the running client and the server's account, and tells
 * where they differ. Both sides build their maps with the same keys, since a name is matched by
 * its exact text. AreEqual then lists each name whose numbers are unequal.
 */
#include "hand/balance.h"

#include "base/text.h"
#include "game/account/accout.h"
#include "game/cards/card_ui_controller.h"
#include "journey.h"
#include "server/holdings.h"

namespace ZQ::Hand {
namespace {

void AddCard(Balance& balance, int number, int level, int copies) {
    balance[Str("level of card ", number)] = level;
    balance[Str("copies of card ", number)] = copies;
}

}  // namespace

Balance BalanceOfClient() {
    Balance balance{{"gold", Accout::gold()}, {"diamonds", Accout::diamond()}};
    if (const auto& cards = CardUIController::instance)
        for (const auto& card : cards->collectedCards())
            AddCard(balance, card->cardID(), card->level(), card->cardCnt());
    return balance;
}

Balance BalanceOfServer() {
    Balance balance;
    OnAccount([&](Server::Account& account) {
        balance = {{"gold", account.info.gold}, {"diamonds", account.info.jewel}};
        for (const auto& [number, card] : HoldingsOf(account).cards) AddCard(balance, number, card.level, card.count);
    });
    return balance;
}

// The maps come by value because operator[] below adds a name that one side lacks, with 0.
testing::AssertionResult AreEqual(Balance ofClient, Balance other, const std::string& whose) {
    if (ofClient == other) return testing::AssertionSuccess();
    Balance both = other;
    // Only the names of this union matter: insert keeps the number that is already there.
    both.insert(ofClient.begin(), ofClient.end());
    auto failure = testing::AssertionFailure();
    for (const auto& [what, count] : both)
        if (ofClient[what] != other[what])
            failure << "\n" << what << ": the client has " << ofClient[what] << ", " << whose << " has " << other[what];
    return failure;
}

}  // namespace ZQ::Hand
