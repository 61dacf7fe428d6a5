/*
 * Three lists of names that settle in which order controllers are made and in which order they are
 * cleared before and after the pools. The order of the strings is the whole content, so moving a
 * line changes behaviour. Clearing does not mirror making: MailController is made before
 * RankingController but cleared after it. A misspelt name still compiles and is then skipped like
 * one that nobody registered.
 */
#pragma once
#include <string_view>

// The features' controllers whose order the hub keeps. One that nobody registered is skipped; all others that are
// registered follow.

namespace ZQ::ControllerOrders {

// clang-format off
constexpr std::string_view made[] = {
    "BoxController", "KnapsackController", "FriendUIController", "MailController", "RankingController",
    "CardUIController", "TavernController", "SignActivityController", "RecordController", "PlayerInfoController",
    "ItemAwarController", "ShopController", "TowerPanelController", "MatchingPanelController", "HelpWindowController",
    "ArenaController", "AchievementController", "MissionController", "AnnounceController", "PopularizeController",
    "SalePromotionController", "GuideUnlockMgr", "AristocratGradeController", "ConsortiaController",
    "ScreenAnnounceController", "WorldChatMgr", "AllmissionController", "NestedBoxController", "ChampionshipController",
    "AnnouncementController", "LuckyRecruitController", "WarAcademyController", "BattleGroupController",
    "ConditionPurchaseController", "GrowthFundController", "WonderfulActivityController", "NewRechargeController"};

// These may hand objects back to the pools, which are cleared after them.
constexpr std::string_view clearedBeforePools[] = {
    "FriendUIController", "RankingController", "MailController", "CardUIController", "SignActivityController",
    "RecordController", "PlayerInfoController", "ItemAwarController"};

// No name stands in both clearing lists. KnapsackController is made second but cleared only in the
// middle of this one, and ForumController has a place here though none in `made`. BoxController
// and NewRechargeController are in neither clearing list, so no place is kept for them when
// clearing.
constexpr std::string_view clearedAfterPools[] = {
    "ShopController", "TavernController", "TowerPanelController", "MatchingPanelController", "HelpWindowController",
    "ArenaController", "AchievementController", "MissionController", "AnnounceController", "PopularizeController",
    "SalePromotionController", "AristocratGradeController", "ConsortiaController", "KnapsackController",
    "ScreenAnnounceController", "WorldChatMgr", "GuideUnlockMgr", "NestedBoxController", "ChampionshipController",
    "AnnouncementController", "AllmissionController", "WarAcademyController", "BattleGroupController",
    "ForumController", "LuckyRecruitController", "ConditionPurchaseController", "GrowthFundController",
    "WonderfulActivityController"};
// clang-format on

}  // namespace ZQ::ControllerOrders
