/*
 * Follows bullets from their start to their arrival, along straight, homing and curved paths and
 * as a ray. Fire() replaces the bullet table with a single row, creates the bullet ten units
 * before the target and hangs arrival on it. Arrival notes the frame and the units touched, and
 * looks notes what the view is told. Both live as long as the test, so a second bullet adds to the
 * records of the first.
 */
#include "battle/units/bullet.h"

#include "base/zq_math.h"
#include "battle/skills/skill_base_helper.h"
#include "battle/units/character_state_controller.h"
#include "test_battle.h"

namespace ZQ {

struct BulletTest : TestBattle {
    // Serves as the view and as the look of any bullet it makes; an ended of -1 means that none
    // has ended yet.
    struct View : BattleView, BulletLook {
        BulletLook& MakeLook(const Bullet&) override { return *this; }
        void Hit(const Character* target) override { hit = target; }
        void Ended() override { ended = LockStepEngine::curFrame(); }
        const Character* hit = nullptr;
        int ended = -1;
    } looks;

    // What a bullet calls when it arrives.
    struct Arrival : SkillBaseHelper {
        using SkillBaseHelper::SkillBaseHelper;
        void OnBulletHit(Bullet& bullet) override {
            frames.push_back(LockStepEngine::curFrame());
            touched.insert(touched.end(), bullet.lineTargets.begin(), bullet.lineTargets.end());
        }
        std::vector<int> frames;
        std::vector<Character*> touched;
    };

    BulletTest() {
        view = &looks;
        Begin();
        target = Unit(2, 5, 30);
        target->stateController()->SetNextState(StateType::Stun);  // it stands still
        arrival = std::make_shared<Arrival>(target, nullptr, nullptr);
        start = target->pos() - FixedVector3(10, 0, 0);
    }
    std::shared_ptr<Bullet> Fire(const std::string& columns, Character* at) {
        SDBullet::table.Read(R"([{"Id":"1","FlightSpeed":20,)" + columns + "}]");
        auto bullet = BulletFactory::CreateBullet("1", at, start);
        bullet->OnBulletHit = arrival;
        return bullet;
    }

    static bool Near(FixedNum a, FixedNum b) { return ZQMath::Abs(a - b) < FixedNum(1, FixedNumRatio::Percentage); }

    Character* target;
    std::shared_ptr<Arrival> arrival;
    FixedVector3 start;
    // At speed 20 a frame of 50 ms covers one unit, but a thousandth is rounded down in fixed
    // point, and so is the sum of a thousand.
    const FixedNum step = 1000 * FixedNum(1, FixedNumRatio::Permill);  // a little less than a unit
};

TEST_F(BulletTest, FliesStraightUntilLessThanAStepIsLeft) {
    const auto bullet = Fire(R"("OffsetY":500,"OffsetZ":1000)", target);
    // OffsetZ moves the start forward along the flight, here along x, and OffsetY lifts it: 1000
    // is one unit.
    EXPECT_EQ(bullet->pos(), start + FixedVector3(1, FixedNum(500, FixedNumRatio::Permill), 0));
    Run(1);
    EXPECT_EQ(bullet->pos().x, start.x + 1 + step);
    Run(20);
    EXPECT_EQ(arrival->frames, std::vector{9});  // 9 units in 9 steps and a rest
    // It stops where the last full step took it and does not jump onto the target.
    EXPECT_TRUE(Near(bullet->pos().x, start.x + 1 + step * 9));
    EXPECT_EQ(bullet->pos().y, FixedNum(500, FixedNumRatio::Permill));
    EXPECT_EQ(looks.hit, target);
    EXPECT_EQ(looks.ended, 9);
}

TEST_F(BulletTest, FollowsItsTargetAndReachesWhereItDied) {
    const auto bullet = Fire(R"("MoveType":"line")", target);
    Run(2);
    target->SetPos(AStarUtil::GetAStarNode(9, 26));
    Run(1);
    // The product is positive when the bullet turns to the side the target moved to.
    EXPECT_GT(bullet->targetDir().z * (target->pos().z - start.z), 0);
    target->Dead();
    Run(20);
    EXPECT_EQ(arrival->frames.size(), 1u);
    EXPECT_LT(bullet->pos().Distance(target->pos()), 1);
    // The bullet still arrives, but the view is given no target, since that one is dead.
    EXPECT_EQ(looks.hit, nullptr);
}

TEST_F(BulletTest, ALobRisesAndFalls) {
    const auto bullet = Fire(R"("MoveType":"parabola","DistanceRatio":500,"HeightRatio":300,"OffsetY":1500)", target);
    FixedNum top;
    for (int frame = 0; frame < 10; ++frame) {
        Run(1);
        top = std::max(top, bullet->pos().y);
        EXPECT_TRUE(Near(bullet->pos().x, start.x + step * (frame + 1)));
    }
    // A height ratio of 300 over 10 units is 3, and a curve reaches half of it: 1.5 above the
    // offset of 1.5, or just under 3.
    EXPECT_EQ((top * 10).NormalizeToInt(), 29);  // half the height of the control point above its start
    EXPECT_TRUE(arrival->frames.empty());
    Run(1);
    EXPECT_EQ(arrival->frames, std::vector{10});
}

TEST_F(BulletTest, WithoutATargetItLandsWhereItStarted) {
    const auto bullet = Fire(R"("OffsetY":500)", nullptr);
    Run(2);
    // It arrives in the first frame, and the offset is gone from its final place.
    EXPECT_EQ(arrival->frames, std::vector{0});
    EXPECT_EQ(bullet->pos(), start);
    EXPECT_FALSE(BulletFactory::CreateBullet("none", target, start));
}

TEST_F(BulletTest, ARayTouchesEachUnitOnItsWayOnce) {
    Character* friendly = Unit(1, 5, 16);
    // A ray asks for no side: the friendly unit is touched too. It goes on for 2000 ms, which is
    // 40 frames, yet neither unit is noted twice.
    Fire(R"("MovePath":1,"ColliderRadius":2500,"DestroyDelayTime":2000)", target);
    Run(100);
    EXPECT_EQ(arrival->touched, (std::vector{friendly, target}));
    EXPECT_EQ(looks.ended, 40);
    looks.ended = -1;
    Fire(R"("MovePath":1,"ColliderRadius":20000)", target);
    Run(5);
    // Two from the first ray and two from this one.
    EXPECT_EQ(arrival->touched.size(), 4u);
    EXPECT_EQ(looks.ended, 100);  // it lived for one frame
}

}  // namespace ZQ
