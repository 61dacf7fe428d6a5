/*
 * Keeps track of the installed resource version and brings it up to date from a server. At the
 * start LoadVersionFile reads what is installed, and InitVersion, called after it, settles which
 * versions count. StartDownload then runs a chain of downloader callbacks: fetch the server's
 * version file, list the files that differ, fetch them one at a time, and let EndUpdate switch
 * over. _lastVersionFile describes the installed state and is replaced as a whole, while
 * _versionFileOnServer, the list and the index belong to the running update.
 */
#include "data/version_mgr.h"

#include <filesystem>
#include <set>

#include "base/file_helper.h"
#include "base/log.h"
#include "base/md5.h"
#include "base/setting.h"
#include "base/zq_logger.h"
#include "data/constant.h"
#include "data/downloader.h"

namespace ZQ {
namespace fs = std::filesystem;
namespace {

std::string VersionFilePath() { return Str(DownloadConfig::downLoadPath(), "/", VersionConfig::VersionFileName); }

// Where the files of an update wait until all of them are there.
std::string NewFilesPath() { return DownloadConfig::downLoadPath() + ".new"; }

}  // namespace

VersionMgr* VersionMgr::instance = nullptr;

VersionMgr::VersionMgr(Downloader& downloader) : _downloader(downloader) {
    instance = this;
    // The hook captures this object, so it has to be taken back before the object goes.
    SetDownloads([this](const std::string& bundleName) { return CheckFileIsInVersionFile(bundleName); });
}

VersionMgr::~VersionMgr() {
    // When a newer manager has already taken over, both the instance and the hook are its own and
    // must stay.
    if (instance != this) return;
    instance = nullptr;
    SetDownloads({});
}

void VersionMgr::LoadVersionFile() {
    // Both start out equal, so without a version file the last program seems to be the present
    // one.
    _appVersion = _lastAppVersion = VersionConfig::app_version;
    const std::string text = ReadWholeFile(VersionFilePath()).value_or("");
    ZQLogger::Log(LogModule::Debug, "content is ", text, " version file path is ", VersionFilePath());
    if (text.empty()) return;
    auto versionFile = std::make_shared<VersionFileModel>();
    VersionHelper::ParseVersionFile(text, *versionFile);
    _resVersion = versionFile->resVersion;
    _lastAppVersion = versionFile->appVersion;
    // This has to come before PutNewFilesInPlace, which takes its list of files from
    // _lastVersionFile.
    _lastVersionFile = std::move(versionFile);
    PutNewFilesInPlace();  // where the program was killed before it had done so
}

void VersionMgr::InitVersion() {
    const auto take = [this](const std::string& version) {
        _resVersion = version;
        ZQLogger::Log(LogModule::Debug, "resVersion is ", version);
    };
    _appVersion = VersionConfig::app_version;
    take(VersionConfig::res_version);
    // An update's resource version overrides the one built into the program, so this must come
    // second.
    if (const auto versionFile = _lastVersionFile.load()) take(versionFile->resVersion);
}

std::optional<std::string> VersionMgr::GetBigVersionNum(std::string_view version) {
    const auto point = version.find('.');
    // "12.0" gives "12", and ".5" gives an empty string, which differs from the nullopt for "12".
    if (point == version.npos) return std::nullopt;
    return std::string(version.substr(0, point));
}

void VersionMgr::DeleteABsInPersistentFile() {
    // From here on CheckFileIsInVersionFile answers false, before the first file disappears.
    _lastVersionFile.store(nullptr);
    std::error_code error;
    fs::remove_all(NewFilesPath(), error);
    // The version file is listed here only to keep it out of the loop's findings; it is added by
    // hand as the last to go.
    const std::set<fs::path> kept{FileHelper::GetPath("Userinfo"), FileHelper::GetPath(Constant::GATE_FILE_NAME),
                                  VersionFilePath()};
    // Paths are gathered first and deleted afterwards, because removing entries during a directory
    // walk leaves it unspecified whether the walk still sees them.
    std::vector<fs::path> dropped;
    for (const auto& entry : fs::directory_iterator(DownloadConfig::downLoadPath(), error))
        if (!kept.contains(entry.path())) dropped.push_back(entry.path());
    dropped.push_back(VersionFilePath());  // last: a program killed before that begins anew at its next start
    for (const fs::path& path : dropped) {
        // A path that does not exist is no error for remove_all, so a missing version file is not
        // logged. One failure does not stop the others from being deleted.
        fs::remove_all(path, error);
        if (error) EngineLog("cannot delete ", path.string(), ": ", error.message());
    }
}

// ---- The update

void VersionMgr::StartDownload(const std::string& url) {
    // Each update gets a new result object; the earlier one, which was handed to the downloader
    // with its requests, is not altered. Cutting at the last "/" turns "res/12.0/170423.2" into
    // "res/12.0", the parent of all version folders.
    _serverResult = std::make_shared<VersionResultFromServer>(
        VersionResultFromServer{.downloadBaseUrl = url, .downloadUrlWithoutVersion = url.substr(0, url.rfind('/'))});
    DownloadVersionFile();
}

void VersionMgr::DownloadVersionFile() {
    ZQLogger::Log(LogModule::Debug, "Begin download version files");
    _downloader.DownloadUntil(Str(_serverResult->downloadBaseUrl, "/", VersionConfig::VersionFileName), _serverResult,
                              [this](const std::string& text) {
                                  // False turns the text down, for instance when it is an error
                                  // page, and nothing of the update has been changed by then.
                                  if (!ReadVersionFileOnServer(text)) return false;
                                  ListNeededFiles();
                                  DownloadNextFile();
                                  return true;
                              });
}

bool VersionMgr::ReadVersionFileOnServer(const std::string& text) {
    // Parsed into a local model, so a text that breaks off halfway cannot leave a mixed list in
    // _versionFileOnServer.
    VersionFileModel versionFile;
    if (!VersionHelper::ParseVersionFile(text, versionFile)) {
        EngineLog("no version file at ", _serverResult->downloadBaseUrl);
        return false;
    }
    _versionFileOnServer = std::move(versionFile);
    return true;
}

void VersionMgr::ListNeededFiles() {
    _downloadIndex = 0;
    _needUpdateFileList.clear();
    const auto lastVersionFile = _lastVersionFile.load();
    for (const auto& [path, info] : _versionFileOnServer.files) {
        const std::string file = Str(DownloadConfig::downLoadPath(), "/", path);
        const VersionFileInfo* last = lastVersionFile ? lastVersionFile->files.Find(path) : nullptr;
        // The cheap test comes first: when the installed list has the same md5 and the file
        // exists, its bytes are not read.
        if (last && last->md5 == info.md5 && FileHelper::FileExist(file)) continue;
        // A file is fetched only if neither the download folder nor the waiting folder has the
        // right bytes. That lets an interrupted update resume: with 10 files listed and 6 already
        // waiting, 4 are fetched.
        if (VersionHelper::GetMd5Val(file) != info.md5 &&
            VersionHelper::GetMd5Val(Str(NewFilesPath(), "/", path)) != info.md5)
            _needUpdateFileList.push_back(path);
    }
}

void VersionMgr::DownloadNextFile() {
    // This also covers an empty list, so an update that needs no files still stores its version
    // file.
    if (_downloadIndex == _needUpdateFileList.size()) return EndUpdate();
    // Path and info are copied because the callback runs later, when a new update may have cleared
    // the list or replaced the model.
    const std::string path = _needUpdateFileList[_downloadIndex];
    const VersionFileInfo info = *_versionFileOnServer.files.Find(path);
    // Each file comes from the folder of the version named in its own line, not from the newest:
    // version "170423.1" and path "prefabs/a" end the address in "/170423.1/prefabs/a".
    const std::string url = Str(_serverResult->downloadUrlWithoutVersion, "/", info.version, "/", path);
    ZQLogger::Log(LogModule::Debug, "Begin download update files ", path);
    ZQLogger::Log(LogModule::Debug, "download url is ", url);
    _downloader.DownloadUntil(url, _serverResult, [this, path, info, url](const std::string& bytes) {
        if (Md5Hex(bytes) != info.md5) {
            EngineLog("damaged: ", url);
            return false;
        }
        // The bytes go to the waiting folder, so the files in use stay untouched until EndUpdate.
        if (const std::string file = Str(NewFilesPath(), "/", path); !WriteWholeFile(file, bytes)) {
            // The chain stops here because no next file is requested. The callback still returns
            // true, as the bytes themselves were right and fetching them again would not help the
            // disk.
            Fail(file);
        } else {
            ++_downloadIndex;
            DownloadNextFile();
        }
        return true;
    });
}

void VersionMgr::EndUpdate() {
    // This write is the turning point. Before it, a restart finds the old list and the old files;
    // after it, LoadVersionFile finds the new list and moves what still waits.
    if (!WriteWholeFile(VersionFilePath(), VersionHelper::ConvertVersionFileToString(_versionFileOnServer)))
        return Fail(VersionFilePath());
    // PutNewFilesInPlace reads this list, so it must already be the new one.
    _lastVersionFile = std::make_shared<const VersionFileModel>(_versionFileOnServer);
    _resVersion = _versionFileOnServer.resVersion;
    std::error_code error;
    if (!PutNewFilesInPlace()) return Fail(NewFilesPath());  // the next try, or the next start, goes on here
    // Reached only when no move has failed; otherwise the waiting files are still needed for
    // another try.
    fs::remove_all(NewFilesPath(), error);
    _downloader.ForgetAssets();
    // The function is copied before the call, so it may assign OnUpdateFinished anew while it
    // runs.
    if (const auto finished = OnUpdateFinished) finished();
}

bool VersionMgr::PutNewFilesInPlace() {
    std::error_code error;
    // No waiting folder means nothing to move. Past this line _lastVersionFile must be set, and
    // both callers set it first.
    if (!fs::exists(NewFilesPath(), error)) return true;
    bool isDone = true;
    for (const auto& [path, info] : _lastVersionFile.load()->files) {
        const std::string from = Str(NewFilesPath(), "/", path), to = Str(DownloadConfig::downLoadPath(), "/", path);
        // A missing file has an empty md5 and is skipped, so the whole function can be repeated
        // after a partial run.
        if (VersionHelper::GetMd5Val(from) != info.md5) continue;  // not there, or of an update that has not ended
        fs::create_directories(fs::path(to).parent_path(), error);
        // Renaming replaces an existing target. It also overwrites the error of
        // create_directories, but a folder that could not be made shows up here as a failed
        // rename.
        fs::rename(from, to, error);
        if (!error) continue;
        EngineLog("cannot write ", to, ": ", error.message());
        // The loop goes on after a failure, to leave as little as possible for the next try.
        isDone = false;
    }
    return isDone;
}

void VersionMgr::Fail(const std::string& path) {
    EngineLog("write download file to disk exception ", path);
    _downloader.ShowNote("IDS_Update_Not_Stored");
    if (const auto failed = OnUpdateFailed) failed();
}

float VersionMgr::progress() const {
    // The list is empty until the server's version file has been compared, and a division by its
    // size would then be one by zero.
    if (_needUpdateFileList.empty()) return 0.3f;
    return static_cast<float>(_downloadIndex + 1) / static_cast<float>(_needUpdateFileList.size());
}

// ---- What updates have brought

bool VersionMgr::CheckFileIsInVersionFile(const std::string& path) const {
    // The local pointer keeps this list alive during the search, even if another thread replaces
    // _lastVersionFile meanwhile.
    const auto versionFile = _lastVersionFile.load();
    return versionFile && versionFile->files.Find(path);
}

std::vector<std::string> VersionMgr::GetStaticDataInDownloadPath() const {
    std::vector<std::string> tables;
    // Cutting off this folder and the extension turns "prefabs/staticdata/social/sdannounce.ab"
    // into "social/sdannounce". Without a "." the count is still huge, so substr takes all the
    // rest.
    constexpr std::string_view folder = "prefabs/staticdata/";
    if (const auto versionFile = _lastVersionFile.load())
        for (const auto& [path, info] : versionFile->files)
            if (path.starts_with(folder)) tables.push_back(path.substr(folder.size(), path.rfind('.') - folder.size()));
    return tables;
}

// ---- For developers

void VersionMgr::StartCheckVersion() {
    const VersionResultFromServer result = CheckVersionFromServer(_appVersion, _resVersion);
    if (result.versionType == VersionType::Res) StartDownload(result.downloadBaseUrl);
}

VersionMgr::VersionResultFromServer VersionMgr::CheckVersionFromServer(const std::string& /*appVersion*/,
                                                                       const std::string& /*resVersion*/) const {
    return {.downloadBaseUrl = ConnectDownloadUrlWithPlatform(Setting("resources")), .serverResVersion = "170423.2"};
}

std::string VersionMgr::ConnectDownloadUrlWithPlatform(const std::string& url) const {
    // _appVersion is "1.0" until LoadVersionFile or InitVersion has set it, so one of them must
    // run before this address is built.
    return Str(url, "/", Constant::PLATFORM, "/", _appVersion);
}

}  // namespace ZQ
