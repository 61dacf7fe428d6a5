/*
 * Holds the lists of past and featured battles and the record chosen for watching, and sends the
 * requests that fill them. List answers are stored first and then announced to the controller. The
 * replay requests all end in GetHistoryCallback, which stores entry and record together and asks
 * for the Record state. The controller reads both from here when it builds the battle.
 */
#include "game/profile/records/record_model.h"
#include "game/core/on_reply.h"

#include <algorithm>

#include "base/text.h"
#include "base/zq_logger.h"
#include "game/account/accout.h"
#include "game/app/game_state_controller.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_model.h"
#include "game/profile/record_controller.h"
#include "net/messages/fight.h"
#include "net/network_helper.h"

namespace ZQ {

// Joins two sources: the entry supplies the players and the battle, the reply supplies the cards,
// commands and timing. The match between them is the player's numberID, so their lists may differ
// in order.
Record AssembleRecord(const Protocol::History1V1& entry, const HistoryReply::Get1V1Record& reply) {
    Record record;
    for (const auto& listed : entry.playerList) {
        ZQLogger::Log(LogModule::Debug, "seat ", listed.seat);
        RecordPlayer& player = record.recordPlayerList.emplace_back(listed.numberID, listed.nickname, listed.integral,
                                                                    listed.portrait, listed.isAI, listed.seat);
        const auto cards =
            std::ranges::find(reply.playerRecordList, listed.numberID, &Protocol::PlayerRecordInfo::numberID);
        // A player without a card record stays in the battle, just without cards set.
        if (cards == reply.playerRecordList.end()) continue;
        player.SetCards(cards->cardList);
        player.SetDefaultCards(cards->battleCardGroup);
    }
    record.battleID = Str(entry.battleId);
    record.randomSeed = reply.randomSeed;
    record.records = reply.commands;
    record.keyFrameInterval = reply.keyFrameRange;
    record.clientStartDelay = reply.clientStartDelay;
    return record;
}

RecordModel::RecordModel(RecordController& controller) : _controller(controller), _currentGrage(Accout::grade()) {}

// ---- The player's own battles

void RecordModel::GetHisotryList() {
    PomeloMsgSender::SendGetHistoryList(
        OnReply(this, &RecordModel::GetHistoryListCallback, [this] { _controller.OnHistoryAnswered(); }));
}

void RecordModel::GetHistoryListCallback(const HistoryReply::GetHistory1V1List& reply) {
    // Set before the controller is told, as it opens the window only when this flag is true.
    _getDataSucceed = true;
    _historyList = reply.history1V1List;
    _controller.OnHistoryAnswered();
}

// ---- Featured battles

void RecordModel::GetExcellentTVList(int grade) {
    _currentGrage = grade;
    // Refreshes before the request goes out, so the window can switch to the new grade at once
    // with what is stored for it. The answer refreshes it again.
    _controller.GetTvRefresh();
    PomeloMsgSender::SendGetTVList(
        static_cast<int>(GAME_MODE_CLIENT::ONE_VERSUS_ONE), grade,
        OnReply(this, [this, grade](const auto& reply) { GetTvListCallback(reply, grade); }));
}

void RecordModel::GetTvListCallback(const HistoryReply::GetTVList& reply, int grade) {
    _tvDic[grade] = reply.history1V1List;
    _userLikeNum = reply.todayUpVoteCount;
    _controller.GetTvRefresh();
}

void RecordModel::GetChampionshipTVList() {
    constexpr int allGrades = -1;
    // The mode to ask for comes from the championship's model, so without that controller there is
    // nothing to send.
    if (!ChampionshipController::instance) return;
    const int mode = static_cast<int>(ChampionshipController::instance->championshipModel()->mode());
    // The opening is noted when the request is sent, and the callback later tests whether it is
    // still due.
    PomeloMsgSender::SendGetTVList(mode, allGrades,
                                   WhileAlive(this, [this, opening = AwaitedOpening::Here()](const auto& reply) {
                                       GetChampionShipTVCallback(reply, opening);
                                   }));
}

void RecordModel::GetChampionShipTVCallback(const HistoryReply::GetTVList& reply, const AwaitedOpening& opening) {
    // A refused answer keeps the previous list and vote number, yet the panel still opens if it is
    // due.
    if (!NoteIfRefused(reply)) {
        _championShipList = reply.history1V1List;
        _userLikeNum = reply.todayUpVoteCount;
        ZQLogger::Log(LogModule::Debug, "_userLikeNum: ", _userLikeNum);
    }
    if (const auto championship = ChampionshipController::instance; championship && opening.IsDue())
        championship->OpenChampionRecordPanel();
}

void RecordModel::AddLikeNum(const Protocol::TVHistory& entry) {
    constexpr int upVote = 1;
    // Takes just the id, since the lists may have been replaced by the time the answer arrives.
    const auto onReply = [this, recordId = entry.recordId](const auto&...) { AddLikeNumCallback(recordId); };
    PomeloMsgSender::SendVoteTvRecord(entry, upVote, OnReply(this, onReply));
}

void RecordModel::AddLikeNumCallback(int recordId) {
    // The same record can be listed under several grades and in the championship list, so each
    // copy is raised to keep the counts equal.
    for (Protocol::TVHistory* entry : EntriesOf(recordId)) ++entry->goodCount;
    --_userLikeNum;
    _controller.RefreshCellData(recordId);
}

// Collects the copies of a record from the grade lists and the championship list. The pointers
// lead into those lists and become invalid when an answer replaces one, so they must be used at
// once and not stored.
std::vector<Protocol::TVHistory*> RecordModel::EntriesOf(int recordId) {
    std::vector<Protocol::TVHistory*> entries;
    const auto search = [&](TVList& list) {
        for (Protocol::TVHistory& entry : list)
            if (entry.recordId == recordId) entries.push_back(&entry);
    };
    for (auto& [grade, list] : _tvDic) search(list);
    search(_championShipList);
    return entries;
}

const Protocol::TVHistory* RecordModel::FindTV(int recordId) {
    const auto entries = EntriesOf(recordId);
    // Grade lists are searched first, so their copy wins over the one from the championship.
    return entries.empty() ? nullptr : entries.front();
}

// ---- The battle to watch

void RecordModel::GetHistoryCellData(const Protocol::History1V1& entry) {
    // The entry is captured by value, because the caller's reference need not last until the
    // reply.
    const auto onReply = [this, entry](const HistoryReply::Get1V1Record& reply) { GetHistoryCallback(reply, entry); };
    PomeloMsgSender::SendGetHistory(entry.recordId, WhileAlive(this, onReply));
}

void RecordModel::GetTvCellData(const Protocol::TVHistory& entry) {
    const auto onReply = [this, entry](const auto& reply, const auto&) { Get1v1TVCallback(reply, entry); };
    PomeloMsgSender::SendGet1V1TV(entry.recordId, entry, OnReply(this, onReply));
}

void RecordModel::GetConsortiaShareRecordHistroyData(const Protocol::HistoryForShare& entry, int senderNumberID) {
    const auto onReply = [this, entry](const auto& reply, const auto&) { GetHistoryCallback(reply, entry); };
    PomeloMsgSender::SendGetConsortiaShareRecordHistory(entry.recordId, senderNumberID, entry,
                                                        WhileAlive(this, onReply));
}

void RecordModel::Get1v1TVCallback(const HistoryReply::Get1V1Record& reply, const Protocol::History1V1& entry) {
    // Raises the replay count in each listed copy of the record before the common path takes over.
    for (Protocol::TVHistory* listed : EntriesOf(entry.recordId)) ++listed->replayCount;
    GetHistoryCallback(reply, entry);
}

void RecordModel::GetHistoryCallback(const HistoryReply::Get1V1Record& reply, const Protocol::History1V1& entry) {
    // A refused request ends here with a message, leaving the previously stored record untouched.
    if (!NetworkHelper::CheckPomeloCodeIsSuccess(reply.code))
        return BaseUIController::ShowGetMsgFailed({reply.code, reply.errorMsg, {}});
    // A late reply must not take the place of a match or a replay that has begun meanwhile.
    if (GameStateController::instance->curStateType() != GameStateType::MainUI) return;
    // Entry and record are stored before the state change, since the replay is built from both:
    // the record feeds the match and the entry gives the points for the end window.
    _historyData = entry;
    _record = AssembleRecord(entry, reply);
    GameStateController::instance->SetNextState(GameStateType::Record);
}

}  // namespace ZQ
