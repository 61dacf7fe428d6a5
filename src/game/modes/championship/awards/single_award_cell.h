#pragma once
#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"
#include "game/rewards/awards/award_effect.h"

namespace ZQ {

struct SingleAward;

// A single award in its frame, with its shine.
class SingleAwardCell : public ZQCell {
public:
    void Init(const SingleAward& singleAward);

private:
    engine::Ref<engine::Sprite> iconSprite, frameSprite;
    engine::Ref<engine::Label> numLabel;
    AwardEffect _effect;

    BOOST_DESCRIBE_CLASS(SingleAwardCell, (ZQCell), (), (), (iconSprite, numLabel, frameSprite))
};

}  // namespace ZQ
