#pragma once
#include "engine/node.h"

namespace ZQ {

class Character;
class FogOfWarController;

// Hides what lies too far ahead of the player's own units: to the right, as the camera sees the board. It only changes
// what is seen; no rule knows of it.
class FogOfWarMgr : public engine::Component {
public:
    static inline FogOfWarMgr* instance = nullptr;  // none outside battles

    engine::Ref<engine::Node> fogOfWarLine;  // where the fog begins while no unit is beyond it
    float fogOfWarFrontOffset = 6;           // how far the front unit sees
    float fogOfWarEnemyOffset = 6;           // how deep into the fog enemies still show
    float crossFadeSpeed = 1;                // retreats a second
    bool enableFogOfWar = false;

    void Init();  // once the camera stands on the player's side
    void OpenFogOfWar() { Switch(true); }
    void CloseFogOfWar() { Switch(false); }
    void DestroyUI();

    virtual bool CheckIsInFogOfWar(engine::Vec3 position) const;
    void CalculateFogOfWar();                     // after the camera has moved
    float fogOfWar() const { return _fogOfWar; }  // the part of the screen's width that is free of it

protected:
    void Created() override { instance = this; }
    void LateFrame() override;
    void Destroyed() override;

private:
    void Switch(bool on);
    bool IsAhead(engine::Vec3 a, engine::Vec3 b) const { return (a.x - b.x) * _cameraDir.x > 0; }
    void CoverUnits() const;
    void CoverBuildings() const;
    void FollowFront(const Character* front);
    engine::Routine Retreat(engine::Vec3 from);

    bool _init = false, _isMovingFogOfWarLine = false;
    engine::Vec3 _cameraDir{0}, _fogOfWarLinePos{0}, _fogOfWarLineTargetPos{0};
    float _fogOfWar = 1;
    const Character* _lastTarget = nullptr;  // the front unit of the last frame
    engine::Ref<FogOfWarController> _fogOfWarController;

    BOOST_DESCRIBE_CLASS(FogOfWarMgr, (),
                         (fogOfWarLine, fogOfWarFrontOffset, fogOfWarEnemyOffset, crossFadeSpeed, enableFogOfWar), (),
                         ())
};

}  // namespace ZQ
