/*
 * Connects the close button of the forum panel to ForumController, which hides the panel and keeps
 * it for the next Init.
 */
#pragma once
#include "base/text.h"
#include "data/constant.h"
#include "engine/node.h"
#include "engine/widget.h"
#include "game/social/forum/forum_controller.h"

namespace ZQ {

class ForumUI : public engine::Component {
public:
    static constexpr const char* FORUM_PANEL = "ForumPanel";
    static std::string FORUM_PANEL_PATH() { return Str(Constant::UI_MAINUI_PATH, FORUM_PANEL); }

    // Destroys the whole node, and this component with it.
    void DestoryUI() { engine::Node::Destroy(node()); }

protected:
    void Created() override {
        close->clicked.Add(this, [] { ForumController::instance->Close(); });
    }

private:
    engine::Ref<engine::Button> close;

    BOOST_DESCRIBE_CLASS(ForumUI, (), (), (), (close))
};

}  // namespace ZQ
