/*
 * Plays chests, award windows, daily gifts and the wheel as a player would, by tapping named nodes
 * and comparing what the screen shows. Answers, refusals, delays and cuts are arranged before the
 * tap that sends the request, since they act on the reply to it. Client and server each keep their
 * own account, so a helper that brings the client something also books it on the server. Many
 * tests let a battle, a new day or a lost connection fall between a reply and its window, where an
 * award could vanish or be counted twice.
 */
#include "base/json.h"
#include "base/text.h"
#include "engine/host.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "game/account/accout.h"
#include "game/account/main_ui_controller.h"
#include "game/app/game_state_controller.h"
#include "game/core/ui/ui_manager.h"
#include "game/rewards/awards/commond_award_helper.h"
#include "game/rewards/boxes/box_scene_container.h"
#include "game/rewards/props/knapsack_controller.h"
#include "game/rewards/recruit/lucky_recruit_controller.h"
#include "journey.h"
#include "match/battle_steps.h"
#include "net/messages/activity.h"
#include "net/messages/box.h"
#include "net/messages/shop.h"
#include "rewards/award_steps.h"
#include "server/holdings.h"
#include "server/world.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;
using Protocol::Award;
using Cards = List<Protocol::Card>;

// Newness is what matters here: the tests expect `newTips` on these cards, which an account that
// held them at login would not give. The first is the one behind `card_015` in the collection.
constexpr int unheldCard = 15, otherUnheldCard = 109;  // both legendary

// Beside the balances, the props must equal the server's.
class Rewards : public Journey {
protected:
    // The comparison comes before the base teardown, while the controller can still be asked. It
    // is left out after a failure, as a journey that broke off may differ for the reason already
    // reported.
    void TearDown() override {
        if (const auto knapsack = KnapsackController::instance; knapsack && !HasFailure()) {
            std::map<int, Server::Holdings::Props::PropsInfo> props;
            // The props are copied out inside the callback, so the checks below work on a
            // snapshot. An id the server has no entry for is created by `props[...]` with default
            // values.
            OnAccount([&](Server::Account& account) { props = Server::HoldingsOf(account).props; });
            EXPECT_EQ(knapsack->timeKeyModel().keysCount(), props[2].propsCount);
            EXPECT_EQ(knapsack->hornModel().trumpCnt(), props[3].propsCount);
            EXPECT_EQ(knapsack->talentModel().talentReelCnt(), props[4].propsCount);
        }
        Journey::TearDown();
    }
};
using RewardsBoxes = Rewards;
using RewardsAwards = Rewards;
using RewardsGifts = Rewards;
using RewardsWheel = Rewards;

// A known balance lets the tests name the exact rest after a purchase, such as 100 - 12 = 88.
void LogInWithDiamonds(int diamonds) {
    LogIn([diamonds](Server::Account& account) { account.info.jewel = diamonds; });
}

// The prepared reply tells the client about the cards, and `Give` books the same cards on the
// server. Without the second step the two accounts would drift apart. Call it before the tap that
// opens the box.
void NextBoxHolds(const Cards& cards) {
    Answer<BoxHandler::OpenBox>(ToJson(BoxHandler::OpenBox::Reply{{1, ""}, cards}));
    OnAccount([&](Server::Account& account) { Server::Give(account, cards); });
}

// Counts the box scenes in the slots and in an opening window together, so a scene left behind by
// a closed window shows up as one too many.
std::size_t BoxScenes() { return FindAll("box_prefab").size(); }

// The second field is the amount here, but in `BoxWith` it tells which box it is; the third field
// tells the kind of award.
Award Gold(int amount) { return {3, amount, 1, {}, "-1", ""}; }
Award BoxWith(const Cards& cards) { return {1, 2, 12, cards, "-1", ""}; }

// As if a reply had brought them.
void Receive(const List<Award>& awards, UIBaseWindow* lastWindow = MainUI::instance) {
    // The server books first, so that both sides hold the same once the client has handled the
    // list. The default for `lastWindow` is evaluated at each call and therefore names the main
    // window of that moment.
    OnAccount([&](Server::Account& account) { Server::Give(account, awards); });
    CommondAwardHelper::HandleCommondAward(awards, lastWindow);
    Wait(0.2f);
}

// Whatever is on the screen, as when a friend accepts a challenge.
void IsCalledToBattle() {
    // Asked of the controller directly, because an open window could lie over the button.
    MainUIController::instance->BeginMatch();
    AwaitBattle();
}

