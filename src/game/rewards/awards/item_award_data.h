/*
 * Describes what the award window shows: an amount, an icon and a ratio, with either a card or a
 * currency behind them. Entries do not change once built and are shared by pointer, so a list can
 * be copied, held and shown later without copying them.
 */
#pragma once
#include <memory>
#include <string>
#include <vector>

namespace ZQ {

struct SDCard;

enum class ItemAwardType { Currency, Card };

// One entry of the award window.
class ItemAwardData {
public:
    ItemAwardData(int cnt, ItemAwardType type, int ratio) : _cnt(cnt), _awardType(type), _ratio(ratio) {}
    // Entries are held by pointers to this base. Being virtual also lets ItemAwardCell tell the
    // kinds apart by dynamic_cast; it does not ask awardType().
    virtual ~ItemAwardData() = default;

    int cnt() const { return _cnt; }
    const std::string& iconName() const { return _iconName; }
    ItemAwardType awardType() const { return _awardType; }
    int ratio() const { return _ratio; }  // above 1: it was doubled

protected:
    // Filled by the constructors of the derived classes, from the card row or from an argument.
    std::string _iconName;

private:
    int _cnt;
    ItemAwardType _awardType;
    int _ratio;
};

class ItemAwardCardData : public ItemAwardData {
public:
    ItemAwardCardData(int count, int cardID, ItemAwardType type = ItemAwardType::Card, int ratio = 1);
    int cardID() const { return _cardID; }
    const SDCard* sdCard() const { return _sdCard; }  // or none

private:
    int _cardID;
    // Points to the row that was looked up at construction; the entry does not own it.
    const SDCard* _sdCard;
};

class ItemAwardCurrency : public ItemAwardData {
public:
    ItemAwardCurrency(int count, ItemAwardType type, std::string iconName, int ratio, int awardDescriptionID);
    int awardDescriptionID() const { return _awardDescriptionID; }

private:
    // From this ItemAwardCell finds frame, name and effect; the icon comes from the name given to
    // the constructor.
    int _awardDescriptionID;
};

using ItemAwardList = std::vector<std::shared_ptr<const ItemAwardData>>;

}  // namespace ZQ
