// Components that layouts attach to widgets.

#include "engine/clock.h"
#include "game/cards/display_stage_mgr.h"
#include "game/core/widgets/animation_helper.h"
#include "game/core/widgets/auto_select_scroll_view.h"
#include "game/core/widgets/battle_pressed_btns.h"
#include "game/core/widgets/bg_scale.h"
#include "game/core/widgets/drag_helper.h"
#include "game/core/widgets/guassin_texture.h"
#include "game/core/widgets/model_clip.h"
#include "game/core/widgets/on_press_helper.h"
#include "game/core/widgets/paging_scroll_controller.h"
#include "game/core/widgets/scroll_view_helper.h"
#include "game/core/widgets/slipper_event_listener.h"
#include "game_screen.h"

namespace ZQ {
namespace {

using engine::Node;
using engine::Vec2;
using engine::Vec3;
using testing::ElementsAre;

class Widgets : public GameScreen {
protected:
    // A scroll view of 400 x 300 with ten cells of 300 side by side.
    template <class Helper>
    Helper* MakeCarousel(float x) {
        // The clip is centred, so it reaches from -200 to 200 and cell 0 begins at its left edge.
        // The helper is added last, when the panel, the scroll view and the cells are there.
        Node* node = Make("cells", root, Vec2(x, 0));
        node->Add<engine::Panel>()->clip({0, 0, 400, 300});
        node->Add<engine::BoxCollider>();
        node->Add<engine::ScrollView>()->way = engine::ScrollView::Way::Horizontal;
        for (int i = 0; i < 10; ++i) Make("cell", node, Rect{300.0f * static_cast<float>(i) - 200, -50, 300, 100});
        return node->Add<Helper>();
    }
    // A negative distance moves the content to the left, towards higher indices.
    static void Swipe(float distance) {
        Touch({0, 0});
        Move({distance / 2, 0});
        Move({distance, 0});
        Lift();
    }
};

TEST_F(Widgets, HeldButtonsTellOnce) {
    Node* node = Make("button", root, Rect{0, 0, 100, 100});
    auto* button = node->Add<BattlePressedBtns>();
    int clicks = 0;
    node->Add<engine::Button>()->clicked.Add(node, [&] { ++clicks; });
    std::vector<bool> told;
    button->OnBtnPress = [&](BattlePressedBtns*, bool held) { told.push_back(held); };
    const auto after = [&](float seconds) {
        told.clear();
        Touch({50, 50});
        Wait(seconds);
        Lift();
        return told;
    };
    // Shorter than the time a hold needs, so only the release is told and the touch counts as a
    // click.
    EXPECT_THAT(after(0.15f), ElementsAre(false));
    // Touch and release happen before the frame runs. The list is not cleared, so it has one false
    // from above and one from here.
    Touch({50, 50});
    engine::Input::Release();
    engine::Engine::Frame(0.5f);
    EXPECT_THAT(told, ElementsAre(false, false)) << "the frame was long, not the touch";
    EXPECT_EQ(clicks, 2);
    EXPECT_THAT(after(0.3f), ElementsAre(true, false));
    EXPECT_EQ(clicks, 2) << "who holds it only reads";
    // The hold is measured in real time: with the game's clock stopped it is told all the same.
    engine::Time().scale = 0;
    EXPECT_THAT(after(0.3f), ElementsAre(true, false)) << "in a pause window";

    told.clear();
    Touch({50, 50});
    Wait(0.3f);
    // Switching the button off under the finger has to end the hold, without a Lift().
    node->active(false);
    EXPECT_THAT(told, ElementsAre(true, false)) << "else its info box stays open";
}

TEST_F(Widgets, CarouselsSnapToACell) {
    auto* cells = MakeCarousel<AutoSelectScrollView>(0);
    cells->cellInterval = 300;
    const auto expectAt = [&](int index) {
        Wait(3);
        EXPECT_EQ(cells->index(), index);
        // Cell and clip move by the same amount in opposite ways, so the view stays where it is on
        // the screen while its content moves.
        EXPECT_NEAR(cells->node()->localPosition().x, -300 * index, 1);
        EXPECT_NEAR(cells->node()->Get<engine::Panel>()->clipOffset().x, 300 * index, 1);
    };
    Swipe(-200);
    expectAt(0);  // the last cell is 0 until somebody says otherwise
    cells->SetMaxIndex(9);
    Swipe(-200);
    expectAt(1);
    // 60 of 300 is too short to change the cell, so it springs back. The 150 below is enough.
    Swipe(-60);
    expectAt(1);
    Swipe(150);
    expectAt(0);
    // 99 is limited to the last index, 9, and the position is set without waiting: -300 * 9 =
    // -2700.
    cells->MoveToIndexDirectly(99);
    EXPECT_EQ(cells->node()->localPosition().x, -2700);
    expectAt(9);
    cells->MoveToPreviousIndex();
    expectAt(8);
    // With an interval of 0 there is no cell to work out. Nothing is checked afterwards: the calls
    // only have to return.
    cells->cellInterval = 0;
    cells->MoveToNextIndex();
    Swipe(-60);
}

TEST_F(Widgets, PagesTurnOneByOne) {
    // The view starts at 157 and not at 0, so page positions must be reckoned from where it stood:
    // page 1 lies at 157 - 300 = -143.
    auto* pages = MakeCarousel<PagingScrollController>(157);
    Node* node = pages->node();
    pages->bigPageDistance = 300;
    pages->pageNum = 2;
    int toLeft = 0;
    pages->MoveToLeft.Add(pages, [&] { ++toLeft; });
    // Two pages, so the second swipe to the left stays on page 1, and the second to the right
    // stays on page 0. A swipe of 14 turns nothing, one of 40 does.
    for (const auto& [distance, page] : {std::pair{-100, 1}, {-100, 1}, {-14, 1}, {40, 0}, {40, 0}}) {
        Swipe(static_cast<float>(distance));
        Wait(3);
        EXPECT_EQ(pages->pageIndex(), page);
        EXPECT_NEAR(node->localPosition().x, 157 - 300 * page, 1);
    }
    // The two swipes of 100 count, the one of 14 does not.
    EXPECT_EQ(toLeft, 2) << "on the last page, too";
    Swipe(-100);
    // Called while the page is still moving. Index and clip have to be back at once, and the
    // movement must not go on from there.
    pages->ResetScrollViewPosition();
    EXPECT_EQ(pages->pageIndex(), 0);
    EXPECT_EQ(node->Get<engine::Panel>()->clipOffset(), Vec2(0));
}

TEST_F(Widgets, LongListsReuseTheirItems) {
    Node* view = Make("list", root);
    view->Add<engine::Panel>()->clip({0, 0, 200, 100});
    auto* scroll = view->Add<engine::ScrollView>();
    Make("grid", view)->Add<engine::Grid>()->arrangement = engine::Grid::Arrangement::Vertical;
    view->Below<engine::Grid>()->cellHeight = 20;
    auto* list = view->Add<ScrollViewHelper>();
    list->Init(Make("item", root), 8);
    // Init() made rows for 8 entries, and this adds the ninth, hence the indices 0 to 8.
    list->AddNewData();

    const auto rows = [&] {
        std::vector<int> shown;
        for (const auto* item : view->AllBelow<DragScrollViewHelper>()) {
            shown.push_back(item->index());
            EXPECT_EQ(item->node()->localPosition().y, -20 * item->index());
        }
        // Items that were reused come in another order than their rows, so the indices are sorted.
        std::ranges::sort(shown);
        return shown;
    };
    EXPECT_THAT(rows(), ElementsAre(0, 1, 2, 3, 4, 5, 6, 7, 8));
    for (int i = 0; i < 3; ++i) list->AddNewData();  // more than there are items
    const auto scrollTo = [&](float y) {
        // MoveBy() takes a difference, so the present position is subtracted to reach y.
        scroll->MoveBy({0, y - view->localPosition().y});
        Frame();
    };
    // There are now 12 entries but only ten items. At 79 the first item leaves the top and becomes
    // row 10, so rows 1 to 10 are shown.
    scrollTo(79);  // the fourth row
    EXPECT_THAT(rows(), ElementsAre(1, 2, 3, 4, 5, 6, 7, 8, 9, 10));
    scrollTo(160);
    EXPECT_EQ(rows().front(), 2) << "one item moves for each change";
    scrollTo(0);
    EXPECT_EQ(rows().front(), 1);
}

TEST_F(Widgets, DragsBeginAfterTenPixels) {
    auto* helper = Make("item", root, Rect{0, 0, 100, 100})->Add<DragHelper>();
    std::string told;
    helper->onDragStart.Add(helper, [&] { told += "start "; });
    helper->onDragEnd.Add(helper, [&] { told += "end "; });
    Touch({50, 50});
    // Exactly 10 on each axis is not yet a drag, although the way along the diagonal is about 14:
    // the axes are looked at one by one.
    Move({60, 40});
    EXPECT_EQ(told, "");
    // 10.5 on one axis is more than 10, so the drag starts.
    Move({60.5f, 50});
    EXPECT_EQ(told, "start ");
    EXPECT_TRUE(helper->isDrag());
    Lift();
    EXPECT_EQ(told, "start end ");
    EXPECT_FALSE(helper->isDrag());
}

TEST_F(Widgets, InfoBoxesStandBesideTheirIcon) {
    const auto moved = [](Vec3 way) {
        return std::pair(way.x > 0 ? "right" : "left", way.y > 0 ? "up" : way.y < 0 ? "down" : "level");
    };
    // Two icons in opposite corners: the box has to go towards the middle of the screen, right and
    // up from the lower left, left and down from the upper right.
    for (const Vec3 icon : {Vec3(-1.2f, -0.8f, 0), Vec3(1.2f, 0.8f, 0)}) {
        const bool lowerLeft = icon.x < 0;
        const Vec3 way = OnPressHelper::GetShowHelperInfoOffset(icon) - icon;
        EXPECT_EQ(moved(way), std::pair(lowerLeft ? "right" : "left", lowerLeft ? "up" : "down"));
        EXPECT_NEAR(std::abs(way.x) / 0.0026f, 276, 1);  // far enough for the box
        EXPECT_NEAR(way.z, 0, 1e-4f);
    }
    const auto expectToTheLeft = [](const char* seenBy) {
        const Vec3 icon(0.5f, 0, 0);
        const Vec3 way = OnPressHelper::GetShowSigninHelperInfoOffset(icon) - icon;
        EXPECT_LT(way.x, 0) << seenBy;
        EXPECT_NEAR(way.y, 0, 1e-4f) << seenBy;
    };
    expectToTheLeft("the camera of the widgets");
    // The same has to hold when the scene has a main camera of its own, standing elsewhere than
    // the camera of the widgets.
    Node* eye = Node::Create("eye");
    eye->tag("MainCamera");
    eye->localPosition({0, 0, -2});
    eye->Add<engine::Camera>();
    expectToTheLeft("a main camera");
}

TEST_F(Widgets, BackgroundsCoverEveryScreen) {
    // The picture grows in one direction only. At 4:3 it keeps its width of 1334 and gets a height
    // of 1334 * 3 / 4, about 1000. At 2:1 it keeps its height of 750 and gets a width of 1500.
    for (const auto& [width, height, expected] :
         {std::tuple{1024, 768, Vec2(1334, 1000)}, {1500, 750, Vec2(1500, 750)}}) {
        engine::Engine::Screen(width, height);
        auto* picture = Make("picture", root)->Add<engine::Sprite>();
        picture->SetRect({0, 0, 1334, 750});
        picture->node()->Add<BGScale>();
        Frame();
        EXPECT_EQ(Vec2(picture->width(), picture->height()), expected);
    }
    // The screen size belongs to the engine and not to this test, so it is set back.
    engine::Engine::Screen(1334, 750);
}

TEST_F(Widgets, TheBlurredScreenIsWithoutWhatLiesAboveTheWindow) {
    Node::Create("blur")->Add<GuassinBlurHelper>();
    auto* below = Make("below", root)->Add<engine::Panel>();
    UIManager::OpenWaitMsgUI();
    const auto* overlay = root->Child("WaitPanel")->Get<engine::Panel>();
    std::vector<float> seen;
    // Runs just before the camera draws, so it sees the alphas as they are for the blurred
    // picture: the overlay is hidden, the panel below is not.
    engine::Camera::UI()->beforeDrawing = [&] { seen = {below->alpha(), overlay->alpha()}; };
    UIManager::OpenUI("Prefab/UI/BoxUI/UseTimeKeyWindow", true);
    // The hook refers to local variables of this test and has to go before they do.
    engine::Camera::UI()->beforeDrawing = nullptr;
    EXPECT_EQ(seen, (std::vector<float>{1, 0}));
    // The overlay was hidden for the picture only and has its alpha back.
    EXPECT_EQ(overlay->alpha(), 1);
    UIManager::CloseWaitMsg();
}

TEST_F(Widgets, WindowsShareTheBlurredScreen) {
    auto* blur = Node::Create("blur")->Add<GuassinBlurHelper>();
    const auto open = [&] {
        Node* window = Make("window", root);
        window->Add<engine::Panel>();
        Node* behind = Make("behind", window);
        behind->Add<engine::TextureWidget>();
        behind->Add<GuassinTexture>();
        return window;
    };
    const auto strength = [&] { return blur->material->number("_blurSize"); };
    // Without a user there is nothing to let go, and the call must not upset the count of those
    // who come later.
    blur->Release();  // nobody shows it
    Node* first = open();
    const auto picture = blur->sourceTex();
    ASSERT_TRUE(picture);
    // A quarter of a screen 1334 wide, rounded down.
    EXPECT_EQ(picture->width, 333);
    Wait(1);
    EXPECT_EQ(strength(), 7);
    Node* second = open();
    // The second window gets the picture that is there already. A new one would show the first
    // window in its background.
    EXPECT_EQ(second->Below<engine::TextureWidget>()->texture(), picture.get());
    first->active(false);
    // The picture stays as long as one window shows it and is let go with the last.
    EXPECT_EQ(blur->sourceTex(), picture);
    second->active(false);
    EXPECT_FALSE(blur->sourceTex());

    first->active(true);
    Frame();
    // Hidden after a single frame, while the blur is still growing: the growth has to stop with
    // it.
    first->active(false);
    const float stopped = strength();
    Wait(1);
    EXPECT_EQ(strength(), stopped);

    first->active(true);
    Node::Destroy(blur->node());  // its scene is gone
    Node::Create("blur")->Add<GuassinBlurHelper>();
    second->active(true);
    // The first window took its picture from the helper that is gone. Giving it back now must not
    // count against the new helper, whose picture belongs to the second window.
    first->active(false);
    EXPECT_TRUE(GuassinBlurHelper::instance->sourceTex()) << "the second window still shows it";
}

TEST_F(Widgets, TweensPlayAgain) {
    Node* node = Make("tip", root);
    node->active(false);
    auto* scale = Make("text", node)->Add<engine::TweenScale>();
    // Delay and duration make 0.5 seconds, so the tween is not over after 0.45 and is over after
    // 0.65.
    scale->to = Vec3(2);
    scale->delay = 0.2f;
    scale->duration = 0.3f;
    auto* helper = node->Add<AnimationHelper>();
    int over = 0;
    // Set once for both rounds. It switches the node off, so the second round begins from the same
    // state as the first.
    helper->SetOnAnimaionPlayOver([&] {
        ++over;
        node->active(false);
    });
    for (int round = 1; round <= 2; ++round) {
        node->active(true);
        helper->PlayAnimation();
        // In the second round the scale has ended at 2, so PlayAnimation() must put it back to its
        // start at once and not only after the delay.
        EXPECT_EQ(scale->node()->localScale(), Vec3(1));
        Wait(0.45f);
        EXPECT_EQ(over, round - 1);
        Wait(0.2f);
        EXPECT_EQ(over, round);
    }
}

TEST_F(Widgets, ModelsEndWhereTheirPanelEnds) {
    Node* window = Make("window", root);
    auto* panel = window->Add<engine::Panel>();
    panel->clip({0, 0, 667, 375});
    panel->softness({0, 25});
    auto* renderer = Make("model", window)->Add<engine::PictureRenderer>();
    renderer->node()->Add<ModelClip>();
    Frame();
    // A reference to the live material, so the later checks see what the component writes into it.
    const engine::Material& material = *renderer->material();
    const auto centre = [&] { return std::get<engine::Vec4>(material.values.at("_PanelCenterAndSharpness")); };
    // Sizes and positions are parts of the screen: the panel is 667 of 1334 wide, and its middle
    // is the middle of the screen.
    EXPECT_NEAR(material.number("_PanelSizeX"), 0.5f, 0.01f);
    EXPECT_NEAR(centre().x, 0.5f, 0.01f);
    // No softness on this axis, so there is nothing to divide by and 1000 stands for a hard edge.
    // On the other axis it is size by softness, 375 / 25 = 15.
    EXPECT_EQ(centre().z, 1000);
    EXPECT_EQ(centre().w, 15);
    panel->clipOffset({333.5f, 0});
    // The offset of 333.5 is a quarter of 1334, added to 0.5. No frame runs in between, so it has
    // to take effect at once.
    EXPECT_NEAR(centre().x, 0.75f, 0.01f);
}

TEST_F(Widgets, AFingerTurnsTheFigure) {
    // Replaces the table with a single row, so the turn can be foretold. LoadData() at the end
    // brings back the real one for later tests.
    SDUIConfig::table.Read(R"([{"Id": "1", "RotationRate": 2}])");
    struct StageWithFigure : DisplayStageMgr {
        StageWithFigure() { _model = Node::Create("model"); }
    };
    auto* stage = Node::Create("stage")->Add<StageWithFigure>();
    root->Below<engine::Camera>()->node()->tag("RootCamera");
    Make("picture", root, Rect{0, 0, 100, 100})->Add<SlipperEventListener>();
    Frame();
    const auto angle = [&] { return stage->Model()->localAngles().y; };
    // Where the touch begins decides: this one only passes over the picture later and must not
    // turn the figure.
    Touch({-50, 50});
    Move({50, 50});
    EXPECT_NEAR(angle(), 0, 0.01f) << "it began beside the picture";
    Lift();
    Frame();
    Touch({50, 50});
    // 20 to the right at a rate of 2 turns the figure by -10 degrees. The node gives its angle as
    // 350, while the stage keeps the -10.
    Move({70, 50});
    EXPECT_NEAR(angle(), 350, 0.01f);
    EXPECT_EQ(stage->modelRotationY(), -10);
    Lift();
    SDUIConfig::table.LoadData();
}

}  // namespace
}  // namespace ZQ
