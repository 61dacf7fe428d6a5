// Layouts: what their attributes set, how fields bind, and that bad ones lose only what is wrong.

#include <gmock/gmock.h>
#include <unistd.h>

#include <filesystem>

#include "base/files.h"
#include "base/log.h"
#include "base/setting.h"
#include "base/shapes.h"
#include "engine/animation.h"
#include "engine/assets.h"
#include "engine/clock.h"
#include "engine/engine.h"
#include "engine/handlers.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "engine/scene.h"
#include "engine/widget.h"

namespace game {

using engine::Ref;

// Feeds layout texts to the engine and checks the node trees, bound fields and problem lines that
// come out. The components here are targets for the layouts: their described members are what
// attributes, field names and operations reach by name. The fixture writes texts as files below a
// temporary folder that the engine takes its assets from, after starting the engine and
// registering the components. Problems come back in a list when a text is read directly, while
// templates, which other layouts may use and nodes are copied from, report theirs to the log.
class Knob : public engine::Component {
public:
    engine::Handlers clicked;
    std::string label;

protected:
    // Described with its underscore, yet layouts write size="7" and problems speak of size.
    int _size = 1;
    BOOST_DESCRIBE_CLASS(Knob, (), (clicked, label), (_size), ())
};

class Board : public engine::Component {
public:
    Ref<Knob> boardKnob;
    BOOST_DESCRIBE_CLASS(Board, (), (boardKnob), (), ())
};

// Has a member of each kind a layout must fill: single references, a list of them, a nested
// component, an enum, a vector, lists of values and an operation.
class Desk : public engine::Component {
public:
    enum class Mood { Calm, Wild };
    BOOST_DESCRIBE_NESTED_ENUM(Mood, Calm, Wild)

    Ref<Knob> knob, spare;
    // Takes several nodes: two elements with field="cells" fill it in their order in the layout,
    // where two nodes for a single Ref are a problem.
    std::vector<Ref<engine::Node>> cells;
    Ref<Board> board;
    Mood mood = Mood::Calm;
    engine::Vec3 place{0};
    std::vector<ZQ::Colour> colours;
    std::vector<int> steps;
    std::string title;
    // Not described, so it changes through OnClose alone and shows how many clicks arrived.
    int closed = 0;
    void OnClose() { ++closed; }

    // Tells tests whether Created or Destroyed ran, without needing a pointer into the scene.
    static Desk* newest;

protected:
    void Created() override { newest = this; }
    void Destroyed() override {
        // An older Desk may go after a newer one came; without the comparison it would wipe out
        // the newer one's entry.
        if (newest == this) newest = nullptr;
    }

    BOOST_DESCRIBE_CLASS(Desk, (), (knob, spare, cells, board, mood, place, colours, steps, title, OnClose), (), ())
};
Desk* Desk::newest = nullptr;

class Settings : public engine::Component {
public:
    Ref<engine::Button> musicBtn;
    Ref<engine::Animator> musicAnimator;
    Ref<engine::Toggle> networkLine1;
    BOOST_DESCRIBE_CLASS(Settings, (), (musicBtn, musicAnimator, networkLine1), (), ())
};

}  // namespace game

