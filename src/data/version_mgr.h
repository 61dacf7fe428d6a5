#pragma once
#include <string>

namespace ZQ {

// The versions of the program and of its resources.
class VersionMgr {
public:
    static VersionMgr* instance;

    VersionMgr() { instance = this; }
    ~VersionMgr() {
        if (instance == this) instance = nullptr;
    }
    VersionMgr(const VersionMgr&) = delete;

    const std::string& appVersion() const { return _appVersion; }
    const std::string& resVersion() const { return _resVersion; }

private:
    std::string _appVersion = "1.0";
    std::string _resVersion = "0.0";
};

}  // namespace ZQ
