#pragma once

namespace ZQ {

// How many awards of one kind the player has had, and may have.
struct AwardLimit {
    int currentGetCount = 0, limitGetCount = 0;
};

}  // namespace ZQ