// A failed ASSERT leaves only this helper, not the test that called it; the test goes on with its
// next line.
void OpenLuckyRecruit() {
    Tap("Tavern");
    Tap("TarvenPanel/limitTimeBtn");
    ASSERT_TRUE(Sees("LuckyTurnTablePanel"));
    Wait(aMoment);
}

// ---- Boxes

TEST_F(RewardsBoxes, TheReadyOneOpensAndANewCardHasTheStageToItself) {
    LogIn();
    EXPECT_TRUE(Shows("box3/leftTime", "IDS_Open"));
    // The unheld card comes third, so it is `BoxCard[2]` below, with ordinary cards before and
    // after it.
    NextBoxHolds({{1, 5}, {5, 2}, {unheldCard, 1}, {4, 3}});
    Tap("box3");
    TapAt({20, 20});  // too early to count
    Picture("springing");
    Wait(0.5f);
    Picture("flying");
    Tap("BoxCard[0]/backBTN", 0.3f);
    EXPECT_TRUE(Shows("BoxCard[0]/cardNum", "x 5"));
    EXPECT_FALSE(Find("BoxCard[0]/newTips"));
    // An ordinary card that was turned leaves the others within reach; the new card below must
    // block them until it has been seen.
    EXPECT_TRUE(CanTouch("BoxCard[1]/backBTN"));

    Tap("BoxCard[2]/backBTN", 0.6f);
    EXPECT_TRUE(Sees("BoxCard[2]/newTips"));
    EXPECT_TRUE(Sees("BoxCard[2]/legendObj"));
    EXPECT_FALSE(CanTouch("BoxCard[1]/backBTN"));
    Tap("BoxCard[1]/backBTN", 1.2f);
    // The fourth card has not been touched yet, so the tip must still ask for a flip and not offer
    // the return.
    EXPECT_TRUE(Shows("BoxOpeningPanel/tipsLabel", "IDS_FlipCard"));
    Picture("turned");
    TurnAllCardsAndLeave();

    EXPECT_TRUE(Gone("BoxOpeningPanel"));
    EXPECT_TRUE(Sees("box3/emptyBox"));
    // Three slots were filled at login. The opened box has left its slot and its window is closed,
    // so two scenes remain.
    EXPECT_EQ(BoxScenes(), 2u);
    EXPECT_TRUE(Sees("CardButton/cardRedDot"));
    Tap("CardButton");
    EXPECT_TRUE(Sees("CardPanel/card_015/newTips"));
    Tap("CardPanel/card_015");
    EXPECT_TRUE(Sees("CardInfoUI"));
}

TEST_F(RewardsBoxes, KeysEndOneCountdownTheNextBeginsAndDiamondsEndThat) {
    LogInWithDiamonds(100);
    // The second box is already counting down, so the first can't be started, and keys are of no
    // use to a box whose countdown has not begun.
    Tap("box1");
    Tap("BoxInfoPanel/unlockBtn");
    EXPECT_TRUE(Toast("IDS_Box_Another_Is_Unlocked"));
    Wait(4);
    Tap("BoxInfoPanel/useTimeKeyBtn");
    EXPECT_TRUE(Toast("IDS_No_StartUnlockFlag_Box"));
    Tap("BoxInfoPanel/closeBtn");

    Tap("box2");
    // A diamond pays for ten minutes begun, so a price of 3 means more than 20 and at most 30
    // minutes. The key used next brings the price down to 2.
    EXPECT_TRUE(Shows("BoxInfoPanel/openDiamondAfterLock", "3"));
    Tap("BoxInfoPanel/useTimeKeyBtn");
    Tap("UseTimeKeyWindow/sub");
    Tap("UseTimeKeyWindow/confirm");
    EXPECT_TRUE(Shows("BoxInfoPanel/openDiamondAfterLock", "2"));
    EXPECT_TRUE(Shows("BoxInfoPanel/timeKeysCountLabel", "9"));
    Tap("BoxInfoPanel/useTimeKeyBtn");
    Tap("UseTimeKeyWindow/max");
    // At most 20 minutes are left, which two keys cover, so adding beyond the maximum must stay at
    // 2.
    Tap("UseTimeKeyWindow/add");
    EXPECT_TRUE(Shows("UseTimeKeyWindow/num", "2"));
    // The time passes while two keys are already chosen. Of at most 20 minutes no more than 9 are
    // left, so confirming takes one key and nine become eight.
    MoveDate(11 * minute);
    Tap("UseTimeKeyWindow/confirm");
    EXPECT_TRUE(Shows("BoxInfoPanel/timeKeysCountLabel", "8")) << "one is enough by now";
    Tap("BoxInfoPanel/fastOpenAfterUnlock");
    TurnAllCardsAndLeave();
    // The keys ended the countdown, so opening the box cost no diamonds.
    EXPECT_EQ(Accout::diamond(), 100);

    Tap("box1");
    Delay<BoxHandler::StartUnlockBox>(600);
    // The position is kept rather than the node, because the second tap must land on the same spot
    // after `fastOpenLocking` has taken the button's place.
    const engine::Vec2 unlockBtn = Reach("BoxInfoPanel/unlockBtn");
    TapAt(unlockBtn, 0);
    EXPECT_TRUE(Sees("BoxInfoPanel/fastOpenLocking"));
    TapAt(unlockBtn);  // the second tap of an impatient player does not buy the chest
    EXPECT_TRUE(Sees("box1/lockingBox"));
    // The full wait costs 18 diamonds, so it is at most 180 minutes. After 61 of them at most 119
    // are left, which makes 12.
    MoveDate(hour + minute);
    EXPECT_TRUE(Shows("BoxInfoPanel/openDiamondAfterLock", "12"));
    // The late reply leaves room to move the clock between tap and opening. Twenty minutes later
    // the box would be cheaper, yet the 12 agreed on are booked: 100 - 12 = 88.
    Delay<BoxHandler::OpenBox>(1000);
    Tap("BoxInfoPanel/fastOpenLocking");
    MoveDate(20 * minute);  // the price of the tap holds
    TurnAllCardsAndLeave();
    EXPECT_EQ(Accout::diamond(), 88);
    EXPECT_EQ(BoxScenes(), 1u);
}

