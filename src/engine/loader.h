#pragma once
// Builds the template of a layout from its text. docs/layouts.md tells how layouts are written.

#include <memory>
#include <string>
#include <vector>

#include "engine/assets.h"

namespace engine {

// None when the text is no layout at all; any other problem leaves out only what it concerns.
std::shared_ptr<Node> BuildLayout(const std::string& text, const std::string& file,
                                  std::vector<LayoutProblem>& problems);

}  // namespace engine
