#pragma once
#include "game/rewards/talents/talent_level_group.h"

namespace ZQ {

struct SDTalentCards;

// A tree of talents: a row for each level that opens two of them.
class TalentGrid : public engine::Component {
public:
    void Show(const SDTalentCards& tree);

private:
    engine::Ref<TalentLevelGroup> firstTalentGroup, secondTalentGroup, thirdTalentGroup, fourthTalentGroup;

    BOOST_DESCRIBE_CLASS(TalentGrid, (), (), (),
                         (firstTalentGroup, secondTalentGroup, thirdTalentGroup, fourthTalentGroup))
};

}  // namespace ZQ
