/*
 * Holds the names by which features find assets, pools, table rows and texts, so that each is
 * written in one place. Folder constants are joined with an asset name to make a path, while ids
 * are looked up in the tables named above their group. The values are fixed when compiling, except
 * for the two versions, which are asked from VersionMgr on each call. The identifier is free to
 * change, but a value must equal the key or folder it stands for, letter for letter.
 */
#pragma once
// The fixed names that features share. What designers change lives in SDConstant.

#include <string>

#include "base/shapes.h"

namespace ZQ {

// Text is a plain pointer: == between two of them compares addresses, and + needs a std::string on
// one side. The constexpr members are implicitly inline, so they need no definition in
// constant.cpp.
struct Constant {
    using Text = const char*;

    // Functions, because the versions can change while the program runs and are empty before
    // VersionMgr exists. Don't keep the result where a later change matters.
    static std::string APP_VERSION();  // both as VersionMgr has them now
    static std::string RES_VERSION();
    static constexpr Text REGION = "China";
    static constexpr Text PLATFORM = "Android";

    // Folders of windows, effects, sounds and models; the name of the asset follows.
    static constexpr Text EFFECT_PATH = "Prefab/Effect/";
    // Each folder ends in a slash, so a name can follow directly: Str(UI_QUIT_GAME_PATH, name) is
    // the whole path. The ending ".prefab" is not part of it; ZQLoader::Load adds that.
    static constexpr Text AUDIO_PATH = "Prefab/Audio/";
    static constexpr Text SCREEN_ANNOUNCE_PATH = "Prefab/UI/ScreenAnnounceUI/";
    static constexpr Text BATTLE_UI_PATH = "Prefab/UI/Battle/";
    static constexpr Text Tower_UI_PATH = "Prefab/UI/Tower/";
    // Also the beginning of the window folders around it, for windows that lie directly in it.
    static constexpr Text UI_ROOT_PATH = "Prefab/UI/";
    static constexpr Text UI_LOAD_PATH = "Prefab/UI/LoadUI/";
    static constexpr Text UI_CARD_PATH = "Prefab/UI/CardUI/";
    static constexpr Text UI_MAINUI_PATH = "Prefab/UI/MainUI/";
    static constexpr Text UI_BOX_PATH = "Prefab/UI/BoxUI/";
    static constexpr Text UI_FRIEND_PATH = "Prefab/UI/FriendUI/";
    static constexpr Text UI_MAIL_PATH = "Prefab/UI/MailUI/";
    static constexpr Text UI_RANK_PATH = "Prefab/UI/RankingUI/";
    static constexpr Text SIGN_UI_PATH = "Prefab/UI/SignActivity/";
    // The value is spelled as the folder is. Identifier and value differ here, so search for both
    // when you look for uses.
    static constexpr Text UI_TRAVEN_PATH = "Prefab/UI/TarvenUI/";
    static constexpr Text UI_RECORD_PATH = "Prefab/UI/RecordUI/";
    static constexpr Text UI_ARENA_PATH = "Prefab/UI/Arena/";
    static constexpr Text UI_GUIDE_PATH = "Prefab/UI/GuidePanel/";
    static constexpr Text UI_MATCH_PATH = "Prefab/UI/MatchUI/";
    static constexpr Text UI_BATTLEARRAY_PATH = "Prefab/UI/BattleArrayUI/";
    static constexpr Text UI_SHOP_PATH = "Prefab/UI/ShopUI/";
    static constexpr Text UI_SKILL_CARD_PATH = "Prefab/UI/SkillCardUI/";
    // Not to be mixed up with SCREEN_ANNOUNCE_PATH and UI_ANNOUNCEMENT_UI_PATH, which are two
    // other folders.
    static constexpr Text UI_ANNOUNCE_PATH = "Prefab/UI/AnnounceUI/";
    static constexpr Text UI_POPULARIZE_PATH = "Prefab/UI/PopularizeUI/";
    static constexpr Text UI_ACTIVITY_PATH = "Prefab/UI/ActivityUI/";
    static constexpr Text UI_TRAINING_PATH = "Prefab/UI/TrainingUI/";
    static constexpr Text UI_CONDITION_PATH = "Prefab/UI/ConditionPurchase/";
    static constexpr Text UI_COMMON_PATH = "Prefab/UI/Common/";
    static constexpr Text UI_GENERAL_PATH = "Prefab/UI/GeneralUI/";
    static constexpr Text UI_LOGIN_PATH = "Prefab/UI/LoginUI/";
    // Lies outside the UI folder, unlike UI_BOX_PATH, which is "Prefab/UI/BoxUI/".
    static constexpr Text BOX_ROOT_PATH = "Prefab/Box/";
    // A folder inside EFFECT_PATH: "UI/" and a name after EFFECT_PATH gives the same path as the
    // name alone after this one.
    static constexpr Text UI_EFFECT_PATH = "Prefab/Effect/UI/";
    // This and MISSION_UI are folders too, though their identifiers don't end in PATH.
    static constexpr Text ACHIEVEMENT_UI = "Prefab/UI/AchievementUI/";
    static constexpr Text MISSION_UI = "Prefab/UI/MissionUI/";
    static constexpr Text UI_FIRST_RECHARGE_PATH = "Prefab/UI/FirstRecharge/";
    static constexpr Text UI_DANCELL_PATH = "Prefab/UI/DanCell/";
    static constexpr Text UI_QUIT_GAME_PATH = "Prefab/UI/QuitGameConfirmUI/";
    static constexpr Text UI_ARISTOCRAT_GRADE_PATH = "Prefab/UI/AristocratGradeUI/";
    static constexpr Text UI_CONSORTIA_PATH = "Prefab/UI/ConsortiaUI/";
    // Lies inside UI_CONSORTIA_PATH but repeats it in full, so moving that folder means changing
    // both values.
    static constexpr Text UI_CONSORTIA_MESSAGE_PATH = "Prefab/UI/ConsortiaUI/ConsortiaMessage/";
    static constexpr Text UI_ADD_FRIEND_UI = "Prefab/UI/AddFriendUI/";
    static constexpr Text UI_NESTEDBOX_UI_PATH = "Prefab/UI/NestedBoxUI/";
    static constexpr Text UI_CHAMPIONSHIP_UI_PATH = "Prefab/UI/ChampionshipUI/";
    static constexpr Text UI_ANNOUNCEMENT_UI_PATH = "Prefab/UI/AnnouncementUI/";
    static constexpr Text UI_UNIONWAR_PATH = "Prefab/UI/UnionWarUI/";
    static constexpr Text UI_GROWTH_FUND_PATH = "Prefab/UI/GrowthFund/";
    static constexpr Text UI_NEW_RECHARGE_PATH = "Prefab/UI/NewRechargeUI/";
    // The only folder here outside "Prefab/".
    static constexpr Text AvatorConfig = "CharacterSkinConfig/";
    static constexpr Text CHARACTER_PATH = "Prefab/Character/";
    static constexpr Text SHADOW_PATH = "Prefab/Shadow/";

