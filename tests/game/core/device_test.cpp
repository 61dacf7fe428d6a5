// What the game asks of the device, and what it frees.

#include "base/clock.h"
#include "base/log.h"
#include "data/client_system_helper.h"
#include "data/tables/rewards.h"
#include "engine/host.h"
#include "game/activities/tavern/tavern_controller.h"
#include "game/core/device/graphic_helper.h"
#include "game/core/device/memory_helper.h"
#include "game/core/device/mesh_combine_helper.h"
#include "game/core/device/notification_helper.h"
#include "game/core/pool/pool_mgr.h"
#include "game/core/ui/tools.h"
#include "game/modes/championship/championship_controller.h"
#include "game/modes/championship/championship_model.h"
#include "game/rewards/boxes/box_controller.h"
#include "game_screen.h"
#include "net/messages/championship.h"
#include "net/scene_server_time_mgr.h"
#include "temp_path.h"

namespace ZQ {
namespace {

using engine::Host;
using engine::Node;
using testing::ElementsAre;
using testing::IsEmpty;
using namespace std::chrono;

// Each test gets a host with an empty record and leaves a new one behind, so neither calls nor
// answers pass from one test to the next.
class Device : public GameScreen {
protected:
    Device() { Host::Use(nullptr); }  // one without calls
    ~Device() override { Host::Use(nullptr); }

