/*
 * Shows how far a beg has been met and lets the player give copies for it. giveCnt, at least 1, is
 * the chosen number: the select buttons set it, the refresh in each frame lowers it to what can be
 * given, and a press on give uses it. Presses go to the controller's giveCardTempStorage with one
 * callback for the immediate effect and one for the request.
 */
#include "game/guild/cards/beg_card_msg_cell.h"

#include <algorithm>
#include <limits>

#include "base/zq_logger.h"
#include "data/client_system_helper.h"
#include "data/tables/cards.h"
#include "game/cards/card_rows.h"
#include "game/core/widgets/tint.h"
#include "game/guild/board/consortia_message_data.h"
#include "game/guild/cards/donate_info_ui.h"
#include "game/guild/cards/held_card.h"
#include "game/guild/cards/my_consortia_beg_card_data.h"
#include "game/guild/consortia_helpers.h"

namespace ZQ {
namespace {

// In seconds. Without data it is -1, which the callers' tests for more than 0 take as no wait.
long long SecondsUntilFirstGift() {
    const auto info = Consortia().consortiaModel.myConsortiaBegCardData();
    return info ? info->giveCardLeftTime() : -1;
}

}  // namespace

void BegCardMsgCell::Created() {
    detailBtn->clicked.Add(this, &BegCardMsgCell::OnDetailClick);
    lastBtn->clicked.Add(this, [this] { Select(giveCnt - 1); });
    nextBtn->clicked.Add(this, [this] { Select(giveCnt + 1); });
    // Select takes any number: the refresh brings this one down to the allowed maximum, just as it
    // brings back a step beyond it. A step down from 1 gives 0, which is raised to 1.
    maxBtn->clicked.Add(this, [this] { Select(std::numeric_limits<int>::max()); });
    giveBtn->clicked.Add(this, &BegCardMsgCell::OnGiveClick);
}

void BegCardMsgCell::Frame() {
    if (message()) RefreshCanGiveState();
}

void BegCardMsgCell::Disabled() {
    // Cells are reused, so the next beg must not inherit this one's number.
    giveCnt = 1;
    donateInfoUI->CloseDonateInfoUI();
    if (const auto guild = ConsortiaController::instance) guild->giveCardTempStorage.OnTallyStopCallback();
}

void BegCardMsgCell::Refresh() {
    const auto& data = messageAs<BegCardMessageData>();
    const bool isMember = Consortia().consortiaModel.FindMember(data.senderNumberID);
    if (!isMember) ZQLogger::LogError(LogModule::Debug, "No such Member : ", data.senderNumberID);
    // For a sender who is not among the members the row stays null, and both sprites are emptied.
    const SDCard* row = isMember ? CardUIController::GetSDCardElement(data.cid, 1) : nullptr;
    portraitSprite->spriteName(row ? row->IconName : "");
    frameSprite->spriteName(row ? CardFrameSprite(row->Rarity) : "");
    nameLabel->text(Consortia().GetNameOnBoard(data.senderNumberID));
    // Nobody gives to their own beg, so that part is hidden there.
    givingObj->active(data.senderNumberID != Accout::numberID());
}

void BegCardMsgCell::RefreshButtons() {
    for (const auto& button : {detailBtn, lastBtn, nextBtn, maxBtn, giveBtn}) button->enabled(!isLocked());
    RefreshCanGiveState();
}

// Every frame: copies come and go, others give, and newcomers wait. A button in grey can still be tapped, and tells why
// nothing can be given.
void BegCardMsgCell::RefreshCanGiveState() {
    const auto& data = messageAs<BegCardMessageData>();
    // The test keeps clamp's bounds in order, since its upper one is giveCnt. With 5 chosen and 3
    // possible it becomes 3, with 0 possible it becomes 1; it is never raised.
    if (giveCnt > 1)
        giveCnt = std::clamp(Consortia().GetMaxGiveCountByCid(data.cid, data.senderNumberID, false), 1, giveCnt);
    ownCardCountLabel->text(Str(HeldCopies(data.cid)));
    giveCardCountLabel->text(Str(giveCnt));
    msgBeggedCountLabel->text(Str(data.curretnCount, '/', data.expectedCount));
    // 3 of 10 fills 0.3. The cast avoids integer division, and a beg for 0 leaves the bar empty.
    msgBeggedSprite->fill(data.expectedCount > 0 ? static_cast<float>(data.curretnCount) / data.expectedCount : 0);
    const long long wait = SecondsUntilFirstGift();
    giveCardCountDownLabel->node()->active(wait > 0);
    giveCardCountDownLabel->text(ClientSystemHelper::GetShowTime(wait));
    const bool cannotGive = wait > 0 || !CanGive(false);
    SetGrey(giveBtn.get(), cannotGive);
    // The player's own beg keeps its colour, as its giving part is hidden.
    SetGrey(portraitSprite.get(), cannotGive && givingObj->active());
}

bool BegCardMsgCell::CanGive(bool isClickBtn) const {
    const auto& data = messageAs<BegCardMessageData>();
    return Consortia().CheckIfCanGiveCard(data.senderNumberID, data.cid, giveCnt, isClickBtn);
}

void BegCardMsgCell::Select(int count) {
    if (!CanGive(true)) return;
    Consortia().giveCardTempStorage.OnTallyStopCallback();  // at whose end the number begins at 1 again
    giveCnt = std::max(1, count);
    RefreshCanGiveState();
}

// Quick presses go out as one request. Each gives the chosen number, as far as so many are still wanted.
void BegCardMsgCell::OnGiveClick() {
    // During the wait a tap ends here, before CanGive is asked.
    if (SecondsUntilFirstGift() > 0 || !CanGive(true)) return;
    const auto giveNow = [](int beggar, int cid, int count) { Consortia().FakeGiveCardCallback(beggar, cid, count); };
    // The cell may be gone when this runs: the number is then left alone, but the request still
    // goes out.
    const auto sendAll = [cell = engine::Ref(this)](int beggar, int cid, int count) {
        if (cell) cell->giveCnt = 1;
        Consortia().SendGiveCard(beggar, cid, count);
    };
    const auto& data = messageAs<BegCardMessageData>();
    Consortia().giveCardTempStorage.tallyGiveCard(data.senderNumberID, data.cid, giveCnt, giveNow, sendAll);
}

void BegCardMsgCell::OnDetailClick() {
    if (donateInfoUI->node()->active())
        donateInfoUI->CloseDonateInfoUI();
    else
        donateInfoUI->OpenDonateInfoUI();
}

}  // namespace ZQ
