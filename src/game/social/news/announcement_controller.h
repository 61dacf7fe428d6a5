#pragma once
#include <string>
#include <vector>

#include "engine/routine.h"
#include "game/core/ui/base_ui_controller.h"

namespace ZQ::Protocol::ServerResponseInterFace::SceneConnector::AnnouncementHandler {
struct GetAnnouncementList;
}

namespace ZQ {

class AnnouncementPanel;

struct AnnouncementInfo {
    int announcementId = 0;
    std::string title;
    std::string content;       // the name of its page in the window's layout
    std::string nextPosition;  // where its button leads
};

struct AnnouncementModel {
    std::vector<AnnouncementInfo> CurrentList;  // by id; those that the player has closed are gone
};

// The pages that pop up after the login. The board is AnnounceController's.
class AnnouncementController : public BaseUIController {
public:
    static inline std::shared_ptr<AnnouncementController> instance;

    void RequestFirstData() override { GetDataFromServer(); }
    bool inited() const override { return _inited; }
    void Clear(bool clearInstance) override;

    bool getDataSuccess() const { return _getDataSuccess; }
    bool hasNewAnnoucement() const { return !announcementModel.CurrentList.empty(); }
    bool panelIsOpen() const { return _panelIsOpen; }
    void AttempOpenAnnouncementUI(UIBaseWindow* lastWindow);

    // For its window
    static bool CanGoTo(const std::string& nextPosition);
    static void GoToNextPosition(UIBaseWindow* from, const std::string& nextPosition);
    const AnnouncementInfo* shown() const;  // none behind the last
    void ForgetShown();
    void OnLastPageClosed();

    AnnouncementModel announcementModel;

private:
    using Pages = Protocol::ServerResponseInterFace::SceneConnector::AnnouncementHandler::GetAnnouncementList;

    void GetDataFromServer();
    void OnGetAnnouncementCallback(const Pages& reply);
    static engine::Routine LetNextPopupOpen(std::weak_ptr<AnnouncementController> controller);

    engine::Ref<AnnouncementPanel> announcementPanel;
    long long _day = 0;  // of the pages
    bool _inited = false, _getDataSuccess = false, _panelIsOpen = false;
};

}  // namespace ZQ
