/*
 * Turns the server's message about a finished battle into a GameResultModel and hands it to
 * GameMgr. ExecuteMsg first turns away repeats, informs the manager and disconnects from the fight
 * server. It then parses the player results and picks the own one, from which the Take functions
 * fill in points, limits and awards. Gold is booked as a credit on the way. If there is no own
 * result, the game goes straight to the main screen.
 */
#include "game/match/result/on_game_over_msg_handler.h"

#include <algorithm>

#include "base/json.h"
#include "base/zq_logger.h"
#include "battle/match/player_mgr.h"
#include "data/tables/battle.h"
#include "game/account/accout.h"
#include "game/account/credit.h"
#include "game/app/game_state_controller.h"
#include "game/match/game_mgr.h"
#include "game/match/result/game_result_model.h"
#include "game/rewards/boxes/box.h"
#include "net/messages/fight.h"

namespace ZQ {
namespace {

using PlayerResult = Protocol::ServerPushInterface::OnGameOver::PlayerResult;

// A text that cannot be parsed is left out, so the list may be shorter than what was sent, or
// empty.
std::vector<PlayerResult> ReadResults(const List<std::string>& texts) {
    if (!texts.present())
        ZQLogger::LogError(LogModule::Debug, "on game over msg handler error --- no playerResultStringList ");
    std::vector<PlayerResult> results;
    for (const std::string& text : texts)
        if (auto result = FromJson<PlayerResult>(text)) results.push_back(std::move(*result));
    return results;
}

// The account takes its grade now, and its points when the player leaves: the end window counts up from the old ones.
void TakeIntegral(const PlayerResult& told, GameResultModel& model) {
    const bool countsForLadder = GameMgr::Instance->sdbattle()->ResolveIntegral == 1;
    model.battleType = countsForLadder ? BattleType::oneVersusOne : BattleType::friendMatch;
    model.isHandleIntegral = told.ignoreComputeIntegral != 0;
    model.isCancelPerfectWinAddition = told.isCancelPerfectWinAddition == 1;
    // These are the values for a battle that does not count: the account's present points, with
    // the change left at 0. The server's numbers replace them further down.
    model.finalIntergral = Accout::intergral();
    if (!countsForLadder || told.ignoreComputeIntegral == 1) return;
    Accout::SetGrade(told.currentGrade);
    model.finalIntergral = told.currentIntegral;
    model.changeIntergral = told.changeIntegral;
}

void TakeLimits(const PlayerResult& told, GameResultModel& model) {
    for (const auto& each : told.awardLimitList) {
        const AwardLimit limit{each.currentGetCount, each.limitGetCount};
        const auto type = static_cast<AwardType>(each.awardType);
        // Limits of other award types are ignored, and if a type comes twice the later entry
        // stands.
        if (type == AwardType::Box) model.boxLimit = limit;
        if (type == AwardType::Gold) model.goldLimit = limit;
    }
}

void TakeAwards(const PlayerResult& told, GameResultModel& model) {
    // A multiple of 2 sets the mark, 1 does not.
    model.isDoubleGold = told.goldMultiple > 1;
    for (const Protocol::Award& award : told.awardList) {
        const auto type = static_cast<AwardType>(award.awardType);
        if (type == AwardType::Box) {
            // Cleared so that the cards belong to the box set below, should more than one box be
            // listed.
            model.cardList.clear();
            for (const Protocol::Card& card : award.cardList) model.cardList.push_back({card.cid, card.count});
            model.box = std::make_shared<Box>(award.awardDetail, 1);
        } else if (type == AwardType::Gold) {
            model.gold = award.awardDetail;
            Credit(type, model.gold, GameMgr::Instance->beganUnder).LeaveToMainScreen();
        }
    }
}

}  // namespace

void OnGameOverMsgHandler::ExecuteMsg() const {
    ZQLogger::Log(LogModule::Debug, "on game over msg handler");
    GameMgr* manager = GameMgr::Instance;
    if (manager && manager->recvGameOver()) return;  // its gold would be booked twice
    if (manager) manager->OnGameOverMsgHandler();
    // Done even without a manager, but not for a repeated message, which has returned above.
    PomeloStatueMgr::Disconnect(PomeloClientType::FightServer, "RecvGameOver");
    if (!manager) return;

    const std::vector<PlayerResult> results = ReadResults(_push.playerResultStringList);
    const auto isOwn = [](const PlayerResult& each) {
        return each.numberID == PlayerMgr::instance->ownPlayer()->numberID();
    };
    const auto own = std::ranges::find_if(results, isOwn);
    if (own == results.end()) return GameStateController::instance->SetNextState(GameStateType::MainUI);
    // The first result with another number is taken as the opponent's.
    const auto opponent = std::ranges::find_if_not(results, isOwn);

    // Without a second result the opponent's number is 0, which differs from the model's default
    // of -1.
    GameResultModel model{.result = static_cast<BattleResult>(own->gameResult),
                          .opponentNumberID = opponent == results.end() ? 0 : opponent->numberID};
    TakeIntegral(*own, model);
    TakeLimits(*own, model);
    TakeAwards(*own, model);
    manager->DoRecvGameOverMsg(model);
}

}  // namespace ZQ
