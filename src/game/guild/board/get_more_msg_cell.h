#pragma once
#include "game/guild/board/consortia_message_cell.h"
#include "game/guild/consortia_controller.h"

namespace ZQ {

// Above the oldest message. It shows none itself, and is never locked.
class GetMoreMsgCell : public ConsortiaMessageCell {
public:
    static constexpr const char* CELL_NAME = "GetMoreMsgCell";

private:
    void Created() override {
        getMoreBtn->clicked.Add(this, [] { ConsortiaController::instance->SendGetMoreMsgHistory(); });
    }

    engine::Ref<engine::Button> getMoreBtn;

    BOOST_DESCRIBE_CLASS(GetMoreMsgCell, (ConsortiaMessageCell), (), (), (getMoreBtn))
};

}  // namespace ZQ
