#pragma once
// Clips as layouts write them; docs/clips.md tells how. Animator plays what is read here.

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/ease.h"
#include "engine/geometry.h"

namespace pugi {
class xml_node;
}

namespace engine {

struct ClipKey {
    float at;  // seconds
    Vec3 value;
    Ease ease;  // how it is reached from the key before
};

struct ClipCurve {
    enum class What { Position, Rotation, Scale, Alpha, Field };
    What what;
    std::string of;     // path of the node below the animator's; empty: that node itself
    std::string field;  // a described number of the first component there that has it
    std::vector<ClipKey> keys;

    Vec3 At(double time) const;
};

struct ClipMark {
    float at;
    std::string operation, text;
    bool always;  // runs even when the node becomes inactive before
};

struct ClipState {
    std::string name;
    float length = 0;
    bool loop = false, byDefault = false;  // the default one plays when the node becomes active
    std::string speed;                     // the animator's number that scales its speed
    std::vector<ClipCurve> curves;
    std::vector<ClipMark> marks;  // in order of their time
};

// The states that a layout element gives its animator: those of the shared files that it names, then those of a <clips>
// element below it, which replace shared ones of the same name. None when it has neither.
//   <window name="SettingPanel" clips="window">   reads content/clips/window.xml
using ClipProblem = std::function<void(const pugi::xml_node& where, const std::string& text)>;
std::shared_ptr<const std::vector<ClipState>> ReadClips(const pugi::xml_node& element, const ClipProblem& problem);

// The bundle of a shared file, for those who collect what a layout needs.
std::string ClipBundle(std::string_view name);

}  // namespace engine
