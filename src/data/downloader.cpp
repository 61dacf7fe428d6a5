/*
 * Repeats a download by letting the completion callback start the next attempt, until the bytes
 * are accepted or the update is gone.
 */
#include "data/downloader.h"

namespace ZQ {

void Downloader::DownloadUntil(const std::string& url, std::weak_ptr<const void> update,
                               std::function<bool(const std::string& bytes)> take, float delay) {
    const auto finished = [this, url, update, take](const std::string* bytes) {
        // Expiry is tested before `take` is called; null and refused bytes both go on to a retry.
        if (update.expired() || (bytes && take(*bytes))) return;
        ShowNote("IDS_Update_Interrupted");
        DownloadUntil(url, update, take, 1);
    };
    Download(url, finished, delay);
}

}  // namespace ZQ
