#include "base/zq_logger.h"

#include "base/file_helper.h"

namespace ZQ {

void ZQLogger::Init() { FileHelper::DeleteFile(FileHelper::GetPath("ZQLog")); }

}  // namespace ZQ
