#pragma once
#include <cstdint>
#include <string>
#include <vector>

namespace engine {

// A picture in memory, the top row first. A pixel is 0xAARRGGBB; its colour is already multiplied by its alpha.
struct Bitmap {
    int width = 0, height = 0;
    std::vector<std::uint32_t> pixels;

    Bitmap() = default;
    Bitmap(int width, int height) : width(width), height(height), pixels(static_cast<std::size_t>(width) * height) {}
    std::uint32_t& at(int x, int y) { return pixels[static_cast<std::size_t>(y) * width + x]; }
    std::uint32_t at(int x, int y) const { return pixels[static_cast<std::size_t>(y) * width + x]; }
};

Bitmap Scaled(const Bitmap& bitmap, int width, int height);

bool SavePng(const Bitmap& bitmap, const std::string& file);  // false, and logged, when it cannot be written

}  // namespace engine
