/*
 * Runs each request as a coroutine, so that it can wait first, and hands the body to the callback
 * when the answer comes. One HTTP client, made at the first request, serves the later ones until
 * Destroyed drops it.
 */
#include "game/core/assets/download_mgr.h"

#include "base/http_client.h"
#include "base/log.h"
#include "engine/engine.h"
#include "game/core/assets/assetbundle_loader.h"
#include "game/core/ui/note_controller.h"

namespace ZQ {

DownloadMgr* DownloadMgr::instance = nullptr;

DownloadMgr::DownloadMgr() = default;
DownloadMgr::~DownloadMgr() = default;

void DownloadMgr::Created() { instance = this; }

void DownloadMgr::Destroyed() {
    _client.reset();
    if (instance == this) instance = nullptr;
}

void DownloadMgr::Download(const std::string& url, Callback downloadFinishedCallback, float delay) {
    Start(DownloadAfter(url, std::move(downloadFinishedCallback), delay));
}

// The url and the callback are taken by value, because the coroutine may sleep past the end of its
// caller.
engine::Routine DownloadMgr::DownloadAfter(std::string url, Callback downloadFinishedCallback, float delay) {
    if (delay > 0) co_await engine::RealSeconds{delay};
    if (!_client) _client = std::make_unique<HttpClient>(engine::Engine::Post);
    _client->Send({.url = url}, [url, downloadFinishedCallback](const HttpAnswer& answer) {
        if (!answer.error.empty()) EngineLog("Download failed ", answer.error, " url is ", url);
        // Null tells of a failure. The pointer leads into the answer, so a callback that needs the
        // bytes later must copy them.
        downloadFinishedCallback(answer.error.empty() ? &answer.body : nullptr);
    });
}

void DownloadMgr::ShowNote(const std::string& textID) { NoteController::ShowNote(textID); }

void DownloadMgr::ForgetAssets() { AssetbundleLoader::ForgetAll(); }

}  // namespace ZQ