TEST_F(RewardsBoxes, OneThatShowsAsReadyIsFree) {
    // With no diamonds at all, a price of even 1 at the moment the box turns ready would keep it
    // shut. The last minute runs by itself, so the change to `unlockedBox` is the countdown's own.
    LogInWithDiamonds(0);
    MoveDate(29 * minute);
    ASSERT_TRUE(Sees("box2/unlockedBox", 70));
    Tap("box2");
    TurnAllCardsAndLeave();
}

TEST_F(RewardsBoxes, WhatIsRefusedLostOrTooDearBooksNothing) {
    // One diamond less than the 18 the first box costs, and more than enough for the second, so
    // the later failures are not for want of diamonds.
    LogInWithDiamonds(17);
    Tap("box1");
    Tap("BoxInfoPanel/fastOpen");
    EXPECT_TRUE(Toast("IDS_Common_UserJewelNotEnough"));
    Tap("BoxInfoPanel/closeBtn");
    Wait(4);

    Tap("box2");
    // Three failures follow that must be told apart. A refusal and a request that is cut off leave
    // the box and the diamonds as they were.
    Refuse<BoxHandler::OpenBox>("IDS_Box_Has_Could_Open");
    Tap("BoxInfoPanel/fastOpenLocking");
    EXPECT_TRUE(Toast("IDS_Box_Has_Could_Open"));
    CutAt<BoxHandler::OpenBox>();
    Tap("BoxInfoPanel/fastOpenLocking");
    Wait(5);
    EXPECT_TRUE(Find("BoxInfoPanel")) << "the list that follows the reconnect holds the box still";
    EXPECT_EQ(BoxScenes(), 4u) << "three slots and the window";
    EXPECT_EQ(Accout::diamond(), 17);
    // This time the server has opened the box and just the reply is lost. After the reconnect the
    // new list shows the slot empty, so the window has to close instead of offering the box again.
    LoseReply<BoxHandler::OpenBox>();
    Tap("BoxInfoPanel/fastOpenLocking");
    Cut();
    EXPECT_TRUE(Gone("BoxInfoPanel"));
    EXPECT_TRUE(Sees("box2/emptyBox"));
}

TEST_F(RewardsBoxes, AReplyThatFindsThePlayerInABattleShowsItsBoxWhenHeComesBack) {
    LogIn();
    // The reply is held back for nine seconds and the wait in the battle lasts ten, so it arrives
    // while no box window may open. The box must then be kept until the player is back.
    OnServer([](Server::World& world) {
        world.overrides[std::string(BoxHandler::OpenBox::InterfaceName)] = {Server::Override::Kind::Overtake, 9000, "",
                                                                            1};
    });
    Tap("box3");
    IsCalledToBattle();
    Wait(10);
    EXPECT_FALSE(Find("BoxOpeningPanel"));
    EndBattle(BattleResult::Lose);
    Tap("GameEnd/confirm");
    TurnAllCardsAndLeave();
    ClosePopups();
    EXPECT_TRUE(Sees("box3/emptyBox"));
}