    // Assets and sprites.
    static constexpr Text BOX_PREFAB_PATH = "box_prefab";
    // A bare asset name without a folder, in spite of the identifier; as a path it needs a folder
    // in front.
    static constexpr Text BOX_CARD_EFFECT_PATH = "UI_boxcard_glow";
    static constexpr Text GOLD_ICON_NAME = "Coins_00";
    static constexpr Text DIAMOND_ICON_NAME = "Diamends_00";
    static constexpr Text TIME_KEYS_ICON_NAME = "sand";
    static constexpr Text LOSE_LIGHT = "loselight";
    static constexpr Text WIN_LIGHT = "light";
    // Only the beginning of a sprite name: number 3 makes "unionlogo_3". Used alone it is
    // incomplete.
    static constexpr Text CONSORTIA_PORTRAIT_SPRITE_NAME = "unionlogo_";  // the number follows
    static constexpr Text CARD_FRAME = "cardframe_";                      // the rarity follows
    // Compare it as text with the table's value, not pointer with pointer.
    static constexpr Text FLIGHT_TYPE = "flight";                         // SDHeroCard.CardType of those that fly

    // Object pools and render layers.
    static constexpr Text CHARACTER_POOL = "ChracterPool";
    // PoolMgr finds a pool by this name, so CreatePool, Cache, Spawn and Despawn must be given the
    // same constant for the same objects.
    static constexpr Text AUDIO_POOL = "AudioPool";
    static constexpr Text EFFECT_POOL = "EffectPool";
    static constexpr Text UI_POOL = "UIPool";

