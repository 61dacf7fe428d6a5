#include "engine/window/bitmap.h"

#include <png.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstring>

#include "base/log.h"

namespace engine {
namespace {

using Channels = std::array<float, 4>;

// One row or column of the new size: each pixel is a weighted mean of those around its place in the old one. The
// weights go a little below zero at the sides, which keeps edges sharp.
struct Weights {
    int first;
    std::vector<float> values;
};

std::vector<Weights> WeightsFor(int from, int to) {
    const float ratio = static_cast<float>(from) / to, spread = std::max(1.0f, ratio);
    std::vector<Weights> all(to);
    for (int i = 0; i < to; ++i) {
        const float centre = (i + 0.5f) * ratio - 0.5f;
        const int first = std::max(0, static_cast<int>(std::ceil(centre - 2 * spread)));
        const int last = std::min(from - 1, static_cast<int>(std::floor(centre + 2 * spread)));
        float sum = 0;
        all[i].first = first;
        for (int source = first; source <= last; ++source) {
            const float x = std::abs(source - centre) / spread;
            all[i].values.push_back(x < 1 ? (1.5f * x - 2.5f) * x * x + 1 : ((2.5f - 0.5f * x) * x - 4) * x + 2);
            sum += all[i].values.back();
        }
        for (float& value : all[i].values) value /= sum;
    }
    return all;
}

}  // namespace

Bitmap Scaled(const Bitmap& bitmap, int width, int height) {
    std::vector<Channels> rows(static_cast<std::size_t>(width) * bitmap.height);  // already of the new width
    const std::vector<Weights> across = WeightsFor(bitmap.width, width), down = WeightsFor(bitmap.height, height);
    for (int y = 0; y < bitmap.height; ++y)
        for (int x = 0; x < width; ++x) {
            Channels& sum = rows[static_cast<std::size_t>(y) * width + x];
            sum = {};
            for (std::size_t i = 0; i < across[x].values.size(); ++i) {
                const std::uint32_t pixel = bitmap.at(across[x].first + static_cast<int>(i), y);
                for (int c = 0; c < 4; ++c) sum[c] += across[x].values[i] * (pixel >> (8 * c) & 255);
            }
        }
    Bitmap scaled(width, height);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            Channels sum{};
            for (std::size_t i = 0; i < down[y].values.size(); ++i)
                for (int c = 0; c < 4; ++c) sum[c] += down[y].values[i] * rows[(down[y].first + i) * width + x][c];
            const float alpha = std::clamp(sum[3], 0.0f, 255.0f);
            std::uint32_t& pixel = scaled.at(x, y);
            for (int c = 0; c < 4; ++c)  // no colour may exceed its alpha
                pixel |= static_cast<std::uint32_t>(std::clamp(sum[c], 0.0f, alpha) + 0.5f) << (8 * c);
        }
    return scaled;
}

bool SavePng(const Bitmap& bitmap, const std::string& file) {
    std::vector<std::uint8_t> bytes;  // PNG keeps colours that are not multiplied by their alpha
    bytes.reserve(bitmap.pixels.size() * 4);
    for (const std::uint32_t pixel : bitmap.pixels) {
        const std::uint32_t alpha = pixel >> 24;
        for (const int shift : {16, 8, 0})
            bytes.push_back(alpha ? std::min(255u, (pixel >> shift & 255) * 255 / alpha) : 0);
        bytes.push_back(alpha);
    }
    png_image image;
    std::memset(&image, 0, sizeof image);
    image.version = PNG_IMAGE_VERSION;
    image.width = bitmap.width;
    image.height = bitmap.height;
    image.format = PNG_FORMAT_RGBA;
    if (png_image_write_to_file(&image, file.c_str(), 0, bytes.data(), 0, nullptr)) return true;
    ZQ::EngineLog("cannot save the picture ", file, ": ", static_cast<const char*>(image.message));
    return false;
}

}  // namespace engine