TEST_F(RewardsBoxes, QuickTapsPastNewCardsAndACardListedTwiceLeaveNoneUnturned) {
    LogIn();
    // Card 1 is listed twice with different counts. `BoxCard[3]` must show its own 3 and not the 2
    // of the earlier entry.
    NextBoxHolds({{unheldCard, 1}, {1, 2}, {otherUnheldCard, 1}, {1, 3}, {4, 1}});
    Tap("box3");
    // One quick tap for each of the first four cards; the last is turned by its own button.
    // `IDS_Return` then proves that no tap was lost on a new card's show.
    for (int tap = 0; tap < 4; ++tap) TapBesideTheCards(0.1f);
    EXPECT_TRUE(Shows("BoxCard[3]/cardNum", "x 3"));
    Tap("BoxCard[4]/backBTN");
    EXPECT_TRUE(Shows("BoxOpeningPanel/tipsLabel", "IDS_Return"));
    TapAt({20, 20});
    EXPECT_TRUE(Gone("BoxOpeningPanel"));
}

TEST_F(RewardsBoxes, AnyNumberOfCardsLiesOnTheScreenAndAnUnknownBoxCloses) {
    LogIn();
    for (const std::size_t count : {12, 19}) {
        Receive({BoxWith(Cards(std::vector<Protocol::Card>(count, {1, 1})))});
        // The cards can't be touched while the mask lies over them. Should it stay, the checks of
        // each button below report it.
        Until([] { return !Find("BoxOpeningPanel/mask"); });
        ASSERT_EQ(FindAll("BoxCard").size(), count);
        for (std::size_t i = 0; i < count; ++i) EXPECT_TRUE(CanTouch(Str("BoxCard[", i, "]/backBTN")));
        Picture(Str("cards", count));
        TurnAllCardsAndLeave();
    }
    // No cards and a box number unlike the 2 of `BoxWith`: there is nothing to turn, so the tip
    // must offer the return at once.
    Receive({{1, 77, 12, {}, "-1", ""}});
    EXPECT_TRUE(Shows("BoxOpeningPanel/tipsLabel", "IDS_Return"));
    TapAt({20, 20});
    EXPECT_TRUE(Gone("BoxOpeningPanel"));
    // The three boxes in the slots remain, and none of the windows opened here has left its scene
    // behind.
    EXPECT_EQ(BoxScenes(), 3u);
}

TEST_F(RewardsBoxes, AWonBattleLeavesOneInTheFreeSlot) {
    LogIn();
    EXPECT_TRUE(Sees("box4/emptyBox"));
    StartLadderBattle();
    EndBattle(BattleResult::Win);
    LeaveBattle();
    ClosePopups();
    EXPECT_TRUE(Shows("box4/boxName", "IDS_Box_1"));
    // Three boxes from the login and the one just won.
    EXPECT_EQ(BoxScenes(), 4u);
}

TEST_F(RewardsBoxes, TheMainWindowDoesNotWaitForTheirList) {
    // The list is held back for eight seconds. Until then the slot looks empty and nothing blocks
    // the main window; `Shows` at the end waits for the list to fill it.
    OnServer([](Server::World& world) {
        world.overrides[std::string(BoxHandler::BoxList::InterfaceName)] = {Server::Override::Kind::Overtake, 8000, "",
                                                                            1};
    });
    LogIn();
    EXPECT_TRUE(Find("box3/emptyBox"));
    EXPECT_FALSE(Find("WaitPanel"));
    EXPECT_TRUE(CanTouch("CardButton"));
    EXPECT_TRUE(Shows("box3/leftTime", "IDS_Open"));
}

TEST_F(RewardsBoxes, AListThatWasRefusedIsAskedForAgain) {
    // The game is started first so that the refusal is in place before the login asks for the
    // list.
    Start();
    Refuse<BoxHandler::BoxList>("IDS_Server_Write_Failed");
    LogIn();
    // Leaving the main window and coming back is what makes it ask again.
    Tap("CardButton");
    Tap("CardPanel/back");
    EXPECT_TRUE(Shows("box3/leftTime", "IDS_Open"));
}

TEST_F(RewardsBoxes, ThePlainListOpensTheReadyOne) {
    LogIn();
    Tap("BoxListButton");
    EXPECT_TRUE(Shows("BoxPanel/seat1/restTime", "IDS_Box_List_Locked"));
    EXPECT_TRUE(Shows("BoxPanel/seat1/diamondNeed", "18"));
    EXPECT_TRUE(Sees("BoxPanel/seat4/empty"));
    Tap("BoxPanel/seat1");
    // A tap on a seat that is still locked opens nothing, while the ready one opens without a
    // further question.
    EXPECT_FALSE(Find("BoxOpeningPanel"));
    Tap("BoxPanel/seat3");
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Sees("BoxPanel/seat3/empty"));
    Tap("BoxPanel/closeBtn");
    EXPECT_TRUE(Gone("BoxPanel"));
}

