/*
 * A cell that copies what it needs from an award in Init and keeps no pointer to it.
 */
#pragma once
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct ProtocolAwardData;

// One award of a pack.
class SalePromotionItem : public ZQCell {
public:
    static constexpr const char* SALEPROMOTION_ITEM_NAME = "SalePromotionItem";

    void Init(const ProtocolAwardData& award);

private:
    // Listed in the description below, which makes these private fields reachable by name.
    engine::Ref<engine::Sprite> iconSprite;
    engine::Ref<engine::Label> nameLabel, numLabel;

    BOOST_DESCRIBE_CLASS(SalePromotionItem, (ZQCell), (), (), (iconSprite, nameLabel, numLabel))
};

}  // namespace ZQ
