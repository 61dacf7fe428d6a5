/*
 * Keeps the address and kind of the last update found and starts what fits: a small one downloads
 * at once, a big one waits for HandleConfirm to open the address. VersionMgr does the download and
 * reports back through two callbacks set here, which end at the login controller if there is one
 * by then.
 */
#include "game/core/assets/hot_update_mgr.h"

#include "base/compress_helper.h"
#include "base/md5.h"
#include "base/setting.h"
#include "base/zq_logger.h"
#include "data/static_data_loader.h"
#include "data/version_mgr.h"
#include "engine/host.h"
#include "game/account/login_controller.h"
#include "game/core/assets/download_mgr.h"
#include "game/core/assets/file_list_update.h"

namespace ZQ {

HotUpdateMgr* HotUpdateMgr::instance = nullptr;

// VersionMgr must exist before this object, as its callback is set here without a check.
HotUpdateMgr::HotUpdateMgr() : _serverResUrl(Setting("resources") + "/version/Android/1.02Beta/0.00.0001") {
    instance = this;
    VersionMgr::instance->OnUpdateFailed = [] {
        if (const auto login = LoginController::instance) login->ShowLoginFailedBox();
    };
}

HotUpdateMgr::~HotUpdateMgr() {
    if (instance == this) instance = nullptr;
}

void HotUpdateMgr::ManageHotUpdate(const std::string& url, HotUpdateType type, const std::string& /*tips*/) {
    _serverResUrl = url;
    _updatetype = type;
    if (type == HotUpdateType::Big) ZQLogger::LogError(LogModule::Debug, "APP_VERSION update");
    if (type == HotUpdateType::Small) BeginNewSmallUpdate();
}

void HotUpdateMgr::HandleConfirm(const std::function<void()>& callback) const {
    if (_updatetype != HotUpdateType::Big) return;
    if (callback) callback();
    engine::Host::Current().OpenAddress(_serverResUrl);
}

void HotUpdateMgr::BeginNewSmallUpdate() {
    // Set before the download starts, so that even a quick end finds it.
    VersionMgr::instance->OnUpdateFinished = &HotUpdateMgr::OnUpdateFinished;
    VersionMgr::instance->StartDownload(_serverResUrl);
}

void HotUpdateMgr::OnUpdateFinished() {
    ZQLogger::Log(LogModule::Debug, "Reload static data ", VersionMgr::instance->GetStaticDataInDownloadPath().size());
    StaticDataLoader::LoadAllJson();
    if (const auto login = LoginController::instance) login->SetVersionVerifySuccess();
}

void HotUpdateMgr::BeganSmallUpdate() {
    // A second start replaces the earlier object, and the downloads of that one end with it.
    _fileListUpdate = std::make_shared<FileListUpdate>(_serverResUrl);
    _fileListUpdate->Start();
}

float HotUpdateMgr::progress() const { return VersionMgr::instance->progress(); }

void HotUpdateMgr::DownLoadAssetBundle(const std::string& url, const Downloader::Callback& finishFun) {
    // The digest of the address is the file name, so a known address is answered from the device
    // without asking the server. In that case finishFun runs before this method returns.
    const std::string file = Str(DownloadConfig::downLoadPath(), "/bundles/5/", Md5Hex(url));
    if (const auto bundle = ReadWholeFile(file)) return finishFun(&*bundle);
    const auto keep = [file, finishFun](const std::string* bundle) {
        // A failed download is not stored, so a later call asks the server again.
        if (bundle) WriteWholeFile(file, *bundle);
        finishFun(bundle);
    };
    DownloadMgr::instance->Download(url, keep, 0);
}

bool HotUpdateMgr::DecompressFile(const std::string& filePath) {
    return CompressHelper::DecompressFileLZMA(filePath, filePath);
}

}  // namespace ZQ
