#pragma once
#include <memory>

#include "data/downloader.h"
#include "engine/component.h"

namespace ZQ {

class HttpClient;

// Fetches the files of an update, each in a routine of its own.
class DownloadMgr : public engine::Component, public Downloader {
public:
    static DownloadMgr* instance;

    DownloadMgr();
    ~DownloadMgr() override;

    void Download(const std::string& url, Callback downloadFinishedCallback, float delay) override;
    void ShowNote(const std::string& textID) override;
    void ForgetAssets() override;

protected:
    void Created() override;
    void Destroyed() override;

private:
    engine::Routine DownloadAfter(std::string url, Callback downloadFinishedCallback, float delay);

    std::unique_ptr<HttpClient> _client;  // from the first download on

    BOOST_DESCRIBE_CLASS(DownloadMgr, (), (), (), ())
};

}  // namespace ZQ
