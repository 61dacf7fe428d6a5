#pragma once
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct SDCard;

// A card that the grade pack's box can give. The rarest stand first.
class GradePackCardCell : public ZQCell {
public:
    static constexpr const char* GRADE_PACK_CARD_CELL = "GradePackCard";

    void InitData(const SDCard& card);
    const SDCard* card() const { return _card; }

private:
    engine::Ref<engine::Sprite> cardIcon, frame;
    const SDCard* _card = nullptr;

    BOOST_DESCRIBE_CLASS(GradePackCardCell, (ZQCell), (), (), (cardIcon, frame))
};

}  // namespace ZQ
