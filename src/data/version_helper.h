#pragma once
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

namespace ZQ {

// What this build says of itself.
struct VersionConfig {
    static constexpr const char* app_version = "12.0";
    static inline std::string res_version = "170423.1";  // the constant "RES_VERSION", once tables are loaded
    static constexpr const char* VersionFileName = "VersionFile.txt";
};

// One file that an update brings.
struct VersionFileInfo {
    std::string md5;      // 32 lower-case digits
    std::string version;  // of the resources: names the server's folder in which the file lies
};

// Files by their path below the download folder, in the order in which they were first set.
class VersionFiles {
public:
    void Set(const std::string& path, VersionFileInfo info);
    const VersionFileInfo* Find(const std::string& path) const;  // none when it is not listed

    auto begin() const { return _files.begin(); }
    auto end() const { return _files.end(); }

private:
    std::vector<std::pair<std::string, VersionFileInfo>> _files;
    std::unordered_map<std::string, std::size_t> _index;
};

// What "VersionFile.txt" says: a line "path,md5,version" for each file, then "resource version,app version".
struct VersionFileModel {
    VersionFiles files;
    std::string resVersion = "0.0";
    std::string appVersion = VersionConfig::app_version;  // another one drops all downloads at the next start
};

struct VersionHelper {
    // False when a line cannot be read (what follows it is left out) or the last one gives no resource version.
    static bool ParseVersionFile(std::string_view txt, VersionFileModel& versionFile);
    static std::string ConvertVersionFileToString(const VersionFileModel& versionFile);
    static std::string GetMd5Val(const std::string& path);  // of the file's bytes; empty when there is no such file

    // Servers name the files that they send. None may leave the download folder or replace the game's own records,
    // which are the texts directly in it. A refused path is logged.
    static bool IsDownloadPath(std::string_view path);
};

}  // namespace ZQ
