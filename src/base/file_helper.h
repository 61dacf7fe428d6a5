#pragma once
#include <string>
#include <string_view>

namespace ZQ {

// The small text files that the game keeps on the device, each under a name of its own. Written, a file is the UTF-8
// mark, the text and one line feed; read, it is all but the mark. False says that the old state stayed, and was logged.
struct FileHelper {
    static std::string GetPath(std::string_view fileName);
    static bool FileExist(const std::string& filePath);
    static bool DeleteFile(const std::string& filePath);
    static bool Copy(const std::string& sourcePath, const std::string& destPath);  // a missing source changes nothing
    static bool WriteFile(std::string_view content, const std::string& filePath);
    static bool WriteFileAppend(std::string_view content, const std::string& filePath);  // on any thread
    static bool WriteAllBytes(const std::string& path, std::string_view bytes);
    static inline bool _enableWrite = true;  // off: nothing is written, and what would be replaced is deleted
    static std::string ReadFile(const std::string& filePath);  // empty when there is none
};

}  // namespace ZQ
