#pragma once
#include <string>
#include <vector>

#include "engine/node.h"

namespace ZQ {

class UnioMapGenerator;

// The developer's panel for the map of the guild war. It saves into the player's folder; from there the file is copied
// to content/MapData/.
class UnionMapEditor : public engine::Component {
public:
    static std::string SavedMapPath();

private:
    void Created() override;
    void Draw();
    void DrawCastleTools();
    void MarkCastles() const;
    void Open(bool isOpen);
    void Load();
    void Add();
    void Move();
    void Save();
    engine::Vec3 typedPlace() const;

    engine::Ref<UnioMapGenerator> generator;
    engine::Ref<engine::Node> stage;
    std::vector<engine::Ref<engine::Node>> others;  // what the scene shows otherwise
    std::string _castle = "0", _neighbour = "1", _row = "1", _x = "0", _z = "0", _width = "1", _depth = "1";
    std::string _outcome;

    BOOST_DESCRIBE_CLASS(UnionMapEditor, (), (), (), (generator, stage, others))
};

}  // namespace ZQ
