/*
 * Finds the program's folders, reads and replaces whole files, and maps asset paths to bundle
 * files. A write goes through PendingFile to a neighbour with the suffix .new; its descriptor is
 * -1 once the file is finished or has failed. A lookup runs from LoadText through BundleName and
 * IsSafePath to BundleFile, which prefers a downloaded copy and otherwise asks the finder from
 * SetBundleFile or, without one, takes the streaming folder. Both hooks are plain process-wide
 * state, so they have to be set before other threads look up bundles.
 */
#include "base/files.h"

#include <fcntl.h>
#include <pwd.h>
#include <unistd.h>

#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>
#include <utility>

#include "base/log.h"
#include "base/setting.h"

namespace ZQ {
namespace fs = std::filesystem;
namespace {

std::function<std::string(const std::string&)>& Finder() {
    static std::function<std::string(const std::string&)> find;
    return find;
}

std::function<bool(const std::string&)>& IsDownloaded() {
    static std::function<bool(const std::string&)> isDownloaded;
    return isDownloaded;
}

std::string PackagedFile(const std::string& bundleName) {
    return Finder() ? Finder()(bundleName) : StreamingPath() + "/" + bundleName;
}

}  // namespace

std::string HomePath() {
    const std::string home = Setting("home");
    return home.empty() ? UserDataPath() : home;
}

std::string UserDataPath() {
    if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data) return std::string(data) + "/toy-theatre";
    const char* home = std::getenv("HOME");
    // The user database is asked just when HOME is unset or empty; if that fails as well, the
    // current folder serves as home.
    if (const passwd* user = home && *home ? nullptr : getpwuid(getuid())) home = user->pw_dir;
    return std::string(home && *home ? home : ".") + "/.local/share/toy-theatre";
}

std::string PersistentPath() { return HomePath() + "/files"; }

std::string StreamingPath() {
    if (std::string streaming = Setting("streaming"); !streaming.empty()) return streaming;
    std::error_code error;
    const fs::path program = fs::read_symlink("/proc/self/exe", error);
    return (program.parent_path() / "streaming").string();
}

std::optional<std::string> ReadWholeFile(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file || fs::is_directory(path)) return std::nullopt;
    std::string text;
    // The last read usually comes up short and sets the fail state although it delivered bytes, so
    // the loop goes by gcount and not by the stream's state.
    for (char part[1 << 16]; file.read(part, sizeof part), file.gcount() > 0;) text.append(part, file.gcount());
    if (file.bad()) return std::nullopt;
    return text;
}

bool IsMissing(const std::string& path) {
    std::error_code error;
    // symlink_status does not follow links, so a dangling link still counts as present. An error
    // such as a forbidden folder gives another type than not_found, and the answer is false.
    return fs::symlink_status(path, error).type() == fs::file_type::not_found;
}

