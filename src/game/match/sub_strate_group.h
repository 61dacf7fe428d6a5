#pragma once
#include <vector>

#include "base/shapes.h"
#include "battle/units/team.h"
#include "engine/node.h"

namespace ZQ {

class SubStrateHomeBase;

// A side in the scene of a battle: where its camera and its light stand, and its home.
class SubStrateGroup : public engine::Component {
public:
    static const std::vector<SubStrateGroup*>& subStateGroupList();  // in order of creation
    static Colour normalColor();                                     // of slots of both sides
    static SubStrateGroup* Find(TeamNum teamNum);                    // or none

    engine::Ref<engine::Node> cameraNode, cameraTriggerNode, lightTransform;
    Colour subStrateColor;
    engine::Ref<engine::Node> homeBase;  // the model is put below it
    TeamNum teamNum = TeamNum::None;

    SubStrateHomeBase* homeBaseModel() const;  // or none

protected:
    void Created() override;
    void Destroyed() override;

private:
    BOOST_DESCRIBE_CLASS(SubStrateGroup, (),
                         (cameraNode, cameraTriggerNode, lightTransform, subStrateColor, homeBase, teamNum), (), ())
};

}  // namespace ZQ