    // SDAudioResource ids.
    static constexpr Text GAME_WIN_MUSIC_ID = "85";
    // Row ids are text even where they look like numbers, so they go into a lookup without
    // conversion.
    static constexpr Text GAME_LOSE_MUSIC_ID = "84";
    static constexpr Text BOX_OPEN_MUSIC_ID = "82";
    static constexpr Text NEW_CARD_MUSIC_ID = "83";
    static constexpr Text ROTATE_CARD_MUSIC_ID = "86";
    static constexpr Text UPDATE_CARD_MUSIC_ID = "135";

    // SDConstant ids, whose values name the effect, skill or battle.
    static constexpr Text MISS_EFFECT_ID = "MissEffect";
    // These take two steps: the id finds the SDConstant row, and that row's value is the effect.
    // Passing the id itself as an effect would look for an effect called "UpgradeEffect".
    static constexpr Text UPGRADE_EFFECT = "UpgradeEffect";
    static constexpr Text BREAK_EFFECT_ID = "BreakEffect";
    static constexpr Text GOLD_EFFECT_ID = "GoldEffect";
    static constexpr Text GOLD_NUM_EFFECT_ID = "GoldNumEffect";
    static constexpr Text SUCK_BLOOD_EFFECT = "SuckBloodEffect";
    static constexpr Text SKILL_RANGE_EFFECT = "SkillRangeEffect";
    // The same two steps, but the value names a skill.
    static constexpr Text SKILL_SPEEDUP_ID = "SkillSpeedUpId";
    static constexpr Text SKILL_STAY_ID = "SkillStayId";
    static constexpr Text GUIDE_1_BATTLEID = "GUIDE_1_BATTLEID";
    // The three difficulties of the tower, each naming its battle through SDConstant.
    static constexpr Text TOWER_CLIMB_SIMPLE = "TOWER_CLIMB_SIMPLE";
    static constexpr Text TOWER_CLIMB_DIFFICULT = "TOWER_CLIMB_DIFFICULT";
    static constexpr Text TOWER_CLIMB_NIGHTMARE = "TOWER_CLIMB_NIGHTMARE";

    // SDEffect ids.
    static constexpr Text BUILDING_UPGRADE_EFFECT = "1218";
    // A row id already, to be used directly, unlike the effect constants in the group above that
    // go through SDConstant.
    static constexpr Text SELECT_EFFECT = "1028";

    // Identifiers, keys, colours.
    static constexpr Text GATE_FILE_NAME = "Gate";                                  // key of a local file
    // Whoever closes the connection on purpose and whoever checks the reason must both use this
    // constant, since it is recognised by its text.
    static constexpr Text autoDisconnectGateReason = "AutoDisconnect Gate Server";  // game states ignore it
    // Player 42 gives "42_BegCard". Code that takes such an identifier apart relies on the
    // underscore, which is not part of this value.
    static constexpr Text CARD_IDENTIFY = "BegCard";  // of guild messages: player number, "_" and this
    static constexpr Text FRIEND_SHIP_WAR_IDENTIFY = "FriendshipWar";
    static constexpr Text DEBUG_BATTLE_ID = "10";     // SDBattle
    // These two are int, unlike the text ids around them, and 2 and 1 are different rows: swapping
    // them would describe jewels as gold.
    static constexpr int JEW_AWARDDESCRIPTIONID = 2;  // SDAwardDescription
    static constexpr int GOLD_AWARDDESCRIPTIONID = 1;
    // Six hex digits, two each for red, green and blue, without a "#" in front.
    static constexpr Text talentColorStr = "AC58FA";
    static constexpr Text whilteColorStr = "ffffff";
    // The same colour as talentColorStr, as parts of 1: AC is 172, and 172 / 255 is about 0.67; 58
    // is 88 and gives 0.34, FA is 250 and gives 0.98, each cut to two decimals. Change both
    // together.
    static constexpr Colour talentColor{0.67f, 0.34f, 0.98f, 1};

