#pragma once
#include <functional>
#include <memory>
#include <string>

#include "data/downloader.h"

namespace ZQ {

class FileListUpdate;

enum class HotUpdateType {
    Big,    // a new program
    Small,  // new resources
    Default
};

// What the last version check found out of date, and what follows from it. As long as the program.
class HotUpdateMgr {
public:
    static HotUpdateMgr* instance;

    HotUpdateMgr();
    ~HotUpdateMgr();
    HotUpdateMgr(const HotUpdateMgr&) = delete;

    void ManageHotUpdate(const std::string& url, HotUpdateType type, const std::string& tips);
    // After a big one: runs the callback and shows the address in the browser.
    void HandleConfirm(const std::function<void()>& callback) const;

    void BeginNewSmallUpdate();
    static void OnUpdateFinished();
    void BeganSmallUpdate();  // the older way, by a list of files

    HotUpdateType updatetype() const { return _updatetype; }
    float progress() const;

    // From the device, where an earlier download has left it.
    static void DownLoadAssetBundle(const std::string& url, const Downloader::Callback& finishFun);
    static bool DecompressFile(const std::string& filePath);  // in its place

private:
    std::string _serverResUrl;  // the folder of the new version
    HotUpdateType _updatetype = HotUpdateType::Default;
    std::shared_ptr<FileListUpdate> _fileListUpdate;
};

}  // namespace ZQ
