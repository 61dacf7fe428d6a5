#pragma once
#include <string>

#include "engine/node.h"

namespace ZQ {

// A castle on the map.
class CastleCell : public engine::Component {
public:
    void OnSelect();

    std::string towerID;
    engine::Ref<engine::Node> infoNode;  // its owner's name stands there

    BOOST_DESCRIBE_CLASS(CastleCell, (), (infoNode), (), ())
};

// Tells a castle that it was tapped.
class UnionWarInputMgr : public engine::Component {
protected:
    void Frame() override;

private:
    engine::Vec2 lastClickPos{0};
    bool _beganOnWindow = false;

    BOOST_DESCRIBE_CLASS(UnionWarInputMgr, (), (), (), ())
};

}  // namespace ZQ
