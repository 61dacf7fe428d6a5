// Cards that members have given to the player: a tip for each gift, and collecting them all.

#include <algorithm>

#include "game/cards/card_ui_controller.h"
#include "game/core/ui/awaited_opening.h"
#include "game/guild/board/message_list_ui.h"
#include "game/guild/cards/consortia_recved_card_tips_ui.h"
#include "game/guild/cards/consortia_recved_card_ui_new.h"
#include "game/guild/cards/my_consortia_beg_card_data.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {

// Waiting gifts come first: while canAcquireCards is set, the tap collects them, and only
// afterwards does it lead to a new request.
void ConsortiaController::CheckSendAcquireCardsDonatedToMeOrAttempOpenBegCardUI() {
    const auto info = consortiaModel.myConsortiaBegCardData();
    if (info && info->canAcquireCards)
        SendAcquireCardsDonatedToMe();
    else
        AttempOpenBegCardUI();
}

void ConsortiaController::SendAcquireCardsDonatedToMe() {
    // The opening is noted when the request is sent and checked when the reply arrives. The gifts
    // are taken in either way; only the window depends on it.
    PomeloMsgSender::SendAcquireCardsDonatedToMe(
        OnReply(this, [this, opening = AwaitedOpening::Here()](const auto& reply) {
            // Has to run before the window opens, because the window reads recvedCardInfoDic,
            // which this call fills.
            SendAcquireCardsDonatedToMeCallback(reply);
            if (opening.IsDue()) AttempOpenConsortiaRecvedCardUI_New();
        }));
}

void ConsortiaController::SendAcquireCardsDonatedToMeCallback(const UnionReply::AcquireCardsDonatedToMe& reply) {
    consortiaModel.AcquireCardsDonatedToMeCallback(reply);
}

void ConsortiaModel::AcquireCardsDonatedToMeCallback(const UnionReply::AcquireCardsDonatedToMe& reply) {
    // Cleared even when the reply lists no gifts, so the next tap leads to the request window.
    if (begCardData) begCardData->canAcquireCards = false;
    // The dictionary holds the latest collection only. With no list in the reply it stays empty,
    // and no window opens.
    recvedCardInfoDic.clear();
    if (!reply.donateCardList.present()) return;
    for (const auto& gift : reply.donateCardList) {
        // Grouped by card, then by giver. A repeated gift of the same card from the same member
        // updates the existing entry, so the window shows one row for each giver.
        auto& givers = recvedCardInfoDic[gift.cid];
        if (givers.contains(gift.donatorNumberID))
            givers[gift.donatorNumberID].UpdateCardInfoData(gift.count);
        else
            givers[gift.donatorNumberID] = {gift.id, gift.cid, gift.count, gift.donatorNumberID, gift.receiverNumberID};
    }
    // Each card goes to the collection once, with the sum over its givers: 2 from one member and 3
    // from another make a single entry of 5.
    std::vector<BoxCard> cards;
    for (const auto& [cid, givers] : recvedCardInfoDic) cards.emplace_back(cid, GetTotalRecvedCntByCid(cid));
    if (CardUIController::instance) CardUIController::instance->UpdateCards(cards);
}

// Returns -1 when nothing was received, so callers have to check the size before using the result
// as a card number.
int ConsortiaModel::GetFirstItemFromrRecvedCardInfoDic() const {
    return recvedCardInfoDic.empty() ? -1 : recvedCardInfoDic.begin()->first;
}

int ConsortiaModel::GetSecondItemFromrRecvedCardInfoDic() const {
    // The size check also keeps std::next from stepping to the end, which must not be
    // dereferenced.
    return recvedCardInfoDic.size() < 2 ? -1 : std::next(recvedCardInfoDic.begin())->first;
}

