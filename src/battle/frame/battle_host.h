#pragma once

namespace ZQ {

class PlayerCommand;
enum class BattleResult;

// The program around a battle, as far as the rules ask it. By default: a local battle that nobody waits for.
class BattleHost {
public:
    virtual ~BattleHost() = default;

    virtual bool multiPlayerMode() const { return false; }  // commands and the result go to the fight server
    virtual bool isRecord() const { return false; }
    virtual bool isTowerClimb() const { return false; }
    virtual bool isReconneting() const { return false; }

    virtual void OnKeyFrame() {}     // a key frame is about to be handled
    virtual void EnterInBattle() {}  // the first one came: the battle runs
    virtual void SendCommand(const PlayerCommand&) {}
    virtual void SendResult(BattleResult, int /*endFrame*/, bool /*isAsAI*/) {}
    virtual void OpenGameEndUI(BattleResult) {}
};

}  // namespace ZQ
