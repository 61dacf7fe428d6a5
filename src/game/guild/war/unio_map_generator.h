#pragma once
#include <string>

#include "engine/node.h"
#include "game/guild/war/union_tower_map_data.h"

namespace ZQ {

// Shows the map that is being edited.
class UnioMapGenerator : public engine::Component {
public:
    static constexpr const char* TowerPath = "Prefab/UnionMapInEditor/Tower";
    static constexpr const char* PlanePath = "Prefab/UnionMapInEditor/Plane";

    void LoadMap();  // anew, from `map`
    void Resize(float sizeX, float sizeY);

    UnionTowerMapDataMgr map;

private:
    void GenerateEmptyMap();

    engine::Ref<engine::Node> ground;

    BOOST_DESCRIBE_CLASS(UnioMapGenerator, (), (), (), ())
};

class UnioMapGround : public engine::Component {
    BOOST_DESCRIBE_CLASS(UnioMapGround, (), (), (), ())
};

// A castle of that map: wherever its node is moved, the map follows.
class UnionTowerCellEditorComponent : public engine::Component {
public:
    void WriteBack();

    std::string towerID;
    engine::Ref<engine::Node> notCompleteFlag;

private:
    void Frame() override { WriteBack(); }

    BOOST_DESCRIBE_CLASS(UnionTowerCellEditorComponent, (), (notCompleteFlag), (), ())
};

}  // namespace ZQ
