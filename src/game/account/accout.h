#pragma once
#include <string>

#include "data/tables/guide.h"

namespace ZQ {

// The player who is logged in.
class Accout {
public:
    static const std::string& token() { return _token; }
    static int numberID() { return 0; }
    static int grade() { return 0; }

    static int gold() { return _gold; }
    static int diamond() { return _diamond; }
    static void RaiseGold(int gold) { _gold += gold; }
    static void RaiseDiamond(int count) { _diamond += count; }

    static const std::string& guideStep() { return _guideStep; }  // the next step of the menu guide, in SDGuide
    static std::string guideName() {
        const SDGuide* step = SDGuide::GetElement(guideStep());
        return step ? step->GuideName : "";
    }

private:
    static inline std::string _token, _guideStep = "-1";
    static inline int _gold = 0, _diamond = 0;
};

}  // namespace ZQ
