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

std::uint32_t PixelOf(const Channels& channels) {
    const int alpha = std::clamp(static_cast<int>(channels[3] + 0.5f), 0, 255);
    std::uint32_t pixel = 0;
    for (int c = 0; c < 4; ++c)  // no colour may exceed its alpha
        pixel |= static_cast<std::uint32_t>(std::clamp(static_cast<int>(channels[c] + 0.5f), 0, alpha)) << (8 * c);
    return pixel;
}

}  // namespace

// A row at a time, first down and then across. Whole rows are mixed many channels at once.
Bitmap Scaled(const Bitmap& bitmap, int width, int height) {
    const std::vector<Weights> across = WeightsFor(bitmap.width, width), down = WeightsFor(bitmap.height, height);
    Bitmap scaled(width, height);
    std::vector<float> row(4 * static_cast<std::size_t>(bitmap.width));  // of the old width
    for (int y = 0; y < height; ++y) {
        std::ranges::fill(row, 0.0f);
        for (int from = down[y].first; const float weight : down[y].values) {
            const auto* channels = reinterpret_cast<const std::uint8_t*>(&bitmap.pixels[from++ * bitmap.width]);
            for (std::size_t i = 0; i < row.size(); ++i) row[i] += weight * channels[i];
        }
        for (int x = 0; x < width; ++x) {
            Channels sum{};
            for (const float* from = &row[4 * across[x].first]; const float weight : across[x].values)
                for (float& channel : sum) channel += weight * *from++;
            scaled.at(x, y) = PixelOf(sum);
        }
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
