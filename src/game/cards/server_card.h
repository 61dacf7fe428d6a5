#pragma once

namespace ZQ {

// A card that the player owns.
struct ServerCard {
    int level = 0;
};

}  // namespace ZQ