// ---- Awards

TEST_F(RewardsAwards, BoxesComeOneByOneAndTheRestLast) {
    LogIn();
    const int gold = Accout::gold();
    // Boxes are mixed with other awards to show the sorting. The two boxes open first, the list of
    // three cards becomes three cells, the entry with 30 counts as one piece, and the kind 404
    // gets no cell. That leaves x100, x1, x1, x2, x3 and x2.
    Receive({Gold(100),
             BoxWith({{1, 1}}),
             {6, 30, 4, {}, "7200000", ""},
             BoxWith({{4, 2}}),
             {2, 0, 9, {{6, 1}, {5, 2}, {4, 3}}, "-1", ""},
             {8, 2, 6, {}, "-1", ""},
             {3, 999, 404, {}, "-1", ""}});
    // The gold is booked as the list arrives, before a box is opened or the award window appears.
    EXPECT_EQ(Accout::gold(), gold + 100);
    for (int box = 0; box < 2; ++box) {
        Wait(1);
        EXPECT_EQ(FindAll("BoxOpeningPanel").size(), 1u);
        EXPECT_FALSE(Find("ItemPanel"));
        TurnAllCardsAndLeave();
    }
    // The cells are revealed one after another, and a tap on the way must not close the window.
    TapAt(Reach("ItemPanel/back"), 2);  // before the last is revealed
    ASSERT_TRUE(Find("ItemPanel"));
    std::vector<std::string> counts;
    for (const engine::Node* count : FindAll("ItemPanel/count")) counts.push_back(count->Get<engine::Label>()->text());
    EXPECT_EQ(counts, (std::vector<std::string>{"x100", "x1", "x1", "x2", "x3", "x2"}));
    EXPECT_EQ(std::ranges::count(engine::Host::Current().calls, "Vibrate", &engine::HostCall::method), 1);
    Picture("awards");
    CloseAwardWindow();
    EXPECT_TRUE(Sees("MainUIPanel"));
}

TEST_F(RewardsAwards, NothingToShowOrTooMuchAtOnceLeavesNoWindowStuck) {
    LogIn();
    Receive(std::vector<Award>{});
    Wait(1);
    EXPECT_TRUE(Find("MainUIPanel"));

    Receive({Gold(1), Gold(2), Gold(3), Gold(4)});
    Receive({Gold(5)}, nullptr);  // as an offer's, which names no window to return to
    EXPECT_TRUE(Shows("ItemPanel/count", "x1"));
    Wait(2);
    // `CloseAwardWindow` would fail here, as it expects `ItemPanel` to be gone, whereas the second
    // list's window follows at once.
    Tap("ItemPanel/back");
    EXPECT_TRUE(Shows("ItemPanel/count", "x5")) << "no list takes another's place";
    CloseAwardWindow();
    EXPECT_TRUE(Sees("MainUIPanel"));

    // The second list's box lies above the first one's, and is closed behind the head of the queue.
    Receive({BoxWith({})});
    Receive({BoxWith({})});
    for (int box = 0; box < 2; ++box) {
        Wait(2);
        TapAt({20, 20});
    }
    // Two boxes in one list wait for each other, so a single window is open although both have
    // been received.
    Receive({BoxWith({{1, 1}}), BoxWith({{1, 1}})});
    EXPECT_EQ(FindAll("BoxOpeningPanel").size(), 1u);
    TurnAllCardsAndLeave();
    TurnAllCardsAndLeave();
}

TEST_F(RewardsAwards, BoxesThatWaitAreBookedAndShowThemselvesAfterABattle) {
    LogIn();
    Receive({BoxWith({{1, 1}}), BoxWith({{unheldCard, 2}}), Gold(5)});
    Wait(1.5f);
    // The server sends its lists anew while a box and the gold still wait. They already contain
    // these awards, so showing the rest later must not add them a second time.
    MainUIController::instance->ReSendInitMsg();  // the lists hold all already
    IsCalledToBattle();
    EXPECT_FALSE(Find("BoxOpeningPanel"));
    EXPECT_FALSE(Find("ItemPanel"));
    EndBattle(BattleResult::Lose);
    Tap("GameEnd/confirm");
    ASSERT_TRUE(Sees("BoxOpeningPanel/BoxCard"));
    TapBesideTheCards(1);
    // The box on show now is the second one, as the first had its turn before the battle. Its card
    // still counts as new, though the lists sent in between already held it.
    EXPECT_TRUE(Sees("BoxCard/newTips"));
    TapAt({20, 20});
    CloseAwardWindow();
    ClosePopups();
}