    // SDText ids, by who shows them first: application core.
    static constexpr Text MATCH_TIMEOUT = "IDS_MATCH_TIMEOUT";
    // Identifier and id often differ, as here, so search for the id's text when you start from a
    // table row. The id is what counts for the lookup. NOT_IN_RANK further down is an id as well,
    // though without "IDS_" in front.
    static constexpr Text SERVER_BUSY_ERROR = "IDS_Common_ServerBusy";
    static constexpr Text IDS_COMMON_NETWORK_EFFECTIVE_TIPS = "IDS_Common_Network_Effective_Tips";
    // Reminders come in pairs, a message and an alert; a new one needs both ids.
    static constexpr Text BOX_NOTIFICATION_MSG = "IDS_BOX_NOTIFICATION_MSG";
    static constexpr Text BOX_NOTIFICATION_ALERT = "IDS_BOX_NOTIFICATION_ALERT";
    static constexpr Text SHOP_NOTIFICATION_MSG = "IDS_SHOP_NOTIFICATION_MSG";
    static constexpr Text SHOP_NOTIFICATION_ALERT = "IDS_SHOP_NOTIFICATION_ALERT";
    // The message constants of the tavern leave out the MSG that their ids end in, while the alert
    // constants keep ALERT.
    static constexpr Text TAVERN_NORMAL_NOTIFICATION = "IDS_TAVERN_NORMAL_NOTIFICATION_MSG";
    static constexpr Text TAVERN_NORMAL_NOTIFICATION_ALERT = "IDS_TAVERN_NORMAL_NOTIFICATION_ALERT";
    static constexpr Text TAVERN_RARE_NOTIFICATION = "IDS_TAVERN_RARE_NOTIFICATION_MSG";
    static constexpr Text TAVERN_RARE_NOTIFICATION_ALERT = "IDS_TAVERN_RARE_NOTIFICATION_ALERT";
    static constexpr Text CHAMPION_SHIP_START_NOTIFICATION = "IDS_CHAMPION_SHIP_START_NOTIFICATION";
    static constexpr Text CHAMPION_SHIP_START_NOTIFICATION_ALERT = "IDS_CHAMPION_SHIP_START_NOTIFICATION_ALERT";
    // OpenQuitGameConfirmUI looks up both of its arguments itself, so a title and a text like
    // these are passed as ids, not as finished texts.
    static constexpr Text QUIT_GAME_CONFIRM_TITLE = "IDS_Quit_Game_Confirm_Title";
    static constexpr Text QUIT_GAME_CONFIRM_HELP = "IDS_Quit_Game_Confirm_Help";

    // Server connections.
    static constexpr Text KICKED_OUT_FROM_CONSORTIA = "IDS_Consortia_Kicked_Out";
    static constexpr Text IDS_CLIENT_BIG_VERSION = "IDS_CLIENT_BIG_VERSION";

    // Account and login.
    static constexpr Text ACCOUNT_PWD_LEGNTH_ERROR = "IDS_UserName_Length";
    // Length and permitted characters have separate messages; the nickname has its own pair,
    // NICKNAME_LEGNTH_ERROR and NICKNAME_REGEX_ERROR.
    static constexpr Text ACCOUNT_PWD_REGEX_ERROR = "IDS_UserName_Limit";

    // Battle management.
    static constexpr Text MERCENARY_CARD_NOT_EXIST = "IDS_MERCENARY_CARD_NOT_EXIST";
    static constexpr Text MONEY_NOT_ENOUGH = "IDS_NotEnoughMoney";
    static constexpr Text POPULATION_NOT_ENOUGH = "IDS_NoPopulation";
    static constexpr Text CAN_NOT_BUILD_HERO = "IDS_CanNotBuildHero";
    static constexpr Text ONLY_ONE_HERO = "IDS_OneHero";

