/*
 * Packs files into the LZMA format with a header of 13 bytes, and unpacks them. Both directions
 * set up a liblzma coder and leave the rest to Run, which pumps the input through it in blocks of
 * 64 KiB. The output is committed only after the coder has reported the end of its stream.
 * Failures come back as false, and the public methods log them with the input's name.
 */
#include "base/compress_helper.h"

#include <lzma.h>

#include <filesystem>
#include <fstream>
#include <vector>

#include "base/files.h"
#include "base/log.h"

namespace ZQ {
namespace {

constexpr std::size_t propertySize = 5, lengthSize = 8;

struct Coder {
    lzma_stream stream = LZMA_STREAM_INIT;
    // Frees the coder's memory on each early return as well.
    ~Coder() { lzma_end(&stream); }
};

bool Run(lzma_stream& stream, std::ifstream& in, PendingFile& out) {
    std::vector<char> input(1 << 16), output(1 << 16);
    lzma_ret result = LZMA_OK;
    while (result == LZMA_OK) {
        // A short read makes the stream false, which turns the action below into LZMA_FINISH. If
        // the length is a multiple of the block size, one more read brings 0 bytes and does the
        // same.
        if (stream.avail_in == 0 && in) {
            in.read(input.data(), static_cast<std::streamsize>(input.size()));
            if (in.bad()) return false;
            stream.next_in = reinterpret_cast<const std::uint8_t*>(input.data());
            stream.avail_in = static_cast<std::size_t>(in.gcount());
        }
        stream.next_out = reinterpret_cast<std::uint8_t*>(output.data());
        stream.avail_out = output.size();
        result = lzma_code(&stream, in ? LZMA_RUN : LZMA_FINISH);
        if (!out.Write({output.data(), output.size() - stream.avail_out})) return false;
    }
    // Input that is cut off ends here with false: the decoder can make no progress and returns an
    // error.
    return result == LZMA_STREAM_END;
}

bool Compress(const std::string& inFile, const std::string& outFile) {
    lzma_options_lzma options{};
    options.dict_size = 1 << 22;
    options.lc = 3;
    options.lp = 0;
    options.pb = 2;
    options.mode = LZMA_MODE_NORMAL;
    options.nice_len = 32;
    options.mf = LZMA_MF_BT4;
    const lzma_filter filters[] = {{LZMA_FILTER_LZMA1EXT, &options}, {LZMA_VLI_UNKNOWN, nullptr}};  // no end marker

    std::ifstream in(inFile, std::ios::binary | std::ios::ate);
    if (!in) return false;
    const auto length = static_cast<std::uint64_t>(in.tellg());
    in.seekg(0);

    std::uint8_t header[propertySize + lengthSize];
    Coder coder;
    if (lzma_properties_encode(&filters[0], header) != LZMA_OK) return false;
    if (lzma_raw_encoder(&coder.stream, filters) != LZMA_OK) return false;
    // Lowest byte first: 300 (0x12C) becomes 2C 01 and six zeros. Without an end marker, this
    // length tells the decoder where to stop.
    for (std::size_t i = 0; i < lengthSize; ++i) header[propertySize + i] = static_cast<std::uint8_t>(length >> 8 * i);

    PendingFile out(outFile);
    return out.Write({reinterpret_cast<const char*>(header), sizeof header}) && Run(coder.stream, in, out) &&
           out.Commit();
}

bool Decompress(const std::string& inFile, const std::string& outFile) {
    std::ifstream in(inFile, std::ios::binary);
    char header[propertySize + lengthSize] = {};
    if (!in.read(header, sizeof header)) return false;
    // The length is little-endian, so its sign bit lies in the last byte.
    const bool isNegative = header[sizeof header - 1] & 0x80;
    if (isNegative) return false;  // the decoder would take -1 for "unknown"
    // The decoder reads the header itself, so it needs the file from the start.
    in.seekg(0);

    Coder coder;
    if (lzma_alone_decoder(&coder.stream, UINT64_MAX) != LZMA_OK) return false;
    PendingFile out(outFile);
    return Run(coder.stream, in, out) && out.Commit();
}

}  // namespace

bool CompressHelper::CompressFileLZMA(const std::string& inFile, const std::string& outFile) {
    const bool done = Compress(inFile, outFile);
    if (!done) EngineLog("cannot compress ", inFile);
    return done;
}

bool CompressHelper::DecompressFileLZMA(const std::string& inFile, const std::string& outFile) {
    const bool done = Decompress(inFile, outFile);
    if (!done) EngineLog("cannot expand ", inFile);
    return done;
}

}  // namespace ZQ
