/*
 * Follows a single cast through its stages: timing, choice of a target, the wait before the bullet
 * leaves, payment, the hit and the skill that follows it. A small subclass notes the units acted
 * on, and a view notes the effects shown, so the tests can compare both as lists. Skills are made
 * from a few columns over common defaults. Where chance matters, the tests also count the random
 * draws, because an extra draw would shift those that come after it.
 */
#include "battle/skills/skill_base_helper.h"

#include "battle/skills/skill_controller.h"
#include "battle/units/bullet.h"
#include "battle/units/character_state_controller.h"
#include "data/tables/general.h"
#include "data/tables/skills.h"
#include "test_battle.h"

namespace ZQ {

// One cast, from its making to the units that it hits.
struct SkillBaseHelperTest : TestBattle {
    // One object is the view and the look of every unit, so all effects end up in one list.
    struct View : BattleView, UnitLook {
        UnitLook& MakeLook(const Character&) override { return *this; }
        void PlayUIEffect(const std::string& id, const std::string&) override { effects.push_back(id); }
        void PlayEffect(const std::string& id, const FixedVector3&) override { effects.push_back(id); }
        void PlayEffect(const std::string& id) override {
            // This overload drops empty ids, so a skill without an effect leaves no entry.
            if (!id.empty()) effects.push_back(id);
        }
        std::vector<std::string> effects;
    } looks;

    // Remembers whom it acted on.
    struct Cast : SkillBaseHelper {
        using SkillBaseHelper::CheckAttackCanHit;
        using SkillBaseHelper::CheckLivingTarget;
        using SkillBaseHelper::SkillBaseHelper;
        // Keeps order and repeats, so a unit that is hit twice is seen twice.
        void DoSkill(Character* target) override { hit.push_back(target); }
        std::vector<Character*> hit;
    };

    SkillBaseHelperTest() {
        // Set before Begin, so that the battle and its units start out with this view.
        view = &looks;
        SDConstant::table.Read(R"([{"Id":"MissEffect","Value":"miss"}])");
        // The delay of 300 ms is 6 frames; the tests below count on that.
        SDBullet::table.Read(R"([{"Id":"now","FlightSpeed":400},{"Id":"later","FlightSpeed":400,"DelayTime":300},
                                 {"Id":"ray","FlightSpeed":20,"MovePath":1,"ColliderRadius":1000,"DestroyDelayTime":1000}])");
        Begin();
        caster = Unit(1, 5, 10, MakeCard("1006", R"("HpFull":100,"ManaFull":50,"ColliderSize":1)"));
    }

    // Against the current enemy, but for what the columns say.
    static const SkillBase* Skill(const std::string& columns) {
        // Each call reads the same id again with new columns. Tests hold several casts at once and
        // expect the older ones to go on with the values they were made with. A column given
        // twice, such as Target, counts with its later value.
        SkillHeal::table.Read(Str(R"([{"Id":"SkillHeal_1001","SkillType":"SkillHeal","TargetSelectLogic":2,"Target":2)",
                                  columns.empty() ? "" : ",", columns, "}]"));
        return SkillHeal::GetElement("SkillHeal_1001");
    }
    std::shared_ptr<Cast> Make(const std::string& columns, Character* enemy = nullptr) {
        return std::make_shared<Cast>(caster, enemy, Skill(columns));
    }
    // What a cast does when its bullet has arrived there.
    void Land(Cast& cast, Character* target, const FixedVector3& pos = {}) {
        // Leaves out firing and flight, so a test sees just what the arrival does. The position
        // matters for skills that hit an area.
        Bullet bullet(*SDBullet::GetElement("now"), target, pos);
        cast.OnBulletHit(bullet);
    }

    Character* caster;
};