    // Battle HUD.
    static constexpr Text SECOND = "IDS_Second";
    static constexpr Text ROUND_TIPS = "IDS_RoundStart";
    static constexpr Text ATK_SPEED_UNIT = "IDS_ATK_SPEED_UNIT";
    static constexpr Text PREPARE_TIPS = "IDS_PrepareRound";
    // Shares its id with THE_LAST_ROUND, so a new wording in the table changes both.
    static constexpr Text FINAL_ROUND_TIPS = "IDS_FinalRound";
    // The number in the id is one less than in the identifier: the last three rounds use
    // Last2Round, the second last uses Last1Round.
    static constexpr Text THE_LAST_THREE_ROUND = "IDS_Last2Round";
    static constexpr Text THE_LAST_SECOND_ROUND = "IDS_Last1Round";
    static constexpr Text THE_LAST_ROUND = "IDS_FinalRound";
    static constexpr Text RUSH_TIPS = "IDS_Rush_Tip";
    static constexpr Text WAIT_TIPS = "IDS_Wait_Tip";
    static constexpr Text CRYSTAL_NOT_ENOUGH = "IDS_Crystal_Not_Enough";

    // Tutorial.
    static constexpr Text TRAINING_HELP = "IDS_TRAINING_HELP";
    static constexpr Text TRAINING_TITLE = "IDS_TRAINING_TITLE";

    // Campaign and event modes.
    static constexpr Text TOWER_CLIMEB_TIMES_NOT_ENOUGH = "IDS_TOWER_CLIMEB_TIMES_NOT_ENOUGH";
    static constexpr Text IDS_Common_UserJewelNotEnough = "IDS_Common_UserJewelNotEnough";
    // Messages for the stages of a championship: before the start, until the end, and after it.
    static constexpr Text IDS_CHAMPIONSHIP_FROM_START_TIPS = "IDS_Championship_From_Start_Tips";
    static constexpr Text IDS_CHAMPIONSHIP_FROM_END = "IDS_Championship_From_End";
    static constexpr Text IDS_CHAMPIONSHIP_ALREADY_END = "IDS_Championship_Already_End";
    static constexpr Text IDS_CHAMPIONSHIP_ENROLL_NOT_START = "IDS_Championship_Enroll_Not_Start";
    static constexpr Text IDS_CHAMPIONSHIP_GAME_NOT_START = "IDS_Championship_Game_Not_Start";
    static constexpr Text IDS_CHAMPIONSHIP_AWARD_ALREADY_GOTTEN = "IDS_Championship_Award_Already_Gotten";
    static constexpr Text IDS_CHAMPIONSHIP_AWARD_GET = "IDS_Championship_Award_Get";
    // Title and content belong together, here for enrolling and in the next pair for the game
    // itself.
    static constexpr Text IDS_CHAMPIONSHIP_ENROLL_TITLE = "IDS_Championship_Enroll_Title";
    static constexpr Text IDS_CHAMPIONSHIP_ENROLL_CONTENT = "IDS_Championship_Enroll_Content";
    static constexpr Text IDS_CHAMPIONSHIP_GAME_TITLE = "IDS_Championship_Game_Title";
    static constexpr Text IDS_CHAMPIONSHIP_GAME_CONTENT = "IDS_Championship_Game_Content";
    // Each mode has a name and a description. A further mode needs both, since nothing here
    // derives one from the other.
    static constexpr Text IDS_CHAMPIONSHIP_RANDOM_MODE_NAME = "IDS_Championship_Random_Name";
    static constexpr Text IDS_CHAMPIONSHIP_RANDOM_MODE_DESCRIPTION = "IDS_Championship_Random_Description";
    static constexpr Text IDS_CHAMPIONSHIP_DOUBLE_GOLD_MODE_NAME = "IDS_Championship_Double_Gold_Name";
    static constexpr Text IDS_CHAMPIONSHIP_DOUBLE_GOLD_MODE_DESCRIPTION = "IDS_Championship_Double_Gold_Description";
    static constexpr Text IDS_CHAMPIONSHIP_DOUBLE_CRYSTAL_MODE_NAME = "IDS_Championship_Double_Crystal_Name";
    static constexpr Text IDS_CHAMPIONSHIP_DOUBLE_CRYSTAL_MODE_DESCRIPTION =
        "IDS_Championship_Double_Crystal_Description";

