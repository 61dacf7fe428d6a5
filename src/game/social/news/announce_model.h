#pragma once
#include <string>
#include <vector>

namespace ZQ {

enum class AnnounceTable { WonderfulActivity, GameAnnounce, Default };

// An entry of the board.
struct AnnounceDate {
    std::string Id;              // a number, by which the board is sorted
    int Type = 0;                // 1: of the game, 2: of an activity
    std::string Title, Content;  // text ids, or texts as they stand
};

class AnnounceModel {
public:
    AnnounceModel() { ReadAnnounceData({}); }

    // The server's entries, mixed with those of the table. The latter are there from the beginning.
    void ReadAnnounceData(const std::vector<AnnounceDate>& fromServer);

    std::vector<AnnounceDate> gameAnnounceList, wonderfulActivityList;
    bool getDataSuccess = false;

private:
    void Add(const AnnounceDate& entry);
};

}  // namespace ZQ
