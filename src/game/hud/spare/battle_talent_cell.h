#pragma once
#include "engine/node.h"

namespace ZQ {

struct SDTalentTree;

// On which side of its tree a talent grows.
class BattleTalentCell : public engine::Component {
public:
    void InitTalent(const SDTalentTree& talent);

private:
    engine::Ref<engine::Node> leftTalent, rightTalent;

    BOOST_DESCRIBE_CLASS(BattleTalentCell, (), (), (), (leftTalent, rightTalent))
};

}  // namespace ZQ
