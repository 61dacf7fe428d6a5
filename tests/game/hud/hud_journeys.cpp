// A battle played with the mouse.

#include <algorithm>
#include <random>

#include "base/format.h"
#include "base/text.h"
#include "battle/frame/lock_step_helper.h"
#include "battle/frame/path_helper.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/building_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate.h"
#include "battle/units/character_mgr.h"
#include "data/tables/cards.h"
#include "data/tables/modes.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "engine/input.h"
#include "engine/render.h"
#include "engine/widget.h"
#include "game/guide/battle_guide_mgr.h"
#include "game/hud/battle_ui_mgr.h"
#include "game/hud/camera_mgr.h"
#include "game/match/character_look.h"
#include "game/match/sub_strate_component.h"
#include "game/match/sub_strate_mgr.h"
#include "game/modes/academy/war_academy_game_mgr.h"
#include "guide/student.h"
#include "hand/other_game.h"
#include "hud/board_steps.h"
#include "journey.h"
#include "match/battle_steps.h"

namespace ZQ {
namespace {

// Cards of a new account's hand.
constexpr auto guardCard = "11001", shadeCard = "21003", wolfCard = "51011", heroCard = "71006";
constexpr engine::Vec3 emptyGround{6, 0, -5.4f};

Player& Own() { return *PlayerMgr::instance->ownPlayer(); }
// Adds the difference, which may be negative: going from 250 to 190 adds -60. The gold changes at
// once, without waiting for an order to run.
void SetOwnGold(int gold) { Own().AddGold(gold - Own().gold(), false); }
float ViewX() { return CameraMgr::instance->node()->position().x; }
float FillOf(const Path& path) { return Find(path)->Get<engine::Sprite>()->fill(); }
bool IsOnBoard(const std::string& prefab) { return engine::Node::Find("Prefab/" + prefab); }
// True while the slot waits for its building, so a finished one reads false here; where that
// matters, currentBuilding is asked too.
bool IsOrdered(int slot) { return SubStrateMgr::instance->Find(Slot(slot))->progressData().isWaitForBuildingFinish; }
std::string CardOn(int slot) { return Slot(slot).currentBuilding() ? Slot(slot).currentBuilding()->cardID() : ""; }

// Until the bar has gone too: the hand is free again.
testing::AssertionResult Stands(int slot, const std::string& cardID) {
    // The building has the card's id without the seat in front: the hand's 11001 stands as 1001.
    // An empty cardID waits for the slot to be free, as after a sale. The failure says what the
    // slot holds instead.
    if (!Until([&] { return CardOn(slot) == cardID; }, 5))
        return testing::AssertionFailure() << "slot " << slot << " holds \"" << CardOn(slot) << '"';
    return Gone("battleProgress");
}

// Beyond the rules, which the server's own player does not check.
Character& PutUnit(const Player& player, const char* cardID, engine::Vec3 at) {
    // Units start on cells, so the place is turned into the cell there and its height is dropped.
    AStarNode* cell = PathHelper::GetAstarNode(FixedVector3(at.x, 0, at.z));
    Player* owner = PlayerMgr::instance->GetPlayerByNumberID(player.numberID());
    return *CharacterMgr::instance->CreateCharacter(owner, cell, SDCard::GetElement(cardID));
}

const Player& Foe() { return *PlayerMgr::instance->GetPlayerBySeat(static_cast<PlayerSeat>(2)); }

bool Glows(const Character& unit) {
    const engine::Node* figure = dynamic_cast<const CharacterLook&>(unit.look()).model();
    return figure->Below<engine::SkinnedMeshRenderer>()->material()->number("_ColorRange") > 0;
}

bool IsSeen(const Character& unit) {
    const engine::Node* figure = dynamic_cast<const CharacterLook&>(unit.look()).model();
    // A unit without a figure counts as unseen, while Glows needs one. The fog works by layer: a
    // hidden figure still exists, but lies on FogOfWar.
    return figure && figure->layer() != engine::Layer::FogOfWar;
}

bool LessonAllows(const std::string& button) {
    // Both are needed: no guided step may be running, and the lesson must have released this very
    // button.
    return !BattleGuideMgr::instance->isInGuide() && BattleGuideMgr::instance->CheckBtnCanClick(button);
}

// The popup lives only as long as the finger is down, so text and picture are taken before
// Release, and afterwards it must be gone. The caller goes on with a lifted finger.
void ExpectWhileHeld(const Path& target, const Path& popup, const std::string& text) {
    Hold(target, 0.5f);
    EXPECT_TRUE(Mentions(popup, text));
    Picture(popup.text);
    Release();
    EXPECT_FALSE(Find(popup)) << popup.text;
}

class Hud : public Journey {
protected:
    Hud() { SkipBalance("it ends in the battle"); }
    static void Begin() {
        LogIn();
        StartLadderBattle();
        Wait(1.5f);  // the banner that opens it
    }
};

// The three ways are dragging a card to a slot, tapping the card and then the slot, and tapping
// the slot and then the card. Each ends with Stands, which also waits until the hand is free for
// the next. The three troops then take 3 of the 4 places.
TEST_F(Hud, BuildsInThreeWays) {
    Begin();
    SetOwnGold(2000);
    CarryTo(guardCard, PlaceOfSlot(5008));
    Picture("card over a slot");
    Release();
    EXPECT_EQ(PictureOf("battleProgress/icon"), "card_001");
    Picture("ordered");
    EXPECT_TRUE(Stands(5008, "1001"));

    Tap(shadeCard);
    EXPECT_TRUE(Sees(Str(shadeCard, "/outline")));
    TapGround(PlaceOfSlot(3008) - engine::Vec3(0, 0, 0.35f));  // its lower edge, behind the first building
    EXPECT_TRUE(Stands(3008, "1003"));
    EXPECT_FALSE(Find("outline"));

    TapSlot(7006);
    Tap(wolfCard);
    EXPECT_TRUE(Stands(7006, "1011"));
    EXPECT_TRUE(Shows("population", "3 / 4"));
    EXPECT_TRUE(Shows("selfPlayerInfo/gold", Str(Own().gold())));
}

// Slots change their colour while a card is dragged. The building that was ordered first is made
// to appear in the middle of the second drag, and when that drag ends, its slot must have the
// plain colour again although something stands there now.
TEST_F(Hud, ASlotThatIsBuiltOnDuringTheNextDragIsNoLongerGreen) {
    Begin();
    SetOwnGold(2000);
    const auto colourOf = [](int slot) {
        const SubStrateComponent* shown = SubStrateMgr::instance->Find(Slot(slot));
        return shown->node()->Below<engine::PictureRenderer>()->material()->colour("_TintColor");
    };
    const Colour plain = colourOf(5008);
    CarryTo(guardCard, PlaceOfSlot(5008));
    EXPECT_NE(colourOf(5008), plain);
    Release(0);
    TapGround(PlaceOfSlot(7008), 0);  // the order's bar gives way, and the hand is free again
    CarryTo(shadeCard, PlaceOfSlot(3008));
    // Ends the test if the building came too early, for then it would not appear during the drag
    // and the rest would prove nothing.
    ASSERT_EQ(CardOn(5008), "");
    EXPECT_NE(colourOf(5008), plain);
    EXPECT_TRUE(Stands(5008, "1001"));
    Release();
    EXPECT_EQ(colourOf(5008), plain);
}

// Clicks with so little between them that no order has run yet. What it takes is as good as gone.
constexpr float soon = 0.1f;
void BuildSoon(const char* card, int slot) {
    Tap(card, soon);
    TapGround(PlaceOfSlot(slot), soon);
}

TEST_F(Hud, BuildsForAHurriedPlayerWhatHeChose) {
    Begin();
    // The shade at 7004 is what gets refused each time; only the reason changes, from gold to
    // population.
    const auto isRefused = [](const char* why) {
        BuildSoon(shadeCard, 7004);
        EXPECT_TRUE(Toast(why));
        EXPECT_FALSE(IsOrdered(7004));
        EXPECT_TRUE(Gone("TipsFrame"));  // no other is shown meanwhile
    };
    // 190 pays for the guard but not for the shade after it. The guard's order has not run yet, so
    // its price must already be counted.
    SetOwnGold(190);
    BuildSoon(guardCard, 3004);
    isRefused("IDS_NotEnoughMoney");

    // Gold is plenty now, so room is what runs out: guard, shade, guard and wolf fill 4 of 4
    // places, and the fifth is refused although the last orders have only just been given.
    SetOwnGold(2000);
    BuildSoon(shadeCard, 3006);  // once more
    TapGround(PlaceOfSlot(3008), soon);
    Tap(guardCard, soon);
    Tap("Rush", soon);
    BuildSoon(wolfCard, 5004);
    isRefused("IDS_NoPopulation");
    EXPECT_TRUE(Stands(3004, "1001"));
    EXPECT_TRUE(Stands(3006, "1003"));
    EXPECT_TRUE(Stands(3008, "1001"));
    EXPECT_TRUE(Stands(5004, "1011"));
}

// The last click comes after an order has run.
void ClickThrice(const Path& card) {
    // Found once, so that all three clicks hit the same spot, whatever card lies there by then.
    const engine::Vec2 at = Reach(card);
    for (int click = 0; click < 3; ++click) {
        TapAt(at, 0.2f);
        EXPECT_FALSE(Find("outline")) << "the card is chosen for the next slot";
    }
}

TEST_F(Hud, ADoubleClickBuysOnce) {
    for (const char* quick : {"keyFrameRange", "clientStartDelay"}) Set(quick, "3");  // as in content/settings.txt
    Begin();
    SetOwnGold(2000);
    TapGround(PlaceOfSlot(3004), soon);
    ClickThrice(guardCard);
    // If one of the extra clicks had left the card chosen, this tap would order a second guard.
    TapGround(PlaceOfSlot(3006), soon);
    EXPECT_FALSE(IsOrdered(3006));
    Tap(guardCard, soon);
    TapGround(PlaceOfSlot(3008), soon);
    Tap(guardCard, soon);  // as soon again, but for another slot
    for (const int slot : {3004, 3006, 3008}) EXPECT_TRUE(Stands(slot, "1001"));

    TapOwnCastle();
    // Three clicks buy one step. Those that come after it has run fall on the card of the next
    // step and must not buy that as well; only a new round of clicks does.
    ClickThrice("01010");
    EXPECT_EQ(TextOf("crystalLvlLabel"), "1");
    EXPECT_FALSE(Find("battleProgress")) << "the next step has been ordered, too";
    ClickThrice("02010");
    EXPECT_TRUE(Shows("crystalLvlLabel", "2")) << "who goes on clicking wants it";
}

// The drop of a guard and the tap on the same card are 0.05 seconds apart. Both are meant, so both
// slots must be built on.
TEST_F(Hud, AClickSoonAfterADragIsNoDoubleClick) {
    Begin();
    SetOwnGold(2000);
    CarryTo(guardCard, PlaceOfSlot(5008));
    Release(0.05f);
    BuildSoon(guardCard, 3008);
    for (const int slot : {5008, 3008}) EXPECT_TRUE(Stands(slot, "1001"));
}

TEST_F(Hud, SpendsNoGoldTwiceOnCastleAndTroops) {
    Begin();
    // 217 is enough for the castle's step alone. The guard is chosen before that step has had time
    // to run and must be refused already.
    SetOwnGold(217);
    TapOwnCastle();
    Tap("01010", soon);
    Tap("returnBtn", soon);
    BuildSoon(guardCard, 7004);
    EXPECT_TRUE(Toast("IDS_NotEnoughMoney"));
    EXPECT_FALSE(IsOrdered(7004));

    // The other way round: of 400 the guard's price is set aside first, and the step 02010 no
    // longer fits.
    SetOwnGold(400);
    BuildSoon(guardCard, 7004);
    TapGround(PlaceOfOwnCastle(), soon);
    Tap("02010", soon);
    EXPECT_TRUE(Until([] { return CardOn(7004) == "1001"; }));
    Wait(0.3f);
    // With 400 again the same card must work at once: the refused click may not count as the first
    // of a double click. crystalCardID reads 3010 once the step 2010 is taken.
    SetOwnGold(400);
    Tap("02010", soon);
    EXPECT_TRUE(Until([] { return Own().crystalCardID() == "3010"; }, 1)) << "it waits for what was refused";
}

TEST_F(Hud, OrdersOneHeroOnly) {
    Begin();
    const BattleMgr& battle = *BattleMgr::instance;
    ASSERT_TRUE(Until([&] { return battle.curWave() >= battle.spawnHeroWave(); }, 90));
    SetOwnGold(2000);
    BuildSoon(heroCard, 3004);
    // The second order comes while the first is still waiting. Slot 3004 has no hero on it yet,
    // but the one that is coming must count.
    BuildSoon(heroCard, 3006);
    EXPECT_TRUE(Toast("IDS_OneHero"));
    EXPECT_FALSE(IsOrdered(3006));
}

// What was ordered comes through while the finger is down.
TEST_F(Hud, AClickBuysOnlyWhatWasPressed) {
    Begin();
    SetOwnGold(2000);
    const auto clickWhileItChanges = [](const Path& card) {
        const engine::Vec2 at = Reach(card);
        // At 0.1s the order is about to run, so the finger goes down on the old card and comes up
        // after the card has gone. Neither the old card nor what lies there now may be bought by
        // that.
        EXPECT_TRUE(Shows("battleProgress/sec", "0.1s"));
        PressAt(at);
        EXPECT_TRUE(Gone(card));
        Release();
    };
    Tap("exchange", 0);
    TapGround(PlaceOfSlot(3004), 0);
    clickWhileItChanges(guardCard);
    EXPECT_FALSE(IsOrdered(3004) || Slot(3004).currentBuilding());

    TapOwnCastle();
    Tap("01010", 0);
    clickWhileItChanges("01010");
    Wait(0.5f);
    EXPECT_EQ(TextOf("crystalLvlLabel"), "1");
}

TEST_F(Hud, ACardThatTheNextHandHasTooStaysChosen) {
    Begin();
    SetOwnGold(2000);
    Tap("exchange", 0.1f);
    // Chosen while the redraw is still waiting. The new hand has a wolf as well, and the choice
    // has to pass over to it; that the guard is gone shows that the hand has really changed.
    Tap(wolfCard);
    EXPECT_TRUE(Gone("battleProgress"));
    EXPECT_FALSE(Find(guardCard));
    TapSlot(3004);
    EXPECT_TRUE(Stands(3004, "1011"));
}

TEST_F(Hud, SaysWhyItDoesNotBuildAndKeepsTheCard) {
    Begin();
    const engine::Vec2 inHand = Reach(guardCard);
    // Whichever card is refused, the guard must lie where it lay before: a refusal neither takes a
    // card away nor shifts the hand.
    const auto isRefused = [&](const char* card, const char* why) {
        DragToSlot(card, 3004);
        EXPECT_TRUE(Toast(why));
        EXPECT_FALSE(IsOrdered(3004));
        EXPECT_EQ(Reach(guardCard), inHand);
        EXPECT_FALSE(SubStrateMgr::instance->currentSelectedSubstrate()) << "the next card is not meant for it";
        Wait(2);
    };
    isRefused(heroCard, "IDS_CanNotBuildHero");
    EXPECT_TRUE(Shows(Str(heroCard, "/heroLeftWave"), "3"));

    SetOwnGold(0);
    Frame();
    EXPECT_GT(FillOf(Str(guardCard, "/mask")), 0.8f);
    isRefused(guardCard, "IDS_NotEnoughMoney");

    // With gold for everything, four troops use up the 4 places, so the fifth can fail only for
    // want of room.
    SetOwnGold(2000);
    ASSERT_EQ(BuildTroops(4), 4);
    ASSERT_TRUE(Slot(3004).currentBuilding());
    DragToSlot(guardCard, 7008);
    EXPECT_TRUE(Toast("IDS_NoPopulation"));
    EXPECT_FALSE(IsOrdered(7008));
}

TEST_F(Hud, ACardThatComesBackBuildsNothing) {
    Begin();
    const engine::Vec2 inHand = Reach(guardCard);
    // Carried out over a slot and back again: a card dropped at its old place is a change of mind,
    // neither an order nor a choice of slot.
    CarryTo(guardCard, PlaceOfSlot(5006));
    MoveTo(inHand);
    Release();
    EXPECT_FALSE(IsOrdered(5006));
    EXPECT_FALSE(SubStrateMgr::instance->currentSelectedSubstrate());

    // As when a step of the tutorial begins.
    CarryTo(guardCard, PlaceOfSlot(5006));
    // The hand disappears while the card is held, so the drag has to be broken off there. The
    // Release that follows may not build, and the card must be back in its place once the hand is
    // shown again.
    BattleUIMgr::instance->HideCurrentBottomWindow();
    Release();
    BattleUIMgr::instance->ShowCurrentBottomWindow();
    EXPECT_FALSE(IsOrdered(5006));
    EXPECT_FALSE(IsOnBoard("Character/TinGuard")) << "the figure under the finger";
    EXPECT_EQ(Reach(guardCard), inHand);
    TapSlot(3004);
    EXPECT_TRUE(SubStrateMgr::instance->currentSelectedSubstrate()) << "the picker hears again";
}

TEST_F(Hud, ExplainsUpgradesAndSellsABuilding) {
    Begin();
    ExpectWhileHeld(shadeCard, "battleCardInfoUI", "IDS_Card_003");
    EXPECT_FALSE(Find("outline")) << "a long press is no tap";
    DragToSlot(guardCard, 5006);
    ASSERT_TRUE(Stands(5006, "1001"));

    TapGround(PlaceOfSlot(5006) + engine::Vec3(0, 0.7f, 0));  // its head
    EXPECT_TRUE(Shows("bottomUpgradeUI/hpLabel", "320"));
    ExpectWhileHeld("bottomUpgradeUI/atkTypeIcon", "atkInfo", "100%");
    ExpectWhileHeld("bottomUpgradeUI/armorTypeIcon", "armorInfo", "IDS_iron");
    ExpectWhileHeld("bottomUpgradeUI/portrait", "btnInfo", "IDS_Card_001_Info");
    ExpectWhileHeld("bottomUpgradeUI/skillButtons[0]", "battleSkillInfo", "IDS_Skill_Stun_001");
    ExpectWhileHeld("SoldButton", "btnInfo", "IDS_Sold_Total_Button");
    EXPECT_TRUE(Shows("SoldButton/soldPrice", "120"));
    EXPECT_FALSE(IsOrdered(5006)) << "who reads does not sell";

    // The card 11002 turns the 1001 on the slot into a 1002. That one has no further upgrade,
    // which noBranch says.
    Tap("bottomUpgradeUI/11002");
    EXPECT_TRUE(Stands(5006, "1002"));
    EXPECT_TRUE(Sees("noBranch"));
    Tap("SoldButton");
    EXPECT_TRUE(Stands(5006, ""));
    EXPECT_TRUE(Sees("Bottom_Build"));
    EXPECT_FALSE(SubStrateMgr::instance->currentSelectedSubstrate())
        << "the next card that is tapped would be built there";
}

TEST_F(Hud, RaisesTheCrystalToItsTop) {
    Begin();
    TapOwnCastle();
    EXPECT_TRUE(Shows("crystalLvlLabel", "0"));
    EXPECT_TRUE(Shows("goldSpeed", "+12/s"));
    ExpectWhileHeld("01010", "battleSkillInfo", "IDS_Card_010");
    // Each step puts the next card in place of the last: 01010 at level 0, 02010 at level 1, and
    // none at level 2, where 03010 must not appear.
    Tap("01010");
    EXPECT_EQ(PictureOf("battleProgress/icon"), "card_010");
    Picture("the castle");
    const std::string hint = "bottomHomeBaseUI{" + Text("IDS_Hud_CrystalHint") + "}";
    EXPECT_TRUE(Shows("crystalLvlLabel", "1"));
    EXPECT_TRUE(Find(hint));
    Tap("02010");
    EXPECT_TRUE(Shows("crystalLvlLabel", "2"));
    EXPECT_TRUE(Sees("atTop"));
    EXPECT_FALSE(Find("03010") || Find(hint));
    TapGround(emptyGround);
    EXPECT_TRUE(Sees("Bottom_Build"));
}

TEST_F(Hud, BuildsAMercenaryAndGetsTheHandBack) {
    Begin();
    Tap("MercenaryBtn");
    Picture("mercenaries");
    DragToSlot("51007", 7004);
    EXPECT_TRUE(Stands(7004, "1007"));
    Tap("returnBtn");
    // Row 9 is a crystal's slot. This battle has no cards for it, so the usual hand has to stay,
    // and a guard can be built there.
    TapSlot(9004);
    EXPECT_TRUE(CanTouch(guardCard)) << "without crystal cards the hand stays";
    Tap(guardCard);
    EXPECT_TRUE(Stands(9004, "1001"));

    // Selected while the mercenary still stands, so that the slot empties under an open window. He
    // leaves by himself, and the hand has to come back without a tap.
    TapSlot(7004);
    EXPECT_TRUE(Sees("SoldButton"));
    ASSERT_TRUE(Until([] { return CardOn(7004).empty(); }, 60));
    EXPECT_TRUE(Sees(guardCard)) << "it has marched";
    EXPECT_FALSE(Find("SoldButton"));

    TapSlot(9004);
    EXPECT_TRUE(Sees("bottomUpgradeUI/11002"));
    EXPECT_FALSE(Find("SoldButton")) << "nothing is sold from a crystal's slot";
}

TEST_F(Hud, TheHandFollowsTheKindOfSlot) {
    LogIn();
    StartStage(0, 5);
    ASSERT_TRUE(FollowUntil([] { return LessonAllows("battleHelpBtn"); }));
    TapSlot(9004);
    EXPECT_TRUE(Sees("Bottom_Build/01010"));
    EXPECT_FALSE(Find(wolfCard));
    TapSlot(3004);
    EXPECT_TRUE(Find(wolfCard));
    // The redraw is still waiting when the crystal's slot is chosen. When it runs, it must not lay
    // troop cards into a hand that shows crystal cards.
    Tap("exchange", 0);
    TapSlot(9004);
    EXPECT_TRUE(Gone("battleProgress"));
    EXPECT_FALSE(Find(wolfCard)) << "a troop would stand there for good";
    SetOwnGold(Own().gold() + 200);
    Tap("Bottom_Build/01010");
    EXPECT_TRUE(Sees("Bottom_Build/02010")) << "with the price of the next step";
    TapGround(emptyGround);
    CarryTo(wolfCard, PlaceOfSlot(9004));
    EXPECT_TRUE(Find(wolfCard)) << "no refill under a drag";
    MoveTo(OnScreen(emptyGround));
    Release();

    ASSERT_TRUE(FollowUntil([] {
        return std::ranges::any_of(BuildingMgr::instance->buildingList(),
                                   [](const auto& building) { return building->cardID() == "1007"; });
    })) << "the lesson's mercenary";
    EXPECT_TRUE(Sees("Bottom_Build"));

    ASSERT_TRUE(FollowUntil([] { return !BattleGuideMgr::instance->curAction(); }));
    const auto& troops = BuildingMgr::instance->buildingList();
    const auto king = std::ranges::find(troops, "1006", [](const auto& building) { return building->cardID(); });
    TapSlot((*king)->subStrate()->id());
    EXPECT_TRUE(Sees("SoldButton"));
    EXPECT_FALSE(Find("SoldButton/soldPrice")) << "nobody sells a hero";
}

TEST_F(Hud, AimsAndCastsASkill) {
    Begin();
    Tap("skillbtn");
    EXPECT_TRUE(Shows("switchCardBtnText", "IDS_Btn_HeroCard"));
    ExpectWhileHeld("1101", "skillCardInfo", "IDS_Skill_Dot_101");
    const engine::Vec2 inHand = Reach("1101");
    // Half a unit from each of the two below, at x = 6 and x = 7. The skill reaches both alike, so
    // only their side can decide which one glows.
    const engine::Vec3 aim{6.5f, 0, -2.5f};
    const Character& own = PutUnit(Own(), "1012", {6, 0, -2.5f});
    const Character& foe = PutUnit(Foe(), "1012", {7, 0, -2.5f});
    CarryTo("1101", aim);
    Wait(0.3f);
    EXPECT_TRUE(Glows(foe));
    EXPECT_FALSE(Glows(own));
    Picture("aiming");
    MoveTo(inHand);
    Release();
    EXPECT_FALSE(Glows(foe));
    EXPECT_FALSE(IsOnBoard("Effect/SkillRange"));

    Own().CostCrystal(Own().crystal());
    DragToGround("1101", aim);
    EXPECT_TRUE(Toast("IDS_Crystal_Not_Enough"));
    EXPECT_FALSE(IsOnBoard("Effect/SkillRange"));

    Own().AddCrystal(60);
    CarryTo("1101", aim);
    Release(0);
    EXPECT_TRUE(IsOnBoard("Effect/SkillRange")) << "until the command runs";
    EXPECT_TRUE(Until([] { return !IsOnBoard("Effect/SkillRange"); }, 3));
    EXPECT_LT(Own().crystal(), 60);
    EXPECT_EQ(Reach("1101"), inHand);

    TapSlot(3004);
    EXPECT_TRUE(Sees(guardCard)) << "a slot brings the troops back";
}

TEST_F(Hud, RushesWaitsAndRedraws) {
    Begin();
    Tap("rushTip");
    EXPECT_TRUE(Shows("tipsLabel", "IDS_Rush_Tip"));
    // For each button: the marker that goes once the order has run, the cover that is then nearly
    // full, and the picture on the bar. Rush is checked against waitCD and Wait against rushCD;
    // exchange has a cover of its own.
    const struct {
        const char *button, *marker, *cover, *icon;
    } orders[] = {{"Rush", "rushTip", "waitCD", "speedup"},
                  {"Wait", "waitTip", "rushCD", "speeddown"},
                  {"exchange", "refreshTip", "refreshBtnCD", "exchangecard"}};
    for (const auto& order : orders) {
        SCOPED_TRACE(order.button);
        // An order locks the buttons for a time, so both locks must be open before the next round.
        ASSERT_TRUE(Until([] { return Own().CheckRushCD() && Own().CheckCanRefresh(); }));
        Tap(order.button, 0.1f);
        EXPECT_EQ(PictureOf("battleProgress/icon"), order.icon);
        EXPECT_FALSE(CanTouch(order.button));
        EXPECT_TRUE(Gone("battleProgress"));
        EXPECT_TRUE(Gone(order.marker));
        EXPECT_GT(FillOf(order.cover), 0.8f);
    }
    ExpectWhileHeld("Rush", "btnInfo", "IDS_Rush_Tip");
    EXPECT_FALSE(Find("battleProgress"));
}

TEST_F(Hud, MovesTheView) {
    Begin();
    const float home = ViewX();
    // A drag of 100 pixels to the left moves the view to the right. After half a second at rest
    // the release has no speed to pass on, so the view must stay exactly where it is; the longer
    // drag below is let go in motion and glides.
    PressAt(At(800, 450));
    MoveTo(At(700, 450));
    const float dragged = ViewX();
    EXPECT_GT(dragged, home + 1);
    Wait(0.5f);
    Release();
    EXPECT_EQ(ViewX(), dragged) << "a pointer at rest holds the view";

    PressAt(At(800, 450));
    MoveTo(At(600, 450));
    const float thrown = ViewX();
    Release(1);
    EXPECT_GT(ViewX(), thrown + 1) << "it glides";
    Tap("backHome");
    EXPECT_TRUE(Gone("backHome"));
    EXPECT_TRUE(Until([&] { return std::abs(ViewX() - home) < 0.2f; })) << "all the way to where the battle began";

    // A card held near the right edge, at x = 1250 of 1334, pushes the view along until it stops
    // at the bound.
    PressAt(Reach(wolfCard));
    MoveTo(At(1250, 450));
    Wait(3);
    EXPECT_EQ(ViewX(), CameraMgr::instance->rightBound);
    Release();

    const Character& scout = PutUnit(Own(), "1012", {2, 0, -1});
    Tap("LookRight");
    Wait(2);
    EXPECT_NEAR(ViewX(), scout.pos().x.NormalizeToFloat(), 1.5);
    EXPECT_FALSE(Find("LookRight"));

    // The order just given keeps the hand busy, so the wolf pressed next cannot be lifted, and its
    // way across the screen must not move the view.
    CarryTo(guardCard, PlaceOfSlot(5008));
    Release();
    const float building = ViewX();
    PressAt(Reach(wolfCard));
    MoveTo(At(500, 450));
    EXPECT_EQ(ViewX(), building) << "a card that cannot be carried yet does not push the board";
    Release();

    const Character& guard = PutUnit(Foe(), "1012", {17, 0, -4});
    Wait(0.1f);
    EXPECT_FALSE(IsSeen(guard));
    // Kept from before the end: the tap comes 0.06 seconds after the win, when the controls are
    // still sliding out, and must not bring a bottom window back.
    const engine::Vec2 hire = Reach("MercenaryBtn");
    DecideBattle(BattleResult::Win);
    Wait(0.06f);  // while it slides away
    TapAt(hire, 2);
    EXPECT_TRUE(IsSeen(guard)) << "the fog has lifted";
    EXPECT_GT(ViewX(), 17.5f) << "at the castle that falls";
    EXPECT_FALSE(Find("Bottom_Build") || Find("bottomSkillInfoUI"));
    Picture("the castle falls");
}

TEST_F(Hud, FollowsTheBattleAndAUnit) {
    Begin();
    EXPECT_TRUE(Shows("turn", "IDS_PrepareRound"));
    BuildTroops(3);
    EXPECT_TRUE(Sees("oneSecondLeft"));
    EXPECT_TRUE(Shows("RoundTip", Format(Text("IDS_RoundStart"), 1)));
    EXPECT_TRUE(Shows("turn", Format(Text("IDS_RoundStart"), 1)));
    Wait(1.6f);
    DragViewTo(9);
    // The device's clock jumps by ten minutes in the middle of a wave. Figures that were moved by
    // that clock would run away from their units; the check below allows them less than 1.
    MoveDate(10 * minute);  // somebody sets it right
    Wait(2);
    EXPECT_LT(FurthestStray(), 1);
    Picture("the first wave");

    Character& unit = PutUnit(Own(), "1012", {5.5f, 0, -5});
    // Invincible, so that only the 100 taken below change its life: 620 - 100 = 520.
    unit.SetInvincible(true);
    TapUnit(unit);
    EXPECT_TRUE(Mentions("bottomCharacterUI/hpLabel", "620 / "));
    unit.RemoveHP(100);
    unit.ChangeAtk(12);
    EXPECT_TRUE(Mentions("bottomCharacterUI/hpLabel", "520 / "));
    EXPECT_TRUE(Mentions("bottomCharacterUI/atk", "+ 12"));
    EXPECT_TRUE(Sees("HpBarPanel/selfSlider"));
    Picture("a unit");

    Own().team()->RemoveHP(7);
    EXPECT_TRUE(Shows("selfPlayerInfo/hpText", Str(Own().team()->hp(), " / 50")));
    Tap("returnBtn");
    PutUnit(Own(), "1011", {18.5f, 0, -2.5f}).SetInvincible(true);
    ASSERT_TRUE(Until([] { return Find("FirstBlood"); }, 10)) << "a breakthrough is announced";
    const engine::Node* banner = Find("FirstBlood")->Below<engine::Sprite>()->node();
    // The lower edge lies 52 below the middle of the banner. y grows upwards on the screen, so an
    // edge that is higher than slot 3004 leaves the slots free.
    const float lowerEdge = engine::Camera::UI()->WorldToScreen(banner->ToWorld({0, -52, 0})).y;
    DragViewTo(3.5f);
    Picture("a breakthrough");
    EXPECT_GT(lowerEdge, OnScreen(PlaceOfSlot(3004)).y) << "it hides slots";
    Hold(guardCard);
    Picture("a breakthrough while a card is read");
    Release();

    // More than the 50 there can be, so the text has to stop at 0 and not go below.
    Own().team()->RemoveHP(60);
    EXPECT_EQ(TextOf("selfPlayerInfo/hpText"), "0 / 50");
}

TEST_F(Hud, AnnouncesAWaveAndABreakthroughOneAfterTheOther) {
    Begin();
    int waves = 0, breakthroughs = 0;
    // 100 rounds of 0.3 seconds make 30 seconds, and every 3 seconds another unit is sent to break
    // through, so the two banners have many chances to meet.
    for (int i = 0; i < 100; ++i) {
        if (i % 10 == 0) PutUnit(Own(), "1011", {18.5f, 0, -2.5f}).SetInvincible(true);
        Wait(0.3f);
        waves += Find("RoundTip") != nullptr;
        breakthroughs += Find("FirstBlood") != nullptr;
        ASSERT_FALSE(Find("RoundTip") && Find("FirstBlood"));
    }
    // Both must have been seen at least once, or never seeing them together would prove nothing.
    EXPECT_GT(std::min(waves, breakthroughs), 0);
}

TEST_F(Hud, ABeamAndADrainAreSeenAsLongAsTheyLast) {
    Begin();
    DragViewTo(9);
    const struct {
        const char *card, *effect;
        float z;
    } casters[] = {{"1006", "KeyBeam", -0.5f}, {"1028", "MasterBeam", -2.5f}, {"1007", "BearHug", -4.5f}};
    for (const auto& caster : casters) {
        SCOPED_TRACE(caster.effect);
        PutUnit(Own(), caster.card, {7, 0, caster.z});
        Character& foe = PutUnit(Foe(), "1012", {9, 0, caster.z});
        const auto isSeen = [&] { return IsOnBoard(Str("Effect/", caster.effect)); };
        EXPECT_TRUE(Until(isSeen, 30));
        Wait(0.8f);
        Picture(caster.effect);
        foe.Dead();  // or the bear would seize it again at once
        EXPECT_TRUE(Until([&] { return !isSeen(); }, 3));
    }
}

TEST_F(Hud, AGiantIsLargerThanItsComrades) {
    Begin();
    const auto sizeOf = [](const char* card, float x) {
        return dynamic_cast<const CharacterLook&>(PutUnit(Own(), card, {x, 0, -2.5f}).look()).model()->localScale().x;
    };
    EXPECT_GT(sizeOf("1012", 6), 1.2f * sizeOf("1001", 7));
}

TEST_F(Hud, TheFogHidesEnemiesAndNobodyElse) {
    Begin();
    DragViewTo(14);
    // Two foes in the fog: one is tapped through it, the other dies in it, and the figure that
    // falls must stay hidden too.
    Character &hidden = PutUnit(Foe(), "1012", {15, 0, -0.5f}), &falling = PutUnit(Foe(), "1012", {15, 0, -2.5f});
    TapUnit(hidden);
    EXPECT_FALSE(Find("bottomCharacterUI"));
    falling.Dead();
    Wait(1.5f);
    EXPECT_FALSE(IsSeen(falling));

    // The same unit at the same spot changes sides: now it must come out of the fog and answer a
    // tap.
    hidden.ChangeOwner(&Own());
    Wait(0.1f);
    TapUnit(hidden);
    EXPECT_TRUE(Find("bottomCharacterUI")) << "it has been won over";
}

TEST_F(Hud, PointsANewPlayerToTheCounterOfAnEnemy) {
    Begin();
    // Puts the skills in place of the troops, so that the card to point at is not on the screen.
    // The second tap below brings it back while the foe is still there, and only then the hint may
    // come.
    Tap("skillbtn");
    PutUnit(Foe(), "1012", {8, 0, -2.5f});
    Wait(1);
    EXPECT_FALSE(Find("characterHelpTips")) << "its card is not shown";
    Tap("skillbtn");
    EXPECT_TRUE(Shows("characterHelpTips", "IDS_Counter_Wall"));
    Wait(aMoment);
    EXPECT_EQ(Find("characterHelpTips/finger")->position(), Find("61012")->position());
    Picture("a hint");
    EXPECT_TRUE(Gone("characterHelpTips", 3));
    Wait(0.2f);
    EXPECT_FALSE(Find("characterHelpTips")) << "once for each card";
}

TEST_F(Hud, PointsToNoCardThatWouldBeRefused) {
    Begin();
    PlayerMgr::instance->GetPlayerByNumberID(Foe().numberID())->AddGold(-1'000'000, false);  // he sends nobody himself
    SetOwnGold(2000);
    // Four guards fill the 4 places. A counter could not be built now, so none may be pointed to.
    for (const int slot : {5008, 3008, 7006, 5006}) {
        DragToSlot(guardCard, slot);
        ASSERT_TRUE(Stands(slot, "1001"));
    }
    SetOwnGold(0);
    PutUnit(Foe(), "1004", {10, 0, -2.5f});
    Wait(1);
    EXPECT_FALSE(Find("characterHelpTips")) << "there is no room for it";
    // The sale makes room, and the hint has to come after all, for the foe that was put down
    // before it.
    TapSlot(5006);
    Tap("SoldButton");
    EXPECT_TRUE(Shows("characterHelpTips", "IDS_Counter_Cloth"));
    EXPECT_TRUE(Gone("characterHelpTips"));

    const BattleMgr& battle = *BattleMgr::instance;
    PutUnit(Foe(), "1006", {10, 0, -2.5f});
    Wait(1);
    EXPECT_FALSE(Find("characterHelpTips")) << "heroes come later";
    ASSERT_TRUE(Until([&] { return battle.curWave() >= battle.spawnHeroWave(); }, 90));
    PutUnit(Foe(), "1006", {10, 0, -2.5f});
    EXPECT_TRUE(Shows("characterHelpTips", "IDS_Counter_Hero"));
    EXPECT_TRUE(Gone("characterHelpTips"));

    SetOwnGold(2000);
    // The hero takes the slot that the sale has freed. From now on a second one would be refused,
    // so the foe 1015 gets no hint.
    DragToSlot(heroCard, 5006);
    ASSERT_TRUE(Stands(5006, "1006"));
    PutUnit(Foe(), "1015", {10, 0, -2.5f});
    Wait(1);
    EXPECT_FALSE(Find("characterHelpTips")) << "a hero stands";
}

TEST_F(Hud, ALessonHidesForbidsAndRevealsControls) {
    LogIn();
    StartStage(0, 1);
    for (const char* hidden : {"Bottom_Build", "Rush", "Wait", "MercenaryBtn", "Talk"})
        EXPECT_FALSE(Find(hidden)) << hidden;
    Picture("a bare screen");
    ASSERT_TRUE(FollowUntil("Bottom_Build"));
    EXPECT_FALSE(Find("exchange"));
    ASSERT_TRUE(FollowUntil([] { return LessonAllows("battleHelpBtn"); }));

    Tap("battleHelpBtn");
    // The battle must stand still while the advice is read: a second later the frame is the same,
    // and after confirm the time runs at 1 again.
    const int frame = LockStepHelper::curFrame();
    Wait(1);
    EXPECT_EQ(LockStepHelper::curFrame(), frame);
    EXPECT_TRUE(Shows("battleHelp/tips", WarAcademyGameMgr::Current()->training()->TrainingTips.at(0)));
    Picture("advice");
    Tap("battleHelp/confirm", 0.1f);
    EXPECT_EQ(engine::Time().scale, 1);

    TapSlot(BuildingMgr::instance->buildingList().front()->subStrate()->id());
    EXPECT_TRUE(Sees("soldCover"));
    Tap("SoldButton");
    EXPECT_TRUE(Toast("IDS_DisableBtn_SoldButton"));
    Picture("a lesson");
    Tap("returnBtn");
    EXPECT_FALSE(Find("Rush")) << "what is hidden does not come back with the hand";
}

TEST_F(Hud, AdviceThatIsReadAsTheBattleEndsDoesNotStopTheEnd) {
    LogIn();
    StartStage(0, 1);
    ASSERT_TRUE(FollowUntil([] { return LessonAllows("battleHelpBtn"); }));
    Tap("battleHelpBtn");
    // Ends the lesson while the open advice holds the battle still. The end window must come all
    // the same and let itself be left.
    EndLessonAtOnce();
    LeaveEndWindow();
}

TEST_F(Hud, CastsShadowsOnceTheyAreSwitchedOn) {
    LogIn();
    Tap("SettingButton");
    Tap("shadowBtn");
    Tap("SettingPanel/closeBtn");
    StartLadderBattle();
    PutUnit(Own(), "1012", {6, 0, -1.5f});
    PutUnit(Own(), "1006", {7, 0, -4});
    BuildTroops(1);
    EXPECT_TRUE(engine::Keyword("SHADOW_ON"));
    EXPECT_TRUE(Find("Ground")->Get<engine::Renderer>()->material()->shader->receivesShadows);
    Picture("shadows");
}

TEST_F(Hud, ShowsItsSparePartsToDevelopers) {
    Set("scene", "Developer");
    Begin();
    PutUnit(Own(), "1005", {3, 0, -2.5f});
    Wait(1.1f);
    PressDeveloperButton("Spare parts of the HUD");
    EXPECT_TRUE(Shows("BattleSpareParts/characterName", "DrumShaman"));
    EXPECT_EQ(PictureOf("bottomCharacterUI/buffGrid"), "buff_drum");
    Wait(aMoment);
    Picture("spare parts");
}

TEST_F(Hud, SixteenChatsAreEnough) {
    Begin();
    PlayerMgr::instance->GetPlayerByNumberID(Foe().numberID())->RecvChatMsg(999);
    EXPECT_FALSE(Find("competitorTalk")) << "a phrase that does not exist";
    // Sixteen chats go through without a wait between them; the next try is answered with a toast
    // and opens no panel.
    for (int chat = 0; chat < 16; ++chat) {
        Tap("Talk", 0);
        Tap("TalkFace[1]", 0);
    }
    Tap("Talk");
    EXPECT_TRUE(Toast("IDS_Expression_CD"));
    EXPECT_FALSE(Find("talkPanel"));
}

TEST_F(Hud, AReplayShowsTheHandAndTakesNoOrders) {
    Begin();
    BuildTroops(1);
    EndBattle(BattleResult::Lose);
    LeaveBattle();
    ClosePopups();
    Tap("RecordButton");
    Tap("RecordCell/view");
    ASSERT_TRUE(Until([] { return Find(guardCard) && LockStepHelper::curFrame() > 0; }));
    for (const char* hidden : {"Rush", "Wait", "MercenaryBtn", "Talk"}) EXPECT_FALSE(Find(hidden)) << hidden;
    // The drag and the skill button are tried as in a real battle. Neither may order anything or
    // change the hand that the replay shows.
    DragToSlot(wolfCard, 7008);
    EXPECT_FALSE(IsOrdered(7008));
    Tap("skillbtn");
    EXPECT_TRUE(Find(guardCard));
    EXPECT_FALSE(Find("refreshTip"));
    Picture("a replay");
    TapOwnCastle();
    Tap("returnBtn");
    EXPECT_TRUE(Sees(guardCard)) << "looking is no dead end";
}

// Presses, holds and throws anywhere, with gold to spend: nothing may be left hanging.
TEST_F(Hud, SurvivesWildFingers) {
    Begin();
    // The fixed seed, and braces that draw x before y, give the same touches in each run, so the
    // number in a failure leads back to the touch.
    std::mt19937 random(7);
    const auto somewhere = [&](unsigned height) { return engine::Vec2{random() % 1334, random() % height}; };
    for (int touch = 0; touch < 400; ++touch) {
        // Refilled before each touch, so that orders can be paid and neither castle falls before
        // the 400 are done.
        SetOwnGold(1000);
        Own().team()->InitHP(50);
        Foe().team()->InitHP(50);
        PressAt(somewhere(touch % 2 ? 170 : 560));
        if (random() % 5 == 0) Wait(0.3f);
        if (random() % 3 == 0) MoveTo(somewhere(560));
        Release(0.04f);
        ASSERT_FALSE(CameraMgr::instance->isSkillDrag() || BattleUIMgr::instance->isDrag()) << touch;
        // Together they must make one: either the building hand is there or a window with a way
        // back, not both and not neither.
        ASSERT_EQ(FindAll("BattleUI/Bottom_Build").size() + FindAll("returnBtn").size(), 1u) << touch;
    }
    Wait(6);
    for (const char* popup :
         {"battleCardInfoUI", "battleSkillInfo", "skillCardInfo", "atkInfo", "armorInfo", "btnInfo"})
        EXPECT_FALSE(Find(popup)) << popup;
    EXPECT_FALSE(IsOnBoard("Effect/SkillRange"));
}

bool SeesOwnCastleOnTheLeft() { return OnScreen(PlaceOfOwnCastle()).x < engine::Engine::screenWidth() / 3; }
// The left side takes column 6 and the other side column 33, so row 3 means 3006 or 3033.
int OwnSlot(int row) { return row * 1000 + (Own().team()->teamNum() == TeamNum::team_left ? 6 : 33); }

TEST_F(Hud, TwoGamesSeeTheirOwnSideChatAndComeBack) {
    LogIn();
    OtherGame bob;
    bob.Do([] { LogIn(); });
    bob.Do([] { BeginLadderMatch(); });
    StartLadderBattle();
    bob.Do([] { AwaitBattle(); });
    EXPECT_TRUE(SeesOwnCastleOnTheLeft());
    EXPECT_TRUE(bob.Do([] { return SeesOwnCastleOnTheLeft(); }));

    Tap("Talk");
    Picture("phrases");
    Tap("TalkPhrase[2]");
    EXPECT_TRUE(Shows("ownTalk", "IDS_Taunt_3"));
    bob.Do([] {
        EXPECT_TRUE(Shows("competitorTalk", "IDS_Taunt_3"));
        Tap("Talk");
        Tap("TalkFace[0]");
        DragToSlot(guardCard, OwnSlot(3));
    });
    EXPECT_TRUE(Sees("competitorTalk/talkExpression"));
    // Bob has built on the one of the two slots that is not ours, so this waits for his order to
    // run in the first game.
    EXPECT_TRUE(Stands(OwnSlot(3) == 3006 ? 3033 : 3006, "1001"));
    Picture("chat");
    bob.Do([] { Picture("the other side"); });

    // The line is cut while the card is held, and the drop comes right after it, so the order can
    // get lost. Slot and bar must then be free again, and the wolf on row 7 shows that the battle
    // goes on.
    CarryTo(guardCard, PlaceOfSlot(OwnSlot(5)));
    Announce("not answered without a login");
    CutBattle();
    Release(0);
    EXPECT_TRUE(Until([] { return !IsOrdered(OwnSlot(5)); }));
    EXPECT_TRUE(Gone("battleProgress"));
    DragToSlot(wolfCard, OwnSlot(7));
    EXPECT_TRUE(Stands(OwnSlot(7), "1011"));
}

}  // namespace
}  // namespace ZQ