// Adds up the givers' counts, such as 2 and 1 to 3, and gives 0 for a card that was not received.
int ConsortiaModel::GetTotalRecvedCntByCid(int cid) const {
    const auto card = recvedCardInfoDic.find(cid);
    if (card == recvedCardInfoDic.end()) return 0;
    int sum = 0;
    for (const auto& [giver, gifts] : card->second) sum += gifts.count;
    return sum;
}

// The number of different cards, not of gifts, picks the window: five copies of one card open the
// single one. With nothing received, first is -1 but reaches neither window.
void ConsortiaController::AttempOpenConsortiaRecvedCardUI_New() {
    const int first = consortiaModel.GetFirstItemFromrRecvedCardInfoDic();
    if (consortiaModel.recvedCardInfoDic.size() == 1) OpenConsortiaRecvedCardUI_New(first);
    if (consortiaModel.recvedCardInfoDic.size() == 2)
        OpenConsortiaRecvedCardUI_New_ManyCards(first, consortiaModel.GetSecondItemFromrRecvedCardInfoDic());
}

void ConsortiaController::OpenConsortiaRecvedCardUI_New(int cid) {
    if (OpenConsortiaWindow(consortiaRecvedCardUI_New)) consortiaRecvedCardUI_New->Refresh(cid);
}

void ConsortiaController::OpenConsortiaRecvedCardUI_New_ManyCards(int cid1, int cid2) {
    if (OpenConsortiaWindow(consortiaRecvedCardUI_New_ManyCards))
        consortiaRecvedCardUI_New_ManyCards->Refresh(cid1, cid2);
}

// ---- Tips

void ConsortiaController::SetConsortiaTips(const std::shared_ptr<GiveCardMessageData>& gift) {
    // Away from the main screen a gift's tip is dropped rather than queued; the gift itself is
    // already counted.
    if (!isOnMainScreen()) return;
    consortiaModel.PushIntoWaitingRecvedCardQueue(gift);
    // The exchange sets the flag and tells whether it was set before. Only the first gift opens
    // the banner; later ones wait until CheckIfContinueShowRecvedCardTipsUI gets to them.
    if (!std::exchange(isShowingRecvedCardTips, true)) OpenConsortiaRecvedCardTipsUI();
}

void ConsortiaController::OpenConsortiaRecvedCardTipsUI() {
    if (!consortiaRecvedCardTipsUI)  // a banner: the window below it stays the current one
        consortiaRecvedCardTipsUI = UIManager::Open<ConsortiaRecvedCardTipsUI>(
            Str(Constant::UI_CONSORTIA_PATH, ConsortiaRecvedCardTipsUI::UI_NAME), false);
    // If the banner could not be opened, the queue and the flag are cleared together; a flag left
    // set would keep later gifts from opening it.
    if (consortiaRecvedCardTipsUI)
        consortiaRecvedCardTipsUI->Refresh();
    else
        consortiaModel.ClearRecvedCardTips();
}

void ConsortiaModel::PushIntoWaitingRecvedCardQueue(const std::shared_ptr<GiveCardMessageData>& gift) {
    // Compares pointers, so the same message is not queued twice, while two separate gifts with
    // equal contents both get a tip.
    if (std::ranges::find(recvedGiveCardMsgList, gift) == recvedGiveCardMsgList.end())
        recvedGiveCardMsgList.push_back(gift);
}

// The gift at the front is the one just shown or skipped, so it goes first. The flag stays set
// while others wait and is cleared only when the queue is empty.
void ConsortiaModel::CheckIfContinueShowRecvedCardTipsUI() {
    if (!recvedGiveCardMsgList.empty()) recvedGiveCardMsgList.erase(recvedGiveCardMsgList.begin());
    if (recvedGiveCardMsgList.empty())
        controller.isShowingRecvedCardTips = false;
    else
        controller.OpenConsortiaRecvedCardTipsUI();
}

void ConsortiaModel::ClearRecvedCardTips() {
    recvedGiveCardMsgList.clear();
    controller.isShowingRecvedCardTips = false;
}

}  // namespace ZQ
