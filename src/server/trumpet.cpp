/*
 * Sends the lines that roll over the players' screens. Joining the channel brings a greeting to
 * that player alone, while trumpets and news go through TellEverybody to the accounts of the
 * world. A trumpet costs its player a horn; news costs nothing and comes from other server code
 * through the two Announce functions.
 */
#include "server/trumpet.h"

#include <utility>

#include "base/names.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "net/messages/friend.h"
#include "server/holdings.h"
#include "server/refusals.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using Protocol::ServerInterFace::Chat::ChatHandler::JoinTrumpetChannel;
using Protocol::ServerInterFace::Chat::ChatHandler::UseTrumpet;
using Protocol::ServerPushInterface::OnReceivedTrumpet;

// As the starter answer lists them. News does not roll in battles, and would hold back trumpets of its own priority.
constexpr int greetingPriority = 1, newsPriority = 2, trumpetPriority = 3;
constexpr int legendRarity = 4;

struct Listening {
    static constexpr std::string_view keptAs = "trumpetChannel";
    bool wasGreeted = false;
};
BOOST_DESCRIBE_STRUCT(Listening, (), (wasGreeted))

int& TrumpetsOf(Account& account) { return HoldingsOf(account).props[static_cast<int>(PropsType::Horn)].propsCount; }

// The exception is recognized by its address, so it must be the account in the world and not a
// copy.
void TellEverybody(const World& world, int priority, ScreenAnnounceType type, List<std::string> values,
                   const Account* except = nullptr) {
    const OnReceivedTrumpet push{priority, static_cast<int>(type), std::move(values)};
    for (const auto& [number, listener] : world.accounts())
        if (&listener != except) Push(listener, push);
}

JoinTrumpetChannel::Reply JoinTrumpets(Session& session, const JoinTrumpetChannel&) {
    Account& account = *session.account;
    auto reply = session.world.Starter<JoinTrumpetChannel>();
    reply.trumpetCount = TrumpetsOf(account);
    // The exchange sets the mark and returns what it was, so only the first join pushes a
    // greeting.
    if (!std::exchange(account.Of<Listening>().wasGreeted, true))
        Push(account, OnReceivedTrumpet{
                          greetingPriority, static_cast<int>(ScreenAnnounceType::bussiness), {account.info.nickname}});
    return reply;
}

// Everybody hears it, the player too, under the name that the account has.
UseTrumpet::Reply BlowTrumpet(Session& session, const UseTrumpet& request) {
    Account& account = *session.account;
    // The limit comes from the same starter answer that JoinTrumpets sends, so client and server
    // agree on it.
    if (account.info.vipGrade < session.world.Starter<JoinTrumpetChannel>().useTrumpetLimitLevel)
        return Refuse("IDS_VIP_LEVEL_NOTENGOGH");
    if (request.content.empty() || !IsPlainText(request.content, longestChat)) return Refuse(notPossible);
    if (TrumpetsOf(account) < 1) return Refuse("IDS_Horn_Not_Enough_Title");
    // Paid only after the last refusal: a text that is turned down costs no horn.
    --TrumpetsOf(account);
    TellEverybody(session.world, trumpetPriority, ScreenAnnounceType::player, {account.info.nickname, request.content});
    return Done;
}

}  // namespace

// Each legendary entry makes its own push, so a box with two of them rolls twice. The finder is
// left out; cards without a row are passed over.
void AnnounceLegends(const Account& finder, int boxId, const List<Protocol::Card>& cards) {
    for (const Protocol::Card& card : cards)
        if (const SDCard* row = CardHelper::GetSDCardElement(card.cid, 1); row && row->Rarity == legendRarity)
            TellEverybody(finder.world, newsPriority, ScreenAnnounceType::box,
                          {finder.info.nickname, Str(boxId), Str(card.cid)}, &finder);
}

// Unlike with legends, the owner hears this too.
void AnnounceTopLevel(const Account& owner, int cardId, int level) {
    TellEverybody(owner.world, newsPriority, ScreenAnnounceType::rank, {owner.info.nickname, Str(level), Str(cardId)});
}

void AnswerTrumpet() {
    Handle<JoinTrumpetChannel>(JoinTrumpets);
    Handle<UseTrumpet>(BlowTrumpet);
}

}  // namespace ZQ::Server
