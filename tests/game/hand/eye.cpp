/*
 * Checks what the game shows, and draws only as much of it as is wanted. Glance works at most
 * every 0.3 seconds of real time; it and Look both lead to Check, which goes through the draw list
 * and reports faults through Complain. Log lines take another path: the capture gathers them under
 * a mutex until TellLog compares them with what was announced. Without a window the texts are
 * measured with the fonts alone, so the checks still work. The records of kept screens and listed
 * windows are static and so outlive a single Eye.
 */
#include "hand/eye.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>

#include "base/files.h"
#include "base/setting.h"
#include "engine/camera.h"
#include "engine/clock.h"
#include "engine/draw_list.h"
#include "engine/lists.h"
#include "engine/render.h"
#include "engine/window/back_end.h"
#include "engine/window/fonts.h"
#include "engine/window/sprite_sheet.h"
#include "hand/last_steps.h"

namespace ZQ::Hand {
namespace {

using engine::Node;

constexpr int smallestType = 14;
constexpr double timeToOpen = 0.7, timeBetweenChecks = 0.3;  // seconds

// Drawing every frame would take minutes. This one draws the picture that is kept, what a camera draws into a texture
// for the first time, which may be the only time, and with the setting "drawEvery" one frame in so many.
class LazyWindow : public engine::BackEnd {
public:
    explicit LazyWindow(std::unique_ptr<BackEnd> window) : _window(std::move(window)) {}

