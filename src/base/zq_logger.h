#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace ZQ {

enum class LogModule { Debug, Login, LockStep, PathFind, Pomelo, Friend, Http, UI, Random, Character, Event };

// What the game tells its developers. Released builds discard it all; what must be seen goes to EngineLog.
struct ZQLogger {
    static void Init();  // removes the file that an earlier run may have left

    template <class... Parts>
    static void Log(LogModule, const Parts&...) {}
    template <class... Parts>
    static void LogWarning(LogModule, const Parts&...) {}
    template <class... Parts>
    static void LogError(LogModule, const Parts&...) {}

    static bool CheckCanLog(LogModule) { return false; }

    // The two places for lines, each with its switch.
    static void Write(std::string_view line);  // to the log file
    static void AddLogToScreen(const std::string& line);
    static const std::vector<std::string>& logs() { return _logs; }
    static inline bool _enablWrite = false, enableShow = false;

private:
    static inline std::vector<std::string> _logs;
};

}  // namespace ZQ
