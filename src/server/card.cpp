/*
 * Answers for the cards, decks and talents in a player's Holdings. Cards grow by spending copies
 * and gold in Upgrade, and copies left over at the top level are sold by SellSurplus. Decks move
 * from the locked to the open list, must pass IsDeck when filled, and one of them is chosen for
 * battle. Talents are picked floor by floor and can be exchanged within a floor. Handlers that
 * charge something make their checks first, then take the payment, then change the card or deck,
 * so a refusal leaves these as they were.
 */
#include "net/messages/card.h"

#include <algorithm>
#include <set>

#include "base/names.h"
#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/rewards.h"
#include "server/find.h"
#include "server/holdings.h"
#include "server/mission.h"
#include "server/refusals.h"
#include "server/trumpet.h"
#include "server/world.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

constexpr const char* notHeld = "IDS_Common_UserCardNotEnough";
constexpr int surplusPrice = 10;  // gold for a copy that no upgrade needs, times its rarity
constexpr std::size_t deckHeroes = 7, deckSkills = 7;

CardHandler::CardList::Reply ListCards(Session& session, const CardHandler::CardList&) {
    CardHandler::CardList::Reply reply{Done, {}};
    for (const auto& [number, card] : HoldingsOf(*session.account).cards) reply.cardList.push_back(card);
    return reply;
}

// Those that the starter answer has gained since the player was last here.
void AddNewStarterCards(Account& account) {
    // emplace skips a card number that is already held, so the level, copies and talents a player
    // has gained survive each login.
    for (const auto& card : account.world.Starter<CardHandler::CardList>().cardList)
        HoldingsOf(account).cards.emplace(card.cardId, card);
}

// Experience for reaching this level with a card of this rarity, or 0 when the table has no such
// row.
int ExperienceOf(int rarity, int level) {
    for (const SDVipExpCard& row : SDVipExpCard::GetDataList())
        if (row.Rare == rarity && row.Level == level) return row.VipExp;
    return 0;
}

CardHandler::Upgrade::Reply Upgrade(Session& session, const CardHandler::Upgrade& request) {
    Account& account = *session.account;
    auto& cards = HoldingsOf(account).cards;
    const auto held = cards.find(request.cid);
    if (held == cards.end()) return Refuse(notHeld);
    auto& card = held->second;
    const SDCard* row = CardHelper::GetSDCardElement(card.cardId, card.level);
    // Two things mark the top level: a negative gold cost on the current row, or no row for the
    // next level.
    if (!row || row->UpgradeGoldCost < 0 || !CardHelper::GetSDCardElement(card.cardId, card.level + 1))
        return Refuse("IDS_Top_Level");
    // Copies are checked before PayGold, so that no gold is spent on an upgrade that then fails
    // for want of copies.
    if (card.count < row->UpgradeCardCost) return Refuse(notHeld);
    if (!PayGold(account, row->UpgradeGoldCost)) return Refuse(tooLittleGold);
    card.count -= row->UpgradeCardCost;
    ++card.level;
    // The level has already gone up, so this asks whether yet another one exists. Going from 8 to
    // 9 is announced only if there is no row for 10.
    if (!CardHelper::GetSDCardElement(card.cardId, card.level + 1)) AnnounceTopLevel(account, card.cardId, card.level);
    Count(account, Deed::UpgradeCard);
    // The row is still that of the former level and serves for the rarity alone. The experience
    // goes by the level just reached.
    GainVipExperience(account, ExperienceOf(row->Rarity, card.level));
    return {Done, card.cardId, card.count, card.level};
}

// Turns the copies of cards on their top level into gold.
CardHandler::HandleRedundantCard::Reply SellSurplus(Session& session, const CardHandler::HandleRedundantCard&) {
    CardHandler::HandleRedundantCard::Reply reply{Done, 0, {}};
    for (auto& [number, card] : HoldingsOf(*session.account).cards) {
        const SDCard* row = CardHelper::GetSDCardElement(number, card.level);
        // Only a negative gold cost counts as the top level here. Copies of other cards stay, as
        // upgrades may need them.
        if (!row || row->UpgradeGoldCost >= 0 || card.count <= 0) continue;
        // The list tells the price of one copy, the sum below that of all: 5 copies of rarity 3
        // are listed at 30 each and bring 150 gold.
        reply.cardList.push_back({number, card.count, surplusPrice * row->Rarity});
        reply.gold += card.count * surplusPrice * row->Rarity;
        card.count = 0;
    }
    session.account->info.gold += reply.gold;
    return reply;
}

