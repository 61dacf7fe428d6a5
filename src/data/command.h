#pragma once
#include "base/reflect.h"

namespace ZQ {
inline namespace Common {

// A command as key frames, the history, records and scripts give it, in the same JSON form everywhere.
struct Command {
    Command() = default;
    Command(int executeFrame, int numberID, List<int> param, int type)
        : executeFrame(executeFrame), type(type), numberID(numberID), paramsList(std::move(param)) {}

    int executeFrame = 0;
    int type = 0;      // PlayerCommandType
    int numberID = 0;  // the acting player
    List<int> paramsList;
};
BOOST_DESCRIBE_STRUCT(Command, (), (executeFrame, type, numberID, paramsList))

}  // namespace Common
}  // namespace ZQ
