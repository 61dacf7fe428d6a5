#pragma once
#include "battle/frame/command.h"

namespace ZQ {

struct RecordPlayer {
    RecordPlayer() = default;
    RecordPlayer(int numberID, std::string nickName, int integral, int portrait, int isAI, int seat)
        : numberID(numberID),
          nickname(std::move(nickName)),
          integral(integral),
          portrait(portrait),
          isAI(isAI),
          seat(seat) {}
    void SetCards(const std::string& cardIDStr);  // JSON text of an array of card ids
    void SetDefaultCards(const std::string& defaultCardStr);

    int numberID = 0;
    std::optional<std::string> nickname;
    int integral = 0;
    int portrait = 0;
    int isAI = 0;  // 1: the computer plays
    int seat = 0;  // and side
    List<std::string> cards;
    List<std::string> defaultCards;  // the deck
};
BOOST_DESCRIBE_STRUCT(RecordPlayer, (), (numberID, nickname, integral, portrait, isAI, seat, cards, defaultCards))

// Start data of a battle and all that its players did: enough to run it again. Servers keep it in this form, as JSON.
struct Record {
    std::vector<RecordPlayer> recordPlayerList;
    int randomSeed = 0;
    std::vector<Command> records;
    int keyFrameInterval = 0;
    int clientStartDelay = 0;
    int endFrame = 0;  // -1: any
    std::optional<std::string> battleID;
    int mainPlayerNumberID = 0;  // whose view the result is, in a check
};
BOOST_DESCRIBE_STRUCT(Record, (),
                      (recordPlayerList, randomSeed, records, keyFrameInterval, clientStartDelay, endFrame, battleID,
                       mainPlayerNumberID))

}  // namespace ZQ
