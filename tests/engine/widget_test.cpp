// Texts, toggles, lists and the order in which all is drawn.

#include <gmock/gmock.h>

#include "base/text.h"
#include "engine/clock.h"
#include "engine/draw_list.h"
#include "screen.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Widgets : public Screen {
protected:
    // A width or height of 0 lets the label follow its text in that direction.
    static Label* MakeLabel(Node* parent, const std::string& text, int width = 0, int height = 0) {
        auto* label = Make("label", parent)->Add<Label>();
        label->fontSize(20);
        label->width(width);
        label->height(height);
        label->text(text);
        return label;
    }
    // Names what would be drawn now, from back to front, without running a frame.
    static std::vector<std::string> Drawn() {
        DrawList list;
        list.Fill();
        std::vector<std::string> names;
        for (std::size_t i = 0; i < list.size(); ++i) names.push_back(list[i].node->name());
        return names;
    }
    // A region of 100 × 280 units, and cells 60 high in a column, one every 100.
    ScrollView* MakeList(int cells) {
        Node* node = Make("list", root);
        node->Add<Panel>()->clip({0, 0, 100, 280});
        auto* view = node->Add<ScrollView>();
        node->Add<BoxCollider>();
        auto* grid = Make("grid", node, Vec2(0, 110))->Add<Grid>();
        grid->arrangement = Grid::Arrangement::Vertical;
        grid->cellHeight = 100;
        for (int i = 0; i < cells; ++i) Make("cell " + std::to_string(i), grid->node(), Rect{-50, -30, 100, 60});
        // With the grid at 110 the cells stand at 110, 10, -90 and so on, while the region reaches
        // from 140 to -140. Three cells fit; eight take 760 units, which leaves 480 to scroll.
        grid->Reposition();
        return view;
    }
};

TEST_F(Widgets, TextsMeasureAsSoonAsTheyAreSet) {
    struct Case {
        std::string text;
        int width, height;  // of the label, 0 where it follows the text
        int textWidth, textHeight, fontSize;
        std::vector<std::string> runs;
    };
    // At size 20 a Latin letter is 10 wide and a Chinese one 20. A comma or closing bracket may
    // not begin a line and an opening one may not end it, so the character before or after moves
    // along. In a box of 30 × 20 the six letters have no room for a second line, so the font
    // shrinks to 10. Brackets that are no known tag stay as text: the last case keeps 12
    // characters, 120 wide.
    const std::vector<Case> cases = {
        {"", 0, 0, 0, 20, 20, {}},
        {"ab 二", 0, 0, 50, 20, 20, {"ab 二"}},
        {"ab\nc", 0, 0, 20, 40, 20, {"ab", "c"}},
        {"one two", 60, 0, 60, 40, 20, {"one", "two"}},
        {"一二三四，", 80, 0, 80, 40, 20, {"一二三", "四，"}},
        {"一二（三）", 80, 0, 80, 40, 20, {"一二", "（三）"}},
        {"abcdef", 30, 0, 30, 40, 20, {"abc", "def"}},
        {"abcdef", 30, 20, 30, 20, 10, {"abcdef"}},
        {"[FF0000]a[-]b[s]c[/s]", 0, 0, 30, 20, 20, {"a", "b", "c"}},
        {"[FF000080]a [x] [12] [", 0, 0, 120, 20, 20, {"a [x] [12] ["}},
    };
    for (const Case& test : cases) {
        SCOPED_TRACE(test.text);
        const Label* label = MakeLabel(root, test.text, test.width, test.height);
        EXPECT_EQ(label->width(), test.textWidth);
        EXPECT_EQ(label->height(), test.textHeight);
        EXPECT_EQ(label->layout().fontSize, test.fontSize);
        std::vector<std::string> runs;
        for (const TextRun& run : label->layout().runs) runs.push_back(run.text);
        EXPECT_EQ(runs, test.runs);
    }
    // Colours nest: the first [-] leads back to red, the second to no colour of its own.
    const TextLayout layout = LayOutText("[FF0000]a[00FF00]b[-]c[-][s]d", {});
    EXPECT_EQ(layout.runs[0].colour, layout.runs[2].colour);
    EXPECT_EQ(layout.runs[1].colour, (Colour{0, 1, 0, 1}));
    EXPECT_FALSE(layout.runs[3].colour);
    EXPECT_TRUE(layout.runs[3].struck);
}

