/*
 * Finds the game's folders, reads and writes whole files, and turns bundle and text asset names
 * into paths. A write goes to a new file beside the target, is synced, and then takes the target's
 * name. LoadText builds a lower-case name, checks it, and reads the file that BundleFile names,
 * which is the packaged copy unless SetBundleFile has set a finder.
 */
#include "core/base/files.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "core/base/log.h"
#include "core/base/setting.h"

namespace ZQ {
namespace fs = std::filesystem;
namespace {

// Made on first use, so it is ready whichever static object asks first.
std::function<std::string(const std::string&)>& Finder() {
    static std::function<std::string(const std::string&)> find;
    return find;
}

bool WriteAndSync(const std::string& path, std::string_view bytes) {
    // Mode 0600: a newly created file can be read and written by its owner alone.
    const int file = ::open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (file < 0) return false;
    bool good = true;
    while (good && !bytes.empty()) {
        // One call may write less than asked, so the loop drops what was written and goes on. An
        // interrupted call is tried again.
        const ssize_t written = ::write(file, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR) continue;
        good = written > 0;
        if (good) bytes.remove_prefix(static_cast<std::size_t>(written));
    }
    good = good && ::fsync(file) == 0;
    // close() stands first so that the file is closed after a failure too.
    return ::close(file) == 0 && good;
}

}  // namespace

std::string HomePath() {
    // The setting goes first, then XDG_DATA_HOME if not empty, then HOME, and at last the current
    // folder.
    if (std::string home = Setting("home"); !home.empty()) return home;
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/toy-theatre";
    const char* user = std::getenv("HOME");
    return std::string(user ? user : ".") + "/.local/share/toy-theatre";
}

std::string PersistentPath() { return HomePath() + "/files"; }

std::string StreamingPath() {
    if (std::string streaming = Setting("streaming"); !streaming.empty()) return streaming;
    std::error_code error;
    // If the link cannot be read the path is empty, and the result is the relative "streaming".
    const fs::path program = fs::read_symlink("/proc/self/exe", error);
    return (program.parent_path() / "streaming").string();
}

std::optional<std::string> ReadWholeFile(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    // Opening a directory as a stream can succeed on Linux, hence the second check.
    if (!file || fs::is_directory(path)) return std::nullopt;
    std::ostringstream text;
    text << file.rdbuf();
    return std::move(text).str();
}

bool WriteWholeFile(const std::string& path, std::string_view bytes) {
    std::error_code error;
    // The error is ignored: without the folder, opening the new file fails and is reported below.
    fs::create_directories(fs::path(path).parent_path(), error);
    const std::string beside = path + ".new";
    // Both names lie in one folder, so the rename replaces the old file in a single step.
    if (WriteAndSync(beside, bytes) && ::rename(beside.c_str(), path.c_str()) == 0) return true;
    // Logged before unlink, which may set errno itself.
    EngineLog("cannot write ", path, ": ", std::string_view(std::strerror(errno)));
    ::unlink(beside.c_str());
    return false;
}

bool IsSafePath(std::string_view path) {
    if (path.empty() || path.find('\\') != path.npos || path.find('\0') != path.npos) return false;
    // Runs up to and including the end, so "a/" yields a last empty piece and fails, as "/a" does
    // with its first. "a/b" gives two good pieces and passes.
    for (std::size_t start = 0; start <= path.size();) {
        const std::size_t end = std::min(path.find('/', start), path.size());
        const std::string_view piece = path.substr(start, end - start);
        if (piece.empty() || piece == "." || piece == "..") return false;
        start = end + 1;
    }
    return true;
}

std::string BundleFile(const std::string& bundleName) {
    if (Finder()) return Finder()(bundleName);
    return StreamingPath() + "/" + bundleName;
}

void SetBundleFile(std::function<std::string(const std::string&)> find) { Finder() = std::move(find); }

std::optional<std::string> LoadText(std::string_view path, std::string_view variant) {
    const std::string name = ToLower(Str("prefabs/", path, variant));
    // Checks the finished name, so path and variant are judged together.
    if (!IsSafePath(name)) return std::nullopt;
    return ReadWholeFile(BundleFile(name));
}

}  // namespace ZQ
