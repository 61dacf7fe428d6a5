#pragma once
// What a battle shows of itself. The rules call these operations and never learn what became of them: headless they do
// nothing, and the result is the same bit for bit. A look reads the simulation object that it was made for.
// The display side: game/match/.

#include <string>

#include "base/fixed_vector3.h"
#include "base/list.h"
#include "base/shapes.h"

namespace ZQ {

class Building;
class Bullet;
class Character;
class Player;
class SubStrate;
enum class PlayerCommandType;
struct BreakThroughEffect;
struct SDBuff;

enum class AnimatorState { Walk, Attack, Skill };  // whose speed is set: "walkSpeed", "attackSpeed", "skillSpeed"
enum class SlotChange { Built, Upgraded, Sold, Removed };

// A unit's model, bar and effects. Effect ids are rows of SDEffect; "" and "0" show nothing.
class UnitLook {
public:
    virtual ~UnitLook() = default;

    virtual void Placed() {}  // pos() changed: a step or a jump
    virtual void Turned(const FixedVector3& /*direction*/, bool /*directly*/) {}
    virtual void Animated(const std::string& /*animation*/) {}
    virtual void AnimatorSpeedChanged(AnimatorState, FixedNum /*speed*/) {}
    virtual void SetStone(bool) {}  // turns to stone a quarter of a second after true, unless false came first
    virtual void SetColor(const Colour&) {}
    virtual void SetSelected(bool) {}  // a skill card aims at it
    virtual void SetIsInFogOfWar(bool) {}

    virtual void BarChanged() {}  // once in every update of an ordinary unit: see hp, hpMax, hpChanged
    virtual void BarSetDirectly() {}
    virtual void BarDropped() {}

    virtual void PlayEffect(const std::string& /*effectID*/) {}
    virtual void PlayUIEffect(const std::string& /*effectID*/, const std::string& /*text*/) {}
    // Effects that last until the token comes back.
    virtual int BeginEffects(const List<std::string>& /*effectIDs*/) { return 0; }
    virtual void StopEffects(int /*token*/) {}
    virtual int BuffBegan(const SDBuff&) { return 0; }
    virtual void BuffEnded(const SDBuff&, int /*token*/) {}
    virtual void Lightning(const Character& /*target*/, const std::string& /*effectID*/) {}

    virtual void KnockedUp() {}  // flies up and falls while it dies
    virtual void Died() {}       // lies as long as its animation, then sinks
    virtual void Recycled() {}   // the last call: the body is gone
    virtual void RenderFrameUpdate() {}
};

class BulletLook {
public:
    virtual ~BulletLook() = default;
    virtual void Placed() {}
    virtual void Hit(const Character* /*target: none when it is dead or there was none*/) {}
    virtual void Ended() {}  // the last call
    virtual void RenderFrameUpdate() {}
};

class BuildingLook {
public:
    virtual ~BuildingLook() = default;
    virtual void Upgraded() {}
    virtual void Animated(const std::string& /*animation*/) {}
    virtual void HideModel() {}
    virtual void ShowModel() {}
    virtual void Sold(int /*refund*/) {}
    virtual void Ended() {}  // the last call
    virtual void RenderFrameUpdate() {}
};

// The view owns the looks that it makes and keeps each at least until its last call. A unit is complete by then, but
// has no place yet: Placed() follows.
class BattleView {
public:
    virtual ~BattleView() = default;

    virtual UnitLook& MakeLook(const Character&) { return _noUnitLook; }
    virtual BulletLook& MakeLook(const Bullet&) { return _noBulletLook; }
    virtual BuildingLook& MakeLook(const Building&) { return _noBuildingLook; }

    virtual void MapLoaded() {}
    virtual void SlotChanged(const SubStrate&, SlotChange) {}
    // `rangeEffectID` is that of the aim marker; 0 for all but skills.
    virtual void CommandRan(PlayerCommandType, const Player&, bool /*acted*/, int /*rangeEffectID*/) {}
    virtual void Note(const Player&, const std::string& /*textID*/) {}  // why a check failed
    virtual void Chat(const Player&, int /*messageID*/) {}
    virtual void Announce(const BreakThroughEffect&) {}
    virtual void PlayEffect(const std::string& /*effectID*/, const FixedVector3& /*pos*/) {}

    // What stands in for a look that is gone.
    UnitLook& noUnitLook() { return _noUnitLook; }

private:
    UnitLook _noUnitLook;
    BulletLook _noBulletLook;
    BuildingLook _noBuildingLook;
};

}  // namespace ZQ
