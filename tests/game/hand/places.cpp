/*
 * Lists the windows a journey can look at, each with the taps that lead to it from the main
 * screen, and finds the way back from wherever the game stands. The list is plain data: the taps
 * are followed in order, and the name tells what should then be on the screen. GoHome works the
 * other way and knows no routes; it looks at what can be touched now, takes one step and looks
 * again. Since the taps of a place start from the main screen, a return home belongs between two
 * places.
 */
#include "hand/places.h"

#include <algorithm>

#include "game/app/game_state_controller.h"
#include "hand/hand.h"

namespace ZQ::Hand {

const std::vector<Place>& Places() {
    // Built at the first call and handed out by reference; whoever wants more entries copies it,
    // as the restart judge does to put the main screen in front. For BuyCardPanel the taps are
    // ShopButton, then cardBTN, then buyBtn, in that order, for the later ones are parts of
    // ShopPanel. The judge finds the place of a difference by its name, so a name should stay
    // unique.
    static const std::vector<Place> places{
        {"PlayerInfoPanel", {"PortraitButton"}, {"playerInfoTg"}},
        {"PortraitChangePanel", {"PortraitButton", "changePortBtn"}},
        {"battles", {"PortraitButton", "battleInfoTg"}},
        {"patron", {"PortraitButton", "vipGiftInfoTg"}},
        {"AristocratGradeUI", {"VipButton"}},
        {"HelpWindow", {"VipButton", "AristocratGradeUI/helpBtn"}},
        {"SettingPanel", {"SettingButton"}},
        {"GiftPackage", {"SettingButton", "giftPackageBtn"}},
        {"MailPanel", {"MailButton"}},
        {"MailInfoPanel", {"MailButton", "MailCell"}},
        {"AnnouncePanel", {"AnnounceButton"}},
        {"NestedBoxPanel", {"NestedBoxButton"}},
        {"BoxPanel", {"BoxListButton"}},
        {"BoxInfoPanel", {"box1/lockedBox"}},
        {"UseTimeKeyWindow", {"box2/lockingBox", "useTimeKeyBtn"}},
        {"ActivityPanel", {"SignInButton"}},
        {"PopularizePanel", {"PopularizeButton"}},
        {"WonderfulActivityPanel", {"ActivityButton"}},
        {"GrowthFundUI", {"GrowthFundButton"}, {"gradeFundBtn"}},
        {"entirePage", {"GrowthFundButton", "entireFundBtn"}},
        {"GrowthFundConfirmUI", {"GrowthFundButton", "gradeFundBtn", "GrowthFundUI/buyBtn"}},
        {"FirstRechargePanel", {"FirstRechargeButton"}},
        {"NewRechargePanel", {"NewRechargeButton"}},
        {"ConditionPurchaseUI", {"ConditionButton"}},
        {"MissionPanel", {"TaskButton"}, {"missionBtn"}},
        {"achievementList", {"TaskButton", "achievementBtn"}},
        {"TarvenPanel", {"Tavern"}},
        {"LuckyTurnTablePanel", {"Tavern", "limitTimeBtn"}},
        {"ShopPanel",
         {"ShopButton"},
         {"ShopPanel/cardBTN", "ShopPanel/wholeBtn", "ShopPanel/popUpList", "popUpList/line{IDS_Shop_Sort_Default}",
          "SalePromotionToogleBTN"}},
        {"BuyCardPanel", {"ShopButton", "ShopPanel/cardBTN", "ShopPanel/buyBtn"}},
        {"ShopBoxCell", {"ShopButton", "ShopPanel/boxBTN"}},
        {"BuyBoxPanel", {"ShopButton", "ShopPanel/boxBTN", "ShopBoxCell/buy"}},
        {"BuyGoldPanel", {"GoldButton", "ShopGoldCell/buy"}},
        {"BuyPropPanel", {"ShopButton", "ShopPanel/propsBtn", "ShopPropCell{IDS_Award_6}/buy"}},
        {"BuyPropNoCountPanel", {"ShopButton", "ShopPanel/propsBtn", "ShopPropCell{IDS_Award_3}/buy"}},
        {"TestStorePanel", {"DiamondButton", "ShopDiamondCell/buy"}},
        {"CardPanel",
         {"CardButton"},
         {"CardPanel/heroBtn", "CardPanel/popUpList", "popUpList/line{IDS_Cards_Sort_Number}"}},
        {"CardInfoUI", {"CardButton", "CardPanel/card_001"}, {"CardInfoUI/propertyBtn"}},
        {"SkillCardInfoPanel", {"CardButton", "CardPanel/skillBtn", "CardPanel/card_101"}},
        {"BattleCardGroupUI", {"BattleGroupButton"}},
        {"BattleArrayRenameWindow", {"BattleGroupButton", "changeNameBtn"}},
        {"BattleArrayPanel",
         {"BattleGroupButton", "BattleCardGroupCell{IDS_Battle_Group_1}/editBtn"},
         {"BattleArrayPanel/heroBtn"}},
        {"ConsortiaPanel", {"UnionButton"}, {"ConsortiaPanel/chatBtn", "addConsortBtn"}},
        {"ConsortiaRecommendCell", {"UnionButton", "findConsortiaBtn"}},
        {"BegCardPanel", {"UnionButton", "ConsortiaPanel/chatBtn", "begCardBtn"}},
        {"UnionFriendBattlePanel",
         {"UnionButton", "ConsortiaPanel/chatBtn", "friendBattleBtn"},
         {"lastGameModeBtn", "lastSceneBtn", "lastSceneBtn", "lastSceneBtn", "lastSceneBtn", "lastSceneBtn",
          "lastSceneBtn", "lastSceneBtn"}},
        {"ConsortiaMemberUI", {"UnionButton", "ConsortiaPanel/chatBtn", "messageListUI/detailBtn"}},
        {"UnionSettingPanel", {"UnionButton", "ConsortiaPanel/chatBtn", "messageListUI/detailBtn", "editBtn"}},
        {"OtherPlayerInfoPanel",
         {"UnionButton", "ConsortiaPanel/chatBtn", "messageListUI/detailBtn", "ConsortiaMemberCell[1]"}},
        {"FriendPanel", {"FriendButton"}, {"friendListBtn"}},
        {"AddFriendPanel", {"FriendButton", "addBtn"}, {"searchFriendBtn"}},
        {"applicationListUI", {"FriendButton", "addBtn", "applicationBtn"}},
        {"RankingPanel", {"RankListButton"}, {"athleticBtn"}},
        {"LeagueMatchInfoPanel", {"RankListButton", "seasonChartBtn", "seasonLeagueHelpBtn"}},
        {"RecordPanel", {"RecordButton"}, {"recordBtn"}},
        {"TVCell", {"RecordButton", "tvBtn"}},
        {"TrainingPanel_New", {"Training"}},
        {"CheckpointWindow", {"Training", "TrainingPanel_New/cardNumLabel"}},
        {"WarAcademyStarAwardUI", {"Training", "getStarAwardBtn"}},
        {"TowerPanel", {"HeroTest_Mode"}, {"simpleBtn"}},
        {"ChampionshipPanel", {"Adventure_Mode"}},
        {"JoinChampionshipPanel", {"Adventure_Mode", "erollBtn"}},
        {"ArenaUIPanel", {"Ranking_Mode"}},
    };
    return places;
}

// Takes one step a round until isHome holds, and none if it holds already. A round prefers a box
// that is being opened, then a button from waysOn, then a way out, and waits half a second if
// there is none of them.
void GoHome() {
    // The order counts: the first path that can be touched is tapped, so the confirm of an end
    // window goes before the bare cancelBtn, which names no window.
    constexpr const char* waysOn[] = {"GameEnd/confirm",
                                      "WarAcademyEndUI/confirm",
                                      "ChampionshipGameEnd/confirm",
                                      "TrainningGetNewCard/bgBtn",
                                      "RedundantPanel/confirmBtn",
                                      "ItemPanel/back",
                                      "cancelBtn",
                                      "cancleBtn",
                                      "BattleInfoPanel/backGame",
                                      "BattleInfoPanel/confirm"};
    const auto isHome = [] {
        // The state alone is not enough, for a window or LoadUI may still lie over the main
        // screen.
        return GameStateController::instance->curStateType() == GameStateType::MainUI && IsOnMainScreen() &&
               !Find("LoadUI");
    };
    for (int steps = 0; !isHome(); ++steps) {
        // Rounds 0 to 200 are played, 201 in all; if each of them only waits, that is 100.5
        // seconds before the journey ends with what the screen shows.
        if (steps > 200) GiveUp("there is no way home" + Screen());
        // Read anew each round, since a tap changes what is there, and kept in a variable because
        // wayOut points into it.
        const std::vector<Touchable> all = Touchables();
        // Searched from the end, so that of several ways out the last one in the list is taken.
        const auto wayOut = std::find_if(all.rbegin(), all.rend(), [](const Touchable& one) { return one.isWayOut; });
        // CanTouch and not Find, for a button may exist behind another window.
        const auto wayOn = std::ranges::find_if(waysOn, [](const char* path) { return CanTouch(path); });
        if (Find("BoxOpeningPanel"))
            TapAt({20, 20});
        else if (wayOn != std::end(waysOn))
            Tap(*wayOn);
        else if (wayOut != all.rend())
            TapAt(wayOut->point);
        else
            Wait(0.5f);
    }
}

}  // namespace ZQ::Hand
