#pragma once
#include <memory>
#include <vector>

#include "engine/render.h"

namespace ZQ {

// Shaders that are loaded with its layout, before they are first needed.
class SharePreLoadList : public engine::Component {
public:
    std::vector<std::shared_ptr<const engine::Shader>> shaders;

    BOOST_DESCRIBE_CLASS(SharePreLoadList, (), (shaders), (), ())
};

}  // namespace ZQ
