#pragma once
#include "data/static_data_base.h"

namespace ZQ {

struct SDAnnounce : StaticData<SDAnnounce> {
    int Type = 0;  // 1 game, 2 activity
    std::string Title, Content;
};
BOOST_DESCRIBE_STRUCT(SDAnnounce, (StaticDataBase), (Type, Title, Content))

// Rolling messages; its id is their type.
struct SDTrumpetContent : StaticData<SDTrumpetContent> {
    int Type = 0, ShowInBattle = 0, RollingTimes = 0;
    List<std::string> Content;  // one of these texts is chosen
};
BOOST_DESCRIBE_STRUCT(SDTrumpetContent, (StaticDataBase), (Type, ShowInBattle, RollingTimes, Content))

}  // namespace ZQ
