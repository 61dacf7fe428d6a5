#pragma once
#include <optional>
#include <string>
#include <string_view>

namespace ZQ {

// What this build says of itself.
struct VersionConfig {
    static constexpr const char* app_version = "12.0";
    static inline std::string res_version = "170423.1";  // the constant "RES_VERSION", once tables are loaded
};

// The versions of the program and of its resources.
class VersionMgr {
public:
    static VersionMgr* instance;

    VersionMgr() { instance = this; }
    ~VersionMgr() {
        if (instance == this) instance = nullptr;
    }
    VersionMgr(const VersionMgr&) = delete;

    void LoadVersionFile();  // what the last update left
    void InitVersion();      // the versions that count from now on

    const std::string& appVersion() const { return _appVersion; }
    const std::string& resVersion() const { return _resVersion; }
    const std::string& lastAppVersion() const { return _lastAppVersion; }  // of the program that wrote that file

    // The text before the first "."; none without one.
    static std::optional<std::string> GetBigVersionNum(std::string_view version);
    void DeleteABsInPersistentFile() {}  // all downloads: they belong to another program version

private:
    std::string _appVersion = "1.0";
    std::string _resVersion = "0.0";
    std::string _lastAppVersion;
};

}  // namespace ZQ