TEST_F(RewardsAwards, AfterABoxAloneComesTheWindowThatGaveIt) {
    LogIn();
    Tap("TaskButton");
    // The reference is tested before use, because the window may have been closed in the meantime.
    const engine::Ref<UIBaseWindow> list = UIManager::currentUI()->Get<UIBaseWindow>();
    Receive({BoxWith({{1, 1}})}, list);
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Until([&] { return list && list->running(); }));
}

TEST_F(RewardsAwards, BoxesThatWaitDoNotOutlastALogOut) {
    LogIn();
    Receive({BoxWith({{1, 1}}), BoxWith({{unheldCard, 2}}), Gold(5)});
    GameStateController::instance->SetNextState(GameStateType::Login);  // as when the account is taken over
    Tap("channelLoginBtn");
    ASSERT_TRUE(Sees("MainUIPanel"));
    // Gives a box or award left over from before the logout time to appear. The popups of the new
    // login itself are allowed.
    Wait(2);
    for (const std::string& popup : ClosePopups()) EXPECT_TRUE(popup != "BoxOpeningPanel" && popup != "ItemPanel");
}

// ---- Daily gifts

TEST_F(RewardsGifts, TheNextPopupWaitsUntilAGiftHasBeenSeen) {
    // The login is done step by step, because the order in which its popups appear is what is
    // tested.
    Start();
    Tap("channelLoginBtn");
    EXPECT_TRUE(Sees("AnnouncementPanel", 60));
    while (Find("AnnouncementPanel")) Tap("AnnouncementPanel/closeBtn");
    // A different window from the `AnnouncementPanel` above, despite the similar name.
    Tap("AnnouncePanel/closeBtn");

    Tap("ActivityPanel/getAward");
    EXPECT_TRUE(Sees("ItemPanel"));
    Wait(1);
    EXPECT_FALSE(Find("NestedBoxPanel"));
    CloseAwardWindow();

    Tap("NestedBoxPanel/getBtn");
    Wait(1);
    EXPECT_FALSE(Find("ConditionPurchaseUI"));
    TurnAllCardsAndLeave();
    // Between the box and the rest of the gift there is a moment without a card window, and the
    // next popup must not slip in there.
    EXPECT_FALSE(Find("ConditionPurchaseUI"));
    CloseAwardWindow();
    EXPECT_EQ(ClosePopups(), std::vector<std::string>{"ConditionPurchaseUI"});
}

TEST_F(RewardsGifts, TheDaysGiftOpensItsBoxAndThenTheRest) {
    LogIn();
    EXPECT_TRUE(Sees("NestedBoxButton/nestedboxRedDot"));
    Tap("NestedBoxButton");
    Hold("NestedBoxPanel/award1");
    EXPECT_TRUE(Shows("NestedBoxPanel/awardNameLabel", "IDS_Award_1"));
    Picture("award held");
    Release();
    EXPECT_FALSE(Find("NestedBoxPanel/awardNameLabel"));
    Hold("NestedBoxPanel/day4");
    EXPECT_TRUE(Mentions("NestedBoxPanel/rareInfoName", "4"));
    Picture("day held");
    Release();

    Refuse<ActivityHandler::GetCurrentNestedBoxAward>("IDS_NOT_ACTIVE");
    Tap("NestedBoxPanel/getBtn");
    EXPECT_TRUE(Toast("IDS_NOT_ACTIVE"));
    // After the refusal the window is opened anew, and the gift must still be there to claim.
    Tap("NestedBoxButton");
    Tap("NestedBoxPanel/getBtn");
    TurnAllCardsAndLeave();
    EXPECT_TRUE(Shows("ItemPanel/count", "x100"));
    CloseAwardWindow();
    EXPECT_TRUE(Gone("NestedBoxButton/nestedboxRedDot"));

    Tap("NestedBoxButton");
    EXPECT_TRUE(Sees("NestedBoxPanel/day1/boxOpen"));
    EXPECT_TRUE(Shows("NestedBoxPanel/card2/cardName", "IDS_Card_004"));
    EXPECT_FALSE(Find("NestedBoxPanel/award2"));  // yesterday's
    Picture("tomorrow");
    Tap("NestedBoxPanel/getBtn");
    Tap("NestedBoxPanel/close");
}

