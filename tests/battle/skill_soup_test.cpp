/*
 * Fills the skill tables and eight cards with random but seeded values, lets units with those
 * cards fight for 600 frames, and does the same fight again. The state hashes of both runs must
 * agree frame by frame. All random draws happen while the tables are filled; the fight itself
 * takes none from this generator, so both fights start from the same data.
 */
#include <random>

#include "base/reflect.h"
#include "base/text.h"
#include "battle/skills/skill_type.h"
#include "battle/units/buff.h"
#include "data/table_registry.h"
#include "test_battle.h"

namespace ZQ {

// Units that fight with skills of all kinds, filled with any values.
class SkillSoupTest : public TestBattle {
protected:
    // Gives 0 to count - 1, so count must be above zero. The sequence of std::mt19937 is fixed by
    // the standard, and a plain remainder keeps the values the same on each platform.
    int Any(int count) { return static_cast<int>(_random() % count); }
    // The list must not be empty. An entry that is listed twice is drawn twice as often.
    std::string Any(const std::vector<std::string>& values) { return values[_random() % values.size()]; }
    // None that starts others again, where that would never end.
    std::string AnySkill(bool mayStartOthers) {
        std::string_view kind;
        // Draws from the numbers below Empty, so Empty itself does not come up.
        do kind = EnumName(static_cast<SkillType>(Any(static_cast<int>(SkillType::Empty))));
        while (!mayStartOthers &&
               (kind == "SkillAddBuff" || kind == "SkillBothWay" || kind == "SkillHPPercent" || kind == "SkillDot"));
        // The numbers 1001 to 1003 are the ones that FillTables gives its rows.
        return Str(kind, "_", 1001 + Any(SKILLS_OF_A_KIND));
    }

    // As JSON; none leaves the column out.
    std::string AnyValue(std::string_view column, Type::Kind kind) {
        const auto quoted = [](const std::string& text) { return "\"" + text + "\""; };
        // The columns known by name come before the general rules for a kind of value, since the
        // first match decides. The draw stays below None.
        if (column == "TriggerCondition") return Str(Any(static_cast<int>(ConditionTrigger::None)));
        if (column == "TriggerParam") return Str("[", 1 + Any(100), ",", Any(100), "]");
        if (column == "TargetSelectLogic" || column == "Target") return Str(1 + Any(3));
        if (column == "VulumeCount" || column == "SummonCount" || column == "PhantomCount") return Str(Any(3));
        // No bullet is called "none", so this also covers an id without a row.
        if (column == "BulletId" || column == "ExtralBulletID") return quoted(Any({"straight", "lob", "ray", "none"}));
        if (column == "SkillAnim") return quoted(Any({"", "", "cast"}));
        if (column == "DamageType" && kind == Type::Kind::Text) return quoted(Any({"normal", "skill", "magic"}));
        if (column == "SummonCardId") return quoted("1001");
        // A list gets one skill, a text is empty half of the time. Passing false keeps skills that
        // start others out of these columns, so chains cannot grow without end.
        if (column.ends_with("SkillID") || column.ends_with("Skills") || column.ends_with("Skill") ||
            column.ends_with("SkillId"))
            return kind == Type::Kind::List ? "[" + quoted(AnySkill(false)) + "]" : quoted(Any({"", AnySkill(false)}));
        if (column == "GroupId") return Any({"null", quoted(""), quoted("a")});
        if (kind == Type::Kind::Int) return Any({"0", "0", "1", "2", "3", "10", "50", "100", "1000", "-30"});
        if (kind == Type::Kind::Converted) return Any({"0", "500", "1000", "3000"});
        return "";
    }
    // The order of the draws is part of the result: another column or kind shifts all values that
    // are drawn after it.
    void FillTables(int seed) {
        _random.seed(seed);
        for (const Enumerator& kind : TypeOf<SkillType>().enumerators) {
            StaticTable* table = FindTable(kind.name);
            if (!table) continue;
            std::string rows;
            for (int i = 1; i <= SKILLS_OF_A_KIND; ++i) {
                rows += Str(rows.empty() ? "[" : ",", R"({"Id":")", kind.name, "_", 1000 + i, R"(","SkillType":")",
                            kind.name, "\"");
                // A column with an empty value is left out of the row.
                for (const Field& field : table->type().fields)
                    if (const std::string value = AnyValue(field.name, field.type().kind); !value.empty())
                        rows += Str(",\"", field.name, "\":", value);
                rows += "}";
            }
            table->Read(rows + "]");
        }
        for (int card = 1001; card <= 1000 + CARDS; ++card) {
            std::string skills = AnySkill(true);
            // One to four skills for each card, split by commas. Here they may start others, as
            // those in turn name only skills that do not.
            for (int more = Any(4); more > 0; --more) skills += "," + AnySkill(true);
            MakeCard(Str(card),
                     Str(R"("HpFull":300,"ManaFull":100,"ManaRecoveryRate":20,"WalkSpeed":2,"AttackBase":20,)"
                         R"("AttackDistance":2000,"AttackCd":500,"BulletId":"straight","ColliderSize":)",
                         1 + Any(2), R"(,"SkillId":")", skills, "\""));
        }
    }
    // The battle's state after each frame.
    std::vector<std::uint64_t> Fight() {
        Begin();
        std::vector<std::uint64_t> states;
        for (int frame = 0; frame < 600; ++frame) {
            // Every 100 frames each player gets four units, in rows 2, 4, 6 and 8. The players
            // step through the cards at different speeds: in frame 300 with i = 3, player 1 gets
            // (3 + 3) % 8, card 1007, and player 2 gets (6 + 3) % 8, card 1002.
            for (int i = 0; frame % 100 == 0 && i < 4; ++i)
                for (const int player : {1, 2})
                    Unit(player, 2 + 2 * i, player == 1 ? 12 : 27,
                         SDCard::GetElement(Str(1001 + (frame / 100 * player + i) % CARDS)));
            Run(1);
            states.push_back(battle->StateHash());
        }
        return states;
    }

private:
    static constexpr int SKILLS_OF_A_KIND = 3, CARDS = 8;
    std::mt19937 _random;
};

TEST_F(SkillSoupTest, WhateverTheyDoToEachOtherHappensAgain) {
    SDBullet::table.Read(R"([{"Id":"straight","FlightSpeed":15,"DelayTime":250},
                             {"Id":"lob","FlightSpeed":12,"MoveType":"parabola","HeightRatio":400,"DistanceRatio":500},
                             {"Id":"ray","FlightSpeed":20,"MovePath":1,"ColliderRadius":1000,"DestroyDelayTime":1000}])");
    for (int seed = 0; seed < 5; ++seed) {
        FillTables(seed);
        const auto states = Fight();
        // The tables are not filled again in between, so a difference can only come from state
        // that outlives Begin or from an order that is not fixed.
        EXPECT_EQ(Fight(), states) << seed;
    }
}

}  // namespace ZQ
