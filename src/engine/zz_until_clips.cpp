// Until clips play: layouts load without them. Goes as soon as animation.cpp and clip_file.cpp are there.
#include "core/base/files.h"
#include "engine/animation.h"

namespace engine {
void Animator::Enabled() {}
void Animator::Disabled() {}
std::shared_ptr<const std::vector<ClipState>> ReadClips(const pugi::xml_node&, const ClipProblem&) { return nullptr; }
std::string ClipBundle(std::string_view name) { return ZQ::BundleName("clips/" + std::string(name), ".xml"); }
}  // namespace engine
