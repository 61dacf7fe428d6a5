// Begging cards of the guild, and giving them.

#include <algorithm>
#include <utility>

#include "base/format.h"
#include "base/zq_logger.h"
#include "data/card_helper.h"
#include "data/ids_helper.h"
#include "data/tables/cards.h"
#include "engine/clock.h"
#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_ui_controller.h"
#include "game/cards/collection/cards_panel_ui.h"
#include "game/cards/hero/card_info_panel.h"
#include "game/core/while_alive.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/cards/beg_card_ui.h"
#include "game/guild/cards/held_card.h"
#include "game/guild/cards/my_consortia_beg_card_data.h"
#include "game/guild/consortia_helpers.h"
#include "net/messages/award.h"
#include "net/scene_server_time_mgr.h"

namespace ZQ {
namespace {

constexpr double secondsBetweenRefreshes = 5;  // the server's day may end a little after ours
constexpr double longestGoldFlight = 4;        // seconds

void TellShareIsUsedUp(const BegCardLimit& limit) {
    const char* text = "";
    if (limit.rarity == RarityType::Normal) text = Constant::CONSORTIA_NORMAL_GIVE_CARD_TIPS;
    if (limit.rarity == RarityType::Rare) text = Constant::CONSORTIA_RARE_GIVE_CARD_TIPS;
    if (limit.rarity == RarityType::epic) text = Constant::CONSORTIA_EPIC_GIVE_CARD_TIPS;
    NoteController::ShowNote(Format(IDSHelper::GetText(text), Accout::grade(), limit.maxGiveCountPerMsg));
}

// A balance never goes below 0, so coins that are still in the air may have to land first.
engine::Routine TakeBackGold(Credit debt) {
    // The debt is negative, so its size is -amount: with 30 gold and a debt of -50 the loop waits
    // for 20 more to land. The deadline ends the wait even if they never do.
    const double latest = engine::Time().now + longestGoldFlight;
    while (Accout::gold() < -debt.amount() && engine::Time().now < latest) co_await engine::NextFrame{};
    Accout::RaiseGoldNoFlyAnim(debt.Take(debt.amount()));  // which is not spent
}

}  // namespace

// ---- What the player's grade allows

std::shared_ptr<MyConsortiaBegCardData> ConsortiaModel::myConsortiaBegCardData() const {
    // Limits belong to a grade. Once the player's grade changes, the stored data counts as absent
    // and callers treat it as not yet loaded.
    return begCardData && begCardData->grade == Accout::grade() ? begCardData : nullptr;
}

// Puts a new object in place of the former one, so anyone still holding the old pointer keeps the
// old numbers.
void ConsortiaModel::SetMyBegCardData(const UnionReply::GetBegCardInfo& reply) {
    begCardData = std::make_shared<MyConsortiaBegCardData>(reply);
}

// Falls back to a default limit when the data or the card's row is missing. Callers that divide by
// a field have to test it first, as GetMaxGiveCountByCid does with expPerCard.
BegCardLimit ConsortiaModel::LimitOf(int cid) const {
    const auto info = myConsortiaBegCardData();
    const SDCard* row = CardHelper::GetSDCardElement(cid, 1);
    if (!row) ZQLogger::LogError(LogModule::Debug, "no such SDCard");
    return info && row ? info->LimitOf(static_cast<RarityType>(row->Rarity)) : BegCardLimit{};
}

void ConsortiaController::SendGetBegCardInfo() {
    // Counted from the sending, not from the reply, so a slow or failed request does not bring the
    // next one forward.
    _nextBegCardRefresh = engine::Time().realNow + secondsBetweenRefreshes;
    giveCardTempStorage.OnTallyStopCallback();  // the reply counts all gifts
    const auto takeIn = [this](const UnionReply::GetBegCardInfo& reply) {
        // The player may have left the guild while the request was under way; its reply is then
        // dropped.
        if (!consortiaModel.isJoined()) return;
        consortiaModel.SetMyBegCardData(reply);
        RefreshBoard();
        // The exchange clears the awaited opening whether or not it is still due, so one tap opens
        // the window at most once and later refreshes leave it alone.
        if (std::exchange(_begCardOpening, {}).IsDue()) OpenBegCardUI();
    };
    // A failure also forgets the awaited opening; otherwise some later refresh could open the
    // window long after the tap.
    PomeloMsgSender::SendGetBegCardInfo(OnReply(this, takeIn, [this] { _begCardOpening = {}; }));
}

// ---- Begging

std::vector<int> ConsortiaModel::BegCards(RarityType rarity) const {
    // Only cards the player has collected can be requested. Those without a table row, of another
    // rarity or of the mercenary kind are left out.
    std::vector<int> cards;
    if (!CardUIController::instance) return cards;
    for (const auto& card : CardUIController::instance->collectedCards()) {
        const SDCard* row = card->sdCard();
        if (row && static_cast<RarityType>(row->Rarity) == rarity && !CardHelper::IsMercenaryCard(row->Id))
            cards.push_back(card->cardID());
    }
    return cards;
}

// The window needs the limits of the current grade. When they are absent, the wish to open is
// noted before the request goes out, and the reply handler in SendGetBegCardInfo opens the window.
void ConsortiaController::AttempOpenBegCardUI() {
    if (consortiaModel.myConsortiaBegCardData()) return OpenBegCardUI();
    _begCardOpening = AwaitedOpening::Here();
    SendGetBegCardInfo();
}

void ConsortiaController::OpenBegCardUI() {
    if (BegCardUI* window = OpenConsortiaWindow(begCardUI)) window->ShowAnew();
}

// The callback is handed on for success, failure and a lost request alike, so the caller can end
// its waiting state in each case. Closing the window and starting the cooldown happen on success
// only.
void ConsortiaController::SendBegCard(int cid, Action callback) {
    // The callback comes before DestroyUI, while the window and its cells still exist.
    const auto begged = [this, callback](const auto&) {
        callback();
        if (begCardUI) begCardUI->DestroyUI();
        if (const auto info = consortiaModel.myConsortiaBegCardData()) info->StartBegCardCDRun();
    };
    PomeloMsgSender::SendBegCard(cid, OnReply(this, begged, callback)).OnLost(callback);
}

void ConsortiaController::OpenCardInfoUI(int cid) {
    const auto card = HeldCard(cid);
    if (!card) return;
    if (card->cardType() == CardType::HeroCard)
        CardUIController::instance->OpenCardInfoUIFromConsortiaUI(card, begCardUI);
    else
        CardUIController::instance->OpenSkillInfoPanelFromConsortiaUI(card, begCardUI);
}

// ---- Giving

std::shared_ptr<BegCardMessageData> ConsortiaModel::FindBeg(int beggar) const {
    // The message ID is made from the beggar's number, so a member has at most one request on the
    // board. The cast gives null when nothing is found under that ID or it is another kind of
    // message.
    return std::dynamic_pointer_cast<BegCardMessageData>(
        FindMessage(ConsortiaMessageData::GenerateCardConsortiaID(beggar)));
}

// The smallest of four bounds wins. With 100 experience allowed today, 70 used and 10 per card,
// the budget covers 3; a share of 5 with 3 given leaves 2; with 6 missing and 9 held, the answer
// is 2.
int ConsortiaController::GetMaxGiveCountByCid(int cid, int numberID, bool isClickBtn) const {
    const auto info = consortiaModel.myConsortiaBegCardData();
    const auto beg = consortiaModel.FindBeg(numberID);
    const BegCardLimit limit = consortiaModel.LimitOf(cid);
    // The test of expPerCard also protects the division further down, since a default limit may
    // arrive here.
    if (!info || !beg || limit.expPerCard <= 0) return 0;
    const int budget = info->todayMaxGiveExp - info->todayGiveCardExp;
    if (budget < 1) return 0;
    // thisMsgGivenCount can exceed the limit if the limit has dropped since, so the difference is
    // held at 0.
    const int share = std::max(0, limit.maxGiveCountPerMsg - beg->thisMsgGivenCount);
    if (isClickBtn && share == 0)
        TellShareIsUsedUp(limit);
    else if (isClickBtn && beg->missing() < 1)
        NoteController::ShowNote(Constant::CONSORTIA_THIS_MSD_LEFT_BEG_COUNT_ZERO);
    // The integer division rounds down: 35 experience left at 10 per card pays for 3 cards.
    return std::max(0, std::min({budget / limit.expPerCard, share, beg->missing(), HeldCopies(cid)}));
}

// isClickBtn only decides whether a refusal is explained by a note; the result is the same either
// way, so a cell can ask silently while it refreshes its buttons.
bool ConsortiaController::CheckIfCanGiveCard(int begCardMsgNumberID, int cid, int giveCount, bool isClickBtn) const {
    const auto no = [isClickBtn](const char* reason) {
        if (isClickBtn) NoteController::ShowNote(reason);
        return false;
    };
    const auto beg = consortiaModel.FindBeg(begCardMsgNumberID);
    // A request that has left the board is refused without a note, even on a click.
    if (!beg) return false;
    if (begCardMsgNumberID == Accout::numberID()) return no(Constant::CONSORTIA_CANNOT_GIVE_CARD_YOURSELF);
    if (!HeldCard(cid) || HeldCopies(cid) < giveCount) return no("IDS_Common_UserCardNotEnough");
    if (GetMaxGiveCountByCid(cid, begCardMsgNumberID, isClickBtn) < giveCount)
        return no(Constant::CONSORTIA_SELECT_COUNT_BEYOND_CAN_GIVE_COUNT);
    return beg->missing() >= giveCount || no(Constant::CONSORTIA_BEYOND_MSG_LEFT_GIVE_CARD_COUNT);
}

// Shows a gift's effects at once, before the server has answered. The gold is stored under a fresh
// index first, because the board's animation is given only that index to find it by: 3 cards at 20
// gold make a credit of 60.
void ConsortiaController::FakeGiveCardCallback(int beggerNumberID, int cid, int count) {
    prepareRaiseGoldDic[++prepareRaiseGoldIndex] =
        Credit(AwardType::Gold, count * consortiaModel.LimitOf(cid).goldPerCard);
    if (shownBoard()) shownBoard()->ShowGoldFly(beggerNumberID, prepareRaiseGoldIndex);
    SimulateGiveCardMsg(beggerNumberID, cid, count);
}

// Builds the same kind of push the server sends, so own gifts and those of others share one path.
// It calls HandleGiveCard directly, since RealHandleGiveCard drops pushes that carry the player's
// own number.
void ConsortiaController::SimulateGiveCardMsg(int beggerNumberID, int cid, int count) {
    consortiaModel.HandleGiveCard({.type = static_cast<int>(ConsortiaMessageType::GiveCard),
                                   .content = Str(cid),
                                   .options = Str(count),
                                   .senderNumberID = Accout::numberID(),
                                   .receiverNumberID = beggerNumberID,
                                   .sendTime = Str(SceneServerTimeMgr::instance->serverTime())});
}

// Books gifts whose effects FakeGiveCardCallback has already shown, so success has little left to
// do and failure has to undo the counts and the gold. The captured pointer keeps the request alive
// even if it leaves the board meanwhile.
void ConsortiaController::SendGiveCard(int beggarNumberID, int cid, int count) {
    const auto beg = consortiaModel.FindBeg(beggarNumberID);
    const auto takeBack =
        WhileAlive(this, [this, beg, cid, count, gold = count * consortiaModel.LimitOf(cid).goldPerCard] {
            consortiaModel.TakeBackGift(beg.get(), cid, count);
            CoroutineHelper::StartCoroutineBehaviour(TakeBackGold(Credit(AwardType::Gold, -gold)));
        });
    // HandleGiveCard leaves a request filled by an own gift on the board; this is where it goes.
    const auto given = [this, beg](const auto&) { consortiaModel.RemoveIfFulfilled(beg.get()); };
    const SendHandle request =
        PomeloMsgSender::SendGiveCard(beggarNumberID, cid, count, OnReply(this, given, takeBack));
    if (!request.sent) request.OnLost(takeBack);  // one that went out may have been booked
}

int ConsortiaModel::GetGiveExpByCidAndCount(int cid, int count) const { return count * LimitOf(cid).expPerCard; }

void ConsortiaModel::GiveCardRaiseExp(int cid, int count) {
    // Without data for the current grade there is no total to change, and the gift is simply not
    // counted here. A negative count lowers the total, but not below 0.
    if (const auto info = myConsortiaBegCardData())
        info->todayGiveCardExp = std::max(0, info->todayGiveCardExp + GetGiveExpByCidAndCount(cid, count));
}

// Changes the total and the weekly count together. A negative count takes a donation back, and
// each stops at 0: 3 with -5 gives 0, not -2. A giver who is no longer a member is skipped.
void ConsortiaModel::CountDonation(int giver, int count) {
    ConsortiaMemberData* member = FindMember(giver);
    if (!member) return;
    member->donateCardCount = std::max(0, member->donateCardCount + count);
    member->weekDonateCardCount = std::max(0, member->weekDonateCardCount + count);
    controller.RefreshMembers();
}

// A count below 0 undoes it.
void ConsortiaModel::CountOwnGift(int cid, int count) {
    // Comes before the lookup of the card, so today's experience changes even when the card cannot
    // be found in the collection.
    GiveCardRaiseExp(cid, count);
    const auto card = HeldCard(cid);
    if (!card) return;
    // Subtracting covers both directions: from 9 copies, a count of 2 leaves 7, and undoing it
    // with -2 brings back 9.
    card->UpdateCard(cid, card->cardCnt() - count, card->level());
    controller.RefreshCollection(cid);
}

// The request is none when it had left the board by the time of sending; it stays gone.
void ConsortiaModel::TakeBackGift(BegCardMessageData* beg, int cid, int count) {
    // HandleGiveCard ignores a gift whose card differs from the request's, so in that case there
    // is nothing on the request to undo.
    if (beg && beg->cid == cid) {
        // Takes back no more than this player is recorded as having given: with a count of 3 and 2
        // recorded, both fields drop by 2, so other members' gifts stay counted.
        const int counted = std::min(count, beg->thisMsgGivenCount);
        beg->curretnCount -= counted;
        beg->thisMsgGivenCount -= counted;
    }
    // The player's own tallies are restored whether or not the request still exists.
    CountDonation(Accout::numberID(), -count);
    CountOwnGift(cid, -count);
}

// ---- Messages

void ConsortiaModel::GenerateBegCardMsg(const Push& element) {
    const auto beg = ReadMessage<BegCardMessageData>(element);
    // Unreadable requests, and those that already have all their cards, never reach the board.
    if (!beg || beg->missing() <= 0) return;
    AddToAllConsortiaMessageDic(beg);
}

void ConsortiaModel::HandleBegCard(const Push& push) {
    const auto beg = ReadMessage<BegCardMessageData>(push);
    if (!beg) return;
    allConsortiaMessageDic.erase(beg->msgID);  // the former one's
    AddNewMessage(beg, beg->senderNumberID);
}

void ConsortiaModel::RealHandleGiveCard(const Push& push) {
    if (push.senderNumberID != Accout::numberID()) HandleGiveCard(push);  // own gifts were counted tap by tap
}

// Applies one gift to the request, the giver's tallies and, for an own gift, the player's
// collection. The request is found through the receiver, since a member has only one.
void ConsortiaModel::HandleGiveCard(const Push& push) {
    const auto gift = std::make_shared<GiveCardMessageData>(push);
    const auto beg = FindBeg(gift->recvNumberID);
    if (!beg) return ZQLogger::LogError(LogModule::Debug, "Give Card : cant find  msgID : ", gift->msgID);
    // The member may have replaced the request with one for another card; a late gift for the
    // former card must not count towards the new one.
    if (beg->cid != gift->cid) return;
    beg->curretnCount += gift->donatCount;
    CountDonation(gift->sendNumberID, gift->donatCount);
    if (beg->senderNumberID == Accout::numberID()) {
        controller.SetConsortiaTips(gift);
        // From now on CheckSendAcquireCardsDonatedToMeOrAttempOpenBegCardUI collects the gifts
        // instead of opening the request window.
        if (const auto info = myConsortiaBegCardData()) info->canAcquireCards = true;
    }
    // Another member's gift is already booked, so a filled request can go at once. Only own gifts
    // get past this line, which is why thisMsgGivenCount holds the player's share alone.
    if (gift->sendNumberID != Accout::numberID()) return RemoveIfFulfilled(beg.get());
    // It leaves once the gift is booked: until then more quick taps would hit what takes its place.
    beg->thisMsgGivenCount += gift->donatCount;
    CountOwnGift(gift->cid, gift->donatCount);
}

void ConsortiaModel::RemoveIfFulfilled(const BegCardMessageData* beg) {
    // Compares the object, not just the ID: a newer request by the same member has the same ID and
    // must stay when the answer for the old one arrives.
    if (beg && beg->missing() <= 0 && FindMessage(beg->msgID).get() == beg) RemoveMessage(beg->msgID);
}

void ConsortiaModel::HandleCancleBegCard(const Push& push) { RemoveMessage(CancleBegCardMessageData(push).msgID); }

void ConsortiaController::RefreshCollection(int cardID) {
    if (CardsPanelUI* collection = CardUIController::instance->cardsPanelUI()) collection->DataChanged();
    CardInfoPanel* detail = CardUIController::instance->cardInfoUI();
    // An open detail panel is told only when it shows the card that changed.
    if (detail && detail->cardID() == cardID) detail->DataChanged();
}

}  // namespace ZQ