TEST_F(SkillBaseHelperTest, OnlySkillsInPlaceOfAnAttackFollowItsSpeed) {
    const auto frames = [this](int trigger, const std::string& bullet) {
        // Answers the frame in which the bullet leaves and the frame in which the action ends: 300
        // ms and 1000 ms give 6 and 20.
        const auto cast =
            Make(Str(R"("SkillActionTime":1000,"TriggerCondition":)", trigger, R"(,"BulletId":")", bullet, "\""));
        return std::pair(cast->fireBulletFrame(), cast->skillActionFrame());
    };
    constexpr int never = 0x7fffffff;
    EXPECT_EQ(frames(1, "later"), std::pair(6, 20));
    // An unknown bullet is never fired, but the action still takes its time.
    EXPECT_EQ(frames(1, "none"), std::pair(never, 20));
    caster->ChangeAtkSpeed(FixedNum(50, FixedNumRatio::Percentage));
    EXPECT_EQ(frames(1, "later"), std::pair(6, 20));
    // Half as fast again: 6 / 1.5 = 4 and 20 / 1.5 = 13, rounded down. Trigger 1 above keeps its 6
    // and 20, while 2 and 3 follow the attack speed.
    EXPECT_EQ(frames(2, "later"), std::pair(4, 13));
    EXPECT_EQ(frames(3, "later"), std::pair(4, 13));
    caster->ChangeAtkSpeed(-2);
    // With no speed above zero left, the bullet never leaves and the action ends at once.
    EXPECT_EQ(frames(2, "later"), std::pair(never, 0));
}

TEST_F(SkillBaseHelperTest, ChoosesItsTarget) {
    Character *enemy = Unit(2, 5, 20), *ally = Unit(1, 5, 12);
    const std::string around = R"("TargetSelectLogic":3,"ReleaseRange":2,"Target":)";
    Character* chosen = nullptr;
    // The enemy is 10 columns away and the range is 2. With nobody to choose from, no draw is
    // made.
    EXPECT_EQ(Draws([&] { chosen = Make(around + "2")->SelcetTarget(); }), 0);
    EXPECT_FALSE(chosen);
    EXPECT_EQ(Draws([&] { chosen = Make(around + R"(1,"TargetType":["knight"])")->SelcetTarget(); }), 0);
    // One draw picks among the candidates, and the caster is one of them.
    EXPECT_EQ(Draws([&] { chosen = Make(around + "1")->SelcetTarget(); }), 1);
    EXPECT_TRUE(chosen == ally || chosen == caster);

    EXPECT_EQ(Make(R"("TargetSelectLogic":1)")->SelcetTarget(), caster);
    // Logic 0 chooses nobody, even with a current enemy at hand.
    EXPECT_EQ(Make(R"("TargetSelectLogic":0)", enemy)->SelcetTarget(), nullptr);
    EXPECT_EQ(Make("", enemy)->SelcetTarget(), enemy);
    EXPECT_EQ(Make(R"("TargetSpecies":"elf")", enemy)->SelcetTarget(), nullptr);
    enemy->SetSkillMagicImmune(true);
    EXPECT_EQ(Make("", enemy)->SelcetTarget(), nullptr);
    // The flag lifts immunity alone: further down, the same skill refuses the enemy once it is
    // dead.
    EXPECT_EQ(Make(R"("IsIgnoreMagicImmune":1)", enemy)->SelcetTarget(), enemy);
    enemy->Dead();
    Run(2);
    EXPECT_EQ(Make(R"("IsIgnoreMagicImmune":1)", enemy)->SelcetTarget(), nullptr);
}

TEST_F(SkillBaseHelperTest, KnowsWhomATypeMeans) {
    const Character* knight = Unit(1, 5, 12, MakeCard("1007", R"("HpFull":1,"CardType":"knight","Sex":2)"));
    // An empty list fits everyone. Otherwise one match is enough, either of the card type or of
    // the number in Sex.
    EXPECT_TRUE(SkillBaseHelper::CheckTargetTypeCanBeSelected({}, knight));
    EXPECT_TRUE(SkillBaseHelper::CheckTargetTypeCanBeSelected({"1", "2"}, knight));
    EXPECT_TRUE(SkillBaseHelper::CheckTargetTypeCanBeSelected({"archer", "knight"}, knight));
    EXPECT_FALSE(SkillBaseHelper::CheckTargetTypeCanBeSelected({"1", "", "archer"}, knight));
}