PendingFile::PendingFile(std::string path) : _path(std::move(path)) {
    std::error_code error;
    fs::create_directories(fs::path(_path).parent_path(), error);
    // O_TRUNC discards what an interrupted run may have left under this name; mode 0600 keeps the
    // file to its owner.
    _file = ::open((_path + ".new").c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
    if (_file < 0) Fail();
}

PendingFile::~PendingFile() {
    if (_file < 0) return;
    ::close(_file);
    ::unlink((_path + ".new").c_str());
}

bool PendingFile::Fail() {
    // Logged before the close and unlink below, since either may overwrite errno.
    EngineLog("cannot write ", _path, ": ", std::string_view(std::strerror(errno)));
    if (_file >= 0) ::close(std::exchange(_file, -1));
    ::unlink((_path + ".new").c_str());
    return false;
}

bool PendingFile::Write(std::string_view bytes) {
    // write may take fewer bytes than offered, so the rest is offered again; a call interrupted by
    // a signal is simply repeated.
    while (_file >= 0 && !bytes.empty()) {
        const ssize_t written = ::write(_file, bytes.data(), bytes.size());
        if (written < 0 && errno == EINTR) continue;
        if (written <= 0) return Fail();
        bytes.remove_prefix(static_cast<std::size_t>(written));
    }
    return _file >= 0;
}

bool PendingFile::Commit() {
    if (_file < 0) return false;
    // The bytes must reach the disk before the rename, or a crash could leave the final name on an
    // incomplete file.
    if (::fsync(_file) != 0) return Fail();
    // The descriptor is given up even when close fails, so exchange sets -1 first and neither Fail
    // nor the destructor closes it again.
    if (::close(std::exchange(_file, -1)) != 0) return Fail();
    return ::rename((_path + ".new").c_str(), _path.c_str()) == 0 || Fail();
}

bool WriteWholeFile(const std::string& path, std::string_view bytes) {
    PendingFile file(path);
    return file.Write(bytes) && file.Commit();
}

bool IsSafePath(std::string_view path) {
    if (path.empty() || path.find('\\') != path.npos || path.find('\0') != path.npos) return false;
    // Running up to and including size() gives a trailing slash its empty piece: "a/" has the
    // pieces "a" and "", and is refused.
    for (std::size_t start = 0; start <= path.size();) {
        const std::size_t end = std::min(path.find('/', start), path.size());
        const std::string_view piece = path.substr(start, end - start);
        if (piece.empty() || piece == "." || piece == "..") return false;
        start = end + 1;
    }
    return true;
}

std::string BundleFile(const std::string& bundleName) {
    if (IsDownloaded() && IsDownloaded()(bundleName)) {
        std::error_code error;
        std::string file = PersistentPath() + "/" + bundleName;
        // A bundle listed as downloaded but gone from the disk falls back to the packaged copy.
        if (fs::is_regular_file(file, error)) return file;
    }
    return PackagedFile(bundleName);
}

std::vector<std::string> BundleFilesIn(const std::string& folder) {
    // The set merges bundles found in both places and gives a sorted order; BundleFile then picks
    // the copy for each name.
    std::set<std::string> names;
    std::error_code error;
    for (const std::string& place : {PackagedFile(folder), PersistentPath() + "/" + folder})
        for (const auto& entry : fs::directory_iterator(place, error))
            names.insert(folder + "/" + ToLower(entry.path().filename().string()));
    std::vector<std::string> files;
    for (const std::string& name : names)
        if (std::string file = BundleFile(name); fs::is_regular_file(file, error)) files.push_back(std::move(file));
    return files;
}

void SetBundleFile(std::function<std::string(const std::string&)> find) { Finder() = std::move(find); }

void SetDownloads(std::function<bool(const std::string&)> isDownloaded) { IsDownloaded() = std::move(isDownloaded); }

void ReadContentFrom(const std::string& folder) {
    std::map<std::string, std::string> files;
    // The walk enters folders into the map as well, which lets BundleFilesIn find a folder through
    // the same finder.
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        files[BundleOfContent(entry.path().lexically_relative(folder).string())] = entry.path().string();
    SetBundleFile([files = std::move(files)](const std::string& bundleName) {
        const auto found = files.find(bundleName);
        // An unknown bundle gives an empty path, which cannot be opened, so LoadText answers
        // nullopt.
        return found == files.end() ? "" : found->second;
    });
}

std::string BundleName(std::string_view path, std::string_view variant) {
    return ToLower(Str("prefabs/", path, variant));
}

std::string BundleOfContent(std::string_view path) {
    if (path.starts_with("scene/") || path == "settings.txt") return std::string(path);
    if (path.starts_with("ABResource/")) return ToLower(path);  // the atlases
    return BundleName(path, "");
}

std::optional<std::string> LoadText(std::string_view path, std::string_view variant) {
    const std::string name = BundleName(path, variant);
    // Tested after the name is put together, so that the variant is covered as well as the path.
    if (!IsSafePath(name)) return std::nullopt;
    return ReadWholeFile(BundleFile(name));
}

}  // namespace ZQ
