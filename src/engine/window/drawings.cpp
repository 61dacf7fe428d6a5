/*
 * Ties each drawn picture to its texture through a shared slot: the texture and _made both own the
 * slot, but the picture in it can be destroyed early.
 */
#include "engine/window/drawings.h"

#include "engine/render.h"
#include "engine/window/canvas.h"

namespace engine {

Drawings::~Drawings() {
    // Empties the slots, so that a texture that lives on gets null from Of instead of a dangling
    // picture.
    for (const auto& picture : _made) picture->reset();
}

DrawnPicture& Drawings::Make(Texture& texture) {
    if (!Of(texture)) {
        _made.push_back(std::make_shared<std::unique_ptr<DrawnPicture>>(
            std::make_unique<DrawnPicture>(texture.width, texture.height)));
        texture.drawing = _made.back();
    }
    return *static_cast<std::unique_ptr<DrawnPicture>*>(texture.drawing.get())->get();
}

const DrawnPicture* Drawings::Of(const Texture& texture) {
    const auto* picture = static_cast<const std::unique_ptr<DrawnPicture>*>(texture.drawing.get());
    return picture ? picture->get() : nullptr;
}

void Drawings::DropUnused() {
    // A count of 1 means that _made is the last owner.
    std::erase_if(_made, [](const auto& picture) { return picture.use_count() == 1; });
}

}  // namespace engine
