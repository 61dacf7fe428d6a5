#pragma once
#include <atomic>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/files.h"
#include "data/version_helper.h"

namespace ZQ {

class Downloader;

struct DownloadConfig {
    static std::string downLoadPath() { return PersistentPath(); }
};

enum class VersionType { App, Res, None };

// The versions of the program and of its resources, and the update of these. The version file in the download folder
// names the files that are in use. New ones wait beside that folder until all of them are there; then a new version
// file takes the place of the old one, and they follow. So the game has either the old files or the new ones, all of
// them, even when it is killed amid an update.
class VersionMgr {
public:
    struct VersionResultFromServer {
        std::string downloadBaseUrl;            // the folder of the new version
        std::string downloadUrlWithoutVersion;  // above it: one folder for each version
        std::string serverResVersion;
        VersionType versionType = VersionType::None;
    };

    static VersionMgr* instance;

    explicit VersionMgr(Downloader& downloader);
    ~VersionMgr();
    VersionMgr(const VersionMgr&) = delete;

    void LoadVersionFile();  // what the last update left
    void InitVersion();      // the versions that count from now on

    const std::string& appVersion() const { return _appVersion; }
    const std::string& resVersion() const { return _resVersion; }
    const std::string& lastAppVersion() const { return _lastAppVersion; }  // of the program that wrote that file

    // The text before the first "."; none without one.
    static std::optional<std::string> GetBigVersionNum(std::string_view version);
    // All downloads, because they belong to another program, and all settings; but not who plays here.
    void DeleteABsInPersistentFile();

    // Goes on until it has all files. A second one takes the place of the first.
    void StartDownload(const std::string& url);
    std::function<void()> OnUpdateFinished;  // the files are there; tables are still to be read again
    std::function<void()> OnUpdateFailed;    // a file could not be written; the player has been told
    float progress() const;

    bool CheckFileIsInVersionFile(const std::string& path) const;  // on any thread
    // The tables that updates have brought, in lower case and with their folder.
    std::vector<std::string> GetStaticDataInDownloadPath() const;

    // For developers: a check that asks no server.
    void StartCheckVersion();
    VersionResultFromServer CheckVersionFromServer(const std::string& appVersion, const std::string& resVersion) const;
    std::string ConnectDownloadUrlWithPlatform(const std::string& url) const;

private:
    void DownloadVersionFile();
    bool ReadVersionFileOnServer(const std::string& text);
    void ListNeededFiles();
    void DownloadNextFile();
    void EndUpdate();
    bool PutNewFilesInPlace();
    void Fail(const std::string& path);

    Downloader& _downloader;
    std::string _appVersion = "1.0";
    std::string _resVersion = "0.0";
    std::string _lastAppVersion;
    std::atomic<std::shared_ptr<const VersionFileModel>> _lastVersionFile;  // none: only packaged files

    std::shared_ptr<const VersionResultFromServer> _serverResult;  // of the running update
    VersionFileModel _versionFileOnServer;
    std::vector<std::string> _needUpdateFileList;
    std::size_t _downloadIndex = 0;
};

}  // namespace ZQ
