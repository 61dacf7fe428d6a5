#pragma once
#include "game/core/ui/zq_cell.h"

namespace ZQ {

struct ProtocolAwardData;

// One award of the first top-up, in words.
class FirstRechargeCell : public ZQCell {
public:
    static constexpr const char* FIRST_RECHARGE_CELL_NAME = "FirstRechargeCell";

    void Init(const ProtocolAwardData& award);

private:
    engine::Ref<engine::Label> nameLabel, desLabel, countLabel;

    BOOST_DESCRIBE_CLASS(FirstRechargeCell, (ZQCell), (), (), (nameLabel, desLabel, countLabel))
};

}  // namespace ZQ