    // Cards and decks.
    static constexpr Text CARDS_GRADE_TIPS = "IDS_Cards_Grade_Tips";
    // A help text and its title are used as a pair, but the two ids need not resemble each other:
    // this one is "IDS_AttackArmorInfo".
    static constexpr Text ARMOR_HELP = "IDS_AttackArmorInfo";
    static constexpr Text ARMOR_TITLE = "IDS_Armor_Title";
    static constexpr Text BATTLE_ARRAY_HELP = "IDS_BattleArrayHelp";
    // Here the title's id is the help id with "_Title" added, as with TIME_KEYS_TITLE and
    // SEASON_LEAGUE_TITLE. Still, take the constant instead of building the id, because
    // ARMOR_TITLE doesn't follow this pattern.
    static constexpr Text BATTLE_ARRAY_TITLE = "IDS_BattleArrayHelp_Title";
    static constexpr Text REGISTER_ERROR = "IDS_User_RegError";
    static constexpr Text IDS_CONFIRM_UNLOCK_BATTLE_CARD_GROUP_TITLE = "IDS_Confirm_Unlock_BattleCardGroup_Title";
    static constexpr Text IDS_CONFIRM_UNLOCK_BATTLE_CARD_GROUP_CONTENT = "IDS_Confirm_Unlock_BattleCardGroup_Content";
    static constexpr Text IDS_User_LevelIsNotEnough = "IDS_User_LevelIsNotEnough";
    static constexpr Text BATTLE_GROUP_NAME_LENGTH = "IDS_Battle_Group_Name_Length";
    static constexpr Text Low_Level_Not_Yet_Unlock = "IDS_Common_LowLevel_NotYet_Unlock";

    // Boxes, time keys and lucky recruit.
    static constexpr Text BOX_ANOTHER_IS_UNLOCKED = "IDS_Box_Another_Is_Unlocked";
    static constexpr Text IDS_NOT_ACTIVE = "IDS_NOT_ACTIVE";
    static constexpr Text TIME_KEYS_HELP = "IDS_TimeKeysHelp";
    static constexpr Text TIME_KEYS_TITLE = "IDS_TimeKeysHelp_Title";
    static constexpr Text TIME_KEYS_USE_TITLE = "IDS_TIME_KEYS_USE_TITLE";
    static constexpr Text USE_TIME_KEYS = "IDS_Use_Time_Keys";
    static constexpr Text CANT_USE_TIME_KEYS = "IDS_Cant_Use_Time_Keys";
    // Title and content of one dialog; keep the two in step.
    static constexpr Text LUCKY_RECRUIT_TITLE = "IDS_Lucky_Recruit_Title";
    static constexpr Text LUCKY_RECRUIT_CONTENT = "IDS_Lucky_Recruit_Content";

    // Shop and offers.
    static constexpr Text IDS_LEFT_TIME_DESC = "IDS_LEFT_TIME_DESC";
    // The identifier and the id are spelled alike, so a rename has to leave the value as it is.
    static constexpr Text IDS_LEFT_NUN_DESC = "IDS_LEFT_NUN_DESC";
    static constexpr Text PURCHASE_IS_PROCESSING = "IDS_PURCHASE_IS_PROCESSING";
    static constexpr Text FOREVER_ACTIVITY = "IDS_Forever_Activity";
    static constexpr Text BUY_PROPS_LIMIT = "IDS_BUY_PROPS_LIMIT";
    // The ids say First and Find where the identifiers say ENTER and MISS, so go by the id when
    // you look for the wording.
    static constexpr Text IDS_ENTER_GRADE_PACK = "IDS_GradePack_First";
    static constexpr Text IDS_MISS_GRADE_PACK = "IDS_GradePack_Find";
    static constexpr Text IDS_GRADE_PACK_TIPS = "IDS_GradePack_Tips";
    static constexpr Text IDS_History_ExceedMaxBuyCount = "IDS_History_ExceedMaxBuyCount";
    static constexpr Text IDS_ShopRarityCard_Title = "IDS_ShopRarityCard_Title";
    static constexpr Text IDS_ShopRarityCard_Content = "IDS_ShopRarityCard_Content";