TEST_F(RewardsGifts, ALostClaimCanBeMadeAgainAndASeriesThatIsAllMissedOffersNothing) {
    LogIn();
    Tap("NestedBoxButton");
    // The first claim is cut off, so the second tap has to send it again and bring the gift once.
    CutAt<ActivityHandler::GetCurrentNestedBoxAward>();
    Tap("NestedBoxPanel/getBtn");
    Tap("NestedBoxPanel/getBtn");
    TurnAllCardsAndLeave();
    CloseAwardWindow();

    // The restart makes the client ask for the series again and get this list. With nothing on
    // offer, the button must do nothing and the window must still close.
    Answer<ActivityHandler::GetNestedBoxList>(R"({"code": 1, "nestedBoxList": [{"boxId": 1, "boxState": 2}]})");
    Restart();
    Tap("NestedBoxButton");
    EXPECT_FALSE(Find("NestedBoxPanel/cardName"));
    Tap("NestedBoxPanel/getBtn");
    Tap("NestedBoxPanel/close");
}

TEST_F(RewardsGifts, AnOpenWindowFollowsTheDaysAndAfterTheLastTheButtonIsGone) {
    LogIn();
    // A new day's offer would open over the gift window that has to stay in view here.
    NoMoreOffers();
    Tap("NestedBoxButton");
    // The day ends twelve hours after the login. One minute before that the first card still
    // shows, one minute after it the second, and five days later the seventh.
    MoveDate(12 * hour - minute);
    Wait(1);
    EXPECT_TRUE(Sees("NestedBoxPanel/card1"));
    MoveDate(2 * minute);
    EXPECT_TRUE(Sees("NestedBoxPanel/card2"));
    MoveDate(5 * day);
    EXPECT_TRUE(Sees("NestedBoxPanel/card7"));
    Wait(1);
    Picture("last day");
    Tap("NestedBoxPanel/getBtn");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    EXPECT_TRUE(Gone("NestedBoxButton"));
    Restart();
    EXPECT_FALSE(Find("NestedBoxButton"));
}

// ---- The wheel

TEST_F(RewardsWheel, OneSpinTenSpinsAndAMilestoneWithATimeCard) {
    LogInWithDiamonds(500);
    OpenLuckyRecruit();
    EXPECT_TRUE(Mentions("oneRecruitCostLabel", "20"));
    EXPECT_TRUE(Shows("halfRecruitCostLabel", "10"));
    Tap("recruitOneBtn");
    EXPECT_TRUE(Sees("TurnTableUI"));
    // The first spin costs half, 500 - 10 = 490; after it the full price of 20 is back.
    EXPECT_EQ(Accout::diamond(), 490);
    CloseAwardWindow();
    EXPECT_TRUE(Shows("oneRecruitCostLabel", "20"));
    EXPECT_FALSE(Find("halfRecruitCostLabel"));

    Tap("milestone2");
    EXPECT_FALSE(Find("RecruitExtraAwardUI/getAwardBtn"));
    Tap("RecruitExtraAwardUI/goFinishBtn");
    Tap("recruitTenBtn", 2);
    EXPECT_EQ(FindAll("ItemPanel/count").size(), 10u);
    Picture("ten");
    CloseAwardWindow();
    // One spin and ten more make eleven, enough for the second milestone, which a single spin had
    // not reached.
    EXPECT_TRUE(Shows("currentRecruitCntLabel", "11"));

    EXPECT_TRUE(Sees("milestone2/toGetAwardObj"));
    Tap("milestone2");
    Tap("RecruitExtraAwardUI/getAwardBtn");
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    EXPECT_TRUE(Sees("milestone2/alreadyGottenObj"));
    Picture("claimed");
    Tap("milestone2");
    EXPECT_FALSE(CanTouch("RecruitExtraAwardUI/getAwardBtn"));
    Tap("RecruitExtraAwardUI/closeBtn");
    Tap("LuckyTurnTablePanel/closeBtn");

    // The card from the milestone lasts three days. Half an hour before its end, less the seconds
    // since the claim, the time left begins with 29.
    MoveDate(3 * day - 30 * minute);
    Tap("TarvenPanel/close");
    Tap("MoonCard");
    EXPECT_TRUE(Shows("monthCardLeftTime", "IDS_NOT_ACTIVE"));
    const std::string left = TextOf("goldCardsLeftTime");
    EXPECT_TRUE(left.starts_with("29")) << left;
    Picture("time card");
    Wait(2);
    EXPECT_NE(TextOf("goldCardsLeftTime"), left);
}