    bool Poll() override {
        const int every = SettingInt("drawEvery", 0);
        // With "drawEvery" at 10 the frames 10, 20, 30 are due; at 0 none is, and the test for 0
        // must come first, before the division.
        _isDue = every > 0 && engine::Time().number % every == 0;
        return _window->Poll();
    }
    void Render(engine::Camera& camera) override {
        // The set holds weak pointers, so it keeps no texture alive. Ordering by owner stays valid
        // after a texture has expired, and dropping the expired ones keeps the set small.
        std::erase_if(_filled, [](const auto& texture) { return texture.expired(); });
        // A camera without a target draws to the screen and never counts as first.
        const bool isFirst = camera.target && _filled.insert(camera.target).second;
        if (_isDue || _isSaving || isFirst) _window->Render(camera);
    }
    void Copy(const engine::Texture& from, engine::Texture& to, const engine::Material& material, int pass) override {
        _window->Copy(from, to, material, pass);
    }
    void Draw() override {
        if (_isDue) _window->Draw();
    }
    bool SavePicture(const std::string& file) override {
        // While this is set, Render passes every camera on, whether or not the frame is due.
        _isSaving = true;
        const bool isSaved = _window->SavePicture(file);
        _isSaving = false;
        return isSaved;
    }
    void Resize(int width, int height) override { _window->Resize(width, height); }

private:
    const std::unique_ptr<BackEnd> _window;
    std::set<std::weak_ptr<engine::Texture>, std::owner_less<>> _filled;
    bool _isDue = false, _isSaving = false;
};

bool HasPicture(const std::string& name, const std::string& atlas = "") {
    static const engine::SpriteSheet sheet = [] {
        engine::SpriteSheet read;
        read.Load(BundleFilesIn("prefabs/sprites"));
        return read;
    }();
    // An empty name passes, so that widgets without a picture, and labels, raise no complaint.
    return name.empty() || sheet.Find(name, atlas);
}

bool HasPlaceholder(const std::string& text) {
    // A brace at the very end is no problem: text[size()] is the terminating zero, which is no
    // digit. So "{0}" counts and "{name}" does not.
    for (std::size_t at = text.find('{'); at != text.npos; at = text.find('{', at + 1))
        if (std::isdigit(static_cast<unsigned char>(text[at + 1]))) return true;
    return false;
}

// Climbs from the label up to and including the nearest node with a panel, and compares depths
// with the sprites on the way. A label whose own node has a panel is not compared with anything.
bool LiesBelowItsBoard(const engine::Label& label) {
    for (const Node* node = label.node(); node->parent() && !node->Get<engine::Panel>();) {
        node = node->parent();
        if (const auto* board = node->Get<engine::Sprite>(); board && board->depth() > label.depth()) return true;
    }
    return false;
}

}  // namespace

// Windows are the active nodes with a panel directly below a root. They are sorted by band, then
// by order within it; the pointer only settles ties, so the order of two equal windows means
// nothing.
std::vector<Node*> ShownWindows() {
    std::vector<std::tuple<int, long long, Node*>> places;
    for (const engine::UIRoot* root : engine::UIRoot::All())
        for (Node* window : root->node()->children())
            if (const auto* panel = window->Get<engine::Panel>(); panel && window->active())
                places.emplace_back(root->band + panel->band(), panel->order(), window);
    std::ranges::sort(places);
    std::vector<Node*> windows;
    for (const auto& place : places) windows.push_back(std::get<Node*>(place));
    return windows;
}

// The name of the root is left out, so a window's path starts with its own name.
std::string PathOf(const Node* node) {
    if (!node) return "nothing";
    const Node* above = node->parent();
    return above && !above->Get<engine::UIRoot>() ? PathOf(above) + "/" + node->name() : node->name();
}

// The callback uses _logged and _logging, which are declared before _capture and so exist before
// the first line can come and until the last one has.
Eye::Eye()
    : _capture([this](std::string_view line) {
          const std::scoped_lock guard(_logging);
          _logged.emplace_back(line);
          LastSteps::Add(_logged.back());
      }) {}

Eye::~Eye() { TellLog(); }

void Eye::TellLog() {
    const std::scoped_lock guard(_logging);
    // The set merges equal lines, so one that was logged a hundred times fails once.
    for (const std::string& line : std::set(_logged.begin(), _logged.end())) {
        const auto isIn = [&](const std::string& part) { return line.find(part) != line.npos; };
        if (std::ranges::none_of(_announced, isIn)) ADD_FAILURE() << "logged, but not announced: " << line;
    }
    // Later calls tell only newer lines, and WasLogged forgets these too. What was announced stays
    // until it is withdrawn.
    _logged.clear();
}

bool Eye::WasLogged(const std::string& part) {
    const std::scoped_lock guard(_logging);
    return std::ranges::any_of(_logged, [&](const std::string& line) { return line.find(part) != line.npos; });
}

std::unique_ptr<engine::BackEnd> Eye::Open() {
    _lastCheck = 0;
    // If no window can be made, the code goes on as if none had been asked for, and null is
    // returned.
    if (!Setting("pictures").empty() || !Setting("drawEvery").empty())
        if (auto window = engine::MakeWindowBackEnd("Journey")) return std::make_unique<LazyWindow>(std::move(window));
    static engine::Fonts fonts;  // texts measure as they do in a window
    engine::SetCharacterWidth(
        [](char32_t character, int size) { return fonts.Advance(character, static_cast<float>(size)); });
    return nullptr;
}

void Eye::Close() { engine::SetCharacterWidth({}); }

void Eye::Glance() {
    const double now = engine::Time().realNow;
    if (now - _lastCheck < timeBetweenChecks) return;
    std::map<const Node*, double> shownSince;
    bool hasOpened = false;
    for (const Node* window : ShownWindows()) {
        // try_emplace keeps the time at which the window was first seen. The map is built anew on
        // each check, so a window that went away and comes back starts again.
        const double since = shownSince[window] = _shownSince.try_emplace(window, now).first->second;
        // True only at the check where the age passes 0.7 seconds. A window first seen at 10.0 and
        // checked at 10.6 and 10.9 had an age of 0.6 and now has 0.9, so it is looked at now; at
        // the next check the former age is already 0.9.
        hasOpened |= _lastCheck - since < timeToOpen && now - since >= timeToOpen;
    }
    _shownSince = std::move(shownSince);
    _lastCheck = now;
    // Called from here alone, not from Look, because it compares with its previous call and needs
    // the time between two checks to tell rest from movement.
    CheckLists();
    hasOpened ? Look() : Check();
}

void Eye::Look() {
    Check();
    if (!Setting("pictures").empty()) KeepIfNew();
}

void Eye::Check() {
    if (!Setting("windows").empty()) ListWindows();
    // Static, so that the list is reused from check to check.
    static engine::DrawList shown;
    shown.Fill();
    for (std::size_t i = 0; i < shown.size(); ++i) {
        const engine::DrawItem& item = shown[i];
        std::string picture, atlas;
        if (const auto* label = dynamic_cast<const engine::Label*>(item.widget)) {
            Check(*label);
        } else if (const auto* sprite = dynamic_cast<const engine::Sprite*>(item.widget)) {
            picture = sprite->spriteName(), atlas = sprite->atlas();
        } else if (const auto* texture = dynamic_cast<const engine::TextureWidget*>(item.widget)) {
            if (texture->texture()) picture = texture->texture()->sprite;
        } else if (const auto* renderer = dynamic_cast<const engine::PictureRenderer*>(item.renderer)) {
            picture = renderer->sprite;
        }
        // Labels leave the name empty and pass here; they have been checked above.
        if (!HasPicture(picture, atlas)) Complain(item.node, Str("there is no picture \"", picture, "\""));
    }
}

void Eye::Check(const engine::Label& label) {
    const std::string& text = label.text();
    // What stands in an input field is the player's own text.
    if (text.empty() || label.node()->Above<engine::InputField>()) return;
    const auto complain = [&](std::string_view fault) { Complain(label.node(), Str("\"", text, "\" ", fault)); };
    // A text that contains something typed earlier is excused, since a typed name may itself look
    // like an id.
    if (text.find("IDS_") != text.npos || HasPlaceholder(text))
        if (std::ranges::none_of(_typed, [&](const std::string& typed) { return text.find(typed) != text.npos; }))
            complain("is no text for players");
    if (LiesBelowItsBoard(label)) complain("lies below the picture that it stands on");
    const engine::TextLayout& layout = label.layout();
    // A label may shrink to 14, or keep its own size if that is smaller: one of size 24 fails at
    // 13, while one of size 12 fails only below 12.
    if (layout.fontSize < std::min(smallestType, label.fontSize()))
        complain(Str("is shrunk to size ", layout.fontSize));
    else if (layout.height > static_cast<float>(label.height()) + 1)
        complain("is cut off");
}

void Eye::CheckLists() {
    constexpr float frame = 16;  // around what is chosen: it may reach over the edge, and go with the choice
    std::vector<std::pair<const Node*, engine::Vec3>> beyond;
    for (const Node* window : ShownWindows())
        for (const auto* list : window->AllBelow<engine::ScrollView>())
            if (list->glides && !list->dragging() && glm::length(list->Overshot()) > frame)
                beyond.emplace_back(list->node(), list->node()->localPosition());
    // Only a list found beyond its content at the same position in two checks running is at fault.
    // One that is still gliding back has moved in between, and so makes a different pair.
    for (const auto& list : beyond)
        if (std::ranges::find(_beyond, list) != _beyond.end()) Complain(list.first, "rests beyond its content");
    _beyond = std::move(beyond);
}

void Eye::Complain(const Node* node, const std::string& fault) {
    // The same fault at the same path is told once per Eye, though it is found again at each
    // check.
    if (const std::string complaint = PathOf(node) + ": " + fault; _complaints.insert(complaint).second)
        ADD_FAILURE() << complaint;
}

// Also those that stand inside another.
void Eye::ListWindows() {
    static std::set<std::string> listed;
    for (const Node* window : ShownWindows())
        for (const auto* panel : window->AllBelow<engine::Panel>())
            if (const Node* node = panel->node();
                !node->Get<engine::ScrollView>() && listed.insert(PathOf(node)).second)
                std::ofstream(Setting("windows"), std::ios::app) << PathOf(node) + "\n";
}

// A screen is new when its topmost window shows other nodes than ever before in this run.
void Eye::KeepIfNew() {
    static std::set<std::string> kept;
    static std::map<std::string, int> counts;
    const std::vector<Node*> windows = ShownWindows();
    const Node* top = nullptr;
    for (const Node* window : windows) {
        // One window that is still changing puts off the whole picture; a later look gets another
        // chance.
        if (window->overlay() != engine::Overlay{}) return;  // opens or closes
        const bool isPassing =
            window->name() == "Notes" || window->name() == "TipsFrame" || window->name() == "ScreenAnnounceUI";
        if (!isPassing && window->Below<engine::Widget>()) top = window;
    }
    if (!top) return;
    std::set<std::string> names;
    // The names come from all shown windows, not just the top one. "Notes" is left out, or each
    // passing note would make the screen look new.
    for (const Node* window : windows)
        if (window == top || window->name() != "Notes")
            for (const auto* widget : window->AllBelow<engine::Widget>()) names.insert(PathOf(widget->node()));
    std::string all;
    for (const std::string& name : names) all += name;
    // Pictures are numbered per top window, so the second state of "ShopPanel" is kept as
    // "ShopPanel_2".
    if (kept.insert(all).second) Keep(Str(top->name(), "_", ++counts[top->name()]));
}

void Eye::Keep(const std::string& name) {
    if (!engine::Engine::backEnd() || Setting("pictures").empty()) return;
    std::filesystem::create_directories(Setting("pictures"));
    // A picture that cannot be saved fails the test but does not end it.
    EXPECT_TRUE(engine::Engine::backEnd()->SavePicture(Str(Setting("pictures"), "/", name, ".png")));
}

}  // namespace ZQ::Hand