TEST_F(Widgets, AToggleSwitchesOffTheOthersOfItsGroupInItsWindow) {
    std::vector<Toggle*> toggles;
    for (const char* window : {"window", "window", "other"}) {
        // A window is made when the name changes, so the first two toggles share one and the third
        // stands alone in another.
        if (toggles.empty() || toggles.back()->node()->parent()->name() != window) Make(window, root)->Add<Panel>();
        toggles.push_back(Make("toggle", root->children().back())->Add<Toggle>());
        toggles.back()->group(1);
    }
    int heard = 0;
    toggles[0]->changed.Add(toggles[0], [&] { ++heard; });
    toggles[0]->on(true);
    // Setting the state that it already has is not heard.
    toggles[0]->on(true);
    // The group's number is the same, but the window is another, so the first toggle stays on.
    toggles[2]->on(true);
    EXPECT_EQ(heard, 1);
    EXPECT_EQ(Toggle::ActiveOf(1), toggles[2]) << "the newest window's";
    // Now the first toggle is switched off by its neighbour and hears a second change.
    toggles[1]->on(true);
    EXPECT_FALSE(toggles[0]->on());
    EXPECT_EQ(heard, 2);
    // Toggles in a hidden window do not count, so the older window's is found.
    root->children().back()->active(false);
    EXPECT_EQ(Toggle::ActiveOf(1), toggles[1]);
    toggles[1]->on(false);
    EXPECT_EQ(Toggle::ActiveOf(1), nullptr) << "code may leave a group with none on";
}

TEST_F(Widgets, AGridPlacesItsCells) {
    struct Case {
        Grid::Arrangement arrangement;
        int perLine;
        Vec2 pivot;
        std::vector<Vec2> places;
    };
    using enum Grid::Arrangement;
    // Cells are 10 × 20, and the pivot says which point of the whole block lies at the grid's
    // origin. Two a line around the middle make a block that spans 10 × 20 between its cells, so
    // the first stands at -5, 10. Snap leaves the cells where the case before has put them, so its
    // place in this list matters.
    const std::vector<Case> cases = {
        {Horizontal, 0, {0, 1}, {{0, 0}, {10, 0}, {20, 0}}},
        {Horizontal, 2, {0, 1}, {{0, 0}, {10, 0}, {0, -20}}},
        {Vertical, 2, {0, 1}, {{0, 0}, {0, -20}, {10, 0}}},
        {Horizontal, 2, {0.5f, 0.5f}, {{-5, 10}, {5, 10}, {-5, -10}}},
        {Vertical, 0, {0, 0}, {{0, 40}, {0, 20}, {0, 0}}},
        {Snap, 0, {0, 1}, {{0, 40}, {0, 20}, {0, 0}}},
    };
    auto* grid = Make("grid", root)->Add<Grid>();
    grid->cellWidth = 10, grid->cellHeight = 20;
    // The second cell is hidden and takes up no place, so three remain.
    for (int i = 0; i < 4; ++i) Make("cell", grid->node())->active(i != 1);
    for (const Case& test : cases) {
        grid->arrangement = test.arrangement;
        grid->perLine = test.perLine;
        grid->pivot = test.pivot;
        grid->Reposition();
        // Placing them again must change nothing.
        grid->Reposition();
        std::vector<Vec2> places;
        for (const Node* cell : grid->cells()) places.push_back(Vec2(cell->localPosition()));
        EXPECT_EQ(places, test.places);
    }
    grid->arrangement = Horizontal;
    grid->perLine = 0;
    grid->smooth = true;
    grid->Reposition();
    // Snap has left this cell at 0 and its new place is 10. A smooth grid only sets out for it
    // here and arrives in the frames that follow.
    EXPECT_EQ(grid->cells()[1]->localPosition().x, 0) << "it glides there";
    for (int i = 0; i < 100; ++i) Frame();
    EXPECT_NEAR(grid->cells()[1]->localPosition().x, 10, 0.1);
}

