/*
 * Shows the world chat and sends the player's own lines by trumpet. New lines are announced by
 * WorldChatMgr and turned into pooled cells by Refresh, which remembers how far it has come.
 * Sending goes through ScreenAnnounceController, whose timer Frame reads to lock the button and
 * count down.
 */
#include "game/social/trumpets/consortia_list_ui.h"

#include "base/accurate_timer_mgr.h"
#include "base/event_mgr.h"
#include "game/account/accout.h"
#include "game/app/coroutine_helper.h"
#include "game/core/dialogs/common_confirm_ui.h"
#include "game/core/pool/ui_pool.h"
#include "game/core/widgets/tint.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/shop/shop_controller.h"
#include "game/social/friend_ui_controller.h"
#include "game/social/friends/friend_panel.h"
#include "game/social/social_helpers.h"
#include "game/social/trumpets/screen_announce_controller.h"
#include "game/social/trumpets/world_chat_cell.h"
#include "game/social/trumpets/world_chat_mgr.h"

namespace ZQ {
namespace {

constexpr int lowestTrumpetGrade = 3;
constexpr std::size_t cellsThatScroll = 5;

}  // namespace

void ConsortiaListUI::Created() {
    // Taken before Frame can write a countdown over the label, and put back when the countdown
    // ends.
    defaultStr = sendLabel->text();
    sendBtn->clicked.Add(this, &ConsortiaListUI::OnBtnClick);
    if (const auto chat = WorldChatMgr::instance) chat->OnRefresh.Add(this, &ConsortiaListUI::Refresh);
    EventMgr::instance->RegisterAction(EventName::RefreshTrumptCnt, this, &ConsortiaListUI::RefreshTrumpCnt);
}

void ConsortiaListUI::Enabled() {
    RefreshTrumpCnt();
    Refresh();
}

void ConsortiaListUI::RefreshTrumpCnt() {
    if (const auto props = KnapsackController::instance) trumpCnt->text(Str(props->hornModel().trumpCnt()));
}

// ---- Lines

void ConsortiaListUI::Refresh() {
    const auto chat = WorldChatMgr::instance;
    if (!chat || lastCellCnt == chat->cnt()) return;
    // The manager holds just its latest lines, so older ones are skipped. If it held 50 and the
    // count went from 10 to 200, the loop would start at 150; with 3 lines in all the bound is
    // negative and it starts at lastCellCnt.
    const int oldestHeld = chat->cnt() - WorldChatMgr::maxChcheCnt;
    for (int index = std::max(lastCellCnt, oldestHeld); index < chat->cnt(); ++index) CreateMsg(chat->line(index));
    lastCellCnt = chat->cnt();
    grid->Reposition();
    emptyObj->active(false);
    // The size is tested first, so sendAnnounce stays set while there are fewer than five cells
    // and is used up by the first refresh that can scroll.
    if (chatCells.size() >= cellsThatScroll && std::exchange(sendAnnounce, false))
        CoroutineHelper::StartCoroutineBehaviour(DelaySetScrollbar(scrollview));
}

void ConsortiaListUI::CreateMsg(const WorldChatModel& line) {
    const bool isOwn = line.from == Accout::nickName();
    const std::string path = FriendAsset(isOwn ? WorldChatCell::SELF_CELL_NAME : WorldChatCell::CHAT_CELL_NAME);
    auto* cell = UIPool::Spawn<WorldChatCell>(path, grid);
    if (!cell) return;
    cell->SetMsg(line.from, line.msg, line.index);
    chatCells.emplace_back(cell);
    // The 51st cell pushes out the oldest, which goes back to the pool.
    if (chatCells.size() <= maxCacheCnt) return;
    UIPool::Despawn(chatCells.front());
    chatCells.pop_front();
}

// Static and given its own reference, so it does not depend on the panel. It lets a frame pass
// after the cells were placed, and the view may be gone by then.
engine::Routine ConsortiaListUI::DelaySetScrollbar(engine::Ref<engine::ScrollView> view) {
    co_await engine::NextFrame{};
    if (view) view->position(1);
}

// ---- Sending

bool ConsortiaListUI::CheckCanSendAnnounce() { return Accout::vipGrade() >= lowestTrumpetGrade; }

void ConsortiaListUI::OnBtnClick() {
    // Grade comes before trumpets: a player below grade 3 gets the note and is not offered the
    // shop.
    if (!CheckCanSendAnnounce()) return NoteController::ShowNote(Constant::IDS_VIP_LEVEL_NOTENGOGH);
    const auto props = KnapsackController::instance;
    if (!props || !props->hornModel().CheckTrumptCntIfEnough())
        return CommonConfirmUIHelper::OpenCommonConfirmUI(Constant::IDS_Horn_Not_Enough_Title,
                                                          Constant::IDS_Horn_Not_Enough_Content, ConfirmCallback);
    const std::string text = input->value();
    input->value("");
    // The field has already been emptied. The callback puts the text back if the field still
    // exists and nothing new was typed meanwhile.
    if (const auto banner = ScreenAnnounceController::instance)
        banner->PushSelfAnnounce(Accout::nickName(), text, [field = input, text] {
            if (field && field->value().empty()) field->value(text);
        });
    sendAnnounce = true;
}

void ConsortiaListUI::ConfirmCallback() {
    const auto friends = FriendUIController::instance;
    if (const auto shop = ShopController::instance; shop && friends)
        shop->AttemptOpenShopUI(friends->friendPanel(), ShopItemTable::Props, false, nullptr);
}

void ConsortiaListUI::Frame() {
    const auto banner = ScreenAnnounceController::instance;
    const AccurateTimer* coolDown = banner ? banner->sendTimer() : nullptr;
    // With no timer and the button enabled there is nothing to change. When a timer has just ended
    // the button is still disabled, so one more pass restores the label, the button and its
    // colour.
    if (!coolDown && sendBtn->enabled()) return;
    sendLabel->text(coolDown ? Str(coolDown->leftTime() / 1000) : defaultStr);
    sendBtn->enabled(!coolDown);
    SetGrey(sendBtn, coolDown != nullptr);
}

}  // namespace ZQ
