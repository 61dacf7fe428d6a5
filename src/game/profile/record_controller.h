#pragma once
#include <memory>
#include <string>

#include "engine/routine.h"
#include "game/core/ui/awaited_opening.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ {

class RecordGameMgr;
class RecordGamePanel;
class RecordModel;
class RecordPanel;
namespace Protocol {
struct History1V1;
struct HistoryForShare;
struct TVHistory;
}  // namespace Protocol

// Past battles, and their replays.
class RecordController : public BaseUIController {
public:
    static inline std::shared_ptr<RecordController> instance;

    RecordController();
    ~RecordController() override;
    void RequestFirstData() override;
    void Clear(bool clearInstance) override;
    RecordModel& model() const { return *_recordModel; }
    RecordPanel* panel() const;  // or none

    // ---- The lists
    void AttemptOpenRecordUI(UIBaseWindow* lastWindow);
    void OpenRecordUI();  // on the own battles
    void OnHistoryAnswered();
    void SendGetTVList(int grade);
    void GetTvRefresh();
    void AddLikeNum(const Protocol::TVHistory& entry);
    void RefreshCellData(int recordId);

    // ---- A replay begins when its record has come: of an own battle, a featured one, one on the guild's board
    void GetHistroyCellData(const Protocol::History1V1& entry);
    void GetTvCellData(const Protocol::TVHistory& entry);
    void GetConsortiaShareRecordHistroyData(const Protocol::HistoryForShare& entry, int senderNumberID);

    std::string recordBattleID() const;
    engine::Routine LoadCallBack();  // builds the replay once its scene stands
    void DestroyRecordGamePanel();

private:
    RecordGameMgr* LoadRecordData();  // none when the record is no battle
    void BeginReplay(RecordGameMgr& manager);

    std::shared_ptr<RecordModel> _recordModel;
    engine::Ref<RecordPanel> _recordUI;
    engine::Ref<RecordGamePanel> _recordGamePanel;
    AwaitedOpening _opening;
};

}  // namespace ZQ
