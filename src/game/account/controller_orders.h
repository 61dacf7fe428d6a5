#pragma once
// The features' controllers by name, in the three orders that the hub keeps. One that nobody registered is skipped.

namespace ZQ::ControllerOrders {

// clang-format off
constexpr const char* made[] = {
    "BoxController", "KnapsackController", "FriendUIController", "MailController", "RankingController",
    "CardUIController", "TavernController", "SignActivityController", "RecordController", "PlayerInfoController",
    "ItemAwarController", "ShopController", "TowerPanelController", "MatchingPanelController", "HelpWindowController",
    "ArenaController", "AchievementController", "MissionController", "AnnounceController", "PopularizeController",
    "SalePromotionController", "GuideUnlockMgr", "AristocratGradeController", "ConsortiaController",
    "ScreenAnnounceController", "WorldChatMgr", "AllmissionController", "NestedBoxController", "ChampionshipController",
    "AnnouncementController", "LuckyRecruitController", "WarAcademyController", "BattleGroupController",
    "ConditionPurchaseController", "GrowthFundController", "WonderfulActivityController", "NewRechargeController"};

constexpr const char* awaited[] = {
    "KnapsackController", "MailController", "CardUIController", "TavernController", "SignActivityController",
    "AchievementController", "MissionController", "AnnounceController", "PopularizeController",
    "SalePromotionController", "AristocratGradeController", "ConsortiaController", "ScreenAnnounceController",
    "NestedBoxController", "ChampionshipController", "AnnouncementController", "WarAcademyController",
    "WonderfulActivityController", "ConditionPurchaseController", "GrowthFundController", "NewRechargeController"};

// These may hand objects back to the pools, which are cleared after them.
constexpr const char* clearedBeforePools[] = {
    "FriendUIController", "RankingController", "MailController", "CardUIController", "SignActivityController",
    "RecordController", "PlayerInfoController", "ItemAwarController"};

constexpr const char* clearedAfterPools[] = {
    "ShopController", "TavernController", "TowerPanelController", "MatchingPanelController", "HelpWindowController",
    "ArenaController", "AchievementController", "MissionController", "AnnounceController", "PopularizeController",
    "SalePromotionController", "AristocratGradeController", "ConsortiaController", "KnapsackController",
    "ScreenAnnounceController", "WorldChatMgr", "GuideUnlockMgr", "NestedBoxController", "ChampionshipController",
    "AnnouncementController", "AllmissionController", "WarAcademyController", "BattleGroupController",
    "ForumController", "LuckyRecruitController", "ConditionPurchaseController", "GrowthFundController",
    "WonderfulActivityController"};
// clang-format on

}  // namespace ZQ::ControllerOrders
