#pragma once
#include <string>

namespace ZQ {

struct SDCard;

// A card has a number below 1000. The row id of its level is level * 1000 + number, as text.
class CardHelper {
public:
    static std::string ConvertCardToCid(const std::string& cardID);  // a row id's card number, in three digits
    static std::string ConvertCardToCid(int serverCardID);           // a card number in three digits
    static bool IsMercenaryCard(const std::string& cardID);
    static const SDCard* GetSDCardElement(int cardID, int level);  // of a card number; or none
};

class SDStaticDataHelper {
public:
    static std::string GetSDDataIDByLevelAndCid(int level, int cid);
};

}  // namespace ZQ
