/*
 * Reads the screen as text and compares two such readings. LookAround goes to each place by its
 * taps, lets the window fill, stores what ViewOf reads from the topmost window, and goes home
 * again. Compare then sets the views of two games side by side by place and path, Join gathers
 * differences that lie below one another, and the output operator shortens them for people. A
 * place that cannot be opened leaves its reason in the view, so it is compared like any other
 * content.
 */
#include "hand/look.h"

#include <algorithm>
#include <cmath>
#include <ostream>

#include "base/text.h"
#include "engine/lists.h"
#include "engine/node.h"
#include "engine/render.h"
#include "engine/widget.h"
#include "hand/eye.h"
#include "hand/hand.h"
#include "journey.h"

namespace ZQ::Hand {
namespace {

using engine::Node;

// From date 0, the first place is looked at from 7000 on and the second from 14000. Two games keep
// the same moments as long as a visit takes less than this.
constexpr long long timePerPlace = 7'000;
constexpr int framesToFill = 15;  // a window, from its replies

// A label "Buy" on a button that is on gives "Buy [on]"; a black sprite "coin" gives "<coin
// grey>". Pictures start with "<", by which Join tells them from texts. A slider at 0.256 gives "
// 26 %", unless it is a scroll bar.
std::string WhatShows(const Node* node) {
    std::string shown;
    if (const auto* label = node->Get<engine::Label>()) shown += label->text();
    if (const auto* sprite = node->Get<engine::Sprite>()) {
        const engine::Colour& colour = sprite->colour();
        shown += Str("<", sprite->spriteName(), colour.r + colour.g + colour.b == 0 ? " grey>" : ">");
    }
    if (const auto* picture = node->Get<engine::TextureWidget>())
        if (picture->texture()) shown += Str("<", picture->texture()->sprite, ">");
    if (const auto* button = node->Get<engine::Button>()) shown += button->enabled() ? " [on]" : " [off]";
    if (const auto* slider = node->Get<engine::Slider>(); slider && !node->Get<engine::ScrollBar>())
        shown += Str(" ", std::lround(slider->value() * 100), " %");
    return shown;
}

// A field gives its line even when it is empty, so its node always appears in a view with the
// player's part.
std::string WhatPlayerDid(const Node* node) {
    if (const auto* input = node->Get<engine::InputField>()) return Str(" typed: ", input->value());
    const auto* list = node->Get<engine::ScrollView>();
    return list ? Str(" scrolled: ", std::lround(list->panel()->clipOffset().x), " ",
                      std::lround(list->panel()->clipOffset().y))
                : "";
}

}  // namespace

// Nodes with the same path are told apart by their order on the screen alone. Heights are negated
// for this: 0.5 becomes -250 and sorts before 0.2, which becomes -100. Equal heights go from left
// to right. Rounding keeps tiny shifts from changing the order, and the places themselves are not
// part of the view.
View ViewOf(const Node* window, bool withPlayersPart) {
    struct Seen {
        int y, x;  // the highest first
        std::string what;
        auto operator<=>(const Seen&) const = default;
    };
    std::map<std::string, std::vector<Seen>> found;
    const auto collect = [&](const auto& self, const Node* node, const std::string& path) -> void {
        const auto* widget = node->Get<engine::Widget>();
        // Returns before the children, so whatever hangs below a hidden or transparent node is
        // left out too.
        if (!node->active() || (widget && widget->alpha() < 0.01f)) return;
        const std::string what = WhatShows(node) + (withPlayersPart ? WhatPlayerDid(node) : "");
        if (!what.empty()) {
            const auto place = node->position() * 500.0f;
            found[path].push_back(
                {-static_cast<int>(std::lround(place.y)), static_cast<int>(std::lround(place.x)), what});
        }
        if (node->Get<engine::InputField>()) return;  // what is typed there, no server knows
        // Of a child named "a/b" only "b" is used, because "/" separates the nodes of a path. A
        // name without it stays whole.
        for (const Node* child : node->children())
            self(self, child, path + "/" + child->name().substr(child->name().rfind('/') + 1));
    };
    collect(collect, window, window->name());
    View view;
    for (auto& [path, all] : found) {
        std::ranges::sort(all);
        for (const Seen& one : all) view[path].push_back(one.what);
    }
    return view;
}

// Toasts, banners and the sign of a request pass over all others.
const Node* TopWindow() {
    constexpr std::string_view passing[] = {"Notes", "TipsFrame", "ScreenAnnounceUI", "WaitPanel"};
    const std::vector<Node*> windows = ShownWindows();
    // Goes from the last window to the first. One that has no widget below it shows nothing and is
    // passed over.
    const auto top = std::find_if(windows.rbegin(), windows.rend(), [&](const Node* window) {
        return std::ranges::find(passing, window->name()) == std::end(passing) && window->Below<engine::Widget>();
    });
    return top == windows.rend() ? nullptr : *top;
}

namespace {

// False: it is not offered, and the view says so.
bool Follow(const std::string& tap, View& view) {
    // The reason is stored under the tap itself, where Compare finds it as if it were a node. Both
    // cases are caught before Tap, which would end the journey over a target that is missing.
    if (!Until([&] { return Find(tap) != nullptr; }, 1)) {
        view[tap] = {"is not there"};
        return false;
    }
    const auto* button = Find(tap)->Below<engine::Button>();
    if (button && !button->enabled()) {
        view[tap] = {"is off"};
        return false;
    }
    Tap(tap);
    return true;
}

// Without the nodes that have no name of their own.
std::string Shorten(const std::string& path) {
    // "Shop/node/goldText" becomes "goldText": the window's name goes, and so does "node". The
    // last name stays even if it is in the list, so "Shop/list/node" becomes "list/node".
    constexpr std::string_view nameless[] = {"sprite", "node", "row", "column", "widget", "grid", "table"};
    std::string names;
    for (std::size_t from = path.find('/'); from != path.npos;) {
        const std::size_t to = path.find('/', from + 1);
        const std::string name = path.substr(from + 1, to - from - 1);
        if (to == path.npos || std::ranges::find(nameless, name) == std::end(nameless))
            names += (names.empty() ? "" : "/") + name;
        from = to;
    }
    return names;
}

// Takes away one for one: "1", "1", "2" without "1" leaves "1", "2". So a different number of
// equal texts is still a difference.
std::vector<std::string> Without(std::vector<std::string> all, const std::vector<std::string>& others) {
    for (const std::string& other : others)
        if (const auto same = std::ranges::find(all, other); same != all.end()) all.erase(same);
    return all;
}

// Goes in frames of at most 300 ms: 700 are passed as 300, 300 and 100. A date already reached
// costs no frame.
void AwaitDate(long long date) {
    while (Now() < date) Frame(static_cast<float>(std::min(date - Now(), 300LL)) / 1000);
}

}  // namespace

bool Open(const Place& place, View& obstacle) {
    // Stops at the first tap that fails, since the later ones start from where it would have led.
    return std::ranges::all_of(place.taps, [&](const std::string& tap) { return Follow(tap, obstacle); });
}

Views LookAround(long long date, const std::vector<Place>& places) {
    Views views;
    for (const Place& place : places) {
        AwaitDate(date += timePerPlace);
        // Creates the entry even if nothing gets read, so that Compare still finds the place.
        View& view = views[place.name];
        try {
            if (Open(place, view)) {
                for (const std::string& button : place.page)
                    if (CanTouch(button)) Tap(button);
                for (int frames = 0; frames < framesToFill; ++frames) Frame(0.1f);
                if (const Node* window = TopWindow()) view = ViewOf(window);
            }
            // Also after a way that ended halfway, as its first taps may have opened windows.
            GoHome();
        } catch (const testing::AssertionException&) {  // told already
            GoHome();
        }
    }
    return views;
}

// What stands below something that only one of them shows is told with it, as far as it can be read.
void Join(std::vector<Difference>& differences) {
    // Relies on the order that Compare gives, where a path comes before those below it. Two
    // entries are joined only if the same side is empty in both. The lower one then disappears:
    // its texts move up, its pictures are dropped. After that, inner stays, as the next entry has
    // moved into its position.
    for (std::size_t i = 0; i < differences.size(); ++i)
        for (std::size_t inner = i + 1; inner < differences.size();) {
            Difference& above = differences[i];
            const Difference& below = differences[inner];
            const bool isBelow = below.place == above.place && below.path.starts_with(above.path + "/");
            const bool isPart =
                (above.one.empty() && below.one.empty()) || (above.other.empty() && below.other.empty());
            if (!isBelow || !isPart) {
                ++inner;
                continue;
            }
            const auto add = [](std::vector<std::string>& to, const std::vector<std::string>& texts) {
                std::ranges::copy_if(texts, std::back_inserter(to), [](const auto& text) { return text[0] != '<'; });
            };
            add(above.one, below.one);
            add(above.other, below.other);
            differences.erase(differences.begin() + static_cast<std::ptrdiff_t>(inner));
        }
}

std::vector<Difference> Compare(const Views& one, const Views& other) {
    std::vector<Difference> differences;
    for (const auto& [place, view] : one) {
        const auto found = other.find(place);
        // Places that only one of the two has visited are not compared.
        if (found == other.end()) continue;
        // Serves for its keys alone: the paths of both views, with the texts then looked up in
        // each.
        View all = found->second;
        all.insert(view.begin(), view.end());
        for (const auto& [path, ignored] : all) {
            const auto in = [&](const View& which) {
                const auto seen = which.find(path);
                return seen == which.end() ? std::vector<std::string>() : seen->second;
            };
            const std::vector<std::string> first = in(view), second = in(found->second);
            if (first == second) continue;
            // "A", "B" against "B", "C" leaves "A" and "C". "A", "B" against "B", "A" leaves
            // nothing on either side, so the next line tells both lists whole.
            Difference difference{place, path, Without(first, second), Without(second, first)};
            if (difference.one.empty() && difference.other.empty()) difference = {place, path, first, second};
            differences.push_back(difference);
        }
    }
    return differences;
}

std::ostream& operator<<(std::ostream& to, const Difference& difference) {
    constexpr std::size_t longest = 8;
    const auto tell = [&](const std::vector<std::string>& texts) {
        if (texts.empty()) to << "nothing";
        for (std::size_t i = 0; i < texts.size() && i < longest; ++i) to << (i ? ", " : "") << '"' << texts[i] << '"';
        // Of ten texts, eight are written, followed by "and 2 more".
        if (texts.size() > longest) to << " and " << texts.size() - longest << " more";
    };
    to << difference.place << ": " << Shorten(difference.path) << ": ";
    tell(difference.one);
    to << " | ";
    tell(difference.other);
    return to;
}

}  // namespace ZQ::Hand
