#pragma once
#include <functional>
#include <memory>
#include <string>

namespace ZQ {

// What an update needs from the program around it. In the game that is DownloadMgr; tests have a folder.
class Downloader {
public:
    using Callback = std::function<void(const std::string* bytes)>;  // none: the download has failed

    virtual ~Downloader() = default;
    virtual void Download(const std::string& url, Callback downloadFinishedCallback, float delay) = 0;
    virtual void ShowNote(const std::string& textID) = 0;
    virtual void ForgetAssets() = 0;  // files have changed: what was loaded from them is old

    // Downloads until `take` accepts what came; after a failure it waits a second and tells the player. Ends without
    // `take` once `update` is gone.
    void DownloadUntil(const std::string& url, std::weak_ptr<const void> update,
                       std::function<bool(const std::string& bytes)> take, float delay = 0);
};

}  // namespace ZQ