    // Counts what the record holds now. Pause empties it, so after a pause earlier calls no longer
    // count.
    static int Calls(std::string_view method) {
        return static_cast<int>(std::ranges::count(Host::Current().calls, method, &engine::HostCall::method));
    }
};

// Fixes the time and the table of boxes, so the seconds can be foretold exactly. The controllers a
// test creates are shared by the whole game and are dropped again at the end.
class Reminders : public Device {
protected:
    Reminders() {
        Node::Create("game")->Add<NotificationHelper>();
        SetNow(local_days(2024y / March / 2) + 12h);  // a Saturday
        SDBox::table.Read(R"([{"Id": "2007", "Name": "Wooden box"}])");
    }
    ~Reminders() override {
        SetDeviceClock({});
        SDBox::table.LoadData();
        BoxController::instance = nullptr;
        TavernController::instance = nullptr;
        ChampionshipController::instance = nullptr;
    }
    static void SetNow(DateTime time) {
        // The time is worked out once and then stands still until the next SetNow, however long
        // the test takes.
        SetDeviceClock([now = ToUtcMilliseconds(time)] { return now; });
    }
    // What a pause leaves with the device, as "id: seconds".
    static std::vector<std::string> Pause() {
        Host::Current().calls.clear();
        const LogCapture quiet([](std::string_view) {});
        Host::Current().paused();
        std::vector<std::string> left;
        // The first argument is the seconds and the fifth the id, so a call with "86400" and "4"
        // becomes "4: 86400".
        for (const engine::HostCall& call : Host::Current().calls)
            if (call.method == "AddNotification") left.push_back(call.arguments.at(4) + ": " + call.arguments.at(0));
        return left;
    }
};

TEST_F(Reminders, TellWhatWillBeReady) {
    EXPECT_EQ(Calls("CleanAllNotification"), 1) << "those of the last run";
    // From Saturday noon to Sunday noon is 24 * 3600 = 86400 seconds. Only this reminder needs no
    // controller.
    EXPECT_THAT(Pause(), ElementsAre("4: 86400"));

    BoxController::instance = std::make_shared<BoxController>();
    TavernController::instance = std::make_shared<TavernController>();
    ChampionshipController::instance = std::make_shared<ChampionshipController>();
    // Controllers that hold nothing yet add no reminders.
    EXPECT_THAT(Pause(), ElementsAre("4: 86400"));
    // A box with 0 seconds left is ready already and gets no reminder; the second one gives "1:
    // 3600".
    BoxController::instance->AddBox(std::make_shared<Box>(7, 0, 1, 1, 2));
    BoxController::instance->AddBox(std::make_shared<Box>(7, 3600, 1, 1, 2));
    // Wine is counted in milliseconds. What is below zero is over and gives nothing, and 60999
    // becomes 60, as the broken second is dropped.
    TavernController::instance->tavernModel().normalWine.Init(-1500, 1, false);
    TavernController::instance->tavernModel().rareWine.Init(60999, 1, false);
    const SceneServerTimeMgr serverClock;
    ChampionshipReply::InitChampionship enrolled;
    enrolled.currentVictoryCount = -1;  // so that no awards are asked for: there is no server
    enrolled.code = enrolled.gaming = 1;
    // Counted from the server's time and in milliseconds: 90'000 gives "5: 90".
    enrolled.todayOpenTimestamp = Str(serverClock.serverTime() + 90'000);
    ChampionshipController::instance->championshipModel()->SendInitChampionshipInfoCallback(enrolled);
    EXPECT_THAT(Pause(), ElementsAre("1: 3600", "3: 60", "4: 86400", "5: 90"));
    // Refers to the record itself and has to be read before the next Pause empties it.
    const auto& box = Host::Current().calls.front().arguments;
    EXPECT_THAT(box[1], testing::HasSubstr("Wooden box"));
    EXPECT_EQ(box[3], box[1]);
    EXPECT_EQ(box[2], IDSHelper::GetText("IDS_BOX_NOTIFICATION_ALERT"));

    Host::Current().resumed();
    // Pause emptied the record, so this is the sum for one pause and one return.
    EXPECT_EQ(Calls("CleanAllNotification"), 1);
    // A box without a row in the table is left out, while the other reminders still come.
    SDBox::table.Read("[]");
    EXPECT_THAT(Pause(), ElementsAre("3: 60", "4: 86400", "5: 90"));
}

TEST_F(Reminders, ComeEverySundayAtNoon) {
    const DateTime noon = local_days(2024y / March / 3) + 12h;
    // Noon itself counts as past, so the next reminder is a whole week off: 7 * 24 * 3600 = 604800
    // seconds. A second later it is one less, and a second before noon just 1.
    for (const auto& [now, left] : {std::pair{noon, "4: 604800"}, {noon + 1s, "4: 604799"}, {noon - 1s, "4: 1"}}) {
        SetNow(now);
        EXPECT_THAT(Pause(), ElementsAre(left));
    }
}

TEST_F(Device, FreesMemoryWhenItIsLow) {
    // Any question other than isLowMemory is answered with 12, which is where the figure for the
    // memory left comes from.
    Host::Current().answer = [](const engine::HostCall& call) { return call.method == "isLowMemory" ? "true" : "12"; };
    auto* memory = Node::Create("game")->Add<MemoryHelper>();
    EXPECT_EQ(MemoryHelper::GetLeftMemory(), 12);
    // The memory is looked at every ten seconds. At 9.9 nothing has been asked, and at 19.9 the
    // second question is still to come, so the count below is exactly 1.
    Wait(9.9f);
    EXPECT_EQ(Calls("isLowMemory"), 0);
    PoolMgr::Create().CreatePool("UI", 0);
    PoolMgr::instance->Cache("Prefab/UI/Common/SelectPage", "UI");
    ASSERT_TRUE(Node::Find("UI"));
    // A Ref turns empty when its node is destroyed, so it can show afterwards that the idle node
    // was freed; a plain pointer could not.
    const engine::Ref<Node> idle = Node::Find("UI")->children().front();
    Wait(10);
    EXPECT_EQ(Calls("isLowMemory"), 1);
    EXPECT_FALSE(idle);
    PoolMgr::Clear();
    memory->ClearPool();  // with nothing to free
}

TEST_F(Device, FiguresWearTheirParts) {
    const std::string file = TempPath("Guard.asset");
    // The first part brings two shapes and the second one, three in all. Their lists of bones are
    // joined to body, arm, hand, so the sword's first bone becomes the third of the figure.
    WriteWholeFile(file, R"({"mat": "ZQShader/CharacterMatCap", "skinConfig": [
        {"mesh": "body 1 2; arm 0.5 1 0 0 0 1", "boneNameList": ["body", "arm"]},
        {"mesh": "sword 1 1", "boneNameList": ["hand"]}]})");
    int reads = 0;
    SetBundleFile([&](const std::string& bundle) {
        // Only the configuration is counted; the shader is asked for through the same function.
        if (bundle.ends_with(".asset")) ++reads;
        return bundle == "prefabs/characterskinconfig/guard.asset" ? file
                                                                   : SOURCE_DIR
                   "/content/ZQShader/CharacterMatCap.shader";
    });
    const auto make = [](std::initializer_list<const char*> bones) {
        Node* figure = Node::Create("figure");
        for (const char* bone : bones) Node::Create(bone, figure);
        MeshCombineHelper::instance->CombineMesh(figure, "CharacterSkinConfig/Guard");
        return figure->Get<engine::SkinnedMeshRenderer>();
    };
    MeshCombineHelper::Create();
    // The bones are made in another order than the configuration lists them, so they must be found
    // by name and not by position.
    const auto* first = make({"hand", "arm", "body"});
    ASSERT_TRUE(first);
    ASSERT_EQ(first->mesh->shapes.size(), 3u);
    const auto boneOf = [](const engine::SkinnedMeshRenderer* figure, int shape) {
        // A bone the figure lacks stays in the list as null. Were it left out, the bones after it
        // would move up and the sword would hang on the wrong one.
        const Node* bone = figure->bones.at(figure->mesh->shapes[shape].bone);
        return bone ? bone->name() : "";
    };
    EXPECT_EQ(boneOf(first, 1), "arm");
    EXPECT_EQ(boneOf(first, 2), "hand");
    const auto* second = make({"body", "hand"});
    // Figures of one kind share a mesh, so the second costs no further reading; only their bones
    // are their own.
    EXPECT_EQ(second->mesh, first->mesh);
    EXPECT_EQ(boneOf(second, 1), "");
    EXPECT_EQ(boneOf(second, 2), "hand") << "although the arm is missing";
    EXPECT_EQ(reads, 1);

