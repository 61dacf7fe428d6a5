/*
 * Turns the text of a version file into a VersionFileModel and back, and looks up its entries by
 * path. ParseVersionFile passes each path through IsDownloadPath before VersionFiles::Set stores
 * it, and ConvertVersionFileToString writes the same line format again.
 */
#include "data/version_helper.h"

#include <algorithm>

#include "base/files.h"
#include "base/log.h"
#include "base/md5.h"
#include "base/text.h"

namespace ZQ {
namespace {

// "170423.1", but no sentence of an error page.
bool IsVersion(std::string_view text) {
    const auto isDigit = [](char c) { return c >= '0' && c <= '9'; };
    const auto isPart = [&](char c) {
        return isDigit(c) || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || c == '.';
    };
    return !text.empty() && isDigit(text[0]) && std::ranges::all_of(text, isPart);
}

}  // namespace

void VersionFiles::Set(const std::string& path, VersionFileInfo info) {
    // The index holds positions, not pointers, so growth of the vector does not upset it. A path
    // set twice keeps its first place and takes the new info.
    const auto [entry, isNew] = _index.emplace(path, _files.size());
    if (isNew)
        _files.emplace_back(path, std::move(info));
    else
        _files[entry->second].second = std::move(info);
}

const VersionFileInfo* VersionFiles::Find(const std::string& path) const {
    // The pointer handed out may dangle once Set adds another path, because the vector can then
    // move its entries.
    const auto found = _index.find(path);
    return found == _index.end() ? nullptr : &_files[found->second].second;
}

bool VersionHelper::ParseVersionFile(std::string_view txt, VersionFileModel& versionFile) {
    constexpr std::string_view mark = "\xEF\xBB\xBF";
    if (txt.starts_with(mark)) txt.remove_prefix(mark.size());
    std::vector<std::string_view> lines = Fields(txt, '\n');
    const auto versions = Fields(lines.back(), ',');
    lines.pop_back();
    for (const std::string_view line : lines) {
        if (line.empty()) continue;
        const auto fields = Fields(line, ',');
        if (fields.size() < 3) {
            EngineLog("Can not parse last update file with content ", line);
            return false;
        }
        // A refused path is left out, but the rest of the text is still read.
        if (IsDownloadPath(fields[0]))
            versionFile.files.Set(std::string(fields[0]), {std::string(fields[1]), std::string(fields[2])});
    }
    // An empty or absent field keeps what the model already holds: "170423.2" alone sets
    // resVersion and leaves appVersion.
    if (!versions[0].empty()) versionFile.resVersion = versions[0];
    if (versions.size() > 1 && !versions[1].empty()) versionFile.appVersion = versions[1];
    return IsVersion(versions[0]);
}

std::string VersionHelper::ConvertVersionFileToString(const VersionFileModel& versionFile) {
    std::string text;
    // Only file lines end with a line break, because the parser takes whatever follows the last
    // break as the versions.
    for (const auto& [path, info] : versionFile.files) text += Str(path, ',', info.md5, ',', info.version, '\n');
    return text + Str(versionFile.resVersion, ',', versionFile.appVersion);
}

std::string VersionHelper::GetMd5Val(const std::string& path) {
    const auto bytes = ReadWholeFile(path);
    return bytes ? Md5Hex(*bytes) : "";
}

bool VersionHelper::IsDownloadPath(std::string_view path) {
    // Just the first part of the path is tested for ".txt": "VersionFile.txt" is refused,
    // "prefabs/a.txt" is not.
    if (IsSafePath(path) && !path.substr(0, path.find('/')).ends_with(".txt")) return true;
    EngineLog("an update may not write ", path);
    return false;
}

}  // namespace ZQ
