/*
 * Declares a connection window with two labels and a button; like its siblings, it displaces the
 * one enabled before it.
 */
#pragma once
#include <string>

#include "engine/widget.h"
#include "game/core/dialogs/connection_window.h"

namespace ZQ {

// What the server says while it is down.
class ServerNotRun : public ConnectionWindow {
public:
    static constexpr const char* UI_NAME = "ServerNotRun";

    // Expects finished texts: no ids are looked up.
    void SetPromptNote(const std::string& note, const std::string& title);

protected:
    void Created() override;

private:
    engine::Ref<engine::Button> serverNotRunBTN;
    engine::Ref<engine::Label> tipsLabel, titleLabel;

    BOOST_DESCRIBE_CLASS(ServerNotRun, (ConnectionWindow), (), (), (serverNotRunBTN, tipsLabel, titleLabel))
};

}  // namespace ZQ
