#pragma once
#include <memory>

#include "battle/frame/fight_common_mgr.h"
#include "engine/node.h"

namespace ZQ {

// Runs the battle of the scene; every mode has a manager of its own.
class GameMgr : public engine::Component {
public:
    static inline GameMgr* Instance = nullptr;

    // The manager of a mode with its battle, on a new node "Mgr", which comes and goes with the scene. None when there
    // is no such battle.
    template <class Manager>
    static Manager* Create(const std::string& battleID) {
        auto battle = FightCommonMgr::Create(battleID);
        if (!battle) return nullptr;
        auto* manager = engine::Node::Create("Mgr")->Add<Manager>();
        manager->_battle = std::move(battle);
        return manager;
    }

    bool gameStart() const { return _battle && _battle->gameStart(); }
    bool gameOver() const { return _battle && _battle->gameOver(); }
    bool recvGameOver() const { return false; }  // the server has told the result

    virtual void DestroyUI() {}    // all windows of the battle
    virtual void OnLoadClose() {}  // the loading screen is gone: the battle may begin
    void SetInitBattleUIAfterInit() {}

protected:
    void Created() override { Instance = this; }
    void Destroyed() override {
        if (Instance == this) Instance = nullptr;
    }

    std::unique_ptr<FightCommonMgr> _battle;

    BOOST_DESCRIBE_CLASS(GameMgr, (), (), (), ())
};

}  // namespace ZQ
