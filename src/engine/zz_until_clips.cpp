// Until clips play: layouts load without them. Goes as soon as animation.cpp and clip_file.cpp are there.
#include "engine/animation.h"

namespace engine {
void Animator::Enabled() {}
void Animator::Disabled() {}
std::shared_ptr<const std::vector<ClipState>> ReadClips(const pugi::xml_node&, const ClipProblem&) { return nullptr; }
}  // namespace engine
