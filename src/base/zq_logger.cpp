#include "base/zq_logger.h"

#include "base/file_helper.h"

namespace ZQ {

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

}  // namespace ZQ
