#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "base/fixed_num.h"
#include "battle/units/atk_type.h"

namespace ZQ {

class Character;
enum class SkillType;
struct SDBuff;
struct SkillBase;

enum class BuffEffectType { Positive = 1, Negative = 2 };

// One effect of one skill on one unit. It lasts a number of frames or of the unit's attacks, or as long as a condition
// on its hit points holds, and always ends through OnBuffRemove. Make one with BuffMgr::GenerateBuff and hand it to
// BuffMgr::AddBuff.
class Buff {
public:
    Buff(const SkillBase& skillBase, Character* owner, Character* source);
    virtual ~Buff() = default;

    virtual FixedNum OnHit(FixedNum damage, AtkType damageType);     // the part that it absorbs
    virtual FixedNum OnReverse(FixedNum damage, Character* source);  // what it sends back
    virtual void OnAttack();                                         // the owner attacked
    virtual void OnBuffAdd();                                        // it takes effect
    virtual void OnBuffRemove();                                     // it ends and leaves the owner's list
    virtual void OnBuffUpdate() {}                                   // in every frame, before the time counts
    void Update();

    void DoBuff() { OnBuffAdd(); }
    void Refresh();  // the same skill again: time and attacks left rise to this buff's own full values

    bool allowOverlay() const { return _allowOverlay; }  // stacks
    const SDBuff* sdBuff() const { return _sdBuff; }     // icon and effects; may be none
    BuffEffectType buffEffectType() const { return _buffEffectType; }
    bool disperseable() const { return _disperseable; }
    const SkillBase* skillBase() const { return _skillBase; }  // none where it only shows effects
    // Absent ids are equal to each other, but not to an empty text.
    std::optional<std::string_view> groupID() const;
    std::optional<std::string_view> skillID() const;
    int priority() const;
    int loopFrameLeft() const { return _loopFrameTmp; }

    SkillType buffType;
    int loopFrame = 0;  // full time

protected:
    explicit Buff(Character* owner);  // for the kinds that fill in the rest themselves

    void InitSkillBase(const SkillBase& skillBase);
    void Init(const std::string& buffEffectID, int loopTime, int loopAtkTimes);   // below 1 ms: no end; -1: any attacks
    void SetBuffEffectTypeAndDisperseable(int buffEffectType, int disperseable);  // 2: a dispersal removes it
    void SetOverlay(bool value) { _allowOverlay = value; }

    const SDBuff* _sdBuff = nullptr;
    Character* _character;
    Character* _source = nullptr;
    std::string _sourceRootCardID;  // what statistics credit
    int _sourceNumberID = -1;
    const SkillBase* _skillBase = nullptr;

private:
    void CheckCondition();

    BuffEffectType _buffEffectType = {};
    bool _allowOverlay = false, _disperseable = false, _isPerpetual = false;
    int _loopAtkTimes = -1, _loopAtkTimesTmps = -1;
    int _loopFrameTmp = 0;
    int _loopEffect = 0;  // token of the look
};

// Only shows its effects.
class EmptyBuff : public Buff {
public:
    EmptyBuff(const std::string& buffID, int loopTime, Character* owner);
};

}  // namespace ZQ