CardHandler::GetAllBattleCardGroupList::Reply ListDecks(Session& session,
                                                        const CardHandler::GetAllBattleCardGroupList&) {
    return HoldingsOf(*session.account).decks;
}

using Decks = Holdings::Decks;

// The result points into the player's own list, so writing through it changes the kept deck.
// Callers must expect null for an id that is not among the open decks.
Decks::OpenCardsGroup* FindDeck(Account& account, int id) {
    return Find(HoldingsOf(account).decks.openCardsGroupList, &Decks::OpenCardsGroup::groupID, id);
}

// Cards of the player, none twice, one hero a seat, and not too many.
bool IsDeck(Account& account, const List<int>& cards) {
    const auto& held = HoldingsOf(account).cards;
    std::set<int> seats, skills;
    for (const int number : cards) {
        const auto card = held.find(number);
        if (card == held.end()) return false;
        // Table rows go by level and card number together, so the player's current level is needed
        // to find the card. One without a hero row counts as a skill.
        const std::string id = SDStaticDataHelper::GetSDDataIDByLevelAndCid(card->second.level, number);
        const SDHeroCard* hero = SDHeroCard::GetElement(id);
        if (hero && CardHelper::IsMercenaryCard(id)) return false;
        // insert reports false for a value already in the set. Two heroes of seat 3 fail at the
        // second one, which also catches the same hero listed twice; skills are compared by card
        // number.
        if (!(hero ? seats.insert(hero->Seat) : skills.insert(number)).second) return false;
    }
    // At least one hero is required, while a deck without skills passes. An empty list is
    // therefore refused.
    return !seats.empty() && seats.size() <= deckHeroes && skills.size() <= deckSkills;
}

CardHandler::SetCardGroupCardIds::Reply FillDeck(Session& session, const CardHandler::SetCardGroupCardIds& request) {
    Decks::OpenCardsGroup* deck = FindDeck(*session.account, request.groupID);
    if (!deck) return Refuse(notPossible);
    if (!IsDeck(*session.account, request.cardsList)) return Refuse(notHeld);
    deck->cardsList = request.cardsList;
    return Done;
}

CardHandler::SetCardGroupNickname::Reply NameDeck(Session& session, const CardHandler::SetCardGroupNickname& request) {
    Decks::OpenCardsGroup* deck = FindDeck(*session.account, request.groupID);
    if (!deck) return Refuse(notPossible);
    if (!IsName(request.newNickname, longestDeckName)) return Refuse(badName);
    deck->groupNickname = request.newNickname;
    return Done;
}

CardHandler::ChooseBattleCardGroup::Reply ChooseDeck(Session& session,
                                                     const CardHandler::ChooseBattleCardGroup& request) {
    const Decks::OpenCardsGroup* chosen = FindDeck(*session.account, request.groupID);
    // A newly unlocked deck has no cards and must be filled before it can be chosen. FillDeck
    // cannot empty it again, as IsDeck demands a hero.
    if (!chosen || chosen->cardsList.empty()) return Refuse(notPossible);
    // Comparing addresses works because chosen points into this very list. The same pass clears
    // the former choice, so exactly one deck is left for battle.
    for (auto& deck : HoldingsOf(*session.account).decks.openCardsGroupList) deck.isBattle = &deck == chosen;
    return Done;
}

// They open in the order of their levels.
CardHandler::UnlockBattleCardGroup::Reply UnlockDeck(Session& session,
                                                     const CardHandler::UnlockBattleCardGroup& request) {
    Account& account = *session.account;
    auto& decks = HoldingsOf(account).decks;
    auto& locked = decks.lockedCardsGroupList;
    const auto byLevel = [](const auto& a, const auto& b) { return a.unlockLevel < b.unlockLevel; };
    const auto* deck = Find(locked, &Decks::LockedCardsGroup::groupID, request.groupID);
    // With decks of levels 5 and 8 still locked, a request for 8 is refused until 5 is open; among
    // equal levels either may go first. The list cannot be empty here, since deck was found in it.
    if (!deck || std::min_element(locked.begin(), locked.end(), byLevel)->unlockLevel < deck->unlockLevel)
        return Refuse(notPossible);
    // The unlock level is measured against the VIP grade, not the player's own level.
    if (account.info.vipGrade < deck->unlockLevel) return Refuse("IDS_User_LevelIsNotEnough");
    if (!PayDiamonds(account, deck->unlockCostJewel)) return Refuse(tooFewDiamonds);
    // The new deck is copied out before the erase below, which leaves the deck pointer invalid.
    decks.openCardsGroupList.push_back({deck->groupID, deck->defaultName, {}, 0});
    locked.erase(locked.begin() + (deck - locked.data()));
    // The lowest of the remaining decks is now the one that may be unlocked. After the last deck,
    // min_element gives end and nothing is marked.
    if (const auto next = std::min_element(locked.begin(), locked.end(), byLevel); next != locked.end())
        next->canUnlock = 1;
    return Done;
}

