#pragma once
#include "data/static_data_base.h"

namespace ZQ {

// A scripted opponent. Its id is also the opponent's player number.
struct SDAIGuider : StaticData<SDAIGuider> {
    std::string UserID, AIName;
    List<int> Operation1;  // SDAISingleOperation: the opponent's commands
    List<std::string> Cards1;
    int OriginGold = 0, OriginJewel = 0;
    List<int> Operation2;  // and those in the own player's name
};
BOOST_DESCRIBE_STRUCT(SDAIGuider, (StaticDataBase),
                      (UserID, AIName, Operation1, Cards1, OriginGold, OriginJewel, Operation2))

struct SDAISingleOperation : StaticData<SDAISingleOperation> {
    int type = 0;  // PlayerCommandType
    int executeFrame = 0;
    List<int> paramsList;
};
BOOST_DESCRIBE_STRUCT(SDAISingleOperation, (StaticDataBase), (type, executeFrame, paramsList))

}  // namespace ZQ