namespace engine {
namespace {

using game::Board;
using game::Desk;
using game::Knob;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class Layout : public testing::Test {
protected:
    // The process id keeps test processes that run at the same time out of each other's files.
    Layout() : folder(testing::TempDir() + "layouts" + std::to_string(getpid())) {
        ZQ::SetSetting("streaming", folder);
        Engine::Start();
        RegisterComponents<Knob, Board, Desk, game::Settings>();
        RegisterElement("knob", {"Knob"});
    }
    // The engine stops while its folder still exists; then the setting is emptied so that it no
    // longer names a folder about to be removed.
    ~Layout() override {
        Engine::Stop();
        ZQ::SetSetting("streaming", "");
        std::filesystem::remove_all(folder);
    }
    void Write(const std::string& bundle, const std::string& text) { ZQ::WriteWholeFile(folder + "/" + bundle, text); }
    // Starts with an empty list, so Problems() tells about the latest text alone. Each call
    // overwrites the same file.
    std::shared_ptr<Node> Read(const std::string& text) {
        problems.clear();
        Write("test.prefab", text);
        return ReadLayout(folder + "/test.prefab", problems);
    }
    // Gives "line: text", so one comparison checks both the place and the wording.
    std::vector<std::string> Problems() const {
        std::vector<std::string> lines;
        for (const LayoutProblem& problem : problems)
            lines.push_back(std::to_string(problem.line) + ": " + problem.text);
        return lines;
    }

    std::string folder;
    std::vector<LayoutProblem> problems;
};

TEST_F(Layout, AttributesSetTheNodeAndItsComponents) {
    // "none" leaves a reference empty on purpose. A template whose Ref is neither bound nor
    // declared none is refused, as board.prefab is further down.
    const auto root =
        Read(R"(<node name="Root" class="Desk" active="false" layer="Ground" tag="T" x="3" y="-2.5" scale="2"
        angles="0 90 0" kept="true" knob="none" spare="none" cells="none" board="none"
        mood="Wild" place="1 2 3.5" colours="FF0000, 00FF0080" steps="1 2, 3" title="a, b">
        <knob size="7" label="IDS_X"/><node layer="Castle"/><node><add class="Knob" size="9" enabled="false"/></node></node>)");
    EXPECT_THAT(Problems(), ElementsAre("1: wrong value of steps: 1 2, 3"));
    ASSERT_TRUE(root);
    EXPECT_EQ(root->name(), "Root");
    EXPECT_FALSE(root->active());
    EXPECT_TRUE(root->kept());
    EXPECT_EQ(root->tag(), "T");
    EXPECT_EQ(root->localPosition(), Vec3(3, -2.5f, 0));
    EXPECT_EQ(root->localScale(), Vec3(2));
    // A turn of 90 degrees about y brings forward from z to x. Rounding in the rotation calls for
    // a tolerance.
    EXPECT_NEAR(root->forward().x, 1, 1e-6);
    const Desk* desk = root->Get<Desk>();
    EXPECT_EQ(desk->mood, Desk::Mood::Wild);
    EXPECT_EQ(desk->place, Vec3(1, 2, 3.5f));
    // Six digits give an opaque colour; with eight the last two are alpha, so 80 is 128 of 255.
    EXPECT_THAT(desk->colours, ElementsAre(ZQ::Colour{1, 0, 0, 1}, ZQ::Colour{0, 1, 0, 128 / 255.0f}));
    EXPECT_EQ(desk->title, "a, b");
    EXPECT_EQ(root->children()[0]->layer(), Layer::Ground) << "elements take the layer of the one around them";
    EXPECT_EQ(root->children()[1]->layer(), Layer::Castle);
    EXPECT_FALSE(root->children()[2]->Get<Knob>()->enabled());
}

TEST_F(Layout, FieldsBindToTheNearestAboveAndOperationsToo) {
    // Template names are turned to lower case for the file: "Cell" is found in
    // prefabs/cell.prefab.
    Write("prefabs/cell.prefab", R"(<node name="Cell"><knob name="inner"/></node>)");
    Write("prefabs/window.prefab", R"(<node name="Window" class="Desk" spare="inner">
        <node field="cells"/>
        <use field="cells" template="Cell" x="5"/>
        <node field="board" class="Board">
            <knob field="boardKnob" click="OnClose"/>
        </node>
        <knob field="knob board.boardKnob" name="Shared" click="Desk.OnClose"/>
    </node>)");
    // Declared before the capture, so it outlives the function that writes to it.
    std::vector<std::string> log;
    const ZQ::LogCapture capture([&](std::string_view line) { log.emplace_back(line); });
    Node* window = Node::Copy(LoadTemplate("prefabs/window.prefab").get());
    EXPECT_THAT(log, ElementsAre("prefabs/window.prefab:7: two nodes for the one field board.boardKnob"));
    ASSERT_TRUE(window);
    Desk* desk = window->Get<Desk>();
    ASSERT_EQ(desk->cells.size(), 2u);
    // An element with a field and no name is called after the field, even where the template's
    // root has its own name, Cell.
    EXPECT_EQ(desk->cells[1]->name(), "cells");
    EXPECT_EQ(desk->cells[1]->localPosition().x, 5);
    EXPECT_EQ(desk->spare->node()->parent(), desk->cells[1]);
    EXPECT_EQ(desk->knob->node()->name(), "Shared");
    EXPECT_EQ(desk->board->boardKnob->node()->name(), "boardKnob");
    desk->knob->clicked();
    desk->board->boardKnob->clicked();
    // One click came through the search upwards, the other through the class name.
    EXPECT_EQ(desk->closed, 2);
}

TEST_F(Layout, AWindowIsWrittenLikeThis) {
    Write("prefabs/prefab/cell.prefab", "<sprite name='Cell' sprite='gold'/>");
    Write("prefabs/clips/window.xml", "<clips><clip name='WindowUIAnim' length='0.3'/></clips>");
    Write("prefabs/clips/switch.xml", "<clips><clip name='btnon' length='0.3'/></clips>");
    // A field attribute may list several fields: the one button node fills musicBtn with its
    // Button and musicAnimator with its Animator. The template name may hold a folder, so
    // Prefab/Cell leads to prefabs/prefab/cell.prefab.
    const auto window = Read(R"(<window name="SettingPanel" class="Settings" clips="window">
        <button field="musicBtn musicAnimator" sprite="switch" clips="switch"/>
        <toggle field="networkLine1" group="1" on="true"/>
        <use template="Prefab/Cell"/>
    </window>)");
    EXPECT_THAT(Problems(), ElementsAre());
    const auto* settings = window->Get<game::Settings>();
    EXPECT_EQ(settings->musicBtn->node()->Get<Sprite>()->spriteName(), "switch");
    EXPECT_EQ(settings->musicAnimator->clips().at(0).name, "btnon");
    EXPECT_TRUE(settings->networkLine1->on());
    EXPECT_EQ(window->children().back()->name(), "Cell");
}

TEST_F(Layout, BadOnesSayWhereAndLoseOnlyThat) {
    Write("prefabs/ring.prefab", "<node name='ring'>\n<use template='Ring'/></node>");
    // Each text holds one mistake beside a knob named left. The knob must still be there
    // afterwards, which proves that the mistake cost no more than its own part. The line breaks in
    // the texts move the mistake to the line expected.
    const struct {
        const char* text;
        std::vector<std::string> problems;
    } cases[] = {
        {"<node name='a'>\n<knob colour='red'/>\n<knob name='left'/></node>",
         {"2: nothing on knob has a field colour"}},
        {"<node>\n<knob size='big'/><knob name='left'/></node>", {"2: wrong value of size: big"}},
        {"<node>\n<knop/><knob name='left'/></node>", {"2: no element is named knop"}},
        {"<node class='Gone'><knob name='left'/></node>", {"1: no component class is named Gone"}},
        {"<node><use template='Gone'/><knob name='left'/></node>", {"1: there is no prefabs/gone.prefab"}},
        {"<node><use template='../../x'/><knob name='left'/></node>", {"1: there is no prefabs/../../x.prefab"}},
        {"<node>\n\n<node field='lost'/><knob name='left'/></node>", {"3: nothing above lost has a field lost"}},
        {"<node><knob name='left' click='OnGone'/></node>", {"1: nothing around left has an operation OnGone"}},
        {"<node><node class='Board' boardKnob='nobody'/><knob name='left'/></node>",
         {"1: no fitting node for boardKnob is named nobody"}},
        {"<node><node class='Board'><node field='boardKnob'/></node><knob name='left'/></node>",
         {"1: Board.boardKnob takes no node like boardKnob"}},
    };
    const ZQ::LogCapture capture([](std::string_view) {});
    for (const auto& each : cases) {
        const auto root = Read(each.text);
        EXPECT_EQ(Problems(), each.problems) << each.text;
        EXPECT_TRUE(root && root->Child("left")) << each.text;
    }
    // These are not well-formed, so there is no tree to save a part of: the result is null with a
    // single problem.
    for (const char* text : {"", "no layout", "<node>\n<knob></node>", "<node x='1"}) {
        EXPECT_FALSE(Read(text)) << text;
        EXPECT_EQ(problems.size(), 1u) << text;
    }
}

TEST_F(Layout, MissingAndBrokenAssetsGiveNoneAndOneLine) {
    Write("prefabs/ring.prefab", "<node name='ring'>\n<use template='Ring'/></node>");
    Write("prefabs/text.prefab", "[1, 2]");
    Write("prefabs/board.prefab", "<node class='Board'/>");
    std::vector<std::string> log;
    const ZQ::LogCapture capture([&](std::string_view line) { log.emplace_back(line); });
    EXPECT_EQ(Node::Copy(LoadTemplate("prefabs/gone.prefab").get()), nullptr);
    EXPECT_FALSE(LoadTemplate("prefabs/text.prefab"));
    EXPECT_FALSE(LoadSound("prefabs/ring.prefab"));
    EXPECT_FALSE(LoadTemplate("prefabs/board.prefab")) << "the game would look for its knob";
    // One line for each of the four failed loads above.
    EXPECT_EQ(log.size(), 4u);
    log.clear();
    EXPECT_TRUE(LoadTemplate("prefabs/ring.prefab"));
    EXPECT_THAT(log, ElementsAre("prefabs/ring.prefab uses itself", HasSubstr("prefabs/ring.prefab:2: cannot use")));
}

TEST_F(Layout, StylesSayWhatTheElementDoesNot) {
    // The style named like the element applies to each button; one chosen with style= goes over
    // it, and the element's own attributes go over both. Names in braces are filled from the
    // resulting attributes.
    Write("prefabs/styles.xml", R"(<styles>
        <style name="button" sprite="blue" width="200"><label text="{text}" fontSize="{size}"/></style>
        <style name="gold" sprite="gold" size="30" class="Knob"/>
        <style name="close" width="50"><sprite sprite="cross"/></style></styles>)");
    const auto root = Read(R"(<node>
        <button style="gold" width="90" text="{0} left" class="Slider"><sprite/></button>
        <button style="close" name="close"/>
        <button style="gone"/></node>)");
    EXPECT_THAT(Problems(), ElementsAre("4: no style is named gone"));
    const Node* gold = root->children()[0];
    EXPECT_EQ(gold->Get<Sprite>()->spriteName(), "gold");
    // The style says 200, but the element's own 90 wins.
    EXPECT_EQ(gold->Get<Sprite>()->width(), 90);
    // Classes add up instead of replacing each other: Knob comes from the style, Slider from the
    // element.
    EXPECT_TRUE(gold->Get<Slider>() && gold->Get<Knob>());
    EXPECT_EQ(gold->layer(), Layer::UI);
    ASSERT_EQ(gold->children().size(), 2u) << "the style's lie below those of the layout";
    // The {0} arrives inside a value and stays as it is, for it is not filled in a second time.
    EXPECT_EQ(gold->children()[0]->Get<Label>()->text(), "{0} left");
    // The element gives no size, so {size} takes the 30 of the gold style.
    EXPECT_EQ(gold->children()[0]->Get<Label>()->fontSize(), 30);
    EXPECT_EQ(root->children()[1]->Get<Sprite>()->spriteName(), "blue");
    EXPECT_EQ(root->children()[1]->children()[0]->Get<Sprite>()->spriteName(), "cross");
    EXPECT_TRUE(root->children()[2]->children().empty()) << "without a text no label";
}

TEST_F(Layout, RowsColumnsCellsAndAnchorsBecomePositions) {
    // Boxes are 20 × 10 unless they say otherwise; what comes out is x, y, width and height of each.
    struct Case {
        std::string text;
        std::vector<Vec4> places;
    };
    // The origin is the parent's centre and y points up. In the first row 20 + 4 + 20 makes 44, so
    // the boxes begin at -22 and 2 and have their centres at -12 and 12. In the third, the
    // stretched box gets 100 - 20 - 10 = 70. In the last, the box with pivot 0 0 is 40 wide at
    // scale 2, so its lower left corner, which is its position, lies at -20, while its width stays
    // 20.
    const std::vector<Case> cases = {
        {"<row gap='4'><box/><box/></row>", {{-12, 0, 20, 10}, {12, 0, 20, 10}}},
        {"<row size='100 50' align='left' valign='top' pad='5'><box/><box margin='3'/></row>",
         {{-35, 15, 20, 10}, {-12, 12, 20, 10}}},
        {"<row size='100 50' gap='10'><box/><box stretch='both'/></row>", {{-40, 0, 20, 10}, {15, 0, 70, 50}}},
        {"<column gap='4'><box/><box height='30'/></column>", {{0, 17, 20, 10}, {0, -7, 20, 30}}},
        {"<column size='60 60' align='right' valign='bottom'><box x='-1' y='2'/></column>", {{19, -23, 20, 10}}},
        {"<cells columns='2' gap='2 4'><box/><box width='10'/><box/></cells>",
         {{-11, 7, 20, 10}, {11, 7, 10, 10}, {-11, -7, 20, 10}}},
        {"<node size='100 80'><box anchor='top right' margin='5 0'/><box anchor='left'/><box x='7'/></node>",
         {{35, 35, 20, 10}, {-40, 0, 20, 10}, {7, 0, 20, 10}}},
        {"<node size='100 80'><box stretch='width' margin='10'/><box pivot='0 0' anchor='bottom' scale='2'/></node>",
         {{0, 0, 80, 10}, {-20, -40, 20, 10}}},
    };
    RegisterElement("box", {"Widget"});
    // Gives boxes their usual size through the style named like the element, so the cases need not
    // repeat it.
    Write("prefabs/styles.xml", "<styles><style name='box' width='20' height='10'/></styles>");
    for (const Case& test : cases) {
        SCOPED_TRACE(test.text);
        const auto root = Read(test.text);
        EXPECT_THAT(Problems(), IsEmpty());
        std::vector<Vec4> places;
        for (const Node* node : root->children()) {
            const Widget* box = node->Get<Widget>();
            places.emplace_back(Vec2(node->localPosition()), box->width(), box->height());
        }
        EXPECT_EQ(places, test.places);
    }
    Read("<row gap='wide'><node anchor='up'/><node stretch='x'/></row>");
    EXPECT_THAT(Problems(), ElementsAre("1: wrong value of gap: wide", "1: wrong value of anchor: up",
                                        "1: wrong value of stretch: x"));
}

TEST_F(Layout, ScenesReplaceEachOtherAtTheFramesEnd) {
    Write("scene/A.scene",
          "<scene><node name='a' class='Desk' knob='none' spare='none' cells='none' board='none'/></scene>");
    Write("scene/B.scene", "<scene><node name='b'/><node name='Kept' kept='true'/></scene>");
    EXPECT_TRUE(LoadScene("A"));
    Engine::Frame(0.1f);
    // Stopped here so that the check after the frame can see the new scene set it back to 1.
    Time().scale = 0;
    EXPECT_TRUE(LoadScene("B"));
    // Asked for while B is still waiting: B must come first, and A follows over later frames.
    const auto next = LoadSceneAsync("A");
    ASSERT_TRUE(next);
    EXPECT_TRUE(Node::Find("a") && Desk::newest) << "the code after the call still finds the old scene";
    // Belongs to the scene that is about to go, so it must go with it.
    Node::Create("made after the call");
    Engine::Frame(0.1f);
    EXPECT_EQ(CurrentScene(), "B");
    EXPECT_EQ(Time().scale, 1);
    EXPECT_FALSE(Node::Find("a") || Desk::newest || Node::Find("made after the call"));
    EXPECT_TRUE(Node::Find("b"));
    int frames = 0;
    // Progress must grow in each frame, and starting from -1 allows a first value of 0. The limit
    // of 100 makes a load that gets stuck fail instead of hanging the test.
    for (float before = -1; !next->done && frames < 100; ++frames) {
        EXPECT_GT(next->progress, before);
        before = next->progress;
        Engine::Frame(0.1f);
    }
    EXPECT_GT(frames, 2);
    EXPECT_TRUE(next->progress == 1 && Desk::newest);
    EXPECT_TRUE(Node::Find("Kept") && !Node::Find("b"));
    const ZQ::LogCapture capture([](std::string_view) {});
    // The first gives false, so the second is called too. Neither may disturb the current scene,
    // as the frame after them shows.
    EXPECT_FALSE(LoadScene("Gone") || LoadSceneAsync("Gone"));
    Engine::Frame(0.1f);
    EXPECT_EQ(CurrentScene(), "A");
}

TEST_F(Layout, TheViewerShowsWindowsWithoutRunningTheGame) {
    const auto root =
        Read("<node class='Desk' knob='none' spare='none' cells='none' board='none'><knob click='OnClose'/></node>");
    // Set before the copy is made, for making it would otherwise run Created and set newest.
    RunGameComponents(false);
    Node* shown = Node::Copy(root.get());
    Engine::Frame(0.1f);
    EXPECT_EQ(Desk::newest, nullptr);
    // The click is bound to OnClose in the layout, but must not reach the game's code now.
    shown->Below<Knob>()->clicked();
    EXPECT_EQ(shown->Get<Desk>()->closed, 0);
    // The switch belongs to no single node, so it is put back before the test ends.
    RunGameComponents(true);
}

TEST_F(Layout, OnlyWhatNobodyHoldsIsDropped) {
    Write("prefabs/x.prefab", "<node name='x'/>");
    // The returned pointer is gone after this line, so lock() succeeds only because the assets
    // keep the template themselves.
    std::weak_ptr<const Node> first = LoadTemplate("prefabs/x.prefab");
    auto held = first.lock();
    DropUnusedAssets();
    // The same object and not a fresh one: a template somebody holds survives the dropping.
    EXPECT_EQ(LoadTemplate("prefabs/x.prefab"), held);
    held = nullptr;
    DropUnusedAssets();
    EXPECT_TRUE(first.expired());
}

}  // namespace
}  // namespace engine
