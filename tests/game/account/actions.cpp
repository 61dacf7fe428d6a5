/*
 * Fills two tables of player actions for journeys that disturb them at chosen moments. An action's
 * prepare drives the client from the main screen to just before the touch that counts, and its act
 * makes that touch or fights the battle. Some helpers change the account on the server instead and
 * restart the client, so that it loads the new state at login. A second player without a game
 * lives in one shared variable: prepare brings him in, act may speak through him, and OthersLeave
 * must send him off after the test.
 */
#include "account/actions.h"

#include <optional>

#include "base/text.h"
#include "battle/frame/fight_common_mgr.h"
#include "data/tables/general.h"
#include "game/account/accout.h"
#include "game/guild/consortia_controller.h"
#include "guide/student.h"
#include "hand/places.h"
#include "match/battle_steps.h"
#include "modes/tower_steps.h"
#include "net/messages/card.h"
#include "net/messages/championship.h"
#include "net/messages/fight.h"
#include "net/messages/friend.h"
#include "net/messages/guild.h"
#include "net/messages/shop.h"
#include "net/messages/tower.h"
#include "net/messages/training.h"
#include "server/career.h"
#include "server/championship.h"
#include "server/friend.h"
#include "server/guild.h"
#include "server/holdings.h"
#include "server/mission.h"
#include "server/outside_player.h"
#include "server/world.h"

