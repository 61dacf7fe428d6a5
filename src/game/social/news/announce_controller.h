#pragma once
#include "game/core/ui/base_ui_controller.h"
#include "game/social/news/announce_model.h"

namespace ZQ::Protocol::ServerResponseInterFace::SceneConnector::AnnouncementHandler {
struct GetChannelAnnouncementList;
}

namespace ZQ {

class AnnouncePanel;

// The board of announcements. The pages that pop up before it are AnnouncementController's.
class AnnounceController : public BaseUIController {
public:
    static inline std::shared_ptr<AnnounceController> instance;

    void RequestFirstData() override { GetDataFromSerever(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    bool GetDataSuccess() const { return announceModel.getDataSuccess; }
    bool panelIsOpen() const { return _panelIsOpen; }
    void OpenAnnounceUI(UIBaseWindow* lastWindow, AnnounceTable table);  // always on the tab of the activities
    void PanelClose() { _panelIsOpen = false; }

    AnnounceModel announceModel;
    AnnounceTable announceTable = AnnounceTable::Default;  // the one that is shown

private:
    using Entries = Protocol::ServerResponseInterFace::SceneConnector::AnnouncementHandler::GetChannelAnnouncementList;

    void GetDataFromSerever();
    void GetChannelAnnouncementListCallback(const Entries& reply);

    engine::Ref<AnnouncePanel> announcePanel;
    bool _inited = false, _panelIsOpen = false;
};

}  // namespace ZQ
