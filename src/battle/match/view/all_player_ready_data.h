#pragma once
#include <optional>
#include <string>

#include "core/base/reflect.h"

namespace ZQ {

// What the server says when all players of a battle are ready.
struct AllPlayerReadyData {
    struct PlayerInfo {
        int numberID = 0;
        std::string nickname;
        int integral = 0, portrait = 0, seat = 0;
        std::string cardIds;                         // JSON: a list of card row ids
        std::optional<std::string> battleCardGroup;  // the same, of the deck in use
        int isAI = 0;
    };
    List<PlayerInfo> playerInfoList;
    int randomSeed = 0, keyFrameRange = 0, clientStartDelay = 0, battleID = 0;

    void Init() {}  // builds the battle in the scene that stands
};
BOOST_DESCRIBE_STRUCT(AllPlayerReadyData::PlayerInfo, (),
                      (numberID, nickname, integral, portrait, seat, cardIds, battleCardGroup, isAI))
BOOST_DESCRIBE_STRUCT(AllPlayerReadyData, (), (playerInfoList, randomSeed, keyFrameRange, clientStartDelay, battleID))

}  // namespace ZQ
