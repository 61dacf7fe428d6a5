// Small parts that windows are made of.

#include "game/core/ui/text_print_helper.h"
#include "game/core/ui/ui_list.h"
#include "game/core/ui/ui_sequence.h"
#include "game/core/ui/zq_cell.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using engine::Node;
using testing::ElementsAre;

class UIParts : public GameScreen {};

TEST_F(UIParts, GridsOrderTheirCells) {
    Node* list = Make("list", root);
    auto* grid = list->Add<ZQGrid>();
    const auto add = [&](const char* name, std::optional<long long> index) {
        Node* node = Make(name, list);
        if (index) node->Add<ZQCell>()->index = *index;
    };
    // Larger than a 32-bit int can hold, so an index cut short would sort wrongly.
    add("large", 3'000'000'000);
    add("two", 2);
    add("title", std::nullopt);
    add("two again", 2);
    add("one", 1);
    grid->Reposition();
    std::vector<std::string> names;
    for (const Node* cell : grid->cells()) names.push_back(cell->name());
    // Equal numbers keep the order in which they were added. The title has no ZQCell and stays
    // between the two cells numbered 2, where it was put.
    EXPECT_THAT(names, ElementsAre("one", "two", "title", "two again", "large"));
}

TEST_F(UIParts, TextsAppearCharacterByCharacter) {
    Node* node = Make("label", root);
    auto* label = node->Add<engine::Label>();
    auto* printer = node->Add<TextPrintHelper>();
    printer->printInterval = 0.1f;
    // Switching the printer off and on starts it over. The "?" marks the label's state before the
    // printer touches it, and each change is noted once, over 100 frames or 2 seconds at the usual
    // frame time.
    const auto steps = [&](const std::string& text, float frameTime = 0.02f) {
        printer->SetText(text);
        printer->enabled(false);
        printer->enabled(true);
        std::vector<std::string> seen;
        label->text("?");
        for (int frame = 0; frame < 100; ++frame) {
            if (seen.empty() || seen.back() != label->text()) seen.push_back(label->text());
            engine::Engine::Frame(frameTime);
        }
        return seen;
    };
    // A closed bracket appears in one step together with the character before it.
    EXPECT_THAT(steps("a[b]c"), ElementsAre("?", "", "a[b]", "a[b]c"));
    // An unclosed bracket is plain text, and characters of several bytes appear whole.
    EXPECT_THAT(steps("字🐉[x"), ElementsAre("?", "", "字", "字🐉", "字🐉[", "字🐉[x"));
    // Each frame of 0.22 seconds holds two intervals of 0.1. The first frame passes the empty text
    // and shows 1 character, the next ones show 3 and 5.
    EXPECT_THAT(steps("12345", 0.22f), ElementsAre("?", "1", "123", "12345")) << "as fast on a slow machine";
}

TEST_F(UIParts, PicturesFollowEachOther) {
    Node* node = Make("picture", root);
    auto* sprite = node->Add<engine::Sprite>();
    auto* sequence = node->Add<UISequence>();
    sequence->mStrSpriteName = {"a", "b", "c"};
    // With a tick time of 0 the picture changes in each frame. The first frame already leaves "a",
    // so four frames show b, c, a, b.
    sequence->m_TickTime = 0;
    std::string seen;
    for (int frame = 0; frame < 4; ++frame) Frame(), seen += sprite->spriteName();
    EXPECT_EQ(seen, "bcab");
}

TEST_F(UIParts, ListsShowTheirFirstChildren) {
    auto* list = Make("stars", root)->Add<UIList>();
    for (int i = 0; i < 3; ++i) list->children.push_back(Make("star", list->node()));
    // Numbers beyond the children show all three, and a negative one counts as 0.
    for (const auto& [shown, expected] : {std::pair{2, 2}, {9, 3}, {0, 0}, {-1, 0}}) {
        list->ShowChildren(shown);
        EXPECT_EQ(std::ranges::count_if(list->children, [](const auto& star) { return star->active(); }), expected);
    }
}

TEST_F(UIParts, PicturesWithWordsFollowTheLanguage) {
    const Language before = IDSHelper::curLanguage;
    for (const auto& [language, atlas] : {std::pair{Language::English, "signs_En"}, {Language::Other, "signs"}}) {
        // Set before the window is opened, and the window is made anew for each language. English
        // gets the atlas with "_En" at its end.
        IDSHelper::curLanguage = language;
        Node* window = UIManager::OpenUI("Prefab/UI/LoginUI/ServerNotRun", true);
        EXPECT_EQ(Find<engine::Sprite>(window, "sign")->atlas(), atlas);
        Node::Destroy(window);
    }
    // The language is static and would otherwise leak into later tests.
    IDSHelper::curLanguage = before;
}

}  // namespace
}  // namespace ZQ
