#pragma once
#include "battle/match/player_seat.h"

namespace ZQ {

class Building;
class StateHash;
enum class SlotChange;
enum class TeamNum;
struct AStarNode;
struct SDCard;

enum class SubStrateType { hero, crystal };

// A place for a building on the map. What it looks like and whether it is selected is the display's business.
class SubStrate {
public:
    SubStrate(PlayerSeat seat, AStarNode* node, SubStrateType type, TeamNum teamNum);

    int id() const { return _id; }  // row * 1000 + column: commands name it so
    int row() const { return _row; }
    int col() const { return _col; }
    PlayerSeat seat() const { return _seat; }
    TeamNum teanNum() const { return _teanNum; }
    SubStrateType subStrateType() const { return _subStrateType; }
    bool isDefaultCrystal() const { return _isDefaultCrystal; }  // the map's mark of a side's first crystal
    void SetIsDefaultCrystal() { _isDefaultCrystal = true; }
    AStarNode* astarNode() const { return _astarNode; }
    AStarNode* createCharacterNode() const { return _astarNode; }   // where its units come out
    Building* currentBuilding() const { return _currentBuilding; }  // or none

    void OnBuildingCreate(Building* building);
    void OnBuildingUpgrade(const SDCard& cardData);
    void OnBuildingSold();
    void UnResisterBuilding();  // without a sale
    int GetCostOncurrentBuliding() const;
    bool IsCurrentBuildingOriginPrice() const;
    void AddTo(StateHash& hash) const;

private:
    void Show(SlotChange change);
    void Leave(SlotChange change);

    PlayerSeat _seat;
    TeamNum _teanNum;
    int _row, _col, _id;
    SubStrateType _subStrateType;
    bool _isDefaultCrystal = false;
    AStarNode* _astarNode;
    Building* _currentBuilding = nullptr;
};

}  // namespace ZQ
