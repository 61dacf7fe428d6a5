// Until layouts are styled and arranged. Goes as soon as styles.cpp and arrange.cpp are there.
#include <pugixml.hpp>

#include "engine/arrange.h"
#include "engine/styles.h"

namespace engine {
struct LayoutArrangement::Places {};
LayoutArrangement::LayoutArrangement() {}
LayoutArrangement::~LayoutArrangement() {}
LayoutArrangement::Answer LayoutArrangement::Set(Node*, std::string_view, std::string_view) { return Answer::NotMine; }
void LayoutArrangement::Element(Node*, std::string_view) {}
void LayoutArrangement::Apply(Node*) {}

std::string ApplyStyles(pugi::xml_node) { return {}; }
void ForgetStyles() {}
}  // namespace engine
