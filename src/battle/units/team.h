#pragma once
#include <boost/describe/enum.hpp>
#include <functional>
#include <string>

namespace ZQ {

enum class TeamNum { None, team_left, team_right, team_npc };
BOOST_DESCRIBE_ENUM(TeamNum, None, team_left, team_right, team_npc)

// A side: its life, which falls when a unit of the other side breaks through, and what announcements count.
class Team {
public:
    explicit Team(TeamNum teamNum) : _teamNum(teamNum) {}

    void InitHP(int hp);
    void RemoveHP(int damage);  // below 1 the battle ends
    void UpdateHP();            // tells onLifeChanged

    TeamNum teamNum() const { return _teamNum; }
    int hp() const { return _hp; }
    int hpMax() const { return _hpMax; }

    // Damage since the other side last broke through, and the last title announced for it.
    int countDamage() const { return _countDamage; }
    const std::string& countDamageID() const { return _countDamageID; }
    void AddCountDamage(int damage) { _countDamage += damage; }
    void SetCountDamageID(std::string id) { _countDamageID = std::move(id); }
    void ResetCountDamage();

    // Breakthroughs in a row, and when the first one was, by the steady clock.
    int contiounsBreakCount() const { return _contiounsBreakCount; }
    long long firstBreakthroughTime() const { return _firstBreakthroughTime; }
    void SetContiounsBreakCount(int count) { _contiounsBreakCount = count; }
    void SetFirstBreakthroughTime(long long time) { _firstBreakthroughTime = time; }

    std::function<void(int hp, int hpMax)> onLifeChanged;

private:
    TeamNum _teamNum;
    int _hp = 0, _hpMax = 0;
    int _countDamage = 0;
    std::string _countDamageID;
    int _contiounsBreakCount = 0;
    long long _firstBreakthroughTime = 0;
};

}  // namespace ZQ
