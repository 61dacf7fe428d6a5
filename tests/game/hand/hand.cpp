/*
 * Plays the game as a finger would: it finds nodes by path, waits in game time, sends input and
 * checks what is shown. A path leads through FindAll to nodes, through FreePoint to a point that
 * nothing covers, and from there to Input. Waiting is built on Frame, and Until asks its condition
 * again after each one, so nodes are looked up anew instead of being held. Stage::current supplies
 * the game and the eye, and must be set before anything here is called. A step that cannot be done
 * ends in GiveUp, which throws, while checks return a result to the test.
 */
#include "hand/hand.h"
#include "game/core/ui/deliberate_btn.h"

#include <algorithm>
#include <cmath>
#include <optional>

#include "base/setting.h"
#include "base/text.h"
#include "data/ids_helper.h"
#include "engine/camera.h"
#include "engine/clock.h"
#include "engine/collider.h"
#include "engine/developer.h"
#include "engine/draw_list.h"
#include "engine/engine.h"
#include "engine/input.h"
#include "engine/lists.h"
#include "engine/pointer.h"
#include "hand/last_steps.h"
#include "hand/stage.h"
#include "patience.h"

namespace ZQ::Hand {
namespace {

using engine::Node;
using engine::Vec2;
using engine::Vec3;
namespace Input = engine::Input;

constexpr float shortFrame = 0.02f, longFrame = 0.1f;  // long waits take larger steps
constexpr float longWait = 2, longestRest = 0.6f;

// With the setting "late" the machine is slow: no frame is shorter than this, and what a finger does comes at once.
constexpr float lateFrame = 0.3f;
bool IsLate() { return !Setting("late").empty(); }

Eye& TheEye() { return Stage::current->eye; }

// A looked-up text as the pieces between its placeholders.
std::vector<std::string> PiecesOf(const std::string& text) {
    // Other text is one piece, even if it has braces in it.
    if (!text.starts_with("IDS_")) return {text};
    const std::string format = Text(text);
    std::vector<std::string> pieces;
    for (std::size_t at = 0;;) {
        // For "Level {0} of {1}" the pieces are "Level ", " of " and an empty one at the end.
        // Without a further closing brace the rest of the text is the last piece.
        const std::size_t open = format.find('{', at), close = format.find('}', open);
        pieces.push_back(format.substr(at, close == format.npos ? close : open - at));
        if (close == format.npos) return pieces;
        at = close + 1;
    }
}

bool Fits(std::string_view shown, const std::vector<std::string>& pieces, bool whole) {
    if (whole && pieces.size() == 1) return shown == pieces[0];
    // Finding the pieces in order does not tie them to the ends, so a whole match needs this as
    // well.
    if (whole && !(shown.starts_with(pieces.front()) && shown.ends_with(pieces.back()))) return false;
    for (const std::string& piece : pieces) {
        const std::size_t at = shown.find(piece);
        if (at == shown.npos) return false;
        // Cutting off what was matched makes the next piece come later in the text and not overlap
        // this one. What stands between two pieces may be anything.
        shown.remove_prefix(at + piece.size());
    }
    return true;
}

bool HasText(const Node* node, const std::vector<std::string>& pieces, bool whole) {
    return std::ranges::any_of(node->AllBelow<engine::Label>(),
                               [&](const engine::Label* label) { return Fits(label->text(), pieces, whole); });
}

bool IsSeen(const Node* node) {
    const auto* widget = node->Get<engine::Widget>();
    const auto* panel = node->Get<engine::Panel>();
    // The node's own alphas are multiplied with that of its overlay, so one of them near zero is
    // enough to hide it.
    return node->active() &&
           node->overlay().alpha * (widget ? widget->alpha() : 1) * (panel ? panel->alpha() : 1) > 0.001f;
}

void Collect(const std::vector<Node*>& nodes, std::string_view name, std::vector<Node*>& found) {
    for (Node* node : nodes) {
        // Leaves out everything below the hidden node as well.
        if (!IsSeen(node)) continue;
        const bool isPooled = node->name().ends_with(Str('/', name));  // these are called by the path of their layout
        // One root can stand below another, and would then bring the same node twice and shift the
        // indexes.
        if ((name == "*" || node->name() == name || isPooled) && std::ranges::find(found, node) == found.end())
            found.push_back(node);
        // A node comes before those below it, and this order is what an index in a path counts.
        Collect(node->children(), name, found);
    }
}

std::string_view Between(std::string_view text, char open, char close) {
    const std::size_t from = text.find(open);
    return from == text.npos ? "" : text.substr(from + 1, text.rfind(close) - from - 1);
}

// One name of a path, at or below `roots`.
std::vector<Node*> Narrow(const std::vector<Node*>& roots, std::string_view step) {
    std::vector<Node*> found;
    Collect(roots, step.substr(0, step.find_first_of("[{")), found);
    if (const std::string text(Between(step, '{', '}')); !text.empty())
        std::erase_if(found, [pieces = PiecesOf(text)](const Node* node) { return !HasText(node, pieces, false); });
    // Looks for the index behind the braces, so that brackets within the text are not taken for
    // one. Without braces rfind gives npos, and npos + 1 is 0: the whole step is searched.
    const std::string_view behindText = step.substr(step.rfind('}') + 1);
    if (const auto index = ParseNumber<std::size_t>(Between(behindText, '[', ']')))
        return *index < found.size() ? std::vector{found[*index]} : std::vector<Node*>{};
    return found;
}

// The node itself, or what takes its touches: a button below it, or the cell around it.
const engine::BoxCollider* ColliderOf(const Node* node) {
    if (const auto* own = node->Below<engine::BoxCollider>()) return own;
    const auto* around = node->Above<engine::BoxCollider>();
    // The box of a scroll view around the node belongs to the list as a whole, so touching it
    // would not touch the node.
    return around && !around->node()->Get<engine::ScrollView>() ? around : nullptr;
}

Vec2 OnScreen(const Node* node, Vec3 local) {
    const engine::Camera* camera = engine::Camera::UI();
    // Without a camera the point is (-1, -1), which IsOnScreen refuses.
    return camera ? Vec2(camera->WorldToScreen(Vec3(node->drawnMatrix() * engine::Vec4(local, 1)))) : Vec2(-1);
}

bool IsOnScreen(Vec2 point) {
    return point.x >= 0 && point.y >= 0 && point.x < static_cast<float>(engine::Engine::screenWidth()) &&
           point.y < static_cast<float>(engine::Engine::screenHeight());
}

// The middle, or where that is covered a point further out. With `orBelow` a touch may go to a node inside the box.
std::optional<Vec2> FreePoint(const engine::BoxCollider* box, bool orBelow = false) {
    if (!box) return std::nullopt;
    // The numbers are shares of the box's size counted from its middle, where the edge is at 0.5.
    // All 25 points therefore lie inside, and the middle is tried first.
    for (const float y : {0.0f, 0.3f, -0.3f, 0.45f, -0.45f})
        for (const float x : {0.0f, 0.3f, -0.3f, 0.45f, -0.45f}) {
            const Vec2 point = OnScreen(box->node(), box->centre() + box->size() * Vec3(x, y, 0));
            const Node* hit = IsOnScreen(point) ? engine::WidgetAt(point) : nullptr;
            // A hit on another node means that the touch would go there instead.
            if (hit && (orBelow ? hit->IsBelow(box->node()) : hit == box->node())) return point;
        }
    return std::nullopt;
}

// Turns the wheel over the list that cuts the node off. False: there is none, or it is covered.
bool ScrollTowards(const Node* node) {
    for (const Node* above = node->parent(); above; above = above->parent()) {
        const auto* view = above->Get<engine::ScrollView>();
        if (!view || !view->panel()) continue;
        const Rect room = view->panel()->shown();
        // Index into the vectors below: 0 for x, 1 for y.
        const int axis = view->way == engine::ScrollView::Way::Horizontal ? 0 : 1;
        const Vec2 half = Vec2(room.width, room.height) / 2.0f;
        const Vec2 away = Vec2(above->ToLocal(node->position())) - Vec2(room.x, room.y) - half;
        // Close enough to the middle along this list's direction, so a list further out may be the
        // one to turn. With half a height of 200, a node less than 120 from the middle is left
        // where it is.
        if (std::abs(away[axis]) < half[axis] * 0.6f) continue;
        const auto point = FreePoint(above->Get<engine::BoxCollider>(), true);
        if (!point) continue;
        constexpr float wheelStep = 90;
        Input::Move(*point);
        // A node 180 units below the middle gives -180 / 90, so the wheel turns by -2. Sideways
        // the sign is reversed.
        Input::Wheel(away[axis] / wheelStep * (axis == 0 ? -1.0f : 1.0f));
        // Lets the list come to rest before the caller looks for the node again.
        Wait(1.2f);
        return true;
    }
    return false;
}

// Not simply the first node: one that is covered is passed over for a later one that can be
// touched.
const engine::BoxCollider* FirstInReach(const std::vector<Node*>& nodes) {
    for (const Node* node : nodes)
        if (const auto* box = ColliderOf(node); FreePoint(box)) return box;
    return nullptr;
}

std::string WhyNot(const Path& target) {
    const Node* node = Find(target);
    if (!node) return "does not come";
    const auto* box = ColliderOf(node);
    if (!box) return "takes no touches";
    return "cannot be touched: " + PathOf(engine::WidgetAt(OnScreen(box->node(), box->centre()))) + " is there";
}

std::string TextsOf(const std::vector<Node*>& nodes) {
    std::string texts;
    for (const Node* node : nodes)
        for (const auto* label : node->AllBelow<engine::Label>()) texts += Str(" \"", label->text(), "\"");
    return texts;
}

testing::AssertionResult HasLabel(const std::function<std::vector<Node*>()>& nodes, const std::string& where,
                                  const std::string& text, bool whole) {
    const std::vector<std::string> pieces = PiecesOf(text);
    std::string last;
    const bool isShown = Until([&] {
        const std::vector<Node*> found = nodes();
        // Keeps the last texts seen, so that a toast that has gone by the end of the wait still
        // appears in the failure.
        if (!found.empty()) last = TextsOf(found);
        return std::ranges::any_of(found, [&](const Node* node) { return HasText(node, pieces, whole); });
    });
    // Looks also when the text did not come, so the screen of a failure is checked and kept too.
    TheEye().Look();
    if (isShown) return testing::AssertionSuccess();
    if (last.empty()) return testing::AssertionFailure() << where << " shows nothing" << Screen();
    return testing::AssertionFailure() << where << " shows" << last << ", not \"" << Text(text) << "\"";
}

bool IsWayOut(const Node* button) {
    const auto* sprite = button->Get<engine::Sprite>();
    const std::string picture = sprite ? sprite->spriteName() : "";
    return picture == "button_close" || picture == "button_back" || button->name() == "closeBtn";
}

// Of the topmost window that takes touches, unless that is the main window.
Node* PopupOverMainWindow() {
    const std::vector<Node*> windows = ShownWindows();
    // Goes from the topmost window down and stops at the main window. Windows without an enabled
    // box, such as mere notices, are skipped. If there is no main window, any window with such a
    // box counts.
    for (auto window = windows.rbegin(); window != windows.rend() && (*window)->name() != "MainUIPanel"; ++window)
        if (const auto* box = (*window)->Below<engine::BoxCollider>(); box && box->enabled()) return *window;
    return nullptr;
}

void ReachMainScreen() {
    if (const auto seen = Sees("MainUIPanel", 60); !seen) GiveUp(seen.message());
    ClosePopups();
}

}  // namespace

// Never returns. Callers rely on that, and use what they looked for right after the call without
// another check.
void GiveUp(const std::string& why, std::source_location place) {
    const int line = static_cast<int>(place.line());
    ADD_FAILURE_AT(place.file_name(), line) << why;
    TheEye().Keep("gave_up");
    // GoogleTest knows this one as told already.
    throw testing::AssertionException({testing::TestPartResult::kFatalFailure, place.file_name(), line, why.c_str()});
}

void Set(const std::string& setting, const std::string& value) { Stage::current->Set(setting, value); }

void Start() {
    Stage::current->Start();
    Frame();
    Frame();
    if (const auto& settings = Stage::current->settings();
        settings.contains("scene") && settings.at("scene") == "Developer")
        PressDeveloperButton("Start the game");
}

void Quit() {
    Stage::current->Quit();
    Frame();
}

void LogIn() {
    if (!Stage::current->isRunning()) Start();
    Tap("channelLoginBtn");
    ReachMainScreen();
}

// Taps no login button: the main screen has to come by itself after the new start.
void Restart() {
    Quit();
    Start();
    ReachMainScreen();
}

std::vector<std::string> ClosePopups() {
    std::vector<std::string> names;
    for (int count = 0; count < 20; ++count) {
        // One pop-up may follow another, so the screen must stay free for a whole second before
        // this is over.
        if (!Until([] { return PopupOverMainWindow() != nullptr; }, 1)) return names;
        const engine::Ref<Node> popup = PopupOverMainWindow();
        // A "WaitPanel" is waited for like the others, but is not told to the caller.
        if (popup->name() != "WaitPanel") names.push_back(popup->name());
        const auto wayOut = [&]() -> const Node* {
            // A button counts only if it can be touched now, so one under another window is no way
            // out.
            for (const auto* button : popup->AllBelow<engine::Button>())
                if (IsWayOut(button->node()) && FreePoint(ColliderOf(button->node()))) return button->node();
            return nullptr;
        };
        Wait(aMoment);
        // Both tests are needed: once the pop-up is destroyed and none follows, both pointers are
        // null and so equal.
        const auto isOver = [&] { return PopupOverMainWindow() != popup.get() || !popup; };
        if (!Until([&] { return isOver() || wayOut(); })) break;
        TheEye().Look();
        // If the pop-up is not over, the wait ended because there was a way out. No frame has
        // passed since, so it is still there to be tapped.
        if (!isOver()) TapAt(*FreePoint(ColliderOf(wayOut())));
    }
    GiveUp("the pop-ups do not close" + Screen());
}

void Frame(float seconds) {
    if (Stage::current->beforeFrame) Stage::current->beforeFrame();
    if (IsLate()) seconds = std::max(seconds, lateFrame);
    // Rounds, because 0.02f * 1000 may come out just under 20, and cutting it off would lose a
    // millisecond.
    Stage::current->passFrame(static_cast<int>(std::lround(seconds * 1000)));
}

void Wait(float seconds) {
    Until([] { return false; }, seconds);
}

// Asks before the first frame, so no time passes if the condition already holds, and once more
// after the last one. The seconds are game time, not real time.
bool Until(const std::function<bool()>& holds, float seconds) {
    for (double waited = 0; !holds();) {
        // The small allowance stops the rounding errors of many added steps from causing one frame
        // too many.
        if (waited >= seconds - 0.001) return false;
        // Short frames for the first 2 seconds, then long ones, then short ones again once less
        // than 0.1 is left. A wait of 3 seconds takes about 100 short frames and 10 long ones.
        float step = waited < longWait || seconds - waited < longFrame ? shortFrame : longFrame;
        if (IsLate()) step = lateFrame;
        Frame(step);
        waited += step;
    }
    return true;
}

// For what does not depend on game time, such as an answer from a server: frames go on passing
// while the real clock runs.
bool UntilInRealTime(const std::function<bool()>& holds) {
    return WaitPatiently([] { Frame(); }, holds);
}

Vec2 Reach(const Path& target) {
    LastSteps::Add("reach for " + target.text);
    std::optional<Vec2> point;
    engine::Matrix former(0);
    int scrolls = 0, restless = 0;
    const bool isReached = Until([&] {
        const std::vector<Node*> nodes = FindAll(target);
        const engine::BoxCollider* box = FirstInReach(nodes);
        if (!box) {
            // Only turns that were made count, up to eight. The wait inside ScrollTowards is not
            // part of this Until's own time.
            if (!nodes.empty() && scrolls < 8) scrolls += ScrollTowards(nodes.front());
            return false;
        }
        const auto* deliberate = box->node()->Get<ZQ::DeliberateBtn>();
        const engine::Panel* window = engine::WindowOf(box->node());
        // Resting means being drawn in the same place at two looks in a row. The zero matrix at
        // the start makes the first look count as movement.
        const bool rests = std::exchange(former, box->node()->drawnMatrix()) == box->node()->drawnMatrix() &&
                           !(deliberate && deliberate->hasJustAppeared()) &&
                           !(window && engine::Time().windowNow < window->closesUntil);
        point = FreePoint(box);
        // After about 30 looks without rest, 0.6 seconds of short frames, the touch goes ahead
        // anyway.
        return rests || static_cast<float>(++restless) * shortFrame > longestRest;  // some never rest
    });
    // The place comes from the path, so the failure points to where the path was written and not
    // to here.
    if (!isReached) GiveUp(Str(target.text, " ", WhyNot(target), Screen()), target.place);
    TheEye().Look();
    // Set whenever the wait succeeded, since FirstInReach had found a free point in that same
    // frame.
    return *point;
}

// Lengths are given for a screen 750 high: on one of 1500, At(380, 0) is 760 pixels.
Vec2 At(float x, float y) { return Vec2(x, y) * static_cast<float>(engine::Engine::screenHeight()) / 750.0f; }

void PressAt(Vec2 point) {
    Input::Move(point);
    Input::Press(point);
    // With "late" no frame passes here or in MoveTo, so press, move and release all fall into one
    // frame.
    if (!IsLate()) Frame();
}

void MoveTo(Vec2 point) {
    if (IsLate()) return Input::Move(point);
    constexpr int steps = 8;
    const Vec2 from = Input::position();
    for (int step = 1; step <= steps; ++step) {
        // The last share is 8 / 8, so the finger ends exactly on the point.
        Input::Move(glm::mix(from, point, static_cast<float>(step) / steps));
        Frame();
    }
}

void Release(float thenWait) {
    Input::Release();
    for (int frames = IsLate() ? 3 : 1; frames > 0; --frames) Frame();
    Wait(thenWait);
}

void TapAt(Vec2 point, float thenWait) {
    PressAt(point);
    Release(thenWait);
}

void Tap(const Path& target, float thenWait) { TapAt(Reach(target), thenWait); }

// Leaves the finger down, so that the eye sees what the hold brings up. The caller has to release
// it.
void Hold(const Path& target, float seconds) {
    PressAt(Reach(target));
    Wait(seconds);
    TheEye().Look();
}

void Drag(const Path& from, const Path& to) {
    PressAt(Reach(from));
    // Looked up only after the press, as the frames until then may have replaced the node. The
    // goal needs to exist, but not to take touches.
    const Node* goal = Find(to);
    if (!goal) GiveUp(Str(to.text, " is not there", Screen()), to.place);
    MoveTo(OnScreen(goal, Vec3(0)));
    Release();
}

void Drag(const Path& from, Vec2 distance) {
    const Vec2 start = Reach(from);
    PressAt(start);
    MoveTo(start + distance);
    Release();
}

void TypeInto(const Path& field, const std::string& text) {
    Tap(field, 0);
    const engine::InputField* input = engine::InputField::current();
    if (!input) GiveUp(field.text + " takes no text", field.place);
    // An empty text is found in every other one, and would excuse every label from the eye's
    // check.
    if (!text.empty()) TheEye().Typed(text);
    Input::Press(Input::Key::End);
    // From the end, one Backspace for each element of the old value empties the field before the
    // new text is typed.
    for (std::size_t i = input->value().size(); i > 0; --i) Input::Press(Input::Key::Backspace);
    Input::Type(text);
    Frame();
}

void Back() {
    Input::BackKey();
    Wait(aMoment);
}

void PressDeveloperButton(const std::string& title) {
    using engine::Developer::Item;
    const bool isPressed = Until([&] {
        const std::vector<Item>& items = engine::Developer::Run();
        const auto found = std::ranges::find(items, title, &Item::name);
        if (found == items.end()) return false;
        // The click goes by position, so it must use the list in which the title has just been
        // found.
        engine::Developer::Click(static_cast<std::size_t>(found - items.begin()));
        engine::Developer::Run();
        return true;
    });
    if (!isPressed) GiveUp("no developer's button " + title);
    Wait(aMoment);
}

testing::AssertionResult Sees(const Path& path, float seconds) {
    if (!Until([&] { return Find(path) != nullptr; }, seconds))
        return testing::AssertionFailure() << path.text << " does not come" << Screen();
    TheEye().Look();
    return testing::AssertionSuccess();
}

// Holds as soon as the path finds nothing that is seen, so a node that has faded out counts as
// gone.
testing::AssertionResult Gone(const Path& path, float seconds) {
    if (Until([&] { return !Find(path); }, seconds)) return testing::AssertionSuccess();
    return testing::AssertionFailure() << PathOf(Find(path)) << " stays";
}

// The whole text of a label must match; Mentions is content with a part of it. For both, one label
// under one of the nodes is enough.
testing::AssertionResult Shows(const Path& path, const std::string& text) {
    return HasLabel([&] { return FindAll(path); }, path.text, text, true);
}

testing::AssertionResult Mentions(const Path& path, const std::string& text) {
    return HasLabel([&] { return FindAll(path); }, path.text, text, false);
}

testing::AssertionResult Toast(const std::string& text) {
    const auto toasts = [] {
        // The two kinds are looked up anew each time, because a toast may come and go during the
        // wait.
        std::vector<Node*> found = FindAll("Notes");
        for (Node* inBattle : FindAll("TipsFrame")) found.push_back(inBattle);
        return found;
    };
    return HasLabel(toasts, "the toast", text, true);
}

std::vector<Node*> FindAll(const Path& path) {
    std::vector<Node*> roots = Node::Top();
    for (std::string_view rest = path.text;;) {
        // A slash inside braces does not end a name: in "Item{1/2}/icon" the search starts at the
        // closing brace and cuts before "icon".
        const std::size_t slash = rest.find('/', rest.find('{') < rest.find('/') ? rest.find('}') : 0);
        const std::vector<Node*> found = Narrow(roots, rest.substr(0, slash));
        if (slash == rest.npos) return found;
        rest.remove_prefix(slash + 1);
        roots.clear();
        // The next name is sought from the children down, at any depth, so "List/icon" also finds
        // an icon deep in a cell, but "List/List" needs a second List.
        for (const Node* node : found) roots.insert(roots.end(), node->children().begin(), node->children().end());
    }
}

Node* Find(const Path& path) {
    const std::vector<Node*> found = FindAll(path);
    return found.empty() ? nullptr : found.front();
}

bool CanTouch(const Path& path) {
    const engine::BoxCollider* box = FirstInReach(FindAll(path));
    const engine::Button* button = box ? box->node()->Get<engine::Button>() : nullptr;
    // A disabled button cannot be touched, while a box without a button can. This is about the
    // present moment and does not wait.
    return box && (!button || button->enabled());
}

std::vector<Touchable> Touchables() {
    static engine::DrawList boxes;
    boxes.Fill(engine::DrawList::Of::Touchable);
    std::vector<Node*> nodes;
    for (std::size_t i = 0; i < boxes.size(); ++i) nodes.push_back(boxes[i].node);
    std::vector<Touchable> found;
    for (Node* node : nodes) {
        const auto* box = node->Get<engine::BoxCollider>();
        const Vec2 middle = OnScreen(node, box->centre());
        const Node* hit = IsOnScreen(middle) ? engine::WidgetAt(middle) : nullptr;
        // Skips the search over 25 points. A node whose middle lies under another window is
        // therefore left out, even if an edge of it is free.
        if (!hit || engine::WindowOf(hit) != engine::WindowOf(node)) continue;  // most are, and this is soon asked
        if (const auto point = FreePoint(box)) found.push_back({node, *point, IsWayOut(node)});
    }
    return found;
}

bool IsOnMainScreen() { return Find("MainUIPanel") && !PopupOverMainWindow(); }

// Empty both when there is no such label and when its text is empty.
std::string TextOf(const Path& path) {
    const Node* node = Find(path);
    const engine::Label* label = node ? node->Below<engine::Label>() : nullptr;
    return label ? label->text() : "";
}

std::string PictureOf(const Path& path) {
    const Node* node = Find(path);
    const engine::Sprite* sprite = node ? node->Below<engine::Sprite>() : nullptr;
    return sprite ? sprite->spriteName() : "";
}

std::string Text(const std::string& id) { return id.starts_with("IDS_") ? IDSHelper::GetText(id) : id; }

std::string Screen() {
    std::string screen = "\nOn the screen, the topmost last:";
    for (const Node* window : ShownWindows()) {
        std::set<std::string> names;
        for (const auto* box : window->AllBelow<engine::BoxCollider>()) names.insert(box->node()->name());
        screen += Str("\n  ", window->name(), ":");
        for (const std::string& name : names) screen += " " + name;
        // A window without boxes has no names to tell, so the start of its texts stands for it.
        if (names.empty()) screen += TextsOf({const_cast<Node*>(window)}).substr(0, 200);
    }
    return screen;
}

void Announce(const std::string& part) { TheEye().Announce(part); }
bool WasLogged(const std::string& part) { return TheEye().WasLogged(part); }
void Picture(const std::string& name) { TheEye().Keep(name); }

}  // namespace ZQ::Hand
