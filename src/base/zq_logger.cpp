/*
 * Puts log lines in three places: the engine log through Print, a file through Write, and a list
 * in memory through AddLogToScreen, the last two behind their own switches.
 */
#include "base/zq_logger.h"

#include "base/file_helper.h"
#include "base/log.h"
#include "base/reflect.h"
#include "base/setting.h"

namespace ZQ {

// Boost.Describe knows only the enumerators listed here, so a new LogModule value must be added
// too.
BOOST_DESCRIBE_ENUM(LogModule, Debug, Login, LockStep, PathFind, Pomelo, Friend, Http, UI, Random, Character, Event)

namespace {
std::string LogPath() { return FileHelper::GetPath("ZQLog"); }
}  // namespace

void ZQLogger::Init() { FileHelper::DeleteFile(LogPath()); }

void ZQLogger::Write(std::string_view line) {
    if (_enablWrite) FileHelper::WriteFileAppend(line, LogPath());
}

void ZQLogger::AddLogToScreen(const std::string& line) {
    if (enableShow) _logs.push_back(line);
}

bool ZQLogger::IsVerbose() { return Setting("verbose") == "1"; }

void ZQLogger::Print(std::string_view level, LogModule module, std::string_view text) {
    EngineLog(level, ' ', EnumName(module), ": ", text);
}

}  // namespace ZQ