// The talent, when it grows on the card's tree and the card's level bears it; or none.
const SDTalentTree* FindTalent(const Holdings::Cards::Card& card, int talent) {
    const SDTalentCards* tree = SDTalentCards::GetElement(Str(card.cardId));
    const SDTalentTree* row = SDTalentTree::GetElement(Str(talent));
    // The tree belongs to the card number, and a talent that exists but is not listed there is
    // treated like an unknown one.
    if (!tree || !row || std::find(tree->TanlentId.begin(), tree->TanlentId.end(), row->Id) == tree->TanlentId.end())
        return nullptr;
    return card.level < row->UnlockLevel ? nullptr : row;
}

// Floor by floor, one talent each.
TalentHandler::ChooseCardTalent::Reply ChooseTalent(Session& session, const TalentHandler::ChooseCardTalent& request) {
    Holdings& holdings = HoldingsOf(*session.account);
    const auto held = holdings.cards.find(request.cid);
    const SDTalentTree* talent = held == holdings.cards.end() ? nullptr : FindTalent(held->second, request.talentId);
    // The number of talents chosen gives the next floor: with two, only floor 3 is accepted. The
    // list thus stays in floor order. A talent that is not null also means that held is valid.
    if (!talent || talent->Floor != static_cast<int>(held->second.talent.size()) + 1) return Refuse(notPossible);
    int& reels = holdings.props[static_cast<int>(PropsType::Talent)].propsCount;
    if (reels < talent->Cost) return Refuse(notPossible);
    reels -= talent->Cost;
    held->second.talent.push_back(request.talentId);
    return Done;
}

TalentHandler::ResetCardTalent::Reply ExchangeTalent(Session& session, const TalentHandler::ResetCardTalent& request) {
    Holdings& holdings = HoldingsOf(*session.account);
    const auto held = holdings.cards.find(request.cid);
    if (held == holdings.cards.end()) return Refuse(notHeld);
    auto& talents = held->second.talent;
    const auto former = std::find(talents.begin(), talents.end(), request.previousTalentId);
    const SDTalentTree* talent = FindTalent(held->second, request.newTalentId);
    // The check for end must precede the lookup of the former talent's floor, which dereferences
    // it. Staying on the same floor keeps the order that ChooseTalent counts on.
    if (former == talents.end() || !talent || request.newTalentId == request.previousTalentId ||
        SDTalentTree::GetElement(Str(*former))->Floor != talent->Floor)
        return Refuse(notPossible);
    int& reels = holdings.props[static_cast<int>(PropsType::Talent)].propsCount;
    if (reels < talent->ResetCost) return Refuse(notPossible);
    // The price is that of the new talent. The former one is then overwritten in place, so the
    // number of talents does not change.
    reels -= talent->ResetCost;
    *former = request.newTalentId;
    return Done;
}

}  // namespace

void AnswerCard() {
    Handle<CardHandler::CardList>(ListCards);
    Handle<CardHandler::Upgrade>(Upgrade);
    Handle<CardHandler::HandleRedundantCard>(SellSurplus);
    Handle<CardHandler::GetAllBattleCardGroupList>(ListDecks);
    Handle<CardHandler::SetCardGroupCardIds>(FillDeck);
    Handle<CardHandler::SetCardGroupNickname>(NameDeck);
    Handle<CardHandler::ChooseBattleCardGroup>(ChooseDeck);
    Handle<CardHandler::UnlockBattleCardGroup>(UnlockDeck);
    Handle<TalentHandler::ChooseCardTalent>(ChooseTalent);
    Handle<TalentHandler::ResetCardTalent>(ExchangeTalent);
    OnLogin(AddNewStarterCards);
}

}  // namespace ZQ::Server
