/*
 * Describes the portrait row, which links an id to an icon.
 */
#pragma once
#include "data/static_data_base.h"

namespace ZQ {

struct SDPortrait : StaticData<SDPortrait> {
    std::string PortraitIcon;
};
BOOST_DESCRIBE_STRUCT(SDPortrait, (StaticDataBase), (PortraitIcon))

}  // namespace ZQ
