/*
 * Describes the rows of the general tables: settings, texts, sounds, effects, ladder grades and
 * others. Each row type derives from StaticData with itself as the argument and so inherits lookup
 * by id, as GetValue of SDConstant shows. The Boost.Describe list under each struct makes its
 * columns visible to generic code by name. A column therefore stands in two places, and a member
 * left out of the list still compiles but stays unseen by reflection. Some rows refer to others by
 * string id, which has to be looked up.
 */
#pragma once
#include "base/fixed_num.h"
#include "data/static_data_base.h"

namespace ZQ {

// The tables to load, in their order: each id is the name of a class.
struct SDStaticDataConfig : StaticData<SDStaticDataConfig> {};
// The empty list says that there are no columns beyond the inherited ones. Without it the type
// would not be described at all, and reflection could not reach its base either.
BOOST_DESCRIBE_STRUCT(SDStaticDataConfig, (StaticDataBase), ())

struct SDConstant : StaticData<SDConstant> {
    std::string Value;

    // Saves callers the null check, but they cannot tell a missing row from one whose Value is
    // empty. The result may refer into the row itself, so it must not be kept longer than the row
    // lives.
    static const std::string& GetValue(std::string_view id) {  // "" without such a row
        // Static because a reference to it is returned: an ordinary local would be destroyed
        // before the caller could read it.
        static const std::string none;
        const SDConstant* row = GetElement(id);
        // Both arms are const std::string objects, so the result refers to one of them without a
        // copy. A literal "" in place of none would create a temporary, and the returned reference
        // would dangle.
        return row ? row->Value : none;
    }
};
BOOST_DESCRIBE_STRUCT(SDConstant, (StaticDataBase), (Value))

// What players read, by text id.
struct SDText : StaticData<SDText> {
    std::string ZH_CN, ZH_TW, EN;
};
BOOST_DESCRIBE_STRUCT(SDText, (StaticDataBase), (ZH_CN, ZH_TW, EN))

// Voices: an SDAudioResource id for each language.
struct SDDub : StaticData<SDDub> {
    // The same column names as in SDText, but a value here still has to be looked up in
    // SDAudioResource.
    std::string ZH_CN, ZH_TW, EN;
};
BOOST_DESCRIBE_STRUCT(SDDub, (StaticDataBase), (ZH_CN, ZH_TW, EN))

struct SDTips : StaticData<SDTips> {
    List<std::string> Tips;  // text ids
};
BOOST_DESCRIBE_STRUCT(SDTips, (StaticDataBase), (Tips))

// One row, "1".
struct SDUIConfig : StaticData<SDUIConfig> {
    List<std::string> AllCardsId, AllSkillCardsId;
    std::string LoginTheme;
    List<std::string> MainTheme;  // SDAudioResource
    int RefreshTime = 0;          // ms
    int RotationRate = 0;
    std::string CardInfoEffect, BattleArrayEffect;
    List<std::string> LoadingPicList;
    int unlockrushhold = 0, mercenaryUnLockStep = 0;  // guide steps up to which the battle hides these buttons
    int failGuideTimes = 0;
};
BOOST_DESCRIBE_STRUCT(SDUIConfig, (StaticDataBase),
                      (AllCardsId, AllSkillCardsId, LoginTheme, MainTheme, RefreshTime, RotationRate, CardInfoEffect,
                       BattleArrayEffect, LoadingPicList, unlockrushhold, mercenaryUnLockStep, failGuideTimes))

struct SDAudioResource : StaticData<SDAudioResource> {
    std::string Name;
    // Relative: "Click" stands for "Prefab/Audio/Click".
    std::string EffectPath;  // below "Prefab/Audio/"
    int MaxCount = 0;
};
BOOST_DESCRIBE_STRUCT(SDAudioResource, (StaticDataBase), (Name, EffectPath, MaxCount))

struct SDEffect : StaticData<SDEffect> {
    std::string Name;
    int EffectType = 0;
    std::string EffectPath;  // below "Prefab/Effect/"
    std::string NodeName;    // of the unit's model
    int Par1 = 0;
    int Par2 = 0;  // height in world units
    int Par3 = 0, DirectionMode = 0, FollowMode = 0;
    // Has no initializer, unlike the ints around it: FixedNum's own default constructor decides
    // the starting value, while an int without "= 0" could start out indeterminate.
    FixedNum Rate;
    List<std::string> SDAudioResourceIDList;
    int SDCameraEffectID = 0, SDAdvancedEffectID = 0;
    int Delay = 0;  // ms
};
BOOST_DESCRIBE_STRUCT(SDEffect, (StaticDataBase),
                      (Name, EffectType, EffectPath, NodeName, Par1, Par2, Par3, DirectionMode, FollowMode, Rate,
                       SDAudioResourceIDList, SDCameraEffectID, SDAdvancedEffectID, Delay))

// A grade of the ladder; its id is the grade's number.
struct SDGrade : StaticData<SDGrade> {
    std::string BattleGrade, SceneName, ArenaInfo, IconName, Name;
    int MinScoreRead = 0, MinScore = 0, MaxScore = 0, GoldAward = 0;
    std::string GradeIcon, GradeName;
    int MaxDonatePerDay = 0;
};
BOOST_DESCRIBE_STRUCT(SDGrade, (StaticDataBase),
                      (BattleGrade, SceneName, ArenaInfo, IconName, Name, MinScoreRead, MinScore, MaxScore, GoldAward,
                       GradeIcon, GradeName, MaxDonatePerDay))

struct SDAIOperations : StaticData<SDAIOperations> {
    int Seat = 0;
    List<std::string> Cards;
    List<int> Operations;
};
BOOST_DESCRIBE_STRUCT(SDAIOperations, (StaticDataBase), (Seat, Cards, Operations))

struct SDAIFirstOperations : StaticData<SDAIFirstOperations> {
    // The same columns as SDAIOperations, but an unrelated type with its own table key, so a new
    // column has to be added to each.
    int Seat = 0;
    List<std::string> Cards;
    List<int> Operations;
};
BOOST_DESCRIBE_STRUCT(SDAIFirstOperations, (StaticDataBase), (Seat, Cards, Operations))

struct SDBattleArray : StaticData<SDBattleArray> {
    std::string DefaultName;
    int UnlockLevel = 0, UnlockCostJewel = 0;
};
BOOST_DESCRIBE_STRUCT(SDBattleArray, (StaticDataBase), (DefaultName, UnlockLevel, UnlockCostJewel))

struct SDRecuit : StaticData<SDRecuit> {
    std::string Name, IconName, Description;
    List<std::string> AwardList;
    List<int> Detail;
    std::string EnterBtn;
    int GetAwardCount = 0;
};
BOOST_DESCRIBE_STRUCT(SDRecuit, (StaticDataBase),
                      (Name, IconName, Description, AwardList, Detail, EnterBtn, GetAwardCount))

struct SDVirus : StaticData<SDVirus> {
    std::string Name, Description;
    List<std::string> AwardList;
    int Detail = 0;
};
BOOST_DESCRIBE_STRUCT(SDVirus, (StaticDataBase), (Name, Description, AwardList, Detail))

struct SDVirusType : StaticData<SDVirusType> {
    List<std::string> Aid;
};
BOOST_DESCRIBE_STRUCT(SDVirusType, (StaticDataBase), (Aid))

}  // namespace ZQ
