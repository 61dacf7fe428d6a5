#pragma once
// Shapes as coverage a pixel, from which pictures and texts are painted. Pixels count from the top left here.

#include <cstdint>
#include <vector>

#include "engine/geometry.h"

namespace engine {

struct Stencil {
    int left = 0, top = 0;  // where its first pixel lies
    int width = 0, height = 0;
    std::vector<std::uint8_t> cover;
    std::vector<std::uint32_t> colours;  // of emoji, multiplied by their alpha; empty: to be filled

    Stencil() = default;
    Stencil(int left, int top, int width, int height);
    std::uint8_t at(int x, int y) const;  // 0 outside
};

using Outline = std::vector<Vec2>;  // closed; where two overlap is a hole

Stencil Filled(const std::vector<Outline>& outlines);
Outline Rounded(const Outline& outline, float radius);

// Each returns a new stencil, larger where it must be, without colours.
Stencil Grown(const Stencil& stencil, float pixels);
Stencil Shrunk(const Stencil& stencil, float pixels);
Stencil Blurred(const Stencil& stencil, float pixels);
Stencil Moved(const Stencil& stencil, Vec2 pixels);

// Turned clockwise about (0, 0), with its colours. It comes twice as large as it will be, so that it stays sharp.
Stencil TurnedHalf(const Stencil& stencil, float degrees);

}  // namespace engine
