#include "base/http_client.h"

#include <curl/curl.h>

#include <algorithm>
#include <atomic>
#include <list>
#include <mutex>
#include <thread>

namespace ZQ {
namespace {

// One request on its way. The worker's thread alone touches it.
class Transfer {
public:
    Transfer(HttpRequest request, std::function<void(const HttpAnswer&)> done, const HttpClient::Post& post,
             int secondsWithoutData)
        : _request(std::move(request)), _done(std::move(done)), _post(post), _handle(curl_easy_init()) {
        Set(CURLOPT_URL, _request.url.c_str());
        Set(CURLOPT_PROTOCOLS_STR, "http,https");
        Set(CURLOPT_FOLLOWLOCATION, 1L);
        Set(CURLOPT_MAXREDIRS, 5L);
        Set(CURLOPT_FAILONERROR, 1L);
        Set(CURLOPT_CONNECTTIMEOUT, static_cast<long>(secondsWithoutData));
        Set(CURLOPT_LOW_SPEED_LIMIT, 1L);
        Set(CURLOPT_LOW_SPEED_TIME, static_cast<long>(secondsWithoutData));
        Set(CURLOPT_NOSIGNAL, 1L);
        Set(CURLOPT_QUICK_EXIT, 1L);  // a name look-up does not hold up the end of the program
        Set(CURLOPT_WRITEFUNCTION, &Transfer::Receive);
        Set(CURLOPT_WRITEDATA, this);
        if (_request.onProgress) {
            Set(CURLOPT_NOPROGRESS, 0L);
            Set(CURLOPT_XFERINFOFUNCTION, &Transfer::Progress);
            Set(CURLOPT_XFERINFODATA, this);
        }
        if (!_request.contentType.empty()) {
            _headers = curl_slist_append(nullptr, ("Content-Type: " + _request.contentType).c_str());
            Set(CURLOPT_HTTPHEADER, _headers);
            Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(_request.body.size()));
            Set(CURLOPT_POSTFIELDS, _request.body.c_str());
        }
    }
    ~Transfer() {
        curl_easy_cleanup(_handle);
        curl_slist_free_all(_headers);
    }
    Transfer(const Transfer&) = delete;

    CURL* handle() const { return _handle; }

    void Finish(CURLcode result) {
        if (result != CURLE_OK) _answer = {"", curl_easy_strerror(result)};
        _post([done = std::move(_done), answer = std::move(_answer)] { done(answer); });
    }

private:
    template <class Value>
    void Set(CURLoption option, Value value) {
        curl_easy_setopt(_handle, option, value);
    }

    static std::size_t Receive(char* bytes, std::size_t, std::size_t count, void* transfer) {
        static_cast<Transfer*>(transfer)->_answer.body.append(bytes, count);
        return count;
    }

    static int Progress(void* transfer, curl_off_t total, curl_off_t received, curl_off_t, curl_off_t) {
        auto& self = *static_cast<Transfer*>(transfer);
        const int percent = total > 0 ? static_cast<int>(received * 100 / total) : 0;
        if (percent == self._percent) return 0;
        self._percent = percent;
        self._post([onProgress = self._request.onProgress, percent] { onProgress(percent); });
        return 0;
    }

    HttpRequest _request;
    std::function<void(const HttpAnswer&)> _done;
    const HttpClient::Post& _post;
    CURL* _handle;
    curl_slist* _headers = nullptr;
    HttpAnswer _answer;
    int _percent = 0;
};

}  // namespace

class HttpClient::Worker {
public:
    Worker(Post post, int secondsWithoutData)
        : _post(std::move(post)), _secondsWithoutData(secondsWithoutData), _thread([this] { Run(); }) {}
    ~Worker() {
        _stop = true;
        curl_multi_wakeup(_multi);
        _thread.join();
        curl_multi_cleanup(_multi);
    }

    void Send(HttpRequest request, std::function<void(const HttpAnswer&)> done) {
        {
            const std::scoped_lock guard(_sync);
            _waiting.emplace_back(std::move(request), std::move(done));
        }
        curl_multi_wakeup(_multi);
    }

private:
    void Run() {
        std::list<Transfer> transfers;
        while (!_stop) {
            StartWaiting(transfers);
            int running = 0, left = 0;
            curl_multi_perform(_multi, &running);
            while (const CURLMsg* message = curl_multi_info_read(_multi, &left)) {
                const CURLcode result = message->data.result;
                CURL* handle = message->easy_handle;  // the message ends with the removal
                curl_multi_remove_handle(_multi, handle);
                const auto transfer = std::find_if(transfers.begin(), transfers.end(),
                                                   [&](const Transfer& each) { return each.handle() == handle; });
                transfer->Finish(result);
                transfers.erase(transfer);
            }
            curl_multi_poll(_multi, nullptr, 0, 1000, nullptr);
        }
        for (const Transfer& transfer : transfers) curl_multi_remove_handle(_multi, transfer.handle());
    }

    void StartWaiting(std::list<Transfer>& transfers) {
        const std::scoped_lock guard(_sync);
        for (auto& [request, done] : _waiting) {
            transfers.emplace_back(std::move(request), std::move(done), _post, _secondsWithoutData);
            curl_multi_add_handle(_multi, transfers.back().handle());
        }
        _waiting.clear();
    }

    const Post _post;
    const int _secondsWithoutData;
    CURLM* const _multi = curl_multi_init();
    std::atomic<bool> _stop = false;
    std::mutex _sync;
    std::list<std::pair<HttpRequest, std::function<void(const HttpAnswer&)>>> _waiting;
    std::thread _thread;  // last: it uses all of the above
};

HttpClient::HttpClient(Post post, int secondsWithoutData)
    : _worker(std::make_unique<Worker>(std::move(post), secondsWithoutData)) {}

HttpClient::~HttpClient() = default;

void HttpClient::Send(HttpRequest request, std::function<void(const HttpAnswer&)> done) {
    _worker->Send(std::move(request), std::move(done));
}

}  // namespace ZQ
