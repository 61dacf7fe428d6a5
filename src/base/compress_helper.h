#pragma once
#include <string>

namespace ZQ {

// Files in the container of LZMA: five bytes of properties, the length, the stream. False (and logged) when something
// is wrong; the output file then stays as it was.
struct CompressHelper {
    static bool CompressFileLZMA(const std::string& inFile, const std::string& outFile);
    static bool DecompressFileLZMA(const std::string& inFile, const std::string& outFile);
};

}  // namespace ZQ
