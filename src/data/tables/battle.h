#pragma once
#include "base/fixed_num.h"
#include "data/static_data_base.h"

namespace ZQ {

struct SDBattle : StaticData<SDBattle> {
    std::string Name, GameModeName, BattleGrade, SceneName, Scene;
    int OpenWarFog = 0;   // 0: the whole field is seen
    List<int> Round;      // waves; entry i of SpawnTime, GoldPerSecond and MaxPopulation counts from wave Round[i] on
    List<int> SpawnTime;  // ms between two waves
    int MaxRound = 0, FirstChangeCost = 0;
    int ChangeCD = 0;  // ms
    int ChangeMaxTimes = 0, MaxHp = 0;
    std::string GoldNumEffect;
    int GoldOrigin = 0, CrystalOrigin = 0;
    int LastRoundWaitTime = 0;  // ms after the last wave
    List<int> GoldPerSecond, MaxPopulation;
    int HeroUnlockRound = 0;
    int ResolveIntegral = 0;  // 1: the result changes grade and score
    int SaveHistory = 0;
    List<int> SubstrateA, SubstrateB;  // row, column of each side's own character
    List<int> CrystalA, CrystalB;
    std::string SubstrateId;  // card of that character
    int SpeedUpCD = 0;        // ms
    List<std::string> UserCardId, LansquenetCardId;
    std::string AIUser;  // SDAIGuider
    List<std::string> BattleFirstMusicID, BattleSecondMusicID;
    std::string ClimbTower;  // SDTower
    std::string ScenePath;   // map below "PathData/"
    std::string BattleType, CrystalCardId;
    int SaveAIMinRounds = 0, SaveAIMinUnits = 0;
};
BOOST_DESCRIBE_STRUCT(SDBattle, (StaticDataBase),
                      (Name, GameModeName, BattleGrade, SceneName, Scene, OpenWarFog, Round, SpawnTime, MaxRound,
                       FirstChangeCost, ChangeCD, ChangeMaxTimes, MaxHp, GoldNumEffect, GoldOrigin, CrystalOrigin,
                       LastRoundWaitTime, GoldPerSecond, MaxPopulation, HeroUnlockRound, ResolveIntegral, SaveHistory,
                       SubstrateA, SubstrateB, CrystalA, CrystalB, SubstrateId, SpeedUpCD, UserCardId, LansquenetCardId,
                       AIUser, BattleFirstMusicID, BattleSecondMusicID, ClimbTower, ScenePath, BattleType,
                       CrystalCardId, SaveAIMinRounds, SaveAIMinUnits))

struct SDBullet : StaticData<SDBullet> {
    std::string Name;
    std::string BulletModelId;  // SDEffect
    int Shadow = 0;
    int MovePath = 0;          // 1: passes through
    FixedNum ColliderRadius;   // world units
    int DestroyDelayTime = 0;  // ms
    int FlightSpeed = 0;       // world units a second
    int OriginAngle = 0;
    int DelayTime = 0;  // ms
    std::string HitEffectId;
    FixedNum OffsetX, OffsetY, OffsetZ;
    std::string MoveType;  // "line" or "parabola"
    FixedNum HeightRatio, DistanceRatio;
};
BOOST_DESCRIBE_STRUCT(SDBullet, (StaticDataBase),
                      (Name, BulletModelId, Shadow, MovePath, ColliderRadius, DestroyDelayTime, FlightSpeed,
                       OriginAngle, DelayTime, HitEffectId, OffsetX, OffsetY, OffsetZ, MoveType, HeightRatio,
                       DistanceRatio))

struct SDBuff : StaticData<SDBuff> {
    std::string Description, BuffIcon, TriEffect;
    int DelayTimeSpawn = 0;  // ms
    std::string ContinueEffect;
    int DelayTimeDelete = 0;  // ms
    std::string RemoveEffect;
};
BOOST_DESCRIBE_STRUCT(SDBuff, (StaticDataBase),
                      (Description, BuffIcon, TriEffect, DelayTimeSpawn, ContinueEffect, DelayTimeDelete, RemoveEffect))

// How much each kind of attack does to the armour that the row is named after.
struct SDAttackArmor : StaticData<SDAttackArmor> {
    FixedNum normal, puncture, magic, thump, holy;
};
BOOST_DESCRIBE_STRUCT(SDAttackArmor, (StaticDataBase), (normal, puncture, magic, thump, holy))

struct SDFirstBlood : StaticData<SDFirstBlood> {
    int Type = 0, Detail = 0;
    std::string Content, Description, Audio;
    int ContinueTime = 0;  // ms
};
BOOST_DESCRIBE_STRUCT(SDFirstBlood, (StaticDataBase), (Type, Detail, Content, Description, Audio, ContinueTime))

// What is seen when the card of that three-digit number begins a normal attack.
struct NormalAttackEffect : StaticData<NormalAttackEffect> {
    std::string EffectId;
};
BOOST_DESCRIBE_STRUCT(NormalAttackEffect, (StaticDataBase), (EffectId))

// A phrase or face of the quick chat.
struct SDTaunt : StaticData<SDTaunt> {
    std::string Word;
    std::string Face;  // sprite, where there is no word
    std::string SDAudioResource;
};
BOOST_DESCRIBE_STRUCT(SDTaunt, (StaticDataBase), (Word, Face, SDAudioResource))

}  // namespace ZQ
