#pragma once
#include <string>

#include "base/list.h"

namespace ZQ {

// Tips and pictures for the loading screen. None comes twice in a row, unless it is the only one.
class RandomUIHelper {
public:
    static inline RandomUIHelper* instance = nullptr;

    RandomUIHelper();
    ~RandomUIHelper() {
        if (instance == this) instance = nullptr;
    }
    RandomUIHelper(const RandomUIHelper&) = delete;

    std::string GetRandomTips();        // in the player's language; empty when there are none
    std::string GetRandomSpriteName();  // of a layout beside the loading screen's; empty when there are none

private:
    static std::string Next(const List<std::string>& list, int& last);

    List<std::string> _idsList, _spriteNameList;
    int randomIDSIndex = -1, randomSpriteNameIndex = -1;  // what came last
};

}  // namespace ZQ
