#pragma once
#include "game/match/game_mgr.h"

namespace ZQ {

class TowerUI;

// A climb of the tower. It runs on this device, and stands still while the server cannot be told of its waves.
class TowerClimbGameMgr : public GameMgr {
public:
    void Init() override;
    void PlayDeadAnim(BattleResult) override {}  // no castle falls
    void DestroyUI() override;

protected:
    void Created() override;

private:
    static void InitPlayers();
    static void InitCards();
    void OnDisConnect();
    void OnReConnect();

    engine::Ref<TowerUI> _towerUI;

    BOOST_DESCRIBE_CLASS(TowerClimbGameMgr, (GameMgr), (), (), ())
};

}  // namespace ZQ
