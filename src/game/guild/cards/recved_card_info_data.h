#pragma once
#include <string>

namespace ZQ {

// The copies of one card that one member has given to the player.
struct RecvedCardInfoData {
    std::string id;  // of the first of these gifts
    int cid = 0, count = 0;
    int giveNumberID = 0, receiverNumberID = 0;

    void UpdateCardInfoData(int cnt) { count += cnt; }
};

}  // namespace ZQ
