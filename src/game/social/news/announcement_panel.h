#pragma once
#include <vector>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

struct AnnouncementInfo;

// The pop-up after the login. Closing a page, or coming back from where it led, shows the next.
class AnnouncementPanel : public UIBaseWindow {
public:
    static constexpr const char* ANNOUNCEMENT_PANEL_NAME = "AnnouncementPanel";

    void RefreshUI() override;
    void ShowUI(bool setCurrent) override;

protected:
    void Created() override;

private:
    void Close();
    void OnNextPositionClick();

    engine::Ref<engine::Label> title;
    engine::Ref<engine::Button> nextPositionBtn, closeBtn;
    std::vector<engine::Ref<engine::Node>> announcementList;  // the pages, each named as the server calls it

    BOOST_DESCRIBE_CLASS(AnnouncementPanel, (UIBaseWindow), (), (),
                         (title, nextPositionBtn, closeBtn, announcementList))
};

}  // namespace ZQ
