// Scripted players fight battles of the starter content: how long they last, who wins, what each card does.
//     duel battles=200          what such battles are like on the whole; battle=3 names another row than "1"
//     duel first=7 save=FILE    one battle, kept as a record; with computer=1 the second player is a computer
//     duel battles=60 hero=1017 against=1004    equal decks but for these two of one seat: how often the first wins

#include <algorithm>
#include <cstdio>
#include <map>

#include "base/files.h"
#include "base/json.h"
#include "base/setting.h"
#include "battle/frame/fight_common_mgr.h"
#include "battle/frame/lock_step_engine.h"
#include "battle/frame/server_game_mgr.h"
#include "battle/match/battle_mgr.h"
#include "battle/match/battle_report_mgr.h"
#include "battle/match/player_mgr.h"
#include "battle/match/scripted_player.h"
#include "battle/units/team.h"
#include "data/tables/cards.h"

using namespace ZQ;

namespace {

int Life(int player) { return PlayerMgr::instance->GetPlayerByNumberID(player)->team()->hp(); }

// Both play the first player's deck, each with a hero of their own on its seat.
void SeatRivals(Record& record, const std::string& first, const std::string& second) {
    const RecordPlayer model = record.recordPlayerList[0];
    for (RecordPlayer& player : record.recordPlayerList) {
        const std::string& hero = player.numberID == 1 ? first : second;
        const auto isOfSeat = [&](const std::string& card) {
            const SDHeroCard *row = SDHeroCard::GetElement(card), *rival = SDHeroCard::GetElement(hero);
            return row && rival && row->Seat == rival->Seat && !row->Lansquenet;
        };
        player.defaultCards = model.defaultCards;
        player.cards = model.cards;
        std::ranges::replace_if(player.defaultCards, isOfSeat, hero);
        std::ranges::replace_if(player.cards, isOfSeat, hero);
    }
}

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
    const std::string hero = Setting("hero"), against = Setting("against");
    int won = 0, lost = 0;
    Statistics statistics;
    for (int seed = first; seed <= last; ++seed) {
        Record record = ScriptedDuel(seed, Setting("battle", "1"));
        record.recordPlayerList[1].isAI = SettingInt("computer", 0);
        const int side = 1 + seed % 2;  // of that hero: neither half of the board is to favour it
        if (!hero.empty()) SeatRivals(record, side == 1 ? hero : against, side == 1 ? against : hero);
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
        won += Life(side) > Life(3 - side);
        lost += Life(side) < Life(3 - side);
        if (const std::string file = Setting("save"); !file.empty()) WriteWholeFile(file, ToJson(record));
    }
    statistics.Print();
    if (!hero.empty()) std::printf("%s won %d and lost %d against %s\n", hero.c_str(), won, lost, against.c_str());
}