    // Activities, missions and VIP grade.
    static constexpr Text SIGN_ALREADY = "IDS_SING_ALREADY";
    static constexpr Text IDS_VIP_TIME_KEYS_CNT = "IDS_VIP_TIME_KEYS_CNT";
    // Each privilege with a count has its own text: time keys, tower, and the normal and rare
    // tavern.
    static constexpr Text IDS_VIP_TOWER_CNT = "IDS_VIP_TOWER_CNT";
    static constexpr Text IDS_VIP_TAVERN_NORMAL_CNT = "IDS_VIP_TAVERN_NORMAL_CNT";
    static constexpr Text IDS_VIP_TAVERN_RARE_CNT = "IDS_VIP_TAVERN_RARE_CNT";
    static constexpr Text IDS_VIP_MAX_TIPS = "IDS_VIP_MAX_TIPS";
    static constexpr Text ACTIVITY_OVER = "IDS_ACTIVITY_OVER";
    static constexpr Text POPULAR_TITLE = "IDS_Popular_Title";
    static constexpr Text POPULAR_ID = "IDS_PopularizeID";
    // Title and help text of the grade, again with separate ids.
    static constexpr Text ARISTOCRAT_GRADE_TITLE = "IDS_Aristocrat_Grade_Title";
    static constexpr Text ARISTOCRAT_GRADE_HELP = "IDS_Aristocrat_Grade_Help";

    // Profile, ladder and rankings.
    static constexpr Text NOT_IN_RANK = "NOT_IN_RANK";
    static constexpr Text NICKNAME_LEGNTH_ERROR = "IDS_NickName_Length";
    static constexpr Text NICKNAME_REGEX_ERROR = "IDS_NickName_Limit";
    static constexpr Text SEASON_LEAGUE_REFRESH_TIME_COMED = "IDS_Season_League_Has_Ended";
    // The title's id is the longer one; the content's is "IDS_LeagueMatchHelp" without an ending.
    static constexpr Text SEASON_LEAGUE_TITLE = "IDS_LeagueMatchHelp_Title";
    static constexpr Text SEASON_LEAGUE_CONTENT = "IDS_LeagueMatchHelp";
    static constexpr Text IDS_User_NicknameExisted = "IDS_User_NicknameExisted";

