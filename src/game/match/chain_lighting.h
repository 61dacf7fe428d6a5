#pragma once
#include "engine/render.h"

namespace ZQ {

// A flash of lightning between two nodes, jagged anew in each frame. On effects, beside a line renderer.
class ChainLighting : public engine::Component {
public:
    float detail = 1;         // pieces with smaller kinks than this stay straight
    float displacement = 15;  // the largest kink, of the first halving
    float yOffset = 0;        // of both ends
    engine::Ref<engine::Node> start, target;

protected:
    void Created() override;
    void Frame() override { SetRender(); }
    void Disabled() override;

private:
    void SetRender();
    void CollectLinPos(engine::Vec3 startPos, engine::Vec3 destPos, float displace, int halvings);

    engine::Ref<engine::LineRenderer> _lineRender;

    BOOST_DESCRIBE_CLASS(ChainLighting, (), (detail, displacement, yOffset), (), ())
};

}  // namespace ZQ
