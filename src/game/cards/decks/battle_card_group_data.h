#pragma once
#include <string>
#include <vector>

#include "game/cards/server_card.h"

namespace ZQ {

enum class BattleCardGroupState { Lock, Opened, Created };

// One of the player's numbered decks. When its state changes, a record of another class takes its place.
class BattleCardGroupData {
public:
    BattleCardGroupData(int groupID, BattleCardGroupState groupState, std::string groupNickname)
        : _groupID(groupID), _groupState(groupState), _groupNickname(std::move(groupNickname)) {}
    virtual ~BattleCardGroupData() = default;

    int groupID() const { return _groupID; }
    BattleCardGroupState groupState() const { return _groupState; }
    const std::string& groupNickname() const { return _groupNickname; }  // may be a text id
    void groupNickname(std::string value) { _groupNickname = std::move(value); }

private:
    int _groupID;
    BattleCardGroupState _groupState;
    std::string _groupNickname;
};

// To be bought with diamonds.
class LockBattleCardGroupData : public BattleCardGroupData {
public:
    LockBattleCardGroupData(int groupID, BattleCardGroupState groupState, int costNum, int minLevel,
                            std::string groupNickname)
        : BattleCardGroupData(groupID, groupState, std::move(groupNickname)),
          _costJewel(costNum),
          _levelLimit(minLevel) {}

    int costJewel() const { return _costJewel; }
    int levelLimit() const { return _levelLimit; }  // VIP grade

private:
    int _costJewel, _levelLimit;
};

// Bought, but without cards.
class OpenedBattleCardGroupData : public BattleCardGroupData {
public:
    using BattleCardGroupData::BattleCardGroupData;
};

class CreatedBattleCardGroupData : public BattleCardGroupData {
public:
    CreatedBattleCardGroupData(int groupID, BattleCardGroupState groupState, std::string groupName, int isBattle,
                               const std::vector<int>& cardIDs);

    bool isDebut() const { return _isDebut; }  // it is the deck in use
    void isDebut(bool value) { _isDebut = value; }
    const ServerCardsByNumber& debutHeroDic() const { return _debutHeroDic; }
    const ServerCardsByNumber& debutSkillDic() const { return _debutSkillDic; }
    const ServerCardsByNumber& debutTotalDic() const { return _debutTotalDic; }

    void AnalysisCard(const std::vector<int>& cardIDs);  // those that the player holds become its cards

private:
    bool _isDebut;
    ServerCardsByNumber _debutHeroDic, _debutSkillDic, _debutTotalDic;
};

}  // namespace ZQ