TEST_F(SkillBaseHelperTest, ATargetMayDodgeWhereTheSkillAllowsIt) {
    Character* enemy = Unit(2, 5, 20);
    enemy->ChangeDodgeRate(FixedNum(50, FixedNumRatio::Percentage));
    for (int seed = 0; seed < 200; ++seed) {
        RandomHelper::instance->InitWithSeed(seed);
        // Looks ahead at the draw that the cast will make after the same seed: 0 to 49 hits, 50 to
        // 99 is dodged.
        const bool below50 = RandomHelper::RandomBattleInt(0, 99) < 50;
        RandomHelper::instance->InitWithSeed(seed);
        EXPECT_EQ(Make(R"("CanDodge":1)")->CheckAttackCanHit(enemy), below50);
    }
    EXPECT_EQ(Draws([&] { EXPECT_TRUE(Make(R"("CanDodge":0)")->CheckAttackCanHit(enemy)); }), 0);
    // Without a target the answer is no, and no draw is spent on it.
    EXPECT_EQ(Draws([&] { EXPECT_FALSE(Make(R"("CanDodge":1)")->CheckAttackCanHit(nullptr)); }), 0);
    const auto before = Make(R"("CanDodge":1)");
    caster->ChangeHitRate(FixedNum(1, FixedNumRatio::Percentage));
    // The raised hit rate makes a new cast certain, so it draws nothing. The cast made earlier
    // keeps the rate of its making and still draws once.
    EXPECT_EQ(Draws([&] { EXPECT_TRUE(Make(R"("CanDodge":1)")->CheckAttackCanHit(enemy)); }), 0);
    EXPECT_EQ(Draws([&] { before->CheckAttackCanHit(enemy); }), 1);  // cast when it was less sure

    // The dodge rate is now 1.5, beyond what the earlier cast's hit rate can make up for, so the
    // bullet must miss.
    enemy->ChangeDodgeRate(1);
    Land(*before, enemy);
    EXPECT_TRUE(before->hit.empty());
    EXPECT_EQ(looks.effects, std::vector<std::string>{"miss"});
}

TEST_F(SkillBaseHelperTest, AnAreaTakesTheLastOnes) {
    std::vector<Character*> enemies;
    for (int column = 20; column < 25; ++column) enemies.push_back(Unit(2, 5, column));
    // An ally within the area, who must not turn up among those hit.
    Unit(1, 5, 19);
    const FixedVector3 middle = enemies[2]->pos();
    const std::string area = R"("RegionEffectId":"boom","TargetRange":3,"TargetCount":)";
    const auto hit = [&](const std::string& columns, Character* target = nullptr) {
        const auto cast = Make(columns);
        Land(*cast, target, middle);
        return cast->hit;
    };
    EXPECT_EQ(hit(area + "9"), enemies);
    // Five are in reach and three may be hit: the first two are passed over, columns 22 to 24
    // remain.
    EXPECT_EQ(hit(area + "3"), std::vector(enemies.begin() + 2, enemies.end()));
    looks.effects.clear();
    // Nobody is hit, but the effect of the area is still shown.
    EXPECT_TRUE(hit(area + "0").empty());
    EXPECT_EQ(looks.effects, std::vector<std::string>{"boom"});
    enemies[4]->SetSkillMagicImmune(true);  // but it takes a place
    // The last two places go to columns 23 and 24. The immune one in 24 is dropped afterwards and
    // nobody moves up.
    EXPECT_EQ(hit(area + "2"), std::vector{enemies[3]});
    EXPECT_EQ(hit(area + R"(9,"Target":0)", caster), std::vector{caster});  // of no side: only whom it was aimed at
}

TEST_F(SkillBaseHelperTest, ARayHitsEachEnemyInItsWayOnce) {
    Character *first = Unit(2, 5, 14), *second = Unit(2, 5, 20);
    // An ally in the path, whom the ray passes.
    Unit(1, 5, 16);
    const auto cast = Make(R"("BulletId":"ray")", second);
    cast->FireBullet(second);
    Run(20);
    // The order is that of the path, and a repeated hit would make the list longer.
    EXPECT_EQ(cast->hit, (std::vector{first, second}));
}

