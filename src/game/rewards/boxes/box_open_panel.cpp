/*
 * Plays the opening of one box and lets the player turn its cards. The entry methods book the
 * cards where needed and meet in Open, which stores them, shows the box and starts Play. Play
 * waits for the lid, then LayOutCards makes the card widgets and sends them flying. From then on
 * _openedCardDic, _newCardsDic and _openCount follow the cards by index, until all are turned and
 * a tap on the background closes the panel.
 */
#include "game/rewards/boxes/box_open_panel.h"

#include <algorithm>

#include "base/text.h"
#include "data/card_helper.h"
#include "data/constant.h"
#include "data/ids_helper.h"
#include "engine/clock.h"
#include "game/account/main_ui_controller.h"
#include "game/app/coroutine_helper.h"
#include "game/cards/card_ui_controller.h"
#include "game/core/assets/zq_loader.h"
#include "game/core/audio/audio_mgr.h"
#include "game/rewards/awards/award_look.h"
#include "game/rewards/boxes/box_card_ui.h"
#include "game/rewards/boxes/box_controller.h"
#include "game/rewards/boxes/box_scene_mgr.h"
#include "game/shop/shop_controller.h"

namespace ZQ {
namespace {

// The clip of a box that springs open, and a little more: another window may take the word that it has ended.
constexpr double longestUnlock = 1.1;

// The time runs from the creation of the panel, not from Open. The panel may have gone by the end
// of a wait, so the routines here test their Ref after waiting.
engine::Routine PlayOpeningSound(engine::Ref<BoxOpenPanel> panel) {
    co_await engine::Seconds{1.2f};
    if (panel && AudioMgr::instance) AudioMgr::instance->PlayAudio(Constant::BOX_OPEN_MUSIC_ID);
}

engine::Routine StartDestroyCorotine(engine::Ref<BoxOpenPanel> panel) {
    co_await engine::NextFrame{};
    if (panel) panel->DestroyUI();
}

}  // namespace

void BoxOpenPanel::Created() { CoroutineHelper::StartCoroutineBehaviour(PlayOpeningSound(this)); }

void BoxOpenPanel::Destroyed() {
    if (_hasScene && BoxSceneMgr::instance) BoxSceneMgr::instance->DestroyTempBoxScene();
    if (CardUIController::instance) CardUIController::instance->boxToCard(false);
}

void BoxOpenPanel::Init(int seat) {
    _seat = seat;
    tipsLabel->text(" ");
}

void BoxOpenPanel::OnBoxOpenedResponse(std::vector<BoxCard> cardList) {
    const auto box = BoxController::instance ? BoxController::instance->GetBoxBySeat(_seat) : nullptr;
    // The local pointer keeps the box for the animation after the list has dropped it. If the seat
    // holds none, the cards are still shown, without a box.
    if (box) BoxController::instance->RemoveBox(box);
    OpenAndBook(std::move(cardList), box);
}

void BoxOpenPanel::BuyBoxOpenBoxPanel(std::vector<BoxCard> cardList, int boxId) {
    _fromBuyBox = true;
    OpenAndBook(std::move(cardList), std::make_shared<Box>(boxId, 1));
}

void BoxOpenPanel::GetAwardOpenBoxPanel(std::vector<BoxCard> cardList, int boxId) {
    OpenAndBook(std::move(cardList), std::make_shared<Box>(boxId, 1));
}

void BoxOpenPanel::BuySalePromotionOpenBoxPanel(std::vector<BoxCard> cardList, int boxId, int grade) {
    OpenAndBook(std::move(cardList), std::make_shared<Box>(boxId, grade == -1 ? 1 : grade));
}

void BoxOpenPanel::OnGameEndBoxOpened(std::vector<BoxCard> cardList, int boxId) {
    Open(std::move(cardList), std::make_shared<Box>(boxId, 1), false);
}

void BoxOpenPanel::OpenAndBook(std::vector<BoxCard> cardList, const std::shared_ptr<Box>& box) {
    const auto& cards = CardUIController::instance;
    // The list that UpdateCards hands back is the one shown. Without a CardUIController the cards
    // are shown unbooked.
    if (cards) cardList = cards->UpdateCards(std::move(cardList));
    Open(std::move(cardList), box, cards != nullptr);
}

void BoxOpenPanel::ShowBookedBox(std::vector<BoxCard> cardList, int boxId) {
    Open(std::move(cardList), std::make_shared<Box>(boxId, 1), CardUIController::instance != nullptr);
}

void BoxOpenPanel::Open(std::vector<BoxCard> cardList, const std::shared_ptr<Box>& box, bool booked) {
    _filled = true;
    _showCardsList = std::move(cardList);
    // Must come before the loop below, as the indices in _newCardsDic have to match the places in
    // _boxCardUIList. If the second of four cards has no table row, a new fourth card gets index
    // 2.
    std::erase_if(_showCardsList, [](const BoxCard& card) { return !CardHelper::GetSDCardElement(card.cardId, 1); });
    if (booked) CardUIController::instance->boxToCard(true);
    for (int i = 0; i < std::ssize(_showCardsList); ++i)
        if (_showCardsList[i].isNew) _newCardsDic.insert(i);
    if (box) {
        // Clears the word left by an earlier box, which would cut short the wait in Play.
        BoxSceneMgr::instance->unlockAnimFinish = false;
        boxTex->texture(BoxSceneMgr::instance->CreateTemporaryBoxScene(box, BoxAnimType::unlock));
        boxName->text(box->name());
    }
    _hasScene = boxTex->texture() != nullptr;
    mask->node()->active(true);
    CoroutineHelper::StartCoroutineBehaviour(Play(this, booked));
}

engine::Routine BoxOpenPanel::Play(engine::Ref<BoxOpenPanel> panel, bool booked) {
    // With no scene the limit is now, so the loop waits a single frame; with one, it waits for the
    // flag, but no longer than about 1.1 seconds.
    const double latest = engine::Time().now + (panel->_hasScene ? longestUnlock : 0);
    do co_await engine::NextFrame{};
    while (panel && !BoxSceneMgr::instance->unlockAnimFinish && engine::Time().now < latest);
    if (!panel) co_return;
    BoxSceneMgr::instance->unlockAnimFinish = false;
    // Not awaited: the box draws back while the cards fly.
    if (panel->_hasScene) CoroutineHelper::StartCoroutineBehaviour(PlayBoxRetractAnim(panel));
    panel->burstObj->active(true);

    const engine::Ref<BoxOpenPosition> group = panel->LayOutCards(booked);
    while (group && !group->allFlyAnimFinished()) co_await engine::NextFrame{};
    if (panel) panel->mask->node()->active(false);
}

engine::Routine BoxOpenPanel::PlayBoxRetractAnim(engine::Ref<BoxOpenPanel> panel) {
    co_await engine::Seconds{0.3f};
    if (!panel) co_return;
    BoxSceneMgr::instance->PlayTemporaryBoxRetractAnim();
    co_await engine::Seconds{0.95f};
    if (panel) panel->CloseBoxTex();
}

void BoxOpenPanel::OpenBoxTex() { boxTex->node()->active(true); }

void BoxOpenPanel::CloseBoxTex() { boxTex->node()->active(false); }

BoxOpenPosition* BoxOpenPanel::LayOutCards(bool booked) {
    BoxOpenPosition* group = PositionsFor(static_cast<int>(_showCardsList.size()));
    for (const BoxCard& card : _showCardsList) {
        engine::Node* made = ZQLoader::Instantiate(Str(Constant::UI_BOX_PATH, BoxCardUI::BOX_CARD__UI_NAME));
        if (!made) break;
        group->AddCard(made);
        const SDCard* row = booked ? CollectedCardRow(card.cardId) : CardHelper::GetSDCardElement(card.cardId, 1);
        auto* view = made->Get<BoxCardUI>();
        view->InitCardData(*row, card.count, static_cast<int>(_boxCardUIList.size()), this);
        _boxCardUIList.emplace_back(view);
    }
    // The order counts: SetFlyAnimStartPos hands on the speed set here, and StartFlyAnim launches
    // the flights it has prepared.
    group->SetSpaceTimeAndFlySpeed(spaceTime, flySpeed);
    group->SetFlyAnimStartPos(boxTex->node()->position(), _boxCardUIList);
    group->StartFlyAnim();
    _opened = true;
    ShowHint();
    if (booked && MainUI::instance) MainUI::instance->SetNeedRefreshCard();
    return group;
}

BoxOpenPosition* BoxOpenPanel::PositionsFor(int count) {
    // A group laid out for just this count wins; otherwise rows builds the places.
    for (BoxOpenPosition* group : node()->AllBelow<BoxOpenPosition>())
        if (group->count == count) return group;
    rows->MakeRows(count);
    return rows;
}

void BoxOpenPanel::ShowHint() { tipsLabel->text(IDSHelper::GetText(AllTurned() ? "IDS_Return" : "IDS_FlipCard")); }

void BoxOpenPanel::SetClickedBoxCardUI(int index) {
    _clickedBoxCardIndex = index;
    // Holds the cards that have begun to turn; _openCount counts those that have finished.
    _openedCardDic.insert(index);
    if (CheckIfInNewCardsDic(index)) SetOtherCardsUnClick();
}

// A new card has the stage to itself, but taps on the background can turn several at a time.
void BoxOpenPanel::SetRotateCardsFinished(int index) {
    ++_openCount;
    _newCardsDic.erase(index);
    const auto isTurning = [this](int newCard) { return _openedCardDic.contains(newCard); };
    // If new cards 1 and 3 turn together and 1 ends first, 3 is still in both sets, so the other
    // cards stay locked until it ends.
    if (std::ranges::none_of(_newCardsDic, isTurning)) SetOtherCardsCanClick();
    ShowHint();
}

void BoxOpenPanel::SetOtherCardsUnClick() {
    for (int i = 0; i < std::ssize(_boxCardUIList); ++i) _boxCardUIList[i]->SetCanClick(i == _clickedBoxCardIndex);
}

void BoxOpenPanel::SetOtherCardsCanClick() {
    for (BoxCardUI* card : _boxCardUIList) card->SetCanClick(true);
}

// A second call in a row erases -1, which is no card's index, and so changes nothing.
void BoxOpenPanel::ReSetNewCard() { _newCardsDic.erase(std::exchange(_clickedBoxCardIndex, -1)); }

void BoxOpenPanel::OnBGClicked() {
    if (!_opened || _closing) return;
    // With no cards 0 equals 0, so the first tap closes the panel.
    if (AllTurned())
        Close();
    else
        QuickOpenBox();
}

void BoxOpenPanel::QuickOpenBox() {
    // Turns the first card not begun yet, one for each tap; while the last ones are still turning,
    // a tap does nothing.
    for (int i = 0; i < std::ssize(_boxCardUIList); ++i)
        if (!_openedCardDic.contains(i)) return _boxCardUIList[i]->PlayRotate();
}

void BoxOpenPanel::Close() {
    _closing = true;
    const auto shop = ShopController::instance;
    if (shop) shop->AttempDequeueFromQueue(this);
    // Waits a frame, so the rest of Close still runs on a living panel; _closing holds off further
    // taps meanwhile.
    CoroutineHelper::StartCoroutineBehaviour(StartDestroyCorotine(this));
    if (_lastWindow) {
        ShowLastWindow();
    } else if (_fromBuyBox && shop) {
        shop->ShowUI();
    } else if (const auto hub = MainUIController::instance) {
        hub->ShowUI();
        hub->RefreshBox();
        hub->RefreshAccountInfo();
    }
    // Taken out before the call, so it runs once at most.
    if (const auto closed = std::exchange(openBoxFinishedFlyAnim, nullptr)) closed();
}

}  // namespace ZQ
