// Pools: what is given back is used again, and what was destroyed meanwhile does no harm.

#include "base/log.h"
#include "game/core/pool/pool_mgr.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Ref;

// Two paths let a test tell a cap for each path from a cap for the whole pool: where a third coin
// is refused, a drum can still be had.
constexpr const char* coin = "Prefab/Audio/Coin";
constexpr const char* drum = "Prefab/Audio/Drum";

class Pools : public GameScreen {
protected:
    Pools() { Renew(); }
    ~Pools() override { PoolMgr::Clear(); }

    static void Renew() {
        PoolMgr::Create();
        // A cap of 0 sets no limit, so the tests can have several coins out of this pool at once.
        PoolMgr::instance->CreatePool("any", 0);
        PoolMgr::instance->CreatePool("two", 2);
    }
    static Node* Spawn(const char* path, const char* pool) { return PoolMgr::instance->Spawn(path, pool); }
    static void Despawn(Node* node, const char* pool, bool changeParent = true) {
        PoolMgr::instance->Despawn(node, pool, changeParent);
    }
};

TEST_F(Pools, TheLongestIdleIsUsedAgain) {
    Node *first = Spawn(coin, "any"), *second = Spawn(coin, "any");
    ASSERT_TRUE(first && second && first != second);
    EXPECT_EQ(first->name(), coin);
    second->parent(root);
    // It goes back before the first one, so it is the first to come out again. The false leaves it
    // under root instead of moving it below the node that bears the pool's name.
    Despawn(second, "any", false);
    Despawn(first, "any");
    // This call asks for the move to the pool's node, yet the parent stays root. Were it queued a
    // second time, the third Spawn below would hand out a node that is already in use.
    Despawn(second, "any");  // it is there already
    EXPECT_FALSE(second->active());
    EXPECT_EQ(second->parent(), root);
    EXPECT_EQ(first->parent()->name(), "any");
    EXPECT_EQ(Spawn(coin, "any"), second);
    EXPECT_TRUE(second->activeInScene());
    EXPECT_EQ(Spawn(coin, "any"), first);
    EXPECT_NE(Spawn(coin, "any"), second);
}

TEST_F(Pools, MakeNoMoreThanTheirCap) {
    // The second call for a name changes nothing: the cap stays 2, not 9.
    PoolMgr::instance->CreatePool("two", 9);  // exists
    const Ref<Node> first = Spawn(coin, "two"), second = Spawn(coin, "two");
    EXPECT_TRUE(first && second);
    EXPECT_FALSE(Spawn(coin, "two"));
    EXPECT_TRUE(Spawn(drum, "two"));
    Despawn(first, "two");
    // With both places taken, a coin can only come from what was given back.
    EXPECT_EQ(Spawn(coin, "two"), first);

    // GC() makes the pool count from zero: two more coins can be had, although one of the earlier
    // two is in use and the other has just been taken.
    PoolMgr::instance->GC();
    EXPECT_TRUE(Spawn(coin, "two"));
    const Ref<Node> fourth = Spawn(coin, "two");
    EXPECT_FALSE(Spawn(coin, "two"));

    // Whoever destroys an idle one takes all others of its path along, and they still count.
    Despawn(second, "two");
    Despawn(fourth, "two");
    Node::Destroy(second);
    EXPECT_FALSE(Spawn(coin, "two"));
    EXPECT_FALSE(fourth);
}

TEST_F(Pools, TakeBackOnlyWhatTheyKnow) {
    // A Ref turns false once its node is destroyed, which is how the checks below see what became
    // of each.
    const Ref<Node> stranger = Node::Create("stranger"), old = Spawn(coin, "any"), older = Spawn(coin, "any"),
                    nowhere = Spawn(coin, "any");
    // A node that the pool did not make, or that is given to an unknown pool, is destroyed rather
    // than kept.
    Despawn(stranger, "any");
    Despawn(nowhere, "no such pool");
    Despawn(nullptr, "any");
    EXPECT_FALSE(stranger);
    EXPECT_FALSE(nowhere);
    EXPECT_FALSE(Spawn(coin, "no such pool"));

    Renew();
    Despawn(old, "any");  // made by the former pool, and this one has made none of its kind
    EXPECT_FALSE(old);
    // Now the new pool has made a coin itself and knows the path, so it accepts a coin of the
    // former pool and hands it out next.
    Spawn(coin, "any");
    Despawn(older, "any");
    EXPECT_EQ(Spawn(coin, "any"), older);
}

TEST_F(Pools, WarmUpOnceAndKeepNothingOfWhatIsMissing) {
    std::vector<std::string> lines;
    const LogCapture capture([&](std::string_view line) { lines.emplace_back(line); });
    PoolMgr::instance->Cache(coin, "two");
    // Repeated calls, with the warm node idle here and in use further down, must neither log
    // anything nor use up another place.
    PoolMgr::instance->Cache(coin, "two");
    Node* warm = Spawn(coin, "two");
    PoolMgr::instance->Cache(coin, "two");
    EXPECT_TRUE(warm);
    EXPECT_TRUE(Spawn(coin, "two"));
    EXPECT_FALSE(Spawn(coin, "two"));  // the warm one counts
    EXPECT_THAT(lines, testing::IsEmpty());

    PoolMgr::instance->Cache("Prefab/Nothing", "two");
    EXPECT_FALSE(Spawn("Prefab/Nothing", "two"));
    EXPECT_THAT(lines, testing::Not(testing::IsEmpty()));
}

TEST_F(Pools, OutliveTheirScene) {
    const Ref<Node> idle = Spawn(coin, "any");
    Despawn(idle, "any");
    Node* used = Spawn(drum, "any");
    used->KeepAcrossScenes();
    // The idle coin hangs below the pool's node and dies with it. The drum is in use and kept
    // across scenes, so it survives.
    Node::Destroy(idle->parent());  // as a new scene does
    EXPECT_FALSE(idle);
    Despawn(used, "any");
    // The pool's node is gone, so the drum is left without a parent, but it can still be spawned
    // again.
    EXPECT_FALSE(used->parent());
    EXPECT_EQ(Spawn(drum, "any"), used);
    EXPECT_TRUE(Spawn(coin, "any"));
}

}  // namespace
}  // namespace ZQ
