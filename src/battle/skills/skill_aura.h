#pragma once
#include <memory>
#include <optional>
#include <string>

#include "battle/frame/battle_memory.h"
#include "battle/frame/battle_singleton.h"
#include "battle/skills/skill_base_helper.h"

namespace ZQ {

struct SkillAura;

// A live aura: every unit in reach of its owner carries its buff.
class SkillAuraEntity {
public:
    SkillAuraEntity(Character* owner, const SkillAura& skillAura);

    bool CheckIsTimeOver(int frame) const { return _lastFrame < frame - _startFrame; }
    bool CheckSkillAuraInflunceCharacter(Character* target) const;
    bool CheckSkillAuraReplace(const SkillAuraEntity& other) const;  // the other is preferred: the smaller priority
    void DoAuraEffect(Character* target) const;
    void RemoveAuraEffect(Character* target) const;

    Character* owner() const { return _owner; }
    const SkillAura& skillAura() const { return _skillAura; }

private:
    Character* _owner;
    const SkillAura& _skillAura;
    BattleList<Team*> _targetTeams;
    int _lastFrame, _startFrame;
};

// All auras of the battle, in the order of their casts.
class LiveAuras : public BattleSingleton<LiveAuras> {
public:
    BattleList<std::shared_ptr<SkillAuraEntity>> entities;
    BattleList<std::shared_ptr<SkillAuraEntity>> timeOver;  // found expired in this frame
    bool isFirsteUpdate = true;                             // until the first unit of a frame looked for expired ones
};

// The auras that a unit is under: of each group the one with the smallest priority, on a tie the one it took first.
class SkillAuraController {
public:
    explicit SkillAuraController(Character* owner) : _owner(owner) {}

    void GenerateAura(const SkillAura& skillAura);  // the unit becomes the centre of one
    void Update(int frame);                         // before the unit's buffs
    void LateUpdate();
    void Clear();  // the unit leaves the battle

private:
    using Entity = std::shared_ptr<SkillAuraEntity>;

    void AddInfluencedAura(const Entity& entity);
    void RemoveInfluencedAura(const Entity& entity);
    Entity CurrentOfGroup(const std::optional<std::string>& groupID) const;  // or none

    Character* _owner;
    BattleList<Entity> _influencedSkillAura;  // at most one of a group
};

class SkillAuraHelper : public SkillKindHelper<SkillAura> {
public:
    SkillAuraHelper(Character* source, Character* target, const SkillBase* skillbase);  // shows the aura on the caster
    void DoSkill(Character* target) override;
};

}  // namespace ZQ
