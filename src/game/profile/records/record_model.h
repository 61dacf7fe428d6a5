#pragma once
#include <functional>
#include <map>
#include <memory>
#include <vector>

#include "battle/frame/record.h"
#include "net/messages/history.h"

namespace ZQ {

class AwaitedOpening;
class RecordController;

namespace HistoryReply = Protocol::ServerResponseInterFace::SceneConnector::HistoryHandler;

// The players come from the entry of a list, all else from the reply.
Record AssembleRecord(const Protocol::History1V1& entry, const HistoryReply::Get1V1Record& reply);

// The lists of past battles, and the record of the one that is watched.
class RecordModel : public std::enable_shared_from_this<RecordModel> {
public:
    using TVList = std::vector<Protocol::TVHistory>;

    explicit RecordModel(RecordController& controller);

    // ---- The player's own battles
    void GetHisotryList();
    bool getDataSucceed() const { return _getDataSucceed; }
    const std::vector<Protocol::History1V1>& historyList() const { return _historyList; }

    // ---- Featured battles. A list is asked for whenever it is looked at; meanwhile views and likes are counted in it.
    void GetExcellentTVList(int grade);
    void GetChampionshipTVList();
    void AddLikeNum(const Protocol::TVHistory& entry);
    int currentGrade() const { return _currentGrage; }
    const std::map<int, TVList>& tvDic() const { return _tvDic; }  // by grade
    const TVList& championShipList() const { return _championShipList; }
    const Protocol::TVHistory* FindTV(int recordId);  // or none
    int userLikeNum() const { return _userLikeNum; }  // left today

    // ---- The battle to watch
    void GetHistoryCellData(const Protocol::History1V1& entry);
    void GetTvCellData(const Protocol::TVHistory& entry);
    void GetConsortiaShareRecordHistroyData(const Protocol::HistoryForShare& entry, int senderNumberID);
    const Record& record() const { return _record; }
    const Protocol::History1V1& historyData() const { return _historyData; }

private:
    void GetHistoryListCallback(const HistoryReply::GetHistory1V1List& reply);
    void GetTvListCallback(const HistoryReply::GetTVList& reply, int grade);
    void GetChampionShipTVCallback(const HistoryReply::GetTVList& reply, const AwaitedOpening& opening);
    void AddLikeNumCallback(int recordId);
    void GetHistoryCallback(const HistoryReply::Get1V1Record& reply, const Protocol::History1V1& entry);
    void Get1v1TVCallback(const HistoryReply::Get1V1Record& reply, const Protocol::History1V1& entry);
    std::vector<Protocol::TVHistory*> EntriesOf(int recordId);  // a battle may stand in the lists of two grades

    RecordController& _controller;
    Record _record;
    Protocol::History1V1 _historyData;
    std::vector<Protocol::History1V1> _historyList;
    std::map<int, TVList> _tvDic;
    TVList _championShipList;
    int _currentGrage, _userLikeNum = 0;
    bool _getDataSucceed = false;
};

}  // namespace ZQ
