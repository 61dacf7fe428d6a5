#pragma once
#include <gtest/gtest.h>

#include <filesystem>

#include "base/files.h"
#include "base/setting.h"
#include "temp_path.h"

namespace ZQ {

// A player's folder of the test's own, gone afterwards. Games that start meanwhile have no server, nor start one.
struct TempHome {
    TempHome() {
        SetSetting("home", TempPath("home"));
        SetSetting("server", "nobody:1");
        SetSetting("serverHome", HomePath() + "/local_server");
    }
    ~TempHome() {
        std::filesystem::remove_all(HomePath());
        SetSetting("home", "");
        SetSetting("server", "");
    }
    TempHome(const TempHome&) = delete;
};

}  // namespace ZQ
