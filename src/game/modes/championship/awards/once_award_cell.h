#pragma once
#include "engine/widget.h"
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct SingleAward;

// A line in the list of single awards.
class OnceAwardCell : public ZQCell {
public:
    void Init(const SingleAward& data);

protected:
    void Created() override { _defaultStr = winCountLabel->text(); }

private:
    engine::Ref<engine::Sprite> iconSprite;
    engine::Ref<engine::Label> numLabel, winCountLabel;
    std::string _defaultStr;  // of the latter

    BOOST_DESCRIBE_CLASS(OnceAwardCell, (ZQCell), (), (), (iconSprite, numLabel, winCountLabel))
};

}  // namespace ZQ
