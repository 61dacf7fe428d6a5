#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

// A battle of the type friendMatch: no versus screen, and neither commands nor the result go to the server.
class FriendMatchGameMgr : public GameMgr {
protected:
    void Frame() override { OnRenderFrameIfConnected(); }

    BOOST_DESCRIBE_CLASS(FriendMatchGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
