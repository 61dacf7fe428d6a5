/*
 * Keeps the player's cards and decks as server replies describe them, and changes them locally
 * when a deck is unlocked, created or renamed. There is one ServerCard object per card number in
 * _allCards, and the collected and uncollected lists share it, so an update reaches all of them. A
 * card list must have been taken before a deck reply is accepted. Decks sit in a map of all kinds,
 * and the created ones also in a second map that shares the same objects. _debutGroupID picks the
 * deck in use, whose cards also fill a newly created deck.
 */
#include "game/cards/cards_model.h"

#include <algorithm>

#include "base/convert_helper.h"
#include "base/event_mgr.h"
#include "base/zq_logger.h"
#include "data/card_helper.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "game/account/accout.h"
#include "game/cards/card_rows.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/on_reply.h"
#include "game/core/ui/note_controller.h"
#include "game/shop/shop_controller.h"
#include "net/messages/card.h"
#include "net/network_helper.h"

namespace ZQ {

CardsModel::CardsModel(CardUIController* controller) : _controller(controller) { InitAllCardGrade(); }

// Turns the grade rows inside out, from card number to grade. A card named by several rows keeps
// the grade of the last one read, since later rows overwrite earlier ones.
void CardsModel::InitAllCardGrade() {
    for (const SDGradeCard& row : SDGradeCard::GetDataList())
        for (const List<int>* cards : {&row.NormalCards, &row.RareCards, &row.EpicCards, &row.LegendCards})
            for (const int cardID : *cards) _cardsGrade[cardID] = ConvertHelper::ConvertToInt(row.Id);
}

// ---- The collection

void CardsModel::GetCardFromServer() {
    PomeloMsgSender::SendGetCardsList(WhileAlive(this, &CardsModel::OnGetCardFromServer));
}

// Marks the controller as inited and shows the card UI on failure too, passing on the code and
// message. A failed reply leaves the former collection as it was.
void CardsModel::OnGetCardFromServer(const CardReply::CardList& reply) {
    _controller->inited(true);
    if (NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
        TakeCardList(reply);
    else
        NoteController::ShowNote(reply.errorMsg);
    _controller->ShowCardUI({reply.code, reply.errorMsg, {}});
}

void CardsModel::TakeCardList(const CardReply::CardList& reply) {
    _getCardDataSuccess = true;
    // The lists are emptied but _allCards is kept, so pointers handed out earlier still refer to
    // the cards that the new lists contain.
    for (ServerCards* cards : {&_collectedCards, &_heroCollectedCards, &_skillCollectedCards, &_unCollectedCards,
                               &_heroUnCollectedCards, &_skillUnCollectedCards})
        cards->clear();
    // Talents are added again from the reply below, so the old ones have to go first.
    _controller->ClearTalents();

    // Each configured card starts as not collected, with no copies at level 1; the loop over the
    // reply then moves the held ones across. If card 12 is configured and the reply has it with
    // count 7 and level 3, it is first set to 0 and 1, then the same object gets 7 and 3 and
    // changes lists. Swapping the loops would reset held cards and list them as uncollected.
    if (const SDUIConfig* config = SDUIConfig::GetElement("1"))
        for (const std::string& number : config->AllCardsId) {
            const auto card = CardWith(ConvertHelper::ConvertToInt(number), 0, 1);
            // A number without a table row stays in _allCards but enters no list, so users of the
            // lists don't meet it here.
            if (!card->sdCard()) continue;
            _unCollectedCards.push_back(card);
            (card->cardType() == CardType::HeroCard ? _heroUnCollectedCards : _skillUnCollectedCards).push_back(card);
        }
    for (const auto& held : reply.cardList) {
        const auto card = CardWith(held.cardId, held.count, held.level);
        if (!card->sdCard()) continue;
        AddCollectedCards(card);
        for (const int talent : held.talent)
            _controller->AddNewTalent(CardHelper::ConvertCardToCid(held.cardId), Str(talent));
    }
}

// Returns the one object for this number, making it on first use. The reference into the map
// matters: assigning to it is what stores the new card.
std::shared_ptr<ServerCard> CardsModel::CardWith(int cardID, int cardCnt, int level) {
    auto& card = _allCards[cardID];
    if (card)
        card->UpdateCard(cardID, cardCnt, level);
    else
        card = std::make_shared<ServerCard>(cardID, cardCnt, level);
    return card;
}

std::shared_ptr<ServerCard> CardsModel::GetCollectedCardElement(int cardCid) const {
    return FindCard(_collectedCards, cardCid);
}

// A card that is not held counts as level 1, the same level TakeCardList gives to uncollected
// cards.
int CardsModel::GetCardLevel(int cardCid) const {
    const auto card = GetCollectedCardElement(cardCid);
    return card ? card->level() : 1;
}

bool CardsModel::CheckIsCollectedCardBySDCardId(const std::string& sdCardId) const {
    return GetCollectedCardElement(CardNumberOf(sdCardId)) != nullptr;
}

// Files the card under its kind and takes it off the uncollected lists. A mercenary goes into the
// general list but not into the hero list; the check needs the card's level, so the card must be
// up to date before this call.
void CardsModel::AddCollectedCards(const std::shared_ptr<ServerCard>& card) {
    const auto insert = [&card](ServerCards& cards) {  // in the order in which the server lists them
        // Binary search relies on the list already being sorted by cardID. Into 3, 8, 11 a card 9
        // goes before 11.
        cards.insert(std::ranges::upper_bound(cards, card->cardID(), {}, &ServerCard::cardID), card);
    };
    insert(_collectedCards);
    if (card->cardType() == CardType::SkillCard)
        insert(_skillCollectedCards);
    else if (!CardHelper::IsMercenaryCard(SDStaticDataHelper::GetSDDataIDByLevelAndCid(card->level(), card->cardID())))
        insert(_heroCollectedCards);
    // A hero is missing from the skill list and the other way round, which is harmless because
    // removal ignores absent numbers.
    for (ServerCards* missing : {&_unCollectedCards, &_heroUnCollectedCards, &_skillUnCollectedCards})
        RemoveCardFromList(card->cardID(), *missing);
}

void CardsModel::AddNewCard(int cardID, int cardCnt) { AddCollectedCards(CardWith(cardID, cardCnt, 1)); }

void CardsModel::RemoveCardFromList(int cardId, ServerCards& cards) {
    if (const auto found = std::ranges::find(cards, cardId, &ServerCard::cardID); found != cards.end())
        cards.erase(found);
}

// Changes the shared object in place, so no list has to be touched. The event comes after the
// update so that listeners read the new level and count.
std::shared_ptr<ServerCard> CardsModel::UpgradeCard(int cardCid, int cardCnt, int level) {
    const auto card = GetCollectedCardElement(cardCid);
    if (!card) return nullptr;
    card->UpdateCard(cardCid, cardCnt, level);
    EventMgr::instance->TriggerAction(EventName::CardUpgrade, card);
    return card;
}

// ---- Spare copies

bool CardsModel::CheckIfSendRedundantCard() const {
    // Looks at held cards alone; copies below the top level don't count as spare, since they still
    // serve an upgrade.
    return std::ranges::any_of(_collectedCards, [](const auto& card) {
        const SDCard* row = card->sdCard();
        return row && IsTopLevel(*row) && card->cardCnt() > 0;
    });
}

void CardsModel::AttempSendRedundantCard() {
    if (!CheckIfSendRedundantCard()) return;
    PomeloMsgSender::SendRedundantCard(OnReply(this, &CardsModel::SendRedundantCardCallback));
}

// Records what was sold and corrects the held counts before the shop window opens. Gold is raised
// once for the whole reply, and not at all when nothing was sold.
void CardsModel::SendRedundantCardCallback(const CardReply::HandleRedundantCard& reply) {
    ZQLogger::LogError(LogModule::Debug, "SendRedundantCardCallback");
    for (const auto& sold : reply.cardList) {
        AttempAddRedundantCards(sold.cid, sold.count, sold.cost);
        UpdateRedundantServerCardCnt(sold.cid);
        ZQLogger::Log(LogModule::Debug, "cid = ", sold.cid, ",count = ", sold.count);
    }
    if (!reply.cardList.empty()) Accout::RaiseGoldNoFlyAnim(reply.gold);
    ZQLogger::Log(LogModule::Debug, "gold = ", reply.gold);
    if (ShopController::instance) ShopController::instance->OpenRedundantUI();
}

// Keeps one entry per card until the list is cleared. For a card already listed the count goes to
// the existing entry, and the cost given first stays.
void CardsModel::AttempAddRedundantCards(int cardID, int count, int cost) {
    const auto known = std::ranges::find(_redundantCardsDic, cardID, &RedundantCard::cardID);
    if (known != _redundantCardsDic.end())
        known->UpdateRedundantCardCnt(count);
    else
        _redundantCardsDic.emplace_back(cardID, count, cost);
}

void CardsModel::UpdateRedundantServerCardCnt(int cid) {
    if (const auto card = GetCollectedCardElement(cid)) card->UpdateRedundantServerCardCnt();
}

// ---- The decks

bool CardsModel::GetBattleCardGroupSuccess(const CardReply::GetAllBattleCardGroupList& reply) {
    // Without a card list the decks are left untouched and the caller learns it from the false.
    if (!_getCardDataSuccess) return false;
    _allBattleCardGroupDic.clear();
    // The created decks are set aside rather than dropped, because a deck created locally may come
    // back in the reply as open but without cards. Its own object is then put back into both maps.
    const auto former = std::exchange(_createdBattleCardGroupDic, {});
    for (const auto& group : reply.lockedCardsGroupList)
        _allBattleCardGroupDic[group.groupID] = std::make_shared<LockBattleCardGroupData>(
            group.groupID, BattleCardGroupState::Lock, group.unlockCostJewel, group.unlockLevel, group.defaultName);
    for (const auto& group : reply.openCardsGroupList) {
        if (group.cardsList.present())
            AddCreatedGroup(group.groupID, group.groupNickname, group.isBattle, group.cardsList);
        else if (const auto own = former.find(group.groupID); own != former.end())  // the server does not have it yet
            _allBattleCardGroupDic[group.groupID] = _createdBattleCardGroupDic[group.groupID] = own->second;
        else
            _allBattleCardGroupDic[group.groupID] = std::make_shared<OpenedBattleCardGroupData>(
                group.groupID, BattleCardGroupState::Opened, group.groupNickname);
    }
    return true;
}

// Stores one object in both maps, so a rename or a change of the deck in use is seen through
// either. It replaces whatever the number stood for before, such as the opened deck.
void CardsModel::AddCreatedGroup(int groupID, std::string name, int isBattle, const std::vector<int>& cardIDs) {
    const auto group = std::make_shared<CreatedBattleCardGroupData>(groupID, BattleCardGroupState::Created,
                                                                    std::move(name), isBattle, cardIDs);
    if (group->isDebut()) _debutGroupID = groupID;
    _allBattleCardGroupDic[groupID] = _createdBattleCardGroupDic[groupID] = group;
}

// The pointer belongs to the map: a new deck reply, or unlocking or creating this deck, can end
// its life, so it should not be stored.
BattleCardGroupData* CardsModel::GetBattleCardGroupDataByGroupID(int groupID) const {
    const auto found = _allBattleCardGroupDic.find(groupID);
    if (found != _allBattleCardGroupDic.end()) return found->second.get();
    ZQLogger::LogError(LogModule::Debug, "dont contain such groupID : ", groupID);
    return nullptr;
}

// None for an unknown number and also for a deck of another kind, since the cast of either gives
// null.
LockBattleCardGroupData* CardsModel::LockedGroup(int groupID) const {
    return dynamic_cast<LockBattleCardGroupData*>(GetBattleCardGroupDataByGroupID(groupID));
}

// A deck that is locked or merely opened is not found here either, and asking for it logs an
// error.
CreatedBattleCardGroupData* CardsModel::CreatedGroup(int groupID) const {
    const auto found = _createdBattleCardGroupDic.find(groupID);
    if (found != _createdBattleCardGroupDic.end()) return found->second.get();
    ZQLogger::LogError(LogModule::Debug, "_battleCardGroupDic dont contain groupID : ", groupID);
    return nullptr;
}

const ServerCardsByNumber* CardsModel::getGroupTotalDic(int groupID) const {
    const auto* group = CreatedGroup(groupID);
    return group ? &group->debutTotalDic() : nullptr;
}

const ServerCardsByNumber* CardsModel::getGroupHeroDic(int groupID) const {
    const auto* group = CreatedGroup(groupID);
    return group ? &group->debutHeroDic() : nullptr;
}

const ServerCardsByNumber* CardsModel::getGroupSkillDic(int groupID) const {
    const auto* group = CreatedGroup(groupID);
    return group ? &group->debutSkillDic() : nullptr;
}

const ServerCardsByNumber& CardsModel::debutTotalDic() const {
    // Gives the reference something lasting to refer to when no deck is in use, as with the
    // initial -1.
    static const ServerCardsByNumber none;
    const ServerCardsByNumber* cards = getGroupTotalDic(_debutGroupID);
    return cards ? *cards : none;
}

// The former deck gives up its mark before the new one takes it. Choosing the same deck again
// therefore ends with it marked.
void CardsModel::SetDebutCardGroup(int groupID) {
    if (auto* former = CreatedGroup(_debutGroupID)) former->isDebut(false);
    _debutGroupID = groupID;
    if (auto* chosen = CreatedGroup(groupID)) chosen->isDebut(true);
}

bool CardsModel::CheckIfNeedSendSetGroupName(int groupID, const std::string& name) const {
    const auto* group = CreatedGroup(groupID);
    if (!group) ZQLogger::LogError(LogModule::Debug, "dont contain groupID : ", groupID);
    return group && group->groupNickname() != name;
}

void CardsModel::RenameBattleGroup(int groupID, const std::string& name) {
    if (auto* group = CreatedGroup(groupID)) group->groupNickname(name);
}

bool CardsModel::CheckIsLeastLimitGradeGroup(int groupID) const {
    const auto* group = LockedGroup(groupID);
    // Decks that are not locked are skipped. Ties pass: with limits 3, 3 and 5, both decks at 3
    // qualify and the one at 5 does not.
    return group && std::ranges::none_of(_allBattleCardGroupDic, [&](const auto& entry) {
               const auto* other = LockedGroup(entry.first);
               return other && other->levelLimit() < group->levelLimit();
           });
}

void CardsModel::UnlockBattleCardGroup(int groupID) {
    const auto* locked = LockedGroup(groupID);
    if (!locked) return;
    // Read before the assignment below, which releases the map's hold on the locked deck.
    const int price = locked->costJewel();
    _allBattleCardGroupDic[groupID] =
        std::make_shared<OpenedBattleCardGroupData>(groupID, BattleCardGroupState::Opened, locked->groupNickname());
    Accout::ReduceDiamond(price);
}

void CardsModel::CreateBattleCardGroup(int groupID) {
    const BattleCardGroupData* group = GetBattleCardGroupDataByGroupID(groupID);
    // Locked and already created decks are left alone, so existing cards are not overwritten. The
    // name is passed by value, which keeps it valid while the opened deck is replaced.
    if (group && group->groupState() == BattleCardGroupState::Opened)
        AddCreatedGroup(groupID, group->groupNickname(), 0, RandomDefaultList());
}

// Lists the card numbers of the deck in use, without any random choice; it is empty when there is
// no such deck.
std::vector<int> CardsModel::RandomDefaultList() const {
    std::vector<int> cardIDs;
    for (const auto& [cardID, card] : debutTotalDic()) cardIDs.push_back(cardID);
    return cardIDs;
}

}  // namespace ZQ
