#pragma once
#include "base/reflect.h"

namespace ZQ::Protocol {

// A command of a battle, as key frames, the history and records carry it.
struct Command {
    int executeFrame = 0;
    int numberID = 0;  // the acting player
    int type = 0;      // PlayerCommandType
    List<int> paramsList;
};
BOOST_DESCRIBE_STRUCT(Command, (), (executeFrame, numberID, type, paramsList))

}  // namespace ZQ::Protocol