    // Guild.
    static constexpr Text MATCH_ENTERGAMING = "IDS_MATCH_ENTERGAMING";
    static constexpr Text CONSORTIA_QUIT_TIPS = "IDS_Consortia_Quit_Tips";
    static constexpr Text CONSORTIA_JOIN_TIPS = "IDS_Consortia_Join_Tips";
    static constexpr Text CONSORTIA_NAME_LENGTH = "IDS_ConsortiaName_Length";
    // The three rules for joining a guild exclude each other: everyone, no one, or only after
    // review. A fourth rule would need its own text here.
    static constexpr Text EVERYONE_CAN_JOIN_CONSORTIA = "IDS_Join_Consortia_Limit_EveryOneCanJoin";
    static constexpr Text NOONE_CAN_JOIN_CONSORTIA = "IDS_Join_Consortia_Limit_NoOneCanJoin";
    static constexpr Text NEED_REVIEW_JOIN_CONSORTIA = "IDS_Join_Consortia_Limit_NeedReview";
    static constexpr Text SET_CONSORTIA_CONFIG_SUCCESS = "IDS_Join_Consortia_Set_Config_Success";
    static constexpr Text CONSORTIA_INPUT_MESSAGE = "IDS_Input_Consortia_Message";
    // One text for each of the four guild positions. Pick by position, since the ids carry no
    // number to count through.
    static constexpr Text CONSORTIA_POSITION_BOSS = "IDS_Consortia_Position_Boss";
    static constexpr Text CONSORTIA_POSITION_DEPUTY_BOSS = "IDS_Consortia_Position_Deputy_Boss";
    static constexpr Text CONSORTIA_POSITION_PIONEER = "IDS_Consortia_Position_Pioneer";
    static constexpr Text CONSORTIA_POSITION_NORMAL = "IDS_Consortia_Position_Normal";
    static constexpr Text CONSORTIA_MYSELF = "IDS_Consortia_Myself";
    static constexpr Text CONSORTIA_Already_Share_Record = "IDS_Union_AlreadyShared";
    static constexpr Text CONSORTIA_CANNOT_GIVE_CARD_YOURSELF = "IDS_Cant_Give_Yourself";
    static constexpr Text USER_CARD_NOT_ENOUGH = "IDS_Common_UserCardNotEnough";
    // Giving cards can fail for several reasons, each with its own message: the limit of a
    // request, too many selected, or nothing left to ask for.
    static constexpr Text CONSORTIA_BEYOND_MSG_LEFT_GIVE_CARD_COUNT = "IDS_Consortia_Beyond_Msg_Left_Give_Card_Count";
    static constexpr Text CONSORTIA_SELECT_COUNT_BEYOND_CAN_GIVE_COUNT =
        "IDS_Consortia_Select_Count_Beyond_Can_Give_Count";
    static constexpr Text CONSORTIA_THIS_MSD_LEFT_BEG_COUNT_ZERO = "IDS_Consortia_This_Msg_Left_Beg_Count_Zero";
    static constexpr Text CONSORTIA_RECORD_SHARE_SUCCESS = "IDS_RecordPanel_Share_Success";
    static constexpr Text UNION_MATCH_ONE_TIPS = "IDS_Union_Match_One";
    static constexpr Text UNION_MATCH_EQUAL_TIPS = "IDS_Union_Match_Equal";
    // Title and help text of the guild window.
    static constexpr Text CONSORTIA_TITLE = "IDS_Consortia_Title";
    static constexpr Text CONSORTIA_HELP = "IDS_Consortia_Help";
    static constexpr Text SETPOSITION_SUCCESS = "IDS_SetPosition_Success";
    static constexpr Text NO_MORE_MESSAGE = "IDS_Consortia_No_More_Message";
    static constexpr Text GET_MORE_MSG_SUCCESS = "IDS_Consortia_Get_More_Message_Success";
    // One tip per rarity, normal, rare and epic. The ids differ only in that word, but its
    // spelling must match the table, so don't build them from the rarity's name.
    static constexpr Text CONSORTIA_NORMAL_GIVE_CARD_TIPS = "IDS_Consortia_This_Msg_Left_Give_Count_Narmal_Zero";
    static constexpr Text CONSORTIA_RARE_GIVE_CARD_TIPS = "IDS_Consortia_This_Msg_Left_Give_Count_Rare_Zero";
    static constexpr Text CONSORTIA_EPIC_GIVE_CARD_TIPS = "IDS_Consortia_This_Msg_Left_Give_Count_Epic_Zero";
    static constexpr Text CONSORTIA_JOIN_IN = "IDS_Consortia_Join_in";
    // Already applied and apply are two states of the same request, so they have separate texts.
    static constexpr Text CONSORTIA_ALREADY_APPLY_JOIN = "IDS_Consortia_Already_Apply_Join";
    static constexpr Text CONSORTIA_APPLY_JOIN = "IDS_Consortia_Apply_Join";
    static constexpr Text CONSORTIA_MEMBER_COUNT_REACHED_MAX = "IDS_Consortia_Member_Count_Reached_Max";

    // Friends and chat.
    static constexpr Text MATCH_INVITE_BEREGJECTED = "IDS_MATCH_INVITE_BEREGJECTED";
    static constexpr Text MATCH_WAITING = "IDS_FriendPanel_waiting";
    static constexpr Text FRIENDSHIP_BATTLE_CANCLE_TIPS = "IDS_Friendship_Battle_Cancle";
    static constexpr Text IDS_VIP_LEVEL_NOTENGOGH = "IDS_VIP_LEVEL_NOTENGOGH";
    // Title and content are two rows; a dialog that shows one needs the other as well.
    static constexpr Text IDS_Horn_Not_Enough_Title = "IDS_Horn_Not_Enough_Title";
    static constexpr Text IDS_Horn_Not_Enough_Content = "IDS_Horn_Not_Enough_Content";
};

}  // namespace ZQ
