// Claiming the championship's awards, and how they reach the player.

#include "base/log.h"
#include "base/zq_logger.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/on_reply.h"
#include "game/core/ui/ui_manager.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_game_ui.h"
#include "game/modes/championship/championship_helper.h"
#include "game/modes/championship/championship_model.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/awards/item_awar_controller.h"
#include "game/rewards/boxes/box_open_panel.h"
#include "game/rewards/recruit/turn_table_ui.h"
#include "game/shop/shop_controller.h"
#include "net/messages/championship.h"

namespace ZQ {
namespace {

// Adds the cards of a box to the player's collection without opening a box window. It serves boxes
// that can't be displayed, and does nothing while no card controller exists.
void BookBoxUnseen(const Protocol::Award& box) {
    if (const auto cards = CardUIController::instance) cards->UpdateCards(CommondAwardHelper::ToBoxCards(box.cardList));
}

}  // namespace

// ---- Single awards

void ChampionshipController::AcquireSingleAward(int winCount) {
    PomeloMsgSender::AcquireSingleAward(winCount, OnReply(this, &ChampionshipController::AcquireSingleAwardCallback));
}

// Works in a fixed order. The model notes the claim first, because the buttons refreshed at the
// end draw from it; the awards are handed out before the model may ask for a new run.
void ChampionshipController::AcquireSingleAwardCallback(const Protocol::AwardReply& reply, int winCount) {
    _championshipModel->AcquireSingleAward(winCount);
    if (!reply.awardList.present()) ZQLogger::LogError(LogModule::Debug, "response awardList is null");
    HandleSingleAward(reply.awardList);
    // The window of the run may be hidden behind this award, which must not lead back to a run that is over.
    _isRunOver |= _championshipModel->AttempReSendInitChampionship();
    if (_championshipGameUI) _championshipGameUI->RefreshWinAwardButtons();
}

// Sorts the awards by type: a box is kept for its window, a turn of the wheel opens the wheel, and
// the rest are booked into one list. With box A, an item and box B, A is booked unseen, B gets the
// window and the item is shown after it.
void ChampionshipController::HandleSingleAward(const std::vector<Protocol::Award>& awards) {
    ItemAwardList entries;
    const Protocol::Award* box = nullptr;
    for (const Protocol::Award& award : awards) {
        const auto type = static_cast<AwardType>(award.awardType);
        if (type == AwardType::Box) {
            // One reply opens one box window at most, so an earlier box is booked as soon as a
            // later one takes its place.
            if (box) BookBoxUnseen(*box);
            box = &award;
        } else if (type != AwardType::Turntable) {
            CommondAwardHelper::BookAward(award, entries);
        } else {
            BookTurnAward();  // of a wheel that still turns
            // The earlier turn is booked first because the model holds just one wheel and one turn
            // award, which this call may replace.
            if (_championshipModel->AnalysisTurnData(award))
                OpenTurnTabelUI();
            else
                EngineLog("A turn of the wheel came without its wheel");
        }
    }
    // Waits for the end of the loop, so that the list is complete whatever the order of the
    // awards.
    if (box)
        ShowBoxAward(*box, std::move(entries));
    else if (!entries.empty() && ItemAwarController::instance)
        ItemAwarController::instance->OnlyItemAwardOpenItemAwardUI(entries, _championshipGameUI);
}

// The entries follow the box.
void ChampionshipController::ShowBoxAward(const Protocol::Award& box, ItemAwardList entries) {
    if (!CommondAwardHelper::CanShowAwards())
        return CommondAwardHelper::ShowBoxLater(box.awardDetail, box.cardList, std::move(entries));
    Action showEntries;
    // With no entries the callback stays empty. Otherwise they are handed over before the box
    // opens, and the callback looks up the controller again because it runs later.
    if (!entries.empty() && ItemAwarController::instance) {
        ItemAwarController::instance->HoldAwardItemData(std::move(entries), _championshipGameUI);
        showEntries = [] {
            if (ItemAwarController::instance) ItemAwarController::instance->ShowItemAwardUI();
        };
    }
    const auto shop = ShopController::instance;
    BoxOpenPanel* window = shop ? shop->CreateBoxOpenPanel(showEntries) : nullptr;
    // Without a window the cards must still reach the player, so they are booked here.
    if (!window) return BookBoxUnseen(box);
    window->SetBackWindow(_championshipGameUI, nullptr);
    shop->GetAwardOpenBoxPanel(CommondAwardHelper::ToBoxCards(box.cardList), box.awardDetail);
}

// ---- The wheel

void ChampionshipController::OpenTurnTabelUI() {
    // When awards can't be shown now, or the wheel's window fails to open, the turn is settled at
    // once without an animation.
    if (!CommondAwardHelper::CanShowAwards() ||
        !UIManager::OpenOrShow(_turnTableUI, ChampionshipHelper::PathOf(TurnTableUI::TURN_TABLE_UI_PREFAB_NAME)))
        return HandleTurnAward();
    _turnTableUI->SetBackWindow(_championshipGameUI, nullptr);
    _turnTableUI->Refresh(*_championshipModel->rouletteData,
                          WhileAlive(this, &ChampionshipController::ChampionshipTurnFinishedCallback));
}

// Brings back the window behind the wheel and removes the wheel before the award is shown, so that
// the award opens over the window of the run.
void ChampionshipController::ChampionshipTurnFinishedCallback() {
    _turnTableUI->ShowLastWindow();
    _turnTableUI->DestroyUI();
    HandleTurnAward();
}

void ChampionshipController::HandleTurnAward() {
    // The wheel's data marks a turn that is still to be settled; BookTurnAward clears it, so a
    // turn already booked isn't shown again.
    if (!_championshipModel->rouletteData) return;
    const ItemAwardList entries = BookTurnAward();
    if (const auto awards = ItemAwarController::instance)
        awards->OnlyItemAwardOpenItemAwardUI(entries, _championshipGameUI);
}

// Settles the pending turn: drops the wheel, books its credit and moves the entries out, leaving
// the model's list empty. The caller decides whether they are shown.
ItemAwardList ChampionshipController::BookTurnAward() {
    _championshipModel->rouletteData.reset();
    _championshipModel->turnCredit.Book();
    return std::exchange(_championshipModel->turnAward, {});
}

// ---- The final award

void ChampionshipController::AcquireFinalAward() {
    PomeloMsgSender::AcquireFinalAward(OnReply(this, &ChampionshipController::AcquireFinalAwardCallback));
}

void ChampionshipController::AcquireFinalAwardCallback(const Protocol::AwardReply& reply) {
    // Must come before RefreshUI, which asks the model whether the final award is still to be
    // claimed.
    _championshipModel->AcquireFinalAwardCallback();
    if (!reply.awardList.present()) ZQLogger::LogError(LogModule::Debug, "response awardList is null");
    CommondAwardHelper::HandleCommondAward(reply.awardList, _championshipGameUI);
    if (_championshipGameUI) _championshipGameUI->RefreshUI();
    // The flag is only added to: a false answer leaves an earlier true in place, and the model is
    // asked either way.
    _isRunOver |= _championshipModel->AttempReSendInitChampionship();
}

}  // namespace ZQ