TEST_F(SkillBaseHelperTest, WithoutAnimationItPaysWhenItFires) {
    Character* enemy = Unit(2, 5, 12);
    const auto fireAfter = [&](const std::string& columns, int frames) {
        const auto cast = Make(columns + R"(,"MagicCost":10)", enemy);
        // The target is chosen first and handed over; from then on the running frames do the
        // waiting and firing.
        cast->FireBulletDelay(cast->SelcetTarget());
        Run(frames);
        return cast;
    };
    // The returned cast is dropped with this statement, yet it pays one frame later, so the
    // waiting shot must not rely on the caller to hold it.
    EXPECT_EQ(fireAfter(R"("BulletId":"later")", 6)->hit.size(), 0u);
    EXPECT_EQ(caster->mp(), 50);
    Run(1);
    EXPECT_EQ(caster->mp(), 40);
    EXPECT_EQ(fireAfter(R"("BulletId":"now")", 2)->hit.size(), 0u);  // fired in the second frame
    EXPECT_EQ(caster->mp(), 30);
    EXPECT_EQ(fireAfter(R"("BulletId":"now")", 3)->hit.size(), 1u);
    // A bullet that does not exist neither hits nor costs: the mana is still the 20 that the two
    // casts before it left.
    EXPECT_EQ(fireAfter(R"("BulletId":"none")", 100)->hit.size(), 0u);
    EXPECT_EQ(caster->mp(), 20);

    // Both are waiting when the enemy dies. The ordinary one gives up without paying; the one with
    // trigger 8 fires all the same and takes the mana from 20 to 10.
    const auto late = fireAfter(R"("BulletId":"later")", 1),
               dying = fireAfter(R"("BulletId":"later","TriggerCondition":8)", 1);
    enemy->Dead();
    Run(20);
    EXPECT_EQ(late->hit.size(), 0u);
    EXPECT_EQ(dying->hit.size(), 1u);
    EXPECT_EQ(caster->mp(), 10);
}

TEST_F(SkillBaseHelperTest, AStateCountsItDownAndGivesUpWhenTheTargetDies) {
    Character *enemy = Unit(2, 5, 12), *dead = Unit(2, 5, 14);
    const auto cast = Make(R"("BulletId":"later","MagicCost":10)", enemy), failed = Make(R"("BulletId":"later")", dead);
    // Update takes no target, so the cast has to have chosen and remembered one before.
    for (const auto& each : {cast, failed}) each->SelcetTarget();
    // Six updates wait, the seventh fires and pays 10, and the eighth must not pay again.
    for (const int mp : {50, 50, 50, 50, 50, 50, 40, 40}) {
        cast->Update();
        EXPECT_EQ(caster->mp(), mp);
    }
    dead->Dead();
    Run(3);
    // Its target is dead, so instead of counting on it sends the caster back to attacking.
    failed->Update();
    Run(1);
    EXPECT_EQ(caster->stateController()->curStateType(), StateType::Attack);
}

TEST_F(SkillBaseHelperTest, OnlyADyingCasterActsOnTheDead) {
    Character* enemy = Unit(2, 5, 12);
    for (Character* unit : {caster, enemy}) unit->Dead();
    Run(2);
    EXPECT_FALSE(Make("")->CheckLivingTarget(caster));
    EXPECT_TRUE(Make(R"("TriggerCondition":8)")->CheckLivingTarget(caster));
    // Trigger 8 makes an exception for the caster itself, not for another dead unit.
    EXPECT_FALSE(Make(R"("TriggerCondition":8)")->CheckLivingTarget(enemy));
}

TEST_F(SkillBaseHelperTest, AFollowUpActsOnThoseHitUnlessItLeadsBack) {
    SkillLaser::table.Read(R"([{"Id":"SkillLaser_1001","SkillType":"SkillLaser","TargetEffectId":"burnt"}])");
    const auto cast = Make(R"("AddtionSkillId":"SkillLaser_1001")");
    Land(*cast, caster);
    EXPECT_EQ(cast->hit, std::vector{caster});
    // The effect belongs to the second skill, which shows that it acted on the same unit.
    EXPECT_EQ(looks.effects, std::vector<std::string>{"burnt"});

    // Two skills that name each other would run in a circle. The chain has to be cut, and a second
    // cast must not log it again.
    SkillLaser::table.Read(R"([{"Id":"SkillLaser_1001","SkillType":"SkillLaser","AddtionSkillId":"SkillLaser_1002"},
                               {"Id":"SkillLaser_1002","SkillType":"SkillLaser","AddtionSkillId":"SkillLaser_1001"}])");
    for (int i = 0; i < 2; ++i) Land(*Make(R"("AddtionSkillId":"SkillLaser_1001")"), caster);
    EXPECT_EQ(lines.size(), 1u);
    SkillTeam::table.Read(R"([{"Id":"SkillTeam_1001","SkillType":"SkillTeam","ExtralSkillID":"SkillTeam_1002"},
                              {"Id":"SkillTeam_1002","SkillType":"SkillTeam","ExtralSkillID":"SkillTeam_1001"}])");
    // The same circle through ExtralSkillID, a different column, which gets a log line of its own.
    caster->skillController()->GenerateSkill(SkillTeam::GetElement("SkillTeam_1001"), nullptr)->DoSkill(caster);
    EXPECT_EQ(lines.size(), 2u);
}

}  // namespace ZQ
