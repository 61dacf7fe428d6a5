/*
 * Gives windows one type for boxes, cards and everything else they hand out. Callers read type and
 * count directly and ask look() for the picture, which cards take from their own row and the
 * others from the award description.
 */
#pragma once
#include <memory>
#include <optional>

#include "game/rewards/awards/award_look.h"

namespace ZQ {

enum class AwardType;

// An award as a window hands it to an AwardCell.
class ShowAward {
public:
    // The caller owns the result. A type without a case of its own becomes a ShowCommonAward, so
    // the pointer is not null.
    static std::unique_ptr<ShowAward> Of(const SDAward& row);
    virtual ~ShowAward() = default;
    virtual std::optional<AwardLook> look() const;

    AwardType awardType;
    int count, awardDescriptionId;

protected:
    ShowAward(int type, int count, int desID);
};

class ShowBoxAward : public ShowAward {
public:
    ShowBoxAward(int type, int count, int bid, int desID) : ShowAward(type, count, desID), boxID(bid) {}
    int boxID;
};

class ShowCardAward : public ShowAward {
public:
    // The description id stays 0, because look() below goes by the card id and does not read it.
    ShowCardAward(int type, int count, int cid) : ShowAward(type, count, 0), cardID(cid) {}
    std::optional<AwardLook> look() const override { return AwardLook::OfCard(cardID); }
    int cardID;
};

class ShowCommonAward : public ShowAward {
public:
    ShowCommonAward(int type, int detail, int desID);  // a time card counts as one
};

}  // namespace ZQ
