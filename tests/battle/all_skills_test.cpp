/*
 * Plays a battle of a hundred seconds twice, compares the state hashes of all its seconds, and
 * checks which kinds of skill acted. Load() writes the name of a skill kind over the effect and
 * buff ids in its table, so that the ids which reach Looks tell the kinds apart. Fight() starts
 * with a new Begin() and returns the hashes, while seen goes on collecting.
 */
#include <boost/json.hpp>
#include <set>

#include "base/reflect.h"
#include "battle/skills/skill_controller.h"
#include "battle/skills/skill_type.h"
#include "battle/units/team_helper.h"
#include "data/table_registry.h"
#include "test_battle.h"

namespace ZQ {

// The cards of the starter content, which use every kind of skill, against each other.
struct AllSkillsTest : TestBattle {
    // Every skill shows the name of its kind on the units it acts on.
    struct Looks : BattleView, UnitLook {
        UnitLook& MakeLook(const Character&) override { return *this; }
        void PlayEffect(const std::string& id) override { seen.insert(id); }
        int BuffBegan(const SDBuff& row) override { return seen.insert(row.Id), 0; }
        std::set<std::string> seen;
    } looks;

    AllSkillsTest() {
        for (const char* name : {"SDCard", "SDHeroCard", "SDBullet", "SDAttackArmor"}) Load(name);
        // A kind's name is both its table and the effect to look for. Empty is left out here and
        // must not be seen later.
        for (const Enumerator& kind : TypeOf<SkillType>().enumerators)
            if (kind.name != "Empty") Load(kind.name, kind.name);
        SDBuff::table.Read(R"([{"Id":"SkillLaser"}])");  // acts without an effect, but leaves this
        view = &looks;
    }
    static void Load(std::string_view name, std::string_view effect = "") {
        StaticTable& table = *FindTable(name);
        auto rows = boost::json::parse(*ReadWholeFile(SOURCE_DIR "/content/" + table.dataPath() + ".json"));
        if (!effect.empty())
            for (boost::json::value& row : rows.as_array()) {
                row.as_object()["TargetEffectId"] = effect;
                row.as_object()["BuffId"] = effect;
            }
        table.Read(boost::json::serialize(rows));
    }
    // The state after each second.
    std::vector<std::uint64_t> Fight() {
        Begin();
        for (Team* side : TeamHelper::instance->teamList()) side->InitHP(1000);
        std::vector<std::uint64_t> states;
        for (int second = 0; second < 100; ++second) {
            // Cards 1001 to 1007 come for both players at seconds 0, 20, 40, 60 and 80, ten
            // columns apart.
            for (int card = 1; second % 20 == 0 && card <= 7; ++card)
                for (const int player : {1, 2})
                    Unit(player, card, player == 1 ? 15 : 25, SDCard::GetElement("100" + std::to_string(card)));
            if (second % 20 == 10)
                for (const char* skill :
                     {"SkillDot_1101", "SkillCharmControll_1102", "SkillPermanent_1109", "SkillStay_1099"})
                    Unit(1, 5, 20, SDCard::GetElement("1099"))->skillController()->DoSkillDirectly(skill, nullptr);
            // A frame lasts 50 ms, so 20 of them make the second.
            Run(20);
            states.push_back(battle->StateHash());
        }
        return states;
    }
};

TEST_F(AllSkillsTest, ActInABattleThatGoesTheSameWayEachTime) {
    const auto states = Fight();
    for (const Enumerator& kind : TypeOf<SkillType>().enumerators)
        EXPECT_EQ(looks.seen.contains(std::string(kind.name)), kind.name != "Empty") << kind.name;
    // Nothing of the first fight may leak into the second: one differing hash is enough to fail.
    EXPECT_EQ(Fight(), states);
}

}  // namespace ZQ
