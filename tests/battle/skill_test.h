#pragma once
#include "base/text.h"
#include "battle/skills/skill_base_helper.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/skill_type.h"
#include "battle/units/buff_mgr.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/skills.h"
#include "test_battle.h"

namespace ZQ {

// Lets skills of any kind act on units, without waiting for triggers and bullets. The caster attacks with 100, the
// enemy has 600 of 1000 hit points.
class SkillTest : public TestBattle {
protected:
    // What a unit showed, in order: effect ids, numbers after "id:", and "id>" for lightning.
    struct Looks : BattleView {
        struct Look : UnitLook {
            void PlayEffect(const std::string& id) override {
                if (!id.empty()) shown.push_back(id);
            }
            void PlayUIEffect(const std::string& id, const std::string& text) override {
                if (!id.empty()) shown.push_back(id + ":" + text);
            }
            void Lightning(const Character&, const std::string& id) override { shown.push_back(id + ">"); }
            void AnimatorSpeedChanged(AnimatorState state, FixedNum speed) override { speeds[state] = speed; }
            void SetColor(const Colour& value) override { colour = value; }
            void BarDropped() override { hasBar = false; }
            std::vector<std::string> shown;
            std::map<AnimatorState, FixedNum> speeds;
            std::optional<Colour> colour;
            bool hasBar = true;
        };
        UnitLook& MakeLook(const Character& unit) override {
            units.push_back(&unit);
            return looks[&unit];
        }
        std::map<const Character*, Look> looks;
        std::vector<const Character*> units;  // in the order of their making, carriers too
    } looks;

    // Notes what it is asked to absorb: each question may draw, so their order is part of the rules.
    struct Witness : Buff {
        explicit Witness(Character* owner) : Buff(owner) {
            owner->AddBuff(std::shared_ptr<Buff>(this, [](Buff*) {}));
        }
        ~Witness() override { _character->RemoveBuff(this); }
        FixedNum OnHit(FixedNum damage, AtkType type) override {
            asked.emplace_back(Rounded(damage), type);
            return 0;
        }
        std::vector<std::pair<int, AtkType>> asked;
    };

    SkillTest() {
        SDAttackArmor::table.Read(
            R"([{"Id":"iron","normal":1000,"puncture":500,"magic":2000,"thump":1000,"holy":1000}])");
        SDBullet::table.Read(R"([{"Id":"1","FlightSpeed":40}])");
        view = &looks;
        Begin();
        const SDCard* card = MakeCard("1001", R"("HpFull":1000,"ManaFull":100,"AttackBase":100,"ColliderSize":1,)"
                                              R"("AttackCd":100000,"KilledAward":15)");
        caster = Unit(1, 5, 10, card);
        enemy = Unit(2, 5, 20, card);
        Run(1);
        enemy->SetHp(600);
    }

    // One with 100 hit points, which stands still.
    Character* Dummy(int player, int row, int column) {
        return Unit(player, row, column, MakeCard("1002", R"("HpFull":100,"ColliderSize":1)"));
    }

    // A skill with these columns; others that use the same number change with it.
    template <class Record>
    const SkillBase* Skill(const std::string& columns = "", const std::string& number = "1001") {
        const std::string kind(Record::table.className()), id = kind + "_" + number;
        Record::table.Read(
            Str(R"([{"Id":")", id, R"(","SkillType":")", kind, R"(")", columns.empty() ? "" : ",", columns, "}]"));
        const SkillBase* skill = SkillController::GetSkillData(id);
        EXPECT_TRUE(skill) << testing::PrintToString(lines);
        return skill;
    }
    std::shared_ptr<SkillBaseHelper> Cast(const SkillBase* skill) {
        return caster->skillController()->GenerateSkill(skill, enemy);
    }
    template <class Record>
    void Hit(Character* target, const std::string& columns = "") {
        Cast(Skill<Record>(columns))->DoSkill(target);
    }
    // Hit points that the enemy loses by it. It then has 600 again.
    template <class Record>
    int Loss(const std::string& columns) {
        Hit<Record>(enemy, columns);
        const FixedNum lost = 600 - enemy->hp();
        enemy->SetHp(600);
        return Rounded(lost);
    }

    static int Rounded(FixedNum value) { return value.CeilToInt(); }  // percentages are cut to 1/65536
    std::vector<std::string>& Shown(const Character* unit) { return looks.looks[unit].shown; }
    static StateType State(const Character* unit) { return unit->stateController()->curStateType(); }
    static std::vector<SkillType> Buffs(const Character* unit) {
        std::vector<SkillType> types;
        for (const auto& buff : unit->currentBuff) types.push_back(buff->buffType);
        return types;
    }
    void Kill(Character* unit) {
        unit->Dead();
        Run(2);
        ASSERT_TRUE(unit->isDead());
    }

    Character *caster, *enemy;
};

}  // namespace ZQ