TEST_F(RewardsWheel, WithoutDiamondsRefusedOrWithoutWheelDataNothingIsGrantedTwice) {
    LogInWithDiamonds(100);
    OpenLuckyRecruit();
    Refuse<ShopHandler::BuyRoulette>("IDS_NOT_ACTIVE");
    Tap("recruitOneBtn");
    EXPECT_TRUE(Toast("IDS_NOT_ACTIVE"));
    // Neither the refused spin nor the one cut off may cost anything; the third tap is the first
    // that buys.
    CutAt<ShopHandler::BuyRoulette>();
    Tap("recruitOneBtn");
    EXPECT_EQ(Accout::diamond(), 100);
    Tap("recruitOneBtn");
    CloseAwardWindow();

    // The reply reports success but carries no wheel data. As it is prepared, the 20 diamonds are
    // taken from the server's account by hand, so that both sides book the same price.
    Answer<ShopHandler::BuyRoulette>(R"({"code": 1, "nextOneCostJewel": 20, "nextTenCostJewel": 900})");
    OnAccount([](Server::Account& account) { account.info.jewel -= 20; });
    Tap("recruitOneBtn", 1);
    EXPECT_FALSE(Find("TurnTableUI"));
    EXPECT_FALSE(Find("ItemPanel/count"));
    CloseAwardWindow();
    // The last reply set ten spins at 900 diamonds, far more than are left, so the tap leads to
    // the shop.
    Tap("recruitTenBtn");
    EXPECT_FALSE(Find("ItemPanel"));
    EXPECT_TRUE(Sees("GoToShop"));
}

TEST_F(RewardsWheel, NothingIsBoughtAtLastWeeksPrice) {
    LogInWithDiamonds(500);
    OpenLuckyRecruit();
    // The new week's prices are refused at first, so the first tap finds no valid price and must
    // spend nothing. The second buys at 10.
    Refuse<ShopHandler::GetRouletteInfo>("IDS_Common_ServerBusy", 0, 2);
    MoveDate(7 * day);
    Wait(1);
    Tap("recruitOneBtn");
    EXPECT_EQ(Accout::diamond(), 500);
    Tap("recruitOneBtn");
    EXPECT_EQ(Accout::diamond(), 490);
    EXPECT_TRUE(Sees("ItemPanel"));
}

TEST_F(RewardsWheel, AMilestonesBoxStaysOnTopInANewWeek) {
    LogInWithDiamonds(500);
    NoMoreOffers();
    OpenLuckyRecruit();
    // Ten spins and one more reach the second milestone, whose box then lies open as the week
    // changes.
    Tap("recruitTenBtn", 2);
    CloseAwardWindow();
    Tap("recruitOneBtn");
    CloseAwardWindow();
    Tap("milestone2");
    Tap("RecruitExtraAwardUI/getAwardBtn");
    ASSERT_TRUE(Sees("BoxOpeningPanel/BoxCard"));
    MoveDate(7 * day);
    Wait(1);
    TurnAllCardsAndLeave();
    CloseAwardWindow();
    // The wheel's window beneath has moved on to the new week by the time the award windows are
    // closed.
    EXPECT_TRUE(Shows("LuckyTurnTablePanel/currentRecruitCntLabel", "0"));
    EXPECT_TRUE(CanTouch("recruitOneBtn"));
}

TEST_F(RewardsWheel, ASpinIsBookedWhenTheWindowsGoAndOutlastsANewWeek) {
    LogInWithDiamonds(100);
    OpenLuckyRecruit();
    Tap("recruitOneBtn");
    // The week changes while the wheel turns. The spin still shows its prize, but it belongs to
    // the old week, so the new count starts at 0.
    MoveDate(7 * day);
    Wait(1);
    EXPECT_TRUE(Find("TurnTableUI"));
    EXPECT_FALSE(Find("LuckyTurnTablePanel"));
    CloseAwardWindow();
    EXPECT_TRUE(Shows("currentRecruitCntLabel", "0"));

    // Even at 20 each, the hundred diamonds pay for all three spins of this test.
    for (const float seconds : {0.2f, 1.0f}) {  // it still turns when the windows go, or has just stopped
        Tap("recruitOneBtn");
        ASSERT_TRUE(Find("TurnTableUI"));
        // The fresh lists already hold the prize, so showing it after the battle must not book it
        // twice.
        MainUIController::instance->ReSendInitMsg();  // the lists hold what it will stop at
        Wait(seconds);
        IsCalledToBattle();
        EXPECT_FALSE(Find("ItemPanel"));
        EndBattle(BattleResult::Lose);
        LeaveBattle();
        CloseAwardWindow();
        ClosePopups();
        OpenLuckyRecruit();
    }
}

}  // namespace
}  // namespace ZQ
