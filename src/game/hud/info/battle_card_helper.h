#pragma once
#include <string>
#include <vector>

#include "base/fixed_num.h"

namespace engine {
class Label;
class Sprite;
}  // namespace engine

namespace ZQ {

struct SDCard;
struct SkillBase;

// How the windows and popups of a battle write the values of a card.
struct BattleCardHelper {
    static void ShowType(engine::Sprite* icon, engine::Label* name, const std::string& type);  // of attack or armour
    static void ShowStat(engine::Label* label, int value, int ofTable);
    static void SetTalentColor(engine::Label* label, bool changedByTalent);
    static std::string Interval(int attackCd, FixedNum atkSpeed, const char* unitID);  // "1.50s"
    static std::string Percent(FixedNum factor);                                       // rounded up
    static std::vector<const SkillBase*> Skills(const SDCard& card);                   // as its talents made them
};

}  // namespace ZQ
