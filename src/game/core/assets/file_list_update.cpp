/*
 * Compares two lists of paths and digests, then fetches what differs, one file at a time. The
 * server's list is read first, since the local one is compared with it; after that each stored
 * file starts the next download, and an empty queue leads to Finish. The local list is rewritten
 * after each file, so an update that breaks off goes on from there at the next start.
 */
#include "game/core/assets/file_list_update.h"

#include <algorithm>

#include "base/file_helper.h"
#include "base/files.h"
#include "base/md5.h"
#include "base/zq_logger.h"
#include "data/asset_bundle_config.h"
#include "data/constant.h"
#include "data/new_asset_bundle_load.h"
#include "data/static_data_loader.h"
#include "game/account/login_controller.h"
#include "game/core/assets/download_mgr.h"
#include "game/core/assets/maint_mobile_res_mgr.h"

namespace ZQ {
namespace {

constexpr const char* _needUpdateFile = "UpdateFile";  // the list's name, here and on the server

}  // namespace

void FileListUpdate::Start() {
    const auto take = [this](const std::string& text) {
        ReadServerList(text);
        ReadLocalList();
        DownloadNextFile();
        return true;
    };
    // The callback holds a bare this, so the weak pointer goes with it to tie the download to the
    // life of this object.
    DownloadMgr::instance->DownloadUntil(Str(_serverResUrl, "/", _needUpdateFile, ".txt"), weak_from_this(), take);
}

void FileListUpdate::ReadServerList(const std::string& text) {
    ZQLogger::Log(LogModule::Debug, "Began download");
    if (!text.empty()) ZQLogger::Log(LogModule::Debug, "download content is ", text);
    for (const std::string_view line : Fields(text, '\n')) {
        const auto fields = Fields(line, ',');
        // A line counts when it has exactly three fields and IsDownloadPath accepts the first,
        // which later becomes part of a local file name. Others are skipped silently.
        if (fields.size() != 3 || !VersionHelper::IsDownloadPath(fields[0])) continue;
        _allUpdatedSinceBigDic.Set(std::string(fields[0]), {std::string(fields[1]), std::string(fields[2])});
        MaintMobileResMgr::instance->AddToPersistResList(std::string(fields[0]));
    }
}

void FileListUpdate::ReadLocalList() {
    if (const std::string file = FileHelper::GetPath(_needUpdateFile); FileHelper::FileExist(file)) {
        const std::string text = FileHelper::ReadFile(file);
        for (const std::string_view line : Fields(text, '\n'))
            if (const auto fields = Fields(line, ','); fields.size() == 2)
                _localUpdatedMD5Dic[std::string(fields[0])] = fields[1];
    }
    // A path is fetched when it has no local digest or a different one. Paths that stand in the
    // local list alone are left as they are.
    for (const auto& [path, info] : _allUpdatedSinceBigDic) {
        const auto local = _localUpdatedMD5Dic.find(path);
        if (local == _localUpdatedMD5Dic.end() || local->second != info.md5) _needDownFilesList.push_back(path);
    }
    std::ranges::reverse(_needDownFilesList);  // they are taken from the end
}

void FileListUpdate::DownloadNextFile() {
    if (_needDownFilesList.empty()) return Finish();
    const std::string path = _needDownFilesList.back();
    _needDownFilesList.pop_back();
    const VersionFileInfo info = *_allUpdatedSinceBigDic.Find(path);
    // The version folder comes from the file's own entry, not from the target version: base
    // host/res/7, version 5 and path ui/a give host/res/5/ui/a.
    const std::string url = Str(_serverResUrl.substr(0, _serverResUrl.rfind('/')), "/", info.version, "/", path);
    const auto take = [this, path, info](const std::string& bytes) {
        // False rejects the bytes. A failed store still returns true, since the bytes were right;
        // the chain then stops short of Finish, and the version file stays as it was.
        if (Md5Hex(bytes) != info.md5) return false;
        if (Store(path, bytes))
            DownloadNextFile();
        else
            DownloadMgr::instance->ShowNote("IDS_Update_Not_Stored");
        return true;
    };
    DownloadMgr::instance->DownloadUntil(url, weak_from_this(), take);
}

bool FileListUpdate::Store(const std::string& path, const std::string& bytes) {
    ZQLogger::Log(LogModule::Debug, "downloading filePath is ", path);
    const bool isThere = WriteWholeFile(AssetBundleConfig::PERSISTENT_PATH() + path, bytes);
    ZQLogger::Log(LogModule::Debug, isThere ? "have " : "dont have ", path);
    if (!isThere) return false;

    // Entered after the file itself is written, so that the list does not name a file that could
    // not be stored.
    _localUpdatedMD5Dic[path] = _allUpdatedSinceBigDic.Find(path)->md5;
    std::string content;
    for (const auto& [local, md5] : _localUpdatedMD5Dic) content += Str(local, ",", md5, "\n");
    const std::string file = FileHelper::GetPath(_needUpdateFile);
    ZQLogger::Log(LogModule::Debug, "UpdateLocalUpdateFile: path ", file, " content: ", content);
    return FileHelper::WriteFile(content, file);
}

// Also reached when nothing differed. Old bundles are unloaded before the static data is loaded,
// and login is told last.
void FileListUpdate::Finish() const {
    const std::string resVersion = _serverResUrl.substr(_serverResUrl.rfind('/') + 1);
    FileHelper::WriteFile(Str(AssetBundleConfig::APP_VERSION_KEY, ",", Constant::APP_VERSION(), "\n",
                              AssetBundleConfig::RES_VERSION_KEY, ",", resVersion, "\n"),
                          FileHelper::GetPath(AssetBundleConfig::VERSION_FILE_NAME));
    MaintMobileResMgr::instance->HoldPersistResFileNames();
    NewAssetBundleLoad::UnLoadAllAB();
    StaticDataLoader::LoadAllJson();
    ZQLogger::Log(LogModule::Debug, "download has finished");
    if (const auto login = LoginController::instance) login->SetVersionVerifySuccess();
}

}  // namespace ZQ