namespace ZQ {
namespace {

using namespace Protocol::ServerInterFace;
using namespace SceneConnector;

// Signs up through the panels and then books the wins on the server. With 0 the client stays on
// ChampionshipGamePanel, where matchBtn is; with more it ends after a restart and a tap on
// Adventure_Mode. The count decides which stop can be touched: CupsWheel enters with 3 for stop3,
// CupStop with 4 for stop4.
void EnterCup(int wins) {
    Tap("Adventure_Mode");
    Tap("ChampionshipPanel/erollBtn");
    Tap("JoinChampionshipPanel/enrollBtn");
    ASSERT_TRUE(Sees("ChampionshipGamePanel"));
    if (!wins) return;
    OnAccount([wins](Server::Account& account) {
        for (int i = 0; i < wins; ++i) Server::CountChampionshipBattle(account, BattleResult::Win);
        // Purse demands that an undisturbed CupsWheel changes gold or diamonds, so a prize of
        // another kind would fail it. Whoever adds or removes an earlier draw has to adjust this
        // count.
        for (int draws = 0; draws < 3; ++draws) account.world.Random(2);  // the wheel's next turn brings gold
    });
    Restart();
    Tap("Adventure_Mode");
}

// Books three losses, after which the client offers ChampionshipRelifeConfirmUI; CupLife confirms
// there and CupEnd cancels. The player must be in a cup already, so EnterCup(0) comes first.
void LoseCup() {
    OnAccount([](Server::Account& account) {
        for (int losses = 0; losses < 3; ++losses) Server::CountChampionshipBattle(account, BattleResult::Lose);
    });
    Restart();
    Tap("Adventure_Mode");
}

void ChooseMoneyPack(const char* name) {
    Tap("ShopButton");
    Tap(Str("ShopSalePromotionCell{", Text(name), "}/buyBtn"));
    Reach("TestStorePanel/takeBtn");
}

void ChooseGold() {
    Tap("GoldButton");
    Tap("ShopGoldCell{5500}/buy");
}

// The named guild must be recommended and let the player in at once. Reach waits for giveBtn, so
// somebody there must have begged for a card before.
void JoinGuild(const std::string& name) {
    Tap("UnionButton");
    Tap("ConsortiaRecommendCell{" + name + "}");
    Tap("consortiaDetailUI/joinBtn");
    Reach("giveBtn");
    MoveDate(6 * minute);  // newcomers wait
}

constexpr std::string_view endFight = Fight::FightHandler::EndFight::InterfaceName;

// Kept outside the closures because prepare creates him and act speaks through him later. A
// further emplace first destroys the former player. As a global he would outlive the test that
// made him, which is why Purse and LateReply call OthersLeave in their destructors.
std::optional<Outside::Player> other;

void JoinGuildOfOther() {
    other.emplace(Outsiders(), "other");
    other->Ask(UnionHandler::CreateUnion{"Company", "Ours", 2, 1, 0});
    // Begged before the player joins, since JoinGuild waits for a giveBtn and the new guild has no
    // other member to beg.
    other->Ask(Scene::UnionHandler::BegCard{1});
    JoinGuild("Company");
}

// Needs the founder in other, so JoinGuildOfOther must have run; on an empty optional the access
// would be undefined.
void BeExpelled() { other->Ask(UnionHandler::KickMember{Accout::numberID()}); }

void WinBattle() { DecideBattle(BattleResult::Win); }

void Win() {
    StartLadderBattle();
    WinBattle();
}

// Founds the guild straight on the server, without the window that the action FoundGuild goes
// through. With a join type of 3 a JoinUnion leaves a request to be answered, as LetOtherApply
// needs.
void FoundGuild(int joinType) {
    OnAccount([=](Server::Account& account) {
        Server::FoundGuild(account, {.unionNickname = "Company", .portrait = 1, .joinType = joinType});
    });
    Restart();
}

void LetOtherApply() {
    FoundGuild(3);
    other.emplace(Outsiders(), "other");
    // The guild's number comes from the client's own model, which knows the guild only since the
    // restart in FoundGuild.
    other->Ask(UnionHandler::JoinUnion{ConsortiaController::instance->consortiaModel.myConsortiaData->consortiaID});
    Tap("UnionButton");
    Reach("JoinRequest/recvBtn");
}

void MeetMember() {
    FoundGuild(1);
    OnServer([me = Accout::numberID()](Server::World& world) {
        Server::Account& member = world.NewAccount();
        member.info.nickname = "Understudy";
        Server::JoinGuildOf(*world.FindAccount(me), member, ConsortiaPosition::Normal);
    });
    // FoundGuild restarted before Understudy joined, so the client needs this second restart to
    // list him.
    Restart();
    Tap("UnionButton");
    Tap("messageListUI/detailBtn");
}

void OpenFriend() {
    Tap("FriendButton");
    Tap("FriendCell");
}

// Carries the purchase to its end, because FirstTopUp and TopUpTarget need a finished payment
// before there is anything to claim.
void TopUp(const char* pack) {
    Tap("DiamondButton");
    Tap(Str("ShopDiamondCell{", Text(pack), "}/buy"));
    Tap("TestStorePanel/takeBtn");
    Wait(4);
    GoHome();
}

void OpenWheel() {
    Tap("Tavern");
    Tap("TarvenPanel/limitTimeBtn");
    Reach("recruitOneBtn");
}

std::string Deck(int number) {
    return "BattleCardGroupUI/grid/*{" + Text("IDS_Battle_Group_" + std::to_string(number)) + "}/";
}

void OpenTalents() {
    Tap("CardButton");
    Tap("CardPanel/card_001");
    Tap("CardInfoUI/talentBtn");
    Tap("CardInfoUI/firstTalentGroup/add");
    Tap("CardInfoUI/firstTalentGroup/leftCell");
}

// The window that opens depends on the prop: IDS_Award_3 and IDS_Award_4 lead to
// BuyPropNoCountPanel, IDS_Award_5 and IDS_Award_6 to BuyPropPanel, and the callers' touches must
// match.
void ChooseProp(const char* prop) {
    Tap("ShopButton");
    Tap("ShopPanel/propsBtn");
    Tap(Str("ShopPropCell{", Text(prop), "}/buy"));
}

void FinishStages() {
    for (const int stage : {1, 2, 3}) {
        StartStage(1, stage);
        EndLessonAtOnce();
        LeaveEndWindow();
    }
}

void SetPoints(int points) {
    OnAccount([=](Server::Account& account) { account.info.integral = points; });
}

// Makes the act for an action that ends in a single touch. The closure keeps the pointer, not the
// text, so the argument must live as long as the table: a literal does, while a path built with
// Deck does not, and UseDeck therefore has a closure of its own.
std::function<void()> Touch(const char* button) {
    return [button] { Tap(button, 0); };
}

}  // namespace

// Built at the first call and kept for the whole run; Case points at the entries, so the vector
// must not change afterwards. Names go into test names and have to be unique and made of letters,
// digits or underscores. An empty route takes an entry out of the mishaps that need one. Purse
// counts its moments from the end of act, so act should end with the decisive touch.
const std::vector<Action>& PurseActions() {
    static const std::vector<Action> actions{
        {"Recruit", ShopHandler::BuyRoulette::InterfaceName,
         [] {
             Tap("Tavern");
             Tap("TarvenPanel/limitTimeBtn");
         },
         [] { Tap("recruitOneBtn", 0); }},
        {"CupsWheel", ChampionshipHandler::AcquireSingleAward::InterfaceName, [] { EnterCup(3); },
         [] { Tap("stop3", 0); }},
        {"SkillUpgrade", CardHandler::Upgrade::InterfaceName,
         [] {
             // Card 101 is there because Purse puts it into the holdings at login.
             Tap("CardButton");
             Tap("CardPanel/skillBtn");
             Tap("CardPanel/card_101");
         },
         [] { Tap("SkillCardInfoPanel/upgradeBtn", 0); }},
        {"Gift", Scene::UnionHandler::GiveCard::InterfaceName, [] { JoinGuild("Commedia"); },
         [] { Tap("giveBtn", 0); }},
        {"GiftOfTheExpelled", "", JoinGuildOfOther,
         [] {
             // The expulsion follows straight on the gift, so news of it can reach the client
             // while that is still busy with the gift.
             Tap("giveBtn");
             BeExpelled();
         }},
        {"MoneyPack", "", [] { ChooseMoneyPack("IDS_Pack_Purse"); }, [] { Tap("TestStorePanel/takeBtn", 0); }},
        {"GradePack", "", [] { ChooseMoneyPack("IDS_Pack_Grade"); }, [] { Tap("TestStorePanel/takeBtn", 0); }},
        {"BoughtGold", ShopHandler::BuyGold::InterfaceName, ChooseGold, [] { Tap("BuyGoldPanel/buyBTN", 0); }},
        {"BoughtBox", ShopHandler::BuyBox::InterfaceName,
         [] {
             Tap("ShopButton");
             Tap("ShopPanel/boxBTN");
             Tap("ShopBoxCell{IDS_Box_2}/buy");
         },
         [] { Tap("BuyBoxPanel/buyBTN", 0); }},
        {"CupEntry", ChampionshipHandler::SignUpCurrentChampionship::InterfaceName,
         [] {
             Tap("Adventure_Mode");
             Tap("ChampionshipPanel/erollBtn");
         },
         [] { Tap("JoinChampionshipPanel/enrollBtn", 0); }},
        {"ClimbWhileGoldFlies", "",
         [] {
             Tap("HeroTest_Mode");
             Tap("TowerPanel/goldBTN");
             Tap("ShopGoldCell{5500}/buy");
             // Confirms the purchase and leaves the shop with 0 as the second argument, so that
             // the climb starts while the gold is still flying. With the empty route Purse demands
             // no change of money from the lost battle.
             Tap("BuyGoldPanel/buyBTN", 0);
             Tap("ShopPanel/backBtn", 0);
             BeginClimb();
         },
         [] { DecideBattle(BattleResult::Lose); }, true},
        {"Stage", TrainingHandler::FinishTrainingStep::InterfaceName, [] { StartStage(1, 1); },
         [] { FightCommonMgr::instance->GameOver(BattleResult::Win); }, true},
        {"TowersWave", TowerHandler::FinishTowerWave::InterfaceName,
         [] {
             Tap("HeroTest_Mode");
             BeginClimb();
             CallWave();
         },
         WinBattle, true},
        {"TwoWaves", TowerHandler::FinishTowerWave::InterfaceName,
         [] {
             Tap("HeroTest_Mode");
             BeginClimb();
         },
         [] {
             // Both waves fall within act, after the mishap has set its trap, so a second report
             // can set out on the same route while the first is still without a reply.
             ClearWave();
             CallWave();
             WinBattle();
         },
         true},
        {"LadderWin", endFight, StartLadderBattle, WinBattle, true},
        {"CupWin", endFight,
         [] {
             EnterCup(0);
             Tap("matchBtn");
             AwaitBattle();
         },
         WinBattle, true},
    };
    return actions;
}

// Runs on the server during LogIn, so the client starts out with these holdings and needs no
// restart.
void MakeReadyForAll(Server::Account& account) {
    // Set before the calls below; assigned after them, the sums would wipe out what PayGold took.
    account.info.jewel = 2000;
    account.info.gold = 5000;
    Server::HoldingsOf(account).cards[1] = {1, 30, 3, {}};
    Server::HoldingsOf(account).cards[101] = {101, 30, 1, {}};
    Server::HoldingsOf(account).props[static_cast<int>(PropsType::Talent)].propsCount = 3;
    Server::GainVipExperience(account, 60);
    // Ten counted battles cover the one win and the five wins that the two daily boxes ask for.
    for (int battles = 0; battles < 10; ++battles) Server::CountBattle(account, 1, true);
    Server::PayGold(account, 500);
}

// Expects an account prepared by MakeReadyForAll. The battles that end in a report name endFight;
// the other entries leave the route empty. LateReply searches this table before PurseActions, so a
// name that stood in both would be taken from here.
const std::vector<Action>& OtherActions() {
    static const std::vector<Action> actions{
        // What is claimed
        {"Mission", "", [] { Tap("TaskButton"); }, Touch("Finished_IDS_Mission_2/getAward")},
        {"Achievement", "",
         [] {
             Tap("TaskButton");
             Tap("achievementBtn");
         },
         Touch("Finished_IDS_Achievement_1/getAward")},
        {"DailyBoxOfOneWin", "", [] {}, Touch("firstWinBox/finishBtn")},
        {"DailyBoxOfFiveWins", "", [] {}, Touch("fifthWinBox/finishBtn")},
        {"PatronWeek", "", [] { Tap("VipButton"); }, Touch("AristocratGradeUI/getAward")},
        {"SignIn", "", [] { Tap("SignInButton"); }, Touch("ActivityPanel/getAward")},
        {"Wine", "", [] { Tap("Tavern"); }, Touch("normalWine/drinkBtn")},
        {"RareWine", "", [] { Tap("Tavern"); }, Touch("rareWine/drinkBtn")},
        {"DailyGift", "", [] { Tap("NestedBoxButton"); }, Touch("NestedBoxPanel/getBtn")},
        {"FirstTopUp", "",
         [] {
             TopUp("IDS_Shop_Diamonds_1");
             Tap("FirstRechargeButton");
         },
         Touch("FirstRechargePanel/getBtn")},
        {"TopUpTarget", "",
         [] {
             TopUp("IDS_Shop_Diamonds_1");
             Tap("NewRechargeButton");
         },
         Touch("NewRechargePanel/getAwardBtn")},
        {"SpendingTier", "", [] { Tap("ActivityButton"); }, Touch("TotalRechargeCell/getAward")},
        {"WheelMilestone", "",
         [] {
             // Turns the wheel 10 + 1 = 11 times before milestone2 is opened. ItemPanel has to be
             // closed after both draws, as it lies over the buttons that follow.
             OpenWheel();
             Tap("recruitTenBtn", 2);
             Tap("ItemPanel/back");
             Tap("recruitOneBtn", 4);
             Tap("ItemPanel/back");
             Tap("milestone2");
         },
         Touch("RecruitExtraAwardUI/getAwardBtn")},
        {"FundReturn", "",
         [] {
             Tap("GrowthFundButton");
             Tap("GrowthFundUI/buyBtn");
             Tap("GrowthFundConfirmUI/confirmBtn");
             // Gives the purchase time to be booked; before that the fund has nothing to return.
             Wait(2);
         },
         Touch("GradeFundCell/getBtn")},
        {"FundForAll", "",
         [] {
             Tap("GrowthFundButton");
             Tap("GrowthFundUI/buyBtn");
             Tap("GrowthFundConfirmUI/confirmBtn");
             Wait(2);
             Tap("entireFundBtn");
         },
         Touch("EntireFundCell/getBtn")},
        {"MailsAward", "",
         [] {
             Tap("MailButton");
             Tap(Str("MailCell{", Text("IDS_Mail_Gift"), "}"));
         },
         Touch("receieveBtn")},
        {"ReadMail", "", [] { Tap("MailButton"); }, [] { Tap("MailCell{IDS_Mail_Welcome}", 0); }},
        {"StarAward", "",
         [] {
             FinishStages();
             Tap("getStarAwardBtn");
         },
         Touch("WarAcademyStarAwardUI/getAwardBtn")},
        {"GiftCode", "",
         [] {
             Tap("SettingButton");
             Tap("giftPackageBtn");
             TypeInto("GiftPackage/code", "BRAVO");
         },
         Touch("GiftPackage/getAward")},
        {"RecruitersCode", "",
         [] {
             other.emplace(Outsiders(), "other");
             OnAccount([](Server::Account& account) { account.info.grade = 2; }, other->info.numberID);
             Tap("PopularizeButton");
             Tap("PopularizePanel/newbiesBtn");
             // The code is TOY followed by the recruiter's number: for the number 1234 the player
             // types TOY1234.
             TypeInto("inputVirusLabel", Str("TOY", other->info.numberID));
         },
         Touch("getNewbiesBtn")},

        // Boxes
        {"UnlockBox", "",
         [] {
             // Box2 is already being unlocked, as UseKeys and HurryBox presuppose. After 31
             // minutes it is due and the tap opens it, which makes room for box1.
             MoveDate(31 * minute);
             Tap("box2");
             GoHome();
             Tap("box1");
         },
         Touch("BoxInfoPanel/unlockBtn")},
        {"OpenBox", "", [] {}, Touch("box3")},
        {"UseKeys", "",
         [] {
             Tap("box2");
             Tap("BoxInfoPanel/useTimeKeyBtn");
         },
         Touch("UseTimeKeyWindow/confirm")},
        {"HurryBox", "", [] { Tap("box2"); }, Touch("BoxInfoPanel/fastOpenLocking")},

        // Cards and decks
        {"HeroUpgrade", "",
         [] {
             Tap("CardButton");
             Tap("CardPanel/card_001");
         },
         Touch("CardInfoUI/upgrade")},
        {"Talent", "", OpenTalents, Touch("TalentSelectConfirmUI/confirm")},
        {"OtherTalent", "",
         [] {
             // TalentChangeConfirmUI asks about replacing a talent, so the left one has to be in
             // place before the right one is chosen.
             OpenTalents();
             Tap("TalentSelectConfirmUI/confirm");
             Wait(2);
             Tap("CardInfoUI/firstTalentGroup/rightCell");
         },
         Touch("TalentChangeConfirmUI/confirm")},
        {"UnlockDeck", "",
         [] {
             // The deck entries rely on three states at the start: deck 1 can be edited, deck 2 is
             // open but not yet created, and deck 3 is locked.
             Tap("BattleGroupButton");
             Tap(Deck(3) + "unLockBtn");
         },
         Touch("CommonConfirmUI/confirmBtn")},
        {"CreateDeck", "",
         [] {
             Tap("BattleGroupButton");
             Tap(Deck(2) + "createBtn");
             Tap("BattleArrayPanel/card_016");
         },
         Touch("BattleArrayPanel/backBtn")},
        {"EditDeck", "",
         [] {
             Tap("BattleGroupButton");
             Tap(Deck(1) + "editBtn");
             Tap("BattleArrayPanel/card_016");
         },
         Touch("BattleArrayPanel/backBtn")},
        {"UseDeck", "",
         [] {
             Tap("BattleGroupButton");
             Tap(Deck(2) + "createBtn");
             Tap("BattleArrayPanel/card_016");
             Tap("BattleArrayPanel/backBtn");
             Wait(1);
         },
         [] { Tap(Deck(2) + "debutBtn", 0); }},
        {"NameDeck", "",
         [] {
             Tap("BattleGroupButton");
             Tap(Deck(1) + "changeNameBtn");
             TypeInto("BattleArrayRenameWindow/nameInput", "Shell");
         },
         Touch("BattleArrayRenameWindow/confirmBtn")},

        // The shop
        {"BuyCard", "",
         [] {
             Tap("ShopButton");
             Tap("ShopPanel/cardBTN");
             Tap("ShopPanel/buyBtn");
         },
         Touch("BuyCardPanel/buyOneBTN")},
        {"BuyKeys", "", [] { ChooseProp("IDS_Award_3"); }, Touch("BuyPropNoCountPanel/buyOthers")},
        {"BuyTrumpets", "", [] { ChooseProp("IDS_Award_6"); }, Touch("BuyPropPanel/buy")},
        {"GoldCard", "", [] { ChooseProp("IDS_Award_5"); }, Touch("BuyPropPanel/buy")},
        {"DiamondCard", "",
         [] {
             ChooseProp("IDS_Award_4");
             Tap("BuyPropNoCountPanel/buyMonthCard");
         },
         Touch("TestStorePanel/takeBtn")},
        {"Diamonds", "",
         [] {
             Tap("DiamondButton");
             Tap("ShopDiamondCell/buy");
         },
         Touch("TestStorePanel/takeBtn")},
        {"PackForGold", "", [] { Tap("ShopButton"); },
         [] { Tap(Str("ShopSalePromotionCell{", Text("IDS_Pack_Cards"), "}/buyBtn"), 0); }},
        {"PackForDiamonds", "", [] { Tap("ShopButton"); },
         [] { Tap(Str("ShopSalePromotionCell{", Text("IDS_Pack_Chest"), "}/buyBtn"), 0); }},
        {"DaysOffer", "", [] { Tap("ConditionButton"); }, Touch("ConditionPurchaseUI/buyBtn")},
        {"Fund", "",
         [] {
             Tap("GrowthFundButton");
             Tap("GrowthFundUI/buyBtn");
         },
         Touch("GrowthFundConfirmUI/confirmBtn")},
        {"TenRecruits", "", OpenWheel, Touch("recruitTenBtn")},

        // The player and friends
        {"Portrait", "",
         [] {
             Tap("PortraitButton");
             Tap("changePortBtn");
             Tap("PortraitCell[3]");
         },
         Touch("PortraitChangePanel/confirmBtn")},
        {"AcceptFriend", "",
         [] {
             Tap("FriendButton");
             Tap("addBtn");
             Tap("applicationBtn");
         },
         Touch("accpet")},
        {"RejectFriend", "",
         [] {
             Tap("FriendButton");
             Tap("addBtn");
             Tap("applicationBtn");
         },
         Touch("reject")},
        {"AskForFriendship", "",
         [] {
             Tap("FriendButton");
             Tap("addBtn");
         },
         Touch("FriendSearchCell/addFriend")},
        {"AskInProfile", "",
         [] {
             // Joining his guild is the way to the profile of a player who is not yet a friend.
             JoinGuildOfOther();
             Tap("messageListUI/detailBtn");
             Tap("ConsortiaMemberCell{" + other->info.nickname + "}");
         },
         Touch("OtherPlayerInfoPanel/addFriendBtn")},
        {"RemoveFriend", "",
         [] {
             OpenFriend();
             Tap("deleteBtn");
         },
         Touch("FriendConfirmPanel/confirmBtn")},
        {"BeAskedForFriendship", "", [] { other.emplace(Outsiders(), "other"); },
         [] { other->Ask(Scene::FriendHandler::SendAddFriendMsg{Accout::numberID()}); }},
        {"FriendsBattle", endFight, OpenFriend,
         [] {
             Tap("friendBattleBtn");
             AwaitBattle();
             WinBattle();
         },
         true},

        // The guild
        {"JoinGuild", "",
         [] {
             Tap("UnionButton");
             Tap("ConsortiaRecommendCell{Commedia}");
         },
         Touch("consortiaDetailUI/joinBtn")},
        {"ApplyToGuild", "",
         [] {
             // The same taps as for Commedia, but that guild admits at once, while Lanterns merely
             // takes an application.
             Tap("UnionButton");
             Tap("ConsortiaRecommendCell{Lanterns}");
         },
         Touch("consortiaDetailUI/joinBtn")},
        {"FoundGuild", "",
         [] {
             Tap("UnionButton");
             Tap("createConsortiaBtn");
             TypeInto("conNameInput", "Company");
             TypeInto("announceInput", "We meet at dusk.");
         },
         Touch("createBtn")},
        {"LeaveGuild", "",
         [] {
             JoinGuild("Commedia");
             Tap("messageListUI/detailBtn");
             Tap("quitBtn");
         },
         Touch("ConsortiaQuitConfirmUI/confirmBtn")},
        {"BeExpelled", "", JoinGuildOfOther, BeExpelled},
        {"Beg", "",
         [] {
             JoinGuild("Commedia");
             Tap("begCardBtn");
             Tap("BegCardCell");
         },
         Touch("requestBtn")},
        {"CollectGifts", "",
         [] {
             JoinGuild("Commedia");
             Tap("begCardBtn");
             Tap("BegCardCell");
             Tap("requestBtn");
             // The fellow members need time to answer the request; before that getReceivedBtn has
             // nothing to collect.
             Wait(10);
         },
         Touch("getReceivedBtn")},
        {"AdmitMember", "", LetOtherApply, Touch("JoinRequest/recvBtn")},
        {"RefuseMember", "", LetOtherApply, Touch("JoinRequest/refuseBtn")},
        {"PromoteMember", "",
         [] {
             MeetMember();
             Tap("ConsortiaMemberCell{Understudy}");
         },
         Touch("OtherPlayerInfoPanel/promoteBtn")},
        {"ExpelMember", "",
         [] {
             MeetMember();
             Tap("ConsortiaMemberCell{Understudy}");
         },
         Touch("OtherPlayerInfoPanel/shotOffBtn")},
        {"ChangeGuild", "",
         [] {
             MeetMember();
             Tap("editBtn");
             TypeInto("UnionSettingPanel/announceInput", "We meet at noon.");
             Tap("UnionSettingPanel/nextIntergrationBtn");
         },
         Touch("saveBtn")},
        {"GuildsBattle", endFight,
         [] {
             JoinGuild("Commedia");
             Tap("friendBattleBtn");
         },
         [] {
             Tap("UnionFriendBattlePanel/confirmBtn");
             AwaitBattle();
             WinBattle();
         },
         true},

        // Battles
        {"LadderLoss", endFight, StartLadderBattle, [] { DecideBattle(BattleResult::Lose); }, true},
        {"RiseInGrade", endFight,
         [] {
             // The points stand at the threshold of grade 2 while the account's grade is left as
             // it is, so the rise is still to come and the won battle brings it.
             SetPoints(SDGrade::GetElement("2")->MinScore);
             StartLadderBattle();
         },
         WinBattle, true},
        {"FallInGrade", endFight,
         [] {
             // One point above the threshold: a defeat that costs two points or more falls below
             // it.
             SetPoints(SDGrade::GetElement("2")->MinScore + 1);
             // Setting the points does not move the grade, so it is set by hand, and the restart
             // shows it to the client before the battle.
             OnAccount([](Server::Account& account) { account.info.grade = 2; });
             Restart();
             StartLadderBattle();
         },
         [] { DecideBattle(BattleResult::Lose); }, true},
        {"CupLoss", endFight,
         [] {
             EnterCup(0);
             Tap("matchBtn");
             AwaitBattle();
         },
         [] { DecideBattle(BattleResult::Lose); }, true},
        {"CupLife", "",
         [] {
             EnterCup(0);
             LoseCup();
         },
         Touch("ChampionshipRelifeConfirmUI/confirmBtn")},
        {"CupEnd", "",
         [] {
             EnterCup(0);
             LoseCup();
             // Declining another life ends the cup, and then its award can be claimed.
             Tap("ChampionshipRelifeConfirmUI/cancleBtn");
         },
         Touch("ChampionshipGamePanel/getAwardBtn")},
        {"CupStop", "", [] { EnterCup(4); }, Touch("stop4")},
        {"LikeBattle", "",
         [] {
             Win();
             GoHome();
             Tap("RecordButton");
             Tap("tvBtn");
         },
         Touch("TVCell/likeBtn")},
    };
    return actions;
}

// What a battle's connection carries comes late: after the new login.
void LoseReplyOf(const Action& action, int times) {
    // A report of a fight is delayed once by 12 seconds, whatever times says, so
    // ReplyLostAndCutTwice with 2 also gets a single delay. Other routes lose as many replies as
    // asked for.
    action.route.starts_with("fight.") ? Delay(action.route, 12'000, 1) : LoseReply(action.route, times);
}

// Does nothing when no action has brought anybody in, so a destructor may call it without asking.
void OthersLeave() { other.reset(); }

}  // namespace ZQ