    // Drops what was kept, so the next figure reads the configuration again. The one after it does
    // not, which makes 2 reads and not 3. Even a figure without bones gets its material.
    MeshCombineHelper::instance->GC();
    ASSERT_TRUE(make({})->material()->shader);
    EXPECT_EQ(make({})->material()->shader->name, "ZQShader/CharacterMatCap");
    EXPECT_EQ(reads, 2);

    Node* plain = Node::Create("plain");
    // With no file behind the name, the node has to stay as it was, without a half-made renderer.
    SetBundleFile([](const std::string&) { return ""; });
    MeshCombineHelper::instance->CombineMesh(plain, "CharacterSkinConfig/None");
    EXPECT_THAT(plain->components(), IsEmpty());
    MeshCombineHelper::Clear();
}

TEST_F(Device, FiguresHaveTwoShaders) {
    Node::Create("game")->Add<GraphicHelper>();
    Frame();
    ASSERT_TRUE(GraphicHelper::CHARACTER_SHADER && GraphicHelper::CHARACTER_TRANSPARENT_SHADER);
    EXPECT_TRUE(GraphicHelper::CHARACTER_SHADER->opaque);
    EXPECT_FALSE(GraphicHelper::CHARACTER_TRANSPARENT_SHADER->opaque);
    // Both are static and would otherwise outlast this test.
    GraphicHelper::CHARACTER_SHADER = GraphicHelper::CHARACTER_TRANSPARENT_SHADER = nullptr;
}

TEST_F(Device, CopiesTexts) {
    Tools::CopyTextToClipboard("code 7");
    EXPECT_EQ(Host::Current().Pasted(), "code 7");
    EXPECT_EQ(TextOf(root->Child("Notes"), "note"), IDSHelper::GetText("IDS_CopyToClipboard"));
}

TEST_F(Device, NodesAreFoundByName) {
    Node* window = Make("window", root);
    // This button lies before the visible one in the tree. The search stops at the first node of
    // that name and gives null because it is hidden, without going on to the second.
    Node* hidden = Make("button", Make("page", window));
    Make("button", window);
    Node* lone = Make("lone", window);
    hidden->active(false);
    EXPECT_EQ(ClientSystemHelper::FindTransform("button", window), nullptr) << "the first one counts";
    // The search includes the node it starts from, and that one is found although it is hidden.
    EXPECT_EQ(ClientSystemHelper::FindTransform("button", hidden), hidden);
    EXPECT_EQ(ClientSystemHelper::FindTransform("lone", window), lone);
    EXPECT_EQ(ClientSystemHelper::FindTransform("none", window), nullptr);
}

}  // namespace
}  // namespace ZQ
