#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/ui/ui_base_window.h"

namespace ZQ {

// What the server says while it is down. Each opening makes a new one.
class ServerNotRun : public UIBaseWindow {
public:
    static constexpr const char* UI_NAME = "ServerNotRun";

    void SetPromptNote(const std::string& note, const std::string& title);

protected:
    void Created() override;

private:
    void OnConfirm();

    engine::Ref<engine::Button> serverNotRunBTN;
    engine::Ref<engine::Label> tipsLabel, titleLabel;

    BOOST_DESCRIBE_CLASS(ServerNotRun, (UIBaseWindow), (), (), (serverNotRunBTN, tipsLabel, titleLabel))
};

}  // namespace ZQ