TEST_F(Widgets, AListScrollsWithinItsBounds) {
    ScrollView* view = MakeList(8);
    auto* bar = Make("bar", root)->Add<ScrollBar>();
    bar->view = view;
    Panel* panel = view->panel();
    const float start = view->node()->localPosition().y;
    EXPECT_THAT(Drawn(), ElementsAre("cell 0", "cell 1", "cell 2"));

    bar->value(1);
    EXPECT_EQ(bar->value(), 1);
    EXPECT_NEAR(view->node()->localPosition().y, start + 480, 0.01);
    // The clip region moves against the content, so it stays at the same place on the screen.
    EXPECT_NEAR(panel->clipOffset().y, -480, 0.01);
    EXPECT_THAT(Drawn(), ElementsAre("cell 5", "cell 6", "cell 7"));
    EXPECT_EQ(WidgetAt(Pixel({0, 100}))->name(), "cell 5");
    // Cell 4 now reaches from 160 to 220 and would be hit here, but the region ends at 140.
    EXPECT_EQ(WidgetAt(Pixel({0, 200})), nullptr) << "cells are not touched outside of the region";

    Touch({0, 0});
    Move({0, -100});
    EXPECT_TRUE(view->dragging());
    EXPECT_LT(bar->value(), 1);
    // Far beyond the start, so the list has to come back once the finger lets go.
    Move({0, -900});
    Lift();
    EXPECT_FALSE(view->dragging());
    // Hides and shows the list while it is still out of bounds.
    for (const bool isShown : {false, true}) view->node()->active(isShown);
    for (int i = 0; i < 200; ++i) Frame();
    EXPECT_NEAR(view->node()->localPosition().y, start, 0.5) << "back inside, though its window was left meanwhile";
    // The wheel acts on what lies under the pointer.
    Move({0, 0});
    Input::Wheel(-1);
    for (int i = 0; i < 200; ++i) Frame();
    EXPECT_GT(view->node()->localPosition().y, start + 50);
    view->ToStart();
    EXPECT_EQ(bar->value(), 0);
}

TEST_F(Widgets, AListThatFitsStaysAndKeepsTheValueOfItsBar) {
    ScrollView* view = MakeList(2);
    auto* bar = Make("bar", root, Rect{60, -140, 10, 280})->Add<ScrollBar>();
    bar->view = view;
    const Vec3 start = view->node()->localPosition();
    // Two cells take 160 of 280 units, so there is nothing to scroll and no position from which
    // the bar could work out a value. It keeps the one that it was given.
    bar->value(0.95f);
    Touch({0, 0});
    Move({0, 100});
    Lift();
    Frame();
    EXPECT_EQ(view->node()->localPosition(), start);
    EXPECT_EQ(bar->value(), 0.95f);
    EXPECT_THAT(Drawn(), ElementsAre("cell 0", "cell 1")) << "nor does the bar show";
}

TEST_F(Widgets, AListThatBecomesShorterReturnsIntoItsBounds) {
    ScrollView* view = MakeList(8);
    auto* grid = view->node()->Below<Grid>();
    const std::vector<Node*> cells = grid->cells();
    const auto show = [&](std::size_t count) {
        for (std::size_t i = 0; i < cells.size(); ++i) cells[i]->active(i < count);
        grid->Reposition();
    };
    view->position(1);
    // An empty list has no room to scroll, but the bounds are checked in the frame and not while
    // the cells change, so the list does not jump to its start.
    show(0);
    show(8);
    Frame();
    EXPECT_THAT(Drawn(), ElementsAre("cell 5", "cell 6", "cell 7")) << "who fills it anew keeps its place";

    Touch({0, 0});
    Move({0, 20});
    // Four cells leave 80 units to scroll, and the list stands at about 500, so all of them lie
    // above the region until the finger lets go.
    show(4);
    Frame();
    EXPECT_THAT(Drawn(), IsEmpty()) << "a finger holds it";
    Lift();
    for (int i = 0; i < 200; ++i) Frame();
    EXPECT_THAT(Drawn(), ElementsAre("cell 1", "cell 2", "cell 3"));

    show(1);
    Frame();
    EXPECT_THAT(Drawn(), ElementsAre("cell 0"));
    show(8);
    view->position(1);
    // Without gliding the frame does not bring the list back by itself, so its one cell stays out
    // of sight.
    view->glides = false;
    show(1);
    Frame();
    EXPECT_THAT(Drawn(), IsEmpty()) << "code snaps it";
}

