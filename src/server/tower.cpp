#include "net/messages/tower.h"

#include <algorithm>
#include <array>

#include "base/text.h"
#include "data/card_helper.h"
#include "data/tables/activities.h"
#include "data/tables/battle.h"
#include "data/tables/cards.h"
#include "data/tables/general.h"
#include "data/tables/modes.h"
#include "server/awards.h"
#include "server/daily.h"
#include "server/mission.h"
#include "server/refusals.h"

namespace ZQ::Server {
namespace {

using namespace Protocol::ServerInterFace::SceneConnector;

constexpr int difficulties = 3;

struct Climb {
    static constexpr std::string_view keptAs = "tower";
    Daily<int> count;                      // climbs of the day
    int difficulty = 0;                    // of the open one
    int wave = 0;                          // that it has reached
    std::array<int, difficulties> done{};  // 1: to the top
};
BOOST_DESCRIBE_STRUCT(Climb, (), (count, difficulty, wave, done))

int ClimbsADay(const Account& account) {
    const SDVipExp* vip = SDVipExp::GetElement(Str(account.info.vipGrade));
    return vip ? vip->TowerMaxCount : 1;
}

// The waves of a difficulty, by way of its battle.
List<std::string> WavesOf(int difficulty) {
    static constexpr const char* battles[difficulties] = {"TOWER_CLIMB_SIMPLE", "TOWER_CLIMB_DIFFICULT",
                                                          "TOWER_CLIMB_NIGHTMARE"};
    if (difficulty < 1 || difficulty > difficulties) return {};
    const SDBattle* battle = SDBattle::GetElement(SDConstant::GetValue(battles[difficulty - 1]));
    const SDTower* tower = battle ? SDTower::GetElement(battle->ClimbTower) : nullptr;
    return tower ? tower->WaveList : List<std::string>{};
}

TowerHandler::InitTower::Reply TellTower(Session& session, const TowerHandler::InitTower&) {
    Account& account = *session.account;
    Climb& climb = account.Of<Climb>();
    const int total = ClimbsADay(account);
    return {
        Done, std::max(0, total - climb.count.Today(session.world)), total,
        Str(R"({"simple":)", climb.done[0], R"(,"difficult":)", climb.done[1], R"(,"nightmare":)", climb.done[2], "}")};
}

// The climb that the player is at. It outlives a start that could not be written, which then counts with the next wave.
struct Begun {
    int difficulty = 0;
};

TowerHandler::StartTower::Reply Begin(Account& account, int difficulty) {
    Climb& climb = account.Of<Climb>();
    if (WavesOf(difficulty).empty()) return Refuse(notPossible);
    if (climb.count.Today(account.world) >= ClimbsADay(account)) return Refuse("IDS_TOWER_CLIMEB_TIMES_NOT_ENOUGH");
    account.Transient<Begun>().difficulty = difficulty;
    ++climb.count.Today(account.world);
    climb.difficulty = difficulty;
    climb.wave = 0;
    account.info.isTowering = 1;
    Count(account, Deed::ClimbTower);
    return Done;
}

TowerHandler::StartTower::Reply StartClimb(Session& session, const TowerHandler::StartTower& request) {
    return Begin(*session.account, request.difficulty);
}

// The rarest of a box that is the better the harder the tower; as many kinds as the end window shows.
List<Protocol::Card> CardsAtTheTop(Account& account, int difficulty) {
    constexpr std::size_t kinds = 2;
    List<Protocol::Card> cards = OpenBox(account.world, difficulty + 1, account.info.grade);
    std::ranges::stable_sort(cards, std::greater{}, [](const Protocol::Card& card) {
        const SDCard* row = CardHelper::GetSDCardElement(card.cid, 1);
        return row ? row->Rarity : 0;
    });
    cards.resize(std::min(cards.size(), kinds));
    return cards;
}

// A wave whose report could not be written is missing, and the climb goes on. The way to the top leaves cards when it
// is gone for the first time.
TowerHandler::FinishTowerWave::Reply FinishWave(Session& session, const TowerHandler::FinishTowerWave& request) {
    Account& account = *session.account;
    if (!account.info.isTowering) Begin(account, account.Transient<Begun>().difficulty);
    Climb& climb = account.Of<Climb>();
    const auto waves = WavesOf(climb.difficulty);
    if (!account.info.isTowering || request.wave <= climb.wave || request.wave > static_cast<int>(waves.size()))
        return Refuse(notPossible);
    climb.wave = request.wave;

    List<Protocol::Award> awards;
    awards.present(true);  // without a list the client forgets what the climb has brought
    const auto add = [&](AwardType type, int amount, int probability) {
        if (amount > 0 && session.world.Random(100) < probability) awards.push_back(AwardOf(type, amount));
    };
    if (const SDTowerWave* wave = SDTowerWave::GetElement(waves[climb.wave - 1])) {
        add(AwardType::Gold, wave->AwardGold, wave->AwardGoldProbability);
        add(AwardType::Diamond, wave->AwardJewel, wave->AwardJewelProbability);
    }
    int& isDone = climb.done[climb.difficulty - 1];
    if (climb.wave == static_cast<int>(waves.size()) && !std::exchange(isDone, true)) {
        awards.push_back(AwardOf(AwardType::Card, 1));
        awards.back().cardList = CardsAtTheTop(account, climb.difficulty);
    }
    return {Done, HandOver(account, awards)};
}

TowerHandler::EndTower::Reply EndClimb(Session& session, const TowerHandler::EndTower&) {
    session.account->Transient<Begun>() = {};
    session.account->info.isTowering = 0;
    return Done;
}

}  // namespace

void AnswerTower() {
    Handle<TowerHandler::InitTower>(TellTower);
    Handle<TowerHandler::StartTower>(StartClimb);
    Handle<TowerHandler::FinishTowerWave>(FinishWave);
    Handle<TowerHandler::EndTower>(EndClimb);
}

}  // namespace ZQ::Server
