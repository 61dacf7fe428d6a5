// Scripted players fight battles of the starter content: how long they last, who wins, what each card does.
//     duel battles=200          what such battles are like on the whole; battle=3 names another row than "1"
//     duel first=7 save=FILE    one battle, kept as a record; with computer=1 the second player is a computer

#include <algorithm>
#include <cstdio>
#include <map>
#include <random>

#include "battle/frame/a_star_node.h"
#include "battle/frame/battle_msg_mgr.h"
#include "battle/frame/card_data_mgr.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/player_command.h"
#include "battle/frame/record.h"
#include "battle/frame/server_game_mgr.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/building.h"
#include "battle/match/player_mgr.h"
#include "battle/match/sub_strate_group_data.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/skill_type.h"
#include "battle/units/character_mgr.h"
#include "battle/units/team_helper.h"
#include "core/base/files.h"
#include "core/base/json.h"
#include "core/base/setting.h"
#include "data/tables/cards.h"
#include "data/tables/skills.h"

using namespace ZQ;
using Kind = PlayerCommandType;

namespace {

using Random = std::mt19937;

// Wishes for a building or an upgrade, saves for it, and now and then does something else.
class ScriptedPlayer {
public:
    ScriptedPlayer(int number, int seed, Record& record)
        : _player(*PlayerMgr::instance->GetPlayerByNumberID(number)), _random(seed), _record(record) {}

    void Think() {
        constexpr int PAUSE = 15;  // frames
        if (LockStepEngine::curFrame() % PAUSE != _player.numberID()) return;
        if (Chance(3) && _player.CheckCrystalCanUpgrade()) return Do(Kind::UpgradeCrystalCmd);
        if (Chance(25) && CastSkill()) return;
        if (Chance(3) && _player.CheckRushCD()) return Do(Chance(70) ? Kind::Rush : Kind::Wait);
        if (Chance(3) && _player.CheckCanRefresh()) return Do(Kind::RefreshCard);
        if (Chance(1)) return Do(Kind::ChatCmd, {1});
        Build();
    }

private:
    bool Chance(int percent) { return static_cast<int>(_random() % 100) < percent; }
    template <class T>
    T Any(const std::vector<T>& from) {
        return from[_random() % from.size()];
    }

    void Do(Kind type, List<int> parameters = List<int>{std::vector<int>()}) {
        const Command& command = _record.records.emplace_back(LockStepEngine::curFrame(), _player.numberID(),
                                                              std::move(parameters), static_cast<int>(type));
        BattleMsgMgr::RecvCommand(command);
    }

    bool CastSkill() {
        const auto& cards = CardDataMgr::instance->GetSkillCardList(_player.numberID());
        const std::string id = cards.empty() ? "" : Any(cards)->Id;
        if (!_player.CheckIsCrystalEnoughToSkill(id)) return false;
        const SkillBase* skill = SkillController::GetSkillData(SDSkillCard::GetElement(id)->SkillId);
        const bool forOwn = skill->Target == static_cast<int>(SkillTargetFaction::Alliance);
        const Team* side = forOwn ? _player.team() : TeamHelper::instance->GetCompetitorTeam(_player.team());
        const Character* front = CharacterMgr::instance->GetFrontCharacte(side->teamNum());
        if (!front) return false;
        Do(Kind::ReleaseSkill, {std::stoi(id), front->curNode->x, front->curNode->y, 0});
        return true;
    }

    void Build() {
        if (_card.empty() || Chance(3)) Wish();
        if (_card.empty() || !_player.CheckIsMoneyEnoughToBuild(_card)) return;
        const SubStrate* slot = SubStrateGroupData::Find(_slot);
        Do(slot->currentBuilding() ? Kind::UpgradeBuilding : Kind::CreateBuilding, {_slot, std::stoi(_card)});
        _card.clear();
    }

    void Wish() {
        _card.clear();
        std::vector<const SubStrate*> free, complete, others;
        for (const auto& slot : SubStrateGroupData::allSubStrate()) {
            if (slot->seat() != _player.seat() || slot->subStrateType() != SubStrateType::hero) continue;
            const Building* building = slot->currentBuilding();
            (!building ? free : building->GetUpgradeBranchList().empty() ? complete : others).push_back(slot.get());
        }
        if (!others.empty() && (free.empty() || Chance(30))) {
            const SubStrate* slot = Any(others);
            _slot = slot->id();
            _card = slot->currentBuilding()->GetUpgradeBranchList()[0];
        } else if (!free.empty()) {
            auto hand = CardDataMgr::instance->GetCardList(_player.numberID());
            for (const SDCard* card : CardDataMgr::instance->GetMercenaryCard(_player.numberID()))
                if (Chance(10)) hand.push_back(card);
            const std::string& card = Any(hand)->Id;
            if (!_player.CheckIsPopulationEnoughToBuild(card) || !_player.CheckHeroCanBuild(card)) return;
            _slot = Any(free)->id();
            _card = card;
        } else if (!complete.empty() && Chance(10)) {
            Do(Kind::SoldBuilding, {Any(complete)->id()});
        }
    }

