#pragma once
#include <string>
#include <unordered_map>
#include <vector>

#include "base/fixed_num.h"

namespace ZQ {

// What a card's unit begins with.
struct TalentProperty {
    int hpMax = 0;
    int mpRecovery = 0;
    int hpRecovery = 0;
    int atk = 0;
    int def = 0;
    FixedNum atkSpeedRatio = 1;
    FixedNum dodgeRatio;
    FixedNum atkDisatance;
};

// The talents that were chosen for each card, by its three-digit number.
class TalentCardsModel {
public:
    void AddNewTalent(const std::string& cardID, const std::string& talentID);
    void ChangeTalent(const std::string& cardID, const std::string& originID, const std::string& targetID);
    void Clear() { _cardTalents.clear(); }

    const std::vector<std::string>* GetTalents(const std::string& cardID) const;         // also by a row id; or none
    std::vector<std::string> GetChangePropertyTalents(const std::string& cardID) const;  // those that change no skill
    static TalentProperty GetCardTalentProperty(const std::string& cardID);              // the values of the hero row

private:
    std::unordered_map<std::string, std::vector<std::string>> _cardTalents;
};

}  // namespace ZQ
