#include "base/zq_logger.h"

#include "base/file_helper.h"
#include "base/log.h"
#include "base/reflect.h"
#include "base/setting.h"

namespace ZQ {

BOOST_DESCRIBE_ENUM(LogModule, Debug, Login, LockStep, PathFind, Pomelo, Friend, Http, UI, Random, Character, Event)

void ZQLogger::Init() { FileHelper::DeleteFile(FileHelper::GetPath("ZQLog")); }

bool ZQLogger::IsVerbose() { return Setting("verbose") == "1"; }

void ZQLogger::Print(std::string_view level, LogModule module, std::string_view text) {
    EngineLog(level, ' ', EnumName(module), ": ", text);
}

}  // namespace ZQ
