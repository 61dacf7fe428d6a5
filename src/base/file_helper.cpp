/*
 * Reads, writes, copies and deletes the game's small files, mostly by handing the work to
 * ReadWholeFile and WriteWholeFile. WriteFile adds the mark and a line feed, ReadFile strips the
 * mark, and switching off _enableWrite turns WriteAllBytes into a deletion and WriteFileAppend
 * into a refusal.
 */
#include "base/file_helper.h"

#include <filesystem>
#include <fstream>
#include <mutex>

#include "base/files.h"
#include "base/log.h"
#include "base/zq_logger.h"

namespace ZQ {
namespace fs = std::filesystem;
namespace {
constexpr std::string_view mark = "\xEF\xBB\xBF";
}

std::string FileHelper::GetPath(std::string_view fileName) { return Str(PersistentPath(), "/", fileName, ".txt"); }

bool FileHelper::FileExist(const std::string& filePath) {
    std::error_code error;
    return fs::is_regular_file(filePath, error);
}

bool FileHelper::DeleteFile(const std::string& filePath) {
    std::error_code error;
    // A missing file is no error for remove, so deleting nothing counts as success.
    fs::remove(filePath, error);
    if (error) EngineLog("cannot delete ", filePath, ": ", error.message());
    return !error;
}

bool FileHelper::Copy(const std::string& sourcePath, const std::string& destPath) {
    const auto content = ReadWholeFile(sourcePath);
    return content && WriteWholeFile(destPath, *content);
}

bool FileHelper::WriteFile(std::string_view content, const std::string& filePath) {
    return WriteAllBytes(filePath, Str(mark, content, '\n'));
}

bool FileHelper::WriteFileAppend(std::string_view content, const std::string& filePath) {
    if (!_enableWrite) return false;
    static std::mutex lock;
    // The test for a new file and the append must be one step; otherwise two threads could each
    // put the mark into the same file.
    const std::scoped_lock guard(lock);
    const bool isNew = !FileExist(filePath);
    std::error_code error;
    fs::create_directories(fs::path(filePath).parent_path(), error);
    std::ofstream file(filePath, std::ios::binary | std::ios::app);
    file << (isNew ? mark : "") << content << '\n' << std::flush;
    if (!file) EngineLog("cannot write ", filePath);
    return file.good();
}

bool FileHelper::WriteAllBytes(const std::string& path, std::string_view bytes) {
    return _enableWrite ? WriteWholeFile(path, bytes) : DeleteFile(path);
}

std::string FileHelper::ReadFile(const std::string& filePath) {
    auto content = ReadWholeFile(filePath);
    if (!content) {
        if (FileExist(filePath))
            EngineLog("cannot read ", filePath);
        else
            ZQLogger::LogError(LogModule::Debug, "Can not find file ", filePath);
        return {};
    }
    // A file without the mark comes back unchanged; a final line feed is kept either way.
    if (content->starts_with(mark)) content->erase(0, mark.size());
    return *content;
}

}  // namespace ZQ
