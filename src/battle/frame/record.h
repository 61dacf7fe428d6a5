#pragma once
#include "base/text.h"
#include "data/command.h"

namespace ZQ {

struct RecordPlayer {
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

// From what the fight server says at the start, whose messages this library does not see.
template <class Start>
Record RecordOf(const Start& start, std::vector<Command> commands = {}) {
    Record record;
    for (const auto& info : start.playerInfoList) {
        auto& player = record.recordPlayerList.emplace_back(info.numberID, info.nickname, info.integral, info.portrait,
                                                            info.isAI, info.seat);
        player.SetCards(info.cardIds);
        player.SetDefaultCards(info.battleCardGroup);
    }
    record.records = std::move(commands);
    record.randomSeed = start.randomSeed;
    record.keyFrameInterval = start.keyFrameRange;
    record.clientStartDelay = start.clientStartDelay;
    record.endFrame = -1;
    record.battleID = Str(start.battleID);
    record.mainPlayerNumberID = start.playerInfoList.empty() ? 0 : start.playerInfoList[0].numberID;
    return record;
}

}  // namespace ZQ
