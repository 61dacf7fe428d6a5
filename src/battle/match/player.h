#pragma once
#include <functional>
#include <string>

#include "base/notification.h"
#include "battle/match/player_seat.h"

namespace ZQ {

class Character;
class ReleaseSkillCmd;
class StateHash;
class Team;
struct SDHeroCard;

// One who takes part in a battle, with his economy. Every command ends in one of his operations, which checks again and
// changes nothing when it refuses. Times are frames.
class Player {
public:
    Player(std::string nickName, int numberID, bool isAI);

    const std::string& nickName() const { return _nickName; }
    int numberID() const { return _numberID; }
    bool isAI() const { return _isAI; }
    int portraitID() const { return _portraitID; }
    int intergral() const { return _intergral; }
    PlayerSeat seat() const { return _seat; }
    Team* team() const { return _team; }
    void SetPortrait(int portrait) { _portraitID = portrait; }
    void SetIntergral(int intergral) { _intergral = intergral; }
    void SetSeat(PlayerSeat seat) { _seat = seat; }
    void SetVirtualCharacte(Character* character) { _virtualCharacter = character; }

    // Gold and crystal
    int gold() const { return _gold; }
    int costGold() const { return _costGold; }  // paid, less what sales gave back
    int crystal() const { return _crystal; }
    const std::string& crystalCardID() const { return _crystalCardID; }
    int cyrstalPerSec() const;
    void InitGold(int gold) { AddGold(gold, true); }
    void AddGold(int gold, bool needIncludeBattleReport);  // only gains are reported
    void AddSoldGold(int gold, bool needIncludeBattleReport);
    void SpendGold(int cost);
    void AddKillReward(int reward) { AddGold(reward, true); }
    void AddBreakthroughReward(int reward) { AddGold(reward, true); }
    void InitCrystal(int crystal, const std::string& cardId);
    void AddCrystal(int value);
    void CostCrystal(int value) { AddCrystal(-value); }
    void Update(int frame);  // crystal income

    // Commands; whether they acted
    bool CreateBuilding(int subStrateID, const std::string& cardID);
    bool UpgradeBuilding(int subStrateID, const std::string& cardID);
    bool SoldBuilding(int subStrateID);
    bool UpgradeCrystal();
    bool ReleaseSkill(const ReleaseSkillCmd& command, bool auto_);  // by itself it chooses the cell
    void Rush();                                                    // these four check nothing
    void Wait();
    void RefrehCard();
    void RecvChatMsg(int msgID);

    // Checks; the own player is shown why one fails
    bool CheckIsMoneyEnoughToBuild(const std::string& cardID, int ordered = 0) const;  // gold that is as good as spent
    bool CheckIsPopulationEnoughToBuild(const std::string& cardID, int ordered = 0) const;
    bool CheckHeroCanBuild(const std::string& cardID, bool ordered = false) const;  // another
    bool CheckMercenryCanBuild(const std::string& cardID) const;
    bool CheckCanUpgrade(const std::string& cardID, int subStrateID) const;
    bool CheckCrystalCanUpgrade() const;
    bool CheckCrystalCardDataIsMax() const;
    bool CheckIsCrystalEnoughToSkill(const std::string& cardID) const;
    bool CheckRushCD() const;  // for rush and wait
    bool CheckCanRefresh() const;

    bool HasRoomFor(const std::string& cardID) const;  // whatever it costs; shows nothing

    int population() const { return _population; }
    bool soldCharacter() const {
        return _soldCharacter;
    }  // sold a building that had sent out a unit: the next give less
    int rushCD() const { return _rushCD; }
    int lastRushFrame() const { return _lastRushFrame; }
    int refreshCD() const { return _refreshCD; }
    int lastRefreshFrame() const { return _lastRefreshFrame; }

    void SendChatMsg(int msgID, float gameTime);  // at most one in three seconds
    void AddTo(StateHash& hash) const;

    std::function<void(int gold)> onGoldChangedUI;
    std::function<void()> onSoldBuilding;  // of the own player
    Notification<> OnCrystalUpgraded;

private:
    friend class PlayerMgr;  // gives the team
    bool CheckIsOwnSlot(int subStrateID) const;
    bool MayHaveHero() const;
    static bool TakesPlace(const std::string& cardID);  // counts as population
    void CastForAll(const char* constant);              // the skill that SDConstant names
    void ShowNote(const std::string& textID) const;

    std::string _nickName;
    int _numberID;
    bool _isAI;
    int _portraitID = 0, _intergral = 0;
    PlayerSeat _seat = PlayerSeat::None;
    Team* _team = nullptr;
    Character* _virtualCharacter = nullptr;  // casts rush and wait

    int _gold = 0, _costGold = 0, _crystal = 0, _population = 0;
    std::string _crystalCardID;
    const SDHeroCard* _crystalCardData = nullptr;
    bool _createdHero = false;  // one stands
    bool _soldCharacter = false;
    int _rushCD, _lastRushFrame, _refreshCD, _lastRefreshFrame;
    float _lastSendTime = 0;
};

}  // namespace ZQ
