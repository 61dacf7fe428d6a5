#pragma once
#include <functional>
#include <memory>
#include <optional>
#include <string>

namespace ZQ {

class HttpClient;

// The second way to the game's servers: JSON over HTTP, enciphered as a whole in both directions.
class HttpHelper {
public:
    // The reply's JSON text; none when the transport failed. Runs on the main thread, never inside the call. A reply
    // that cannot be read is logged, and nothing runs.
    using Callback = std::function<void(const std::optional<std::string>& reply)>;

    HttpHelper();
    ~HttpHelper();
    HttpHelper(const HttpHelper&) = delete;

    static HttpHelper* Instance() { return _instance; }

    const std::string& URL() const { return _url; }
    void URL(std::string value) { _url = std::move(value); }  // without one, all requests fail
    std::string GetRealURL(const std::string& interfaceString) const { return _url + "/" + interfaceString; }

    void HTTPPost(const std::string& interfaceString, const std::string& jsonString, Callback callback);
    void HTTPGet(const std::string& interfaceString, Callback callback);

private:
    void Send(const std::string& interfaceString, std::string body, std::string contentType, Callback callback);

    static inline HttpHelper* _instance = nullptr;
    std::string _url;                     // setting "httpServer": scheme, host and port
    std::unique_ptr<HttpClient> _client;  // from the first request on
};

}  // namespace ZQ
