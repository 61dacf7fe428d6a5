#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "base/text.h"

namespace ZQ {

enum class LogModule { Debug, Login, LockStep, PathFind, Pomelo, Friend, Http, UI, Random, Character, Event };

// What the game tells its developers, on the console and only while the setting "verbose" is 1. What must be seen goes
// to EngineLog. No line may hold what lets somebody log in.
struct ZQLogger {
    static void Init();  // removes the file that an earlier run may have left

    static void Log(LogModule module, const auto&... parts) { Tell("Log", module, parts...); }
    static void LogWarning(LogModule module, const auto&... parts) { Tell("Warning", module, parts...); }
    static void LogError(LogModule module, const auto&... parts) { Tell("Error", module, parts...); }

    // Two more places for lines, each with its switch.
    static bool CheckCanLog(LogModule) { return false; }
    static void Write(std::string_view line);  // to the log file
    static void AddLogToScreen(const std::string& line);
    static const std::vector<std::string>& logs() { return _logs; }
    static inline bool _enablWrite = false, enableShow = false;

private:
    static void Tell(std::string_view level, LogModule module, const auto&... parts) {
        if (IsVerbose()) Print(level, module, Str(parts...));
    }
    static bool IsVerbose();
    static void Print(std::string_view level, LogModule module, std::string_view text);

    static inline std::vector<std::string> _logs;
};

}  // namespace ZQ
