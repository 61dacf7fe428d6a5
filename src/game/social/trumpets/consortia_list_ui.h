#pragma once
#include <deque>
#include <string>

#include "engine/lists.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

class WorldChatCell;
struct WorldChatModel;

// The world chat, a tab of the friend panel. It has nothing to do with guilds.
class ConsortiaListUI : public UIBaseWindow {
public:
    static bool CheckCanSendAnnounce();

protected:
    void Created() override;
    void Enabled() override;
    void Frame() override;

private:
    static constexpr std::size_t maxCacheCnt = 50;

    void Refresh();
    void RefreshTrumpCnt();
    void CreateMsg(const WorldChatModel& line);
    static engine::Routine DelaySetScrollbar(engine::Ref<engine::ScrollView> view);
    void OnBtnClick();
    static void ConfirmCallback();

    engine::Ref<engine::Button> sendBtn;
    engine::Ref<engine::InputField> input;
    engine::Ref<engine::Grid> grid;
    engine::Ref<engine::ScrollView> scrollview;
    engine::Ref<engine::Label> trumpCnt, sendLabel;
    engine::Ref<engine::Node> emptyObj;
    std::deque<engine::Ref<WorldChatCell>> chatCells;
    int lastCellCnt = 0;        // lines that have been turned into cells
    bool sendAnnounce = false;  // the player has sent, and is yet to be shown the end
    std::string defaultStr;     // of the send button

    BOOST_DESCRIBE_CLASS(ConsortiaListUI, (UIBaseWindow), (), (),
                         (sendBtn, input, grid, scrollview, trumpCnt, sendLabel, emptyObj))
};

}  // namespace ZQ