    Player& _player;
    Random _random;
    Record& _record;
    int _slot = 0;
    std::string _card;
};

// Two players with a deck of the starter cards each, one card for every seat of the hand.
Record StartData(int seed) {
    Random random(seed);
    Record record;
    record.battleID = Setting("battle", "1");
    record.randomSeed = seed;
    record.mainPlayerNumberID = 1;
    for (const int number : {1, 2}) {
        RecordPlayer& player = record.recordPlayerList.emplace_back(
            number, number == 1 ? "Anna" : "Ben", 1000, number, number == 2 ? SettingInt("computer", 0) : 0, number);
        for (const auto& [card, instead] : {std::pair{"1001", "1016"},
                                            {"1003", "1014"},
                                            {"1004", "1004"},
                                            {"1005", "1005"},
                                            {"1011", "1011"},
                                            {"1012", "1012"},
                                            {"1006", "1015"}})
            player.defaultCards.push_back(random() % 2 ? card : instead);
        for (const char* card : {"1101", "1102", "1103", "1104", "1105", "1107", "1108"})
            player.defaultCards.push_back(card);
        player.cards = player.defaultCards;
        for (const char* card : {"1007", "1010"}) player.cards.push_back(card);
    }
    return record;
}

int Life(int player) { return PlayerMgr::instance->GetPlayerByNumberID(player)->team()->hp(); }

// What battles were like.
class Statistics {
public:
    void AddFrame() {
        const int difference = Life(1) - Life(2);
        if (difference * _lead < 0) ++_turns;
        if (difference != 0) _lead = difference;
    }

    void AddBattle(int seed, const Record& record) {
        const int seconds = record.endFrame / LockStepEngine::frameEachSecond();
        std::printf("%d: %d s, wave %d, life %d to %d, %zu commands\n", seed, seconds, BattleMgr::instance->curWave(),
                    Life(1), Life(2), record.records.size());
        ++_battles;
        _seconds += seconds;
        _byLife += Life(1) < 1 || Life(2) < 1;
        _lead = 0;
        for (const PlayerReport& player : BattleReportMgr::instance->playerReports())
            for (const CharacterReport& report : player.characterReports()) {
                Card& card = _cards[report.cardID()];
                card.units += report.goOutOfBattleCount();
                card.damage += report.damage();
                card.taken += report.receieveDamage();
                card.healed += report.heal();
            }
    }

    void Print() const {
        std::printf("\nOn average %d s; %d of %d ended by life; the lead changed %d times.\n", _seconds / _battles,
                    _byLife, _battles, _turns);
        std::printf("card  units  each: damage  taken  healed\n");
        for (const auto& [id, card] : _cards) {
            const auto each = [&card](FixedNum sum) { return (sum / card.units).NormalizeToInt(); };
            std::printf("%s %6d %13d %6d %7d\n", id.c_str(), card.units, each(card.damage), each(card.taken),
                        each(card.healed));
        }
    }

private:
    struct Card {
        int units = 0;
        FixedNum damage, taken, healed;
    };
    std::map<std::string, Card> _cards;
    int _battles = 0, _seconds = 0, _byLife = 0, _turns = 0, _lead = 0;
};

}  // namespace

int main(int argc, char** argv) {
    LoadSettings(argc, argv);
    const int first = SettingInt("first", 1), last = first + SettingInt("battles", 1) - 1;
    Statistics statistics;
    for (int seed = first; seed <= last; ++seed) {
        Record record = StartData(seed);
        const auto battle = ServerGameMgr::Begin(record, record.mainPlayerNumberID);
        if (!battle) return 1;
        ScriptedPlayer left(1, seed, record), right(2, -seed, record);
        while (!battle->gameOver()) {
            left.Think();
            right.Think();
            LockStepEngine::Update((LockStepEngine::curFrame() + 1) * LockStepEngine::frameInterval());
            statistics.AddFrame();
        }
        record.endFrame = battle->endFrame();
        statistics.AddBattle(seed, record);
        if (const std::string file = Setting("save"); !file.empty()) WriteWholeFile(file, ToJson(record));
    }
    statistics.Print();
}
