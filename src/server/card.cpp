#include "net/messages/card.h"

#include "server/holdings.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

CardHandler::CardList::Reply ListCards(Session& session, const CardHandler::CardList&) {
    CardHandler::CardList::Reply reply{Done, {}};
    for (const auto& [number, card] : HoldingsOf(*session.account).cards) reply.cardList.push_back(card);
    return reply;
}

CardHandler::GetAllBattleCardGroupList::Reply ListDecks(Session& session,
                                                        const CardHandler::GetAllBattleCardGroupList&) {
    return HoldingsOf(*session.account).decks;
}

}  // namespace

void AnswerCard() {
    Handle<CardHandler::CardList>(ListCards);
    Handle<CardHandler::GetAllBattleCardGroupList>(ListDecks);
}

}  // namespace ZQ::Server