TEST_F(Widgets, AListScrollsAsFarHoweverLongTheFramesAre) {
    // Returns how far a new list has moved after 6 seconds in frames of the given length. The list
    // is destroyed afterwards, so that the next one lies alone under the pointer.
    const auto scrolled = [&](float seconds, const std::function<void()>& touch) {
        ScrollView* view = MakeList(30);
        const float start = view->node()->localPosition().y;
        touch();
        for (float passed = 0; passed < 6; passed += seconds) Engine::Frame(seconds);
        const float way = view->node()->localPosition().y - start;
        Node::Destroy(view->node());
        return way;
    };
    const auto wheel = [] {
        Input::Move(Pixel({0, 0}));
        Input::Wheel(-3);
    };
    // Three steps of the wheel are 90 units each, in short frames as in long ones.
    EXPECT_NEAR(scrolled(0.02f, wheel), 270, 3);
    EXPECT_NEAR(scrolled(0.3f, wheel), 270, 3);
    const auto swipe = [] {  // all of it during one long frame
        Input::Press(Pixel({0, -100}));
        Input::Move(Pixel({0, 100}));
        Input::Release();
        Engine::Frame(0.3f);
    };
    // The finger went from -100 to 100, and the list follows by just that.
    EXPECT_NEAR(scrolled(0.02f, swipe), 200, 3) << "it is not flung";
}

TEST_F(Widgets, DrawInTheOrderOfBandsWindowsPanelsAndDepths) {
    const auto window = [](const std::string& name, Node* above) {
        Node* node = Make(name, above);
        node->Add<Panel>();
        // Made before its sibling but with a greater depth, so the names show that depth decides.
        Make(name + " high", node, Rect{0, 0, 9, 9})->Get<Sprite>()->depth(1);
        Make(name + " low", node, Rect{0, 0, 9, 9});
        return node;
    };
    Node* kept = Make("kept", nullptr);
    // The band outranks everything else: these notes are made first and still drawn last.
    kept->Add<UIRoot>()->band = 1;
    window("notes", kept);
    Node* first = window("first", root);
    Node* second = window("second", root);
    Make("inner", Make("sub", second), Rect{0, 0, 9, 9});
    // A panel's depth of -1 puts it behind the rest of its own window, but not behind the first
    // window.
    second->Child("sub")->Add<Panel>()->depth(-1);
    EXPECT_THAT(Drawn(), ElementsAre("first low", "first high", "inner", "second low", "second high", "notes low",
                                     "notes high"));
    first->active(false);
    first->active(true);
    EXPECT_EQ(Drawn()[0], "inner") << "the window that was opened last lies above";
}

TEST_F(Widgets, PressedAndUnusableButtonsLookSo) {
    Node* node = Make("button", root, Rect{-50, -50, 100, 100});
    auto* button = node->Add<Button>();
    Make("picture", node)->Add<Sprite>();
    DrawList list;
    const auto picture = [&] {
        list.Fill();
        // The button's own sprite is entry 0 and the picture below it entry 1, so this shows that
        // children share the button's look.
        return list[1];
    };
    EXPECT_FALSE(picture().grey);
    Touch({0, 0});
    EXPECT_LT(picture().tint.r, 1);
    // A pressed button sinks by 2 units, scaled by the root to world size. Column 3 of the matrix
    // holds the position.
    EXPECT_NEAR(picture().matrix[3].y, -2 * 0.0026f, 1e-6);
    Lift();
    EXPECT_EQ(picture().tint, Colour{});
    button->enabled(false);
    EXPECT_TRUE(picture().grey);
    button->enabled(true);
    // Black is not used as a tint: the picture turns grey with a white tint and keeps its alpha.
    node->Child("picture")->Get<Sprite>()->colour({0, 0, 0, 0.5f});
    EXPECT_TRUE(picture().grey) << "black means grey";
    EXPECT_EQ(picture().tint, (Colour{1, 1, 1, 0.5f}));
}

