#pragma once
#include <string>
#include <vector>

#include "battle/units/team.h"
#include "engine/node.h"
#include "game/core/effects/effect.h"

namespace ZQ {

class Player;

// The castle of a side. A flag goes up with each step of the side's crystal.
class SubStrateHomeBase : public engine::Component {
public:
    std::string normalEffectID, brokenEffectID, selectedEffectID, upgradeEffectID;  // "": none
    std::vector<engine::Ref<engine::Node>> lvlFlagList;

    void SetTeam(TeamNum team);
    TeamNum teamNum() const { return _teamNum; }

    void Upgrade();
    void OnSelected();
    void OnUnSelected();
    void Dead();  // the battle is over, and this side has lost
    EffectHandle PlayEffect(const std::string& effectId);

protected:
    void Started() override;

private:
    Player* FindPlayer() const;
    engine::Routine Init();
    engine::Routine FallWhenSeen();

    TeamNum _teamNum = TeamNum::None;
    int _lvl = 0;
    EffectHandle _normalEffect, _selectedEffect;

    BOOST_DESCRIBE_CLASS(SubStrateHomeBase, (),
                         (normalEffectID, brokenEffectID, selectedEffectID, upgradeEffectID, lvlFlagList), (), ())
};

}  // namespace ZQ