TEST_F(Widgets, AnInputFieldTakesWhatIsTyped) {
    Node* node = Make("input", root, Rect{-100, -20, 200, 40});
    auto* input = node->Add<InputField>();
    input->label = MakeLabel(node, "", 60, 20);
    input->placeholder = "Name";
    input->maxLength = 5;
    std::vector<std::string> heard;
    input->changed.Add(input, [&] { heard.push_back(input->value()); });
    input->submitted.Add(input, [&] { heard.push_back("submitted"); });

    Input::Type("nobody edits");
    Tap({0, 0});
    EXPECT_TRUE(input->editing());
    // The line break is left out, as the field has a single line. The dragon counts as two of the
    // five characters, so after "ab" and the dragon there is room for the c, but not for d and e.
    Input::Type("ab🐉\n");
    Input::Press(Input::Key::Left);
    Input::Type("cde");
    // Keys and text are worked off in the order of their arrival, all in one frame: the c that
    // stands before the caret goes, and then Enter submits and ends the editing.
    Input::Press(Input::Key::Backspace);
    Input::Press(Input::Key::Enter);
    Frame();
    EXPECT_THAT(heard, ElementsAre("ab🐉", "abc🐉", "ab🐉", "submitted"));
    EXPECT_FALSE(input->editing());
    input->value("");
    EXPECT_EQ(heard.back(), "") << "also when code writes";
    EXPECT_EQ(input->label->text(), "Name");

    Input::Press(Pixel({0, 0}));
    Input::Release();
    // The text is queued behind the click and has to wait until the click has opened the field.
    Input::Type("xy");
    for (int i = 0; i < 3; ++i) Frame();
    EXPECT_EQ(input->value(), "xy") << "typed before the click was seen";
    input->value("");
    Tap({300, 0});
    EXPECT_FALSE(input->editing()) << "a touch elsewhere ends it";
}

TEST_F(Widgets, TabLeadsFromFieldToField) {
    std::vector<InputField*> fields;
    for (const char* name : {"name", "shut", "password"}) fields.push_back(Make(name, root)->Add<InputField>());
    fields[1]->enabled(false);
    fields[0]->editing(true);
    // Tab passes over the disabled field, and from the last it leads back to the first, where the
    // e is added at the end: "Ann" becomes "Anne".
    for (const char* text : {"Ann", "secret", "e"}) {
        Input::Type(text);
        Input::Press(Input::Key::Tab);
    }
    Frame();
    EXPECT_EQ(fields[0]->value(), "Anne");
    EXPECT_EQ(fields[2]->value(), "secret");
}

TEST_F(Widgets, ALetterWrapsAndItsCaretFollows) {
    Node* node = Make("letter", root, Rect{-100, -50, 200, 100});
    auto* input = node->Add<InputField>();
    input->label = MakeLabel(node, "", 60, 60);
    input->caret = Make("caret", node);
    Tap({0, 0});
    Input::Type("one two six");
    Frame();
    EXPECT_EQ(input->label->text(), "one two six");
    // Each word is 30 wide and centred, so its line ends at 15, and the three lines lie at 20, 0
    // and -20.
    EXPECT_NEAR(glm::distance(input->caret->localPosition(), Vec3(15, -20, 0)), 0, 0.01f) << "behind the third line";
    // Home leads to the start of the whole text, not of the current line.
    Input::Press(Input::Key::Home);
    Frame();
    EXPECT_NEAR(glm::distance(input->caret->localPosition(), Vec3(-15, 20, 0)), 0, 0.01f) << "before the first";
}

TEST_F(Widgets, APopupListOpensAndTakesTheTappedItem) {
    Node* node = Make("popup", root, Rect{-50, 100, 100, 40});
    auto* popup = node->Add<PopupList>();
    popup->items = {"Default", "Rarity", "Grade"};
    popup->button = node->Add<Button>();
    popup->label = MakeLabel(node, "");
    popup->list = Make("list", node);
    popup->line = Make("line", popup->list, Rect{-50, -60, 100, 40});
    popup->line->Add<Button>();
    MakeLabel(popup->line, "");
    // The references to label, list and line have to point into the copy, since the original is
    // destroyed next.
    Node* copy = Node::Copy(node, root);  // as a window is made of its layout
    Node::Destroy(node);
    popup = copy->Get<PopupList>();
    EXPECT_EQ(popup->label->text(), "Default");
    int changes = 0;
    popup->changed.Add(popup, [&] { ++changes; });

    Tap({0, 120});
    // The first line lies 40 below the button's middle at 120, at 80, and the second another 40
    // lower.
    Tap({0, 40});  // the second line
    EXPECT_EQ(popup->value(), "Rarity");
    EXPECT_EQ(changes, 1);
    EXPECT_FALSE(popup->list->active());
    Tap({0, 120});
    EXPECT_TRUE(popup->list->active());
    // A tap elsewhere closes the list without choosing.
    Tap({400, 0});
    EXPECT_FALSE(popup->list->active());
}

}  // namespace
}  // namespace engine
